/*
 * Runs `requestTarn` against the local gateway and checks the result of each kind of answer, from
 * a plain echo to time-outs, expired logins, work orders and risk verification. `start` builds a
 * fresh application with the faults and host modules a test needs and signs in; a test then adds
 * gateway functions of its own to the shared `functions` table. Login and dialogs are global
 * state, so tests that change them do so after `start`, and those that look for a dialog render
 * `OverlayHost` before the call.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { describe, expect, it, vi } from 'vitest';
import { functions } from '#/../gateway/core/functions';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway, signIn } from '#/../tests/localGateway';
import { KivDialog } from '#/components/dialog/KivDialog';
import { unlockLoginExpiredLock } from '#/components/dialog/loginExpiredDialog';
import { t } from '#/i18n/i18n';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';
import { links } from '#/shell/links';
import { AppLog } from '#/shell/log';
import { disposalUnderWay } from './disposal';
import { requestTarn } from './requestTarn';

serveGateway();

/** A signed-in application that calls the gateway, which has these functions more. */
function start(faults?: Parameters<typeof connect>[0], host?: Record<string, object>) {
  // The order counts: the connection and the login belong to the application just made. The lock
  // of the expiry dialog is released as well, so that tests which count dialogs don't depend on
  // those before them.
  freshApp({ host });
  connect(faults);
  signIn();
  unlockLoginExpiredLock();
}

const functionId = 'local.echo';
/**
 * What `failure` in requestTarn.ts returns, without its `error`. Tests compare by `toMatchObject`,
 * so the additional field does no harm.
 */
const failure = { success: false, message: '请求出错了.', resCodeToMessage: t('requestError') };

it('is understood by the gateway with every method, as a form and as JSON', async () => {
  start();
  // Chosen to be hard to carry: `&` and Chinese characters need escaping in a form, the list is
  // nested, and `version` has the name of a field that the call sends of its own accord.
  const params = { name: '空调 & 冰箱', list: [1, { a: null }], version: 'own' };
  for (const method of ['POST', 'get', 'put', 'patch', 'delete']) {
    expect(await requestTarn({ functionId, method, params })).toMatchObject({ success: true, data: params });
  }
  const header = { 'Content-Type': 'application/json' };
  const { data } = await requestTarn<object>({ functionId, method: 'GET', header, params });
  expect(data).toMatchObject({ ...params, appId: 'selvo', loginType: '10' });
  // The caller's `version` replaces the value but not the place: the key still comes first, before
  // `source` and `requestId`.
  expect(Object.keys(data ?? {}).slice(0, 3)).toEqual(['version', 'source', 'requestId']);
});

describe('gives a result, whatever goes wrong:', () => {
  // Each row has a title, the faults of the gateway and the additional arguments of the call. The
  // time-out row pairs an answer delayed by 400 with a limit of 50; in the last row `1n` makes
  // `JSON.stringify` throw, so even an error raised while the call is being prepared must end as a
  // result.
  it.each([
    ['a time-out', { slow: '400' }, { timeout: 50 }],
    ['a refused connection', {}, { baseURL: 'http://127.0.0.1:1' }],
    ['HTTP 500', { fail: '500' }, {}],
    ['an answer that is not JSON', { fail: 'text' }, {}],
    ['a connection that breaks off', { fail: 'broken' }, {}],
    ['parameters that are no JSON', {}, { params: { count: 1n } }],
  ])('%s', async (_, faults, args) => {
    start(faults);
    expect(await requestTarn({ functionId, ...args })).toMatchObject(failure);
  });

  it('an error of the gateway itself', async () => {
    start({ fail: 'echo' });
    // Compared as a whole, because this result is built in the `echo` branch and not by `failure`:
    // it has no `resCodeToMessage`, and code 500 shows up in the message as "WG500".
    expect(await requestTarn({ functionId })).toEqual({
      success: false,
      message: `${t('serverErrorDes')}WG500）`,
      error: expect.any(Error),
    });
  });

  it('a host that never signs the call', async () => {
    const silent = () => new Promise<never>(() => {});
    start(undefined, { KivRiskHandleModule: { getVexaRiskHandleToken: silent } });
    // Faked only after `start`, so that the set-up runs on real time. The 15 seconds then pass at
    // once, and the promise that never settles must have been given up by their end.
    vi.useFakeTimers();
    const result = requestTarn({ functionId });
    await vi.advanceTimersByTimeAsync(15_000);
    expect(await result).toMatchObject(failure);
  });

  it('a function that nobody built', async () => {
    start();
    const { success, resCodeToMessage } = await requestTarn({ functionId: 'app.no.such' });
    // The gateway's own text reaches the user's message here, not the general `requestError`.
    expect([success, resCodeToMessage]).toEqual([false, '本地网关没有函数 "app.no.such"']);
  });
});

it('leaves no ticket of a failed answer in the log', async () => {
  const plomb = vi.fn();
  start(undefined, { KivPlombModule: { plomb } });
  functions['test.login'] = () => new Response('{"data":{"token":"my-ticket"}}', { status: 502 });
  expect(await requestTarn({ functionId: 'test.login' })).toMatchObject(failure);
  // The first check proves that the failure was logged at all; without it an empty log would
  // satisfy the second.
  expect(JSON.stringify(plomb.mock.calls)).toContain('502');
  expect(JSON.stringify(plomb.mock.calls)).not.toContain('my-ticket');
});

it('keeps every digit of long ids', async () => {
  start();
  // Beyond `Number.MAX_SAFE_INTEGER`: a plain `JSON.parse` would give 12345678901234567000 and
  // lose the last digits. The answer is therefore written as text, since `JSON.stringify` takes no
  // bigint either.
  const long = 12345678901234567890n;
  const rows = '[{"id":1.5,"mainId":2},{"ids":[null,7,8],"uid":[1,2.3456789012345678]}]';
  const text = `{"success":true,"data":{"id":${long},"uid":7,"rows":${rows},"said":"\\"a\\":${long},","others":[1, ${long}]}}`;
  functions['test.ids'] = () => new Response(text);
  const { data } = await requestTarn({ functionId: 'test.ids', bigNumKeys: ['id', 'mainId', 'ids'] });
  // A long integer becomes a string under any key here, even in `others`, which isn't listed. A
  // short one does so only under a listed key: `mainId` 2 turns into '2', while `uid` 7 stays a
  // number. Fractions stay numbers, be they listed (1.5) or long. A quoted text that looks like a
  // key with a long number is left as it is, and the null in `ids` is dropped.
  expect(data).toEqual({
    id: `${long}`,
    uid: 7,
    said: `"a":${long},`,
    others: [1, `${long}`],
    rows: [
      { id: 1.5, mainId: '2' },
      { ids: ['7', '8'], uid: [1, 2.3456789012345678] },
    ],
  });
});

it('reads an answer once for all: lists without holes, numbers as numbers', async () => {
  start();
  const specials = { 1: { num: '1' } };
  functions['test.rows'] = () => ({
    data: {
      rows: [null, { num: '2', name: '3' }, { num: null }, { num: '-' }],
      num: true,
      ways: ['0', '', '1'],
      specials,
    },
  });
  // A leading `!` exempts a whole branch: `num` inside `specials` stays '1', though `num` is
  // listed.
  const { data } = await requestTarn({ functionId: 'test.rows', numKeys: ['num', 'ways', '!specials'] });
  // Of the four rows the null one disappears, and a `num` that is null or '-' is removed from its
  // row, which leaves two empty objects. '2' becomes 2 and the blank entry of `ways` is dropped,
  // but `true` isn't turned into a number.
  expect(data).toEqual({ rows: [{ num: 2, name: '3' }, {}, {}], num: true, ways: [0, 1], specials });
});

it('answers bytes where they are asked for, but not the bytes of an error', async () => {
  const speech = { functionId: 'test.speech', responseType: 'arraybuffer', rawResponse: true } as const;
  functions['test.speech'] = () =>
    new Response(new Uint8Array([1, 2, 255]), { headers: { 'content-type': 'audio/pcm' } });
  start();
  const result = await requestTarn<ArrayBuffer>(speech);
  expect(result).toMatchObject({ success: true, code: '200', headers: { 'content-type': 'audio/pcm' } });
  expect([...new Uint8Array(result.data ?? new ArrayBuffer())]).toEqual([1, 2, 255]);

  // The same options, now answered with a record: it has to be read as a refusal with its text,
  // not handed out as bytes under `success` true.
  functions['test.speech'] = () => ({ success: false, message: '语音合成失败' });
  expect(await requestTarn(speech)).toMatchObject({ success: false, resCodeToMessage: '语音合成失败' });
});

describe('a login that has expired', () => {
  it.each(['401', 'login'])('shows one dialog for twenty calls at once (%s)', async (fail) => {
    start({ fail });
    render(<OverlayHost />);
    // All twenty are on their way before the first answer is in, so each finds the login expired
    // by itself, and still only one dialog may appear.
    const calls = Array.from({ length: 20 }, () => requestTarn({ functionId }));
    for (const result of await act(() => Promise.all(calls))) expect(result).toMatchObject(failure);
    expect(screen.getAllByText(t('loginExpiredReloginError'))).toHaveLength(1);
  });

  it.each([
    ['the person who has signed in since', () => signIn('zhou_yuan')],
    ['anybody after a sign-out', () => {}],
  ])('is not that of %s', async (_, signInNext) => {
    // The answer is held back by 100 and the login changes after 20 ms, so `late` was sent under
    // the old login and gets its 401 under the next one, or under none.
    start({ fail: '401', slow: '100' });
    render(<OverlayHost />);
    const late = requestTarn({ functionId });
    await new Promise((resolve) => setTimeout(resolve, 20));
    Object.assign(Global, { vexaLoginInfo: {}, token: '' });
    // Sent between the two logins: it has no login of its own whose expiry it could report.
    const byNobody = requestTarn({ functionId });
    signInNext();
    for (const result of await act(() => Promise.all([late, byNobody]))) expect(result).toMatchObject(failure);
    expect(screen.queryByRole('dialog')).toBeNull();
  });

  it('is noticed by the gateway', async () => {
    start();
    // No fault is set here. The gateway itself has to notice that the token isn't the one it gave
    // out at sign-in.
    Global.token = 'of another day';
    functions['test.orders'] = () => ({ data: [] });
    expect(await requestTarn({ functionId: 'test.orders' })).toMatchObject({
      ...failure,
      error: { message: t('loginExpReloginError') },
    });
  });

  it('leaves no ticket in the log', async () => {
    const logged = vi.spyOn(AppLog, 'w');
    start({ fail: '401' });
    // Both secrets are in the arguments that the 401 branch passes to `logText`, so it is there
    // that they must be taken out.
    await requestTarn({ functionId, params: { password: 'my-password' }, header: { Cookie: 'wskey=w' } });
    expect(JSON.stringify(logged.mock.calls)).toContain('code401');
    expect(JSON.stringify(logged.mock.calls)).not.toMatch(/my-password|wskey=w/);
  });
});

it('offers one work order at a time, and leaves a dialog alone that waits for its answer', async () => {
  start({ fail: 'RA0101' });
  const jump = vi.spyOn(links, 'jumpToMiniApp').mockReturnValue();
  render(<OverlayHost />);
  const call = () => act(() => requestTarn({ functionId }));
  expect(await call()).toMatchObject({ success: false, resCode: 'RA0101', resCodeToMessage: expect.any(String) });
  // `viewKey` tells one showing of a dialog from the next. If it is unchanged after the second
  // call, the offer was neither replaced nor shown anew.
  const offer = KivDialog.viewKey;
  await call();
  expect(KivDialog.viewKey).toBe(offer);
  // Now a dialog of another kind is open. The third call must leave it on the screen, although its
  // answer would be a reason for an offer.
  act(() => KivDialog.showCommon({ title: 'another' }));
  await call();
  expect(screen.getByText('another')).toBeTruthy();
  await act(async () => KivDialog.hide());
  fireEvent.click(screen.getByText(t('goToSubmit')));
  // The jump may follow the click with a delay, hence the wait.
  await vi.waitFor(() => expect(jump).toHaveBeenCalledOnce());
  expect(screen.queryByText(t('goToSubmit'))).toBeNull();
});

it('offers none to whom nobody is signed in', async () => {
  start({ fail: 'RA9999' });
  Object.assign(Global, { vexaLoginInfo: {}, token: '' });
  render(<OverlayHost />);
  // The result still carries its `resCode`; only the dialog is left out when nobody is signed in.
  expect(await act(() => requestTarn({ functionId }))).toMatchObject({ resCode: 'RA9999' });
  expect(screen.queryByRole('dialog')).toBeNull();
});

describe('while the user verifies a risky request, other calls wait', () => {
  // Each row has a title, the host's answer to the verification, the result of the risky call and
  // that of the calls behind it. Only code '0' is a pass. Any other code is appended to the
  // message, so 7 gives the error text and "7", -3001 also gets the text for a cancelled
  // verification, and a null answer counts as -1.
  it.each([
    ['passed', { code: '0', data: 'risk-1' }, { success: true }, { success: true }],
    ['failed', { code: 7 }, { message: `${t('disposalError')}7` }, { message: '处置失败,中断请求' }],
    [
      'closed',
      { code: -3001 },
      { message: `${t('disposalError')}-3001${t('userCancelVerification')}` },
      { message: '处置失败,中断请求' },
    ],
    ['nothing answered', null, { message: `${t('disposalError')}-1` }, { message: '处置失败,中断请求' }],
  ])('%s', async (_, verification, risky, waiting) => {
    // Replaced by the promise's own `resolve` once the host is asked, which lets the test decide
    // when the verification ends.
    let verify: (answer: string) => void = () => {};
    const verifyRiskRequest = vi.fn(
      () =>
        new Promise<string>((resolve) => {
          verify = resolve;
        }),
    );
    const KivRiskHandleModule = {
      verifyRiskRequest,
      getVexaRiskHandleToken: async () => '',
      getUnionFingerprint: async () => '',
    };
    start({ fail: '605:local.echo' }, { KivRiskHandleModule });
    const other = vi.fn(() => ({ data: 1 }));
    functions['test.other'] = other;

    const first = requestTarn({ functionId });
    // The other calls may start only now: before the verification is under way they would find
    // nothing to wait for and go straight out.
    await vi.waitFor(() => expect(verifyRiskRequest).toHaveBeenCalledOnce());
    const others = [1, 2, 3].map(() => requestTarn({ functionId: 'test.other' }));
    // Time enough for a call that didn't wait to reach the gateway and be noticed.
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(other).not.toHaveBeenCalled();

    verify(JSON.stringify(verification));
    expect(await first).toMatchObject(risky);
    for (const result of await Promise.all(others)) expect(result).toMatchObject(waiting);
    // The wait is over after a failed verification too: a new call goes through and doesn't
    // inherit the refusal.
    expect(await requestTarn({ functionId: 'test.other' })).toMatchObject({ success: true });
  });

  it('and no longer than the login lasts, or a minute', async () => {
    const silent = () => new Promise<never>(() => {});
    const quick = { getVexaRiskHandleToken: async () => '', getUnionFingerprint: async () => '' };
    start({ fail: '605:local.echo' }, { KivRiskHandleModule: { ...quick, verifyRiskRequest: silent } });
    functions['test.other'] = () => ({ data: 1 });
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const risky = requestTarn({ functionId });
    await vi.waitFor(async () => expect(disposalUnderWay()).toBeTruthy());
    const waiting = requestTarn({ functionId: 'test.other' });
    // Somebody else signs in while the host is still silent. Their call goes out at once, whereas
    // `waiting` was made under the previous login and must not be sent in the new name.
    signIn('zhou_yuan');
    expect(await requestTarn({ functionId: 'test.other' })).toMatchObject({ success: true });
    // The minute ends the silent verification; without such a limit `risky` and `waiting` would
    // stay pending for good.
    await vi.advanceTimersByTimeAsync(60_000);
    expect([await risky, await waiting]).toMatchObject([{ success: false }, { success: false }]);
  });
});
