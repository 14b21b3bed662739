/*
 * Checks sharing to WeChat and to its work edition on both systems: the codes given to their
 * answers, the storage permission that pictures need, and the arguments that start the SDK. The
 * fakes are shared by all tests of a system, so each test sets `permission` and the answers it
 * relies on.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

async function load() {
  const [wechat, work] = await Promise.all([import('./KivWechatShare'), import('./KivWxWork')]);
  return { wechat, work };
}

describe.each(['android', 'ios'] as const)('on %s', (os) => {
  let system: Awaited<ReturnType<typeof onSystem<Awaited<ReturnType<typeof load>>>>>;
  const doWxShare = vi.fn();
  const doWXWorkShare = vi.fn();
  const initWXSDK = vi.fn();
  // Read each time the fake is asked, so a test can change the user's answer after `beforeAll`.
  let permission = 'granted';
  beforeAll(async () => {
    system = await onSystem(os, load);
    system.host.KivWechatShare = { doWxShare, initWXSDK };
    system.host.KivWxWork = { doWXWorkShare };
    // Never granted beforehand, so a share that needs the storage has to ask.
    system.host.PermissionsAndroid = { checkPermission: async () => false, requestPermission: async () => permission };
  });
  // Makes a new request each time, because `doWxShare` writes `disableRequestPermission` into the
  // one it gets.
  const picture = () => ({ scene: 'session' as const, type: 'image' as const, params: { imageData: 'x' } });

  // Only WeChat has its own code for -2. Unknown codes and an empty answer end in the general
  // failure of either application.
  it.each([
    [0, '880000', '880000'],
    [-2, '880202', '880300'],
    [-7, '880200', '880300'],
    [undefined, '880200', '880300'],
  ])('tells what the answer %s means in either application', async (errorCode, ofWechat, ofWork) => {
    permission = 'granted';
    const answer = async () => (errorCode === undefined ? undefined : { errorCode });
    doWxShare.mockImplementation(answer);
    doWXWorkShare.mockImplementation(answer);
    const request = picture();
    const [wechat, work] = await Promise.all([
      system.wechat.KivWechatShare.doWxShare(request, () => {}),
      system.work.KivWxWork.doWXWorkShare({ type: 'text', text: 'a' }, () => {}),
    ]);
    expect([wechat.resCode, work.resCode]).toEqual([ofWechat, ofWork]);
    expect(wechat.resCodeToMessage).toBeTruthy();
    expect(doWxShare).toHaveBeenLastCalledWith({ ...picture(), disableRequestPermission: true });
    expect(request).toHaveProperty('disableRequestPermission', true);
  });

  it('asks for the storage only where a picture needs it, and takes a refusal for an answer', async () => {
    permission = 'denied';
    // Resetting also clears the calls of the rows above, which the counts below would otherwise
    // include.
    doWxShare.mockReset().mockResolvedValue({ errorCode: 0 });
    doWXWorkShare.mockReset().mockResolvedValue({ errorCode: 0 });
    // Gets two callbacks; calling the second one ends the share with the refusal's code instead of
    // leaving it pending.
    const onDenied = vi.fn((_: () => void, giveUp: () => void) => giveUp());
    const answers = await Promise.all([
      system.wechat.KivWechatShare.doWxShare(picture(), onDenied),
      system.work.KivWxWork.doWXWorkShare({ type: 'image', imageData: 'x' }, onDenied),
      system.work.KivWxWork.doWXWorkShare({ type: 'text', text: 'a' }, onDenied),
    ]);
    const refused = os === 'android';
    expect(answers.map(({ resCode }) => resCode)).toEqual(
      refused ? ['880201', '880301', '880000'] : ['880000', '880000', '880000'],
    );
    // The two pictures ask and the text doesn't. On iOS the same refusal has no effect, as the
    // storage isn't asked for there.
    expect(onDenied).toHaveBeenCalledTimes(refused ? 2 : 0);
    expect(doWxShare).toHaveBeenCalledTimes(refused ? 0 : 1);
  });

  it('gives the SDK what it takes there', async () => {
    await system.wechat.KivWechatShare.initWXSDK('id', 'link');
    // Android's host method gets the id alone; iOS also gets the link.
    expect(initWXSDK.mock.lastCall).toEqual(os === 'android' ? ['id'] : ['id', 'link']);
  });
});
