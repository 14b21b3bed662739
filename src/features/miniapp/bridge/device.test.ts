/*
 * Checks how the bridge reaches native modules and other applications, once on Android and once on
 * iOS. Each group loads the modules through `onSystem`, then plants fake native modules on
 * `system.host` and settings on `system.Global`, calls the bridge and looks at what the fakes were
 * given. A system is loaded once for its group, so what one test plants stays until another
 * replaces it.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

/**
 * Imports when called, not at the top of the file, so `onSystem` decides when these modules are
 * evaluated.
 */
async function load() {
  const [{ Linking }, { Global }, native, share] = await Promise.all([
    import('react-native'),
    import('../sdk/Global'),
    import('./NativeUtil'),
    import('./share'),
  ]);
  return { Linking, Global, ...native, ...share };
}

type System = Awaited<ReturnType<typeof onSystem<Awaited<ReturnType<typeof load>>>>>;

beforeEach(() => {
  for (const channel of ['log', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

/**
 * The name holds Chinese characters and an ampersand, which would split a query if it went in
 * unencoded. The end has no name, so its fields must come out empty.
 */
const start = { lat: 31.2, lon: 121.4, name: '门店&1' };
const end = { lat: 31.3, lon: 121.5 };
/**
 * The start's name in percent-encoded UTF-8: %26 is the ampersand, and the 1 behind it stays as it
 * is.
 */
const name = '%E9%97%A8%E5%BA%97%261';

describe('on Android', () => {
  let system: System;
  beforeAll(async () => {
    system = await onSystem('android', load);
  });

  // The number picks the map application. Types 0 to 2 carry the start's name; type 3 takes
  // coordinates alone, with the destination first.
  it.each([
    [0, `amapuri://route/plan/?sid=&slat=31.2&slon=121.4&sname=${name}&did=&dlat=31.3&dlon=121.5&dname=&dev=0&t=0`],
    [
      1,
      `baidumap://map/direction?origin=name:${name}%7Clatlng:31.2,121.4&destination=name:%7Clatlng:31.3,121.5&coord_type=bd09ll&mode=driving&src=ios.baidu.openAPIdemo`,
    ],
    [2, `qqmap://map/routeplan?type=drive&from=${name}&fromcoord=31.2,121.4&to=&tocoord=31.3,121.5&referer=map-key`],
    [3, 'https://maps.apple.com/?daddr=31.3,121.5&saddr=31.2,121.4'],
  ])('shows the way in map application %i', async (type, url) => {
    // This key shows up in the address of type 2 only, as its `referer`.
    system.Global.tencentLBSParams = { key: 'map-key' };
    const open = vi.spyOn(system.Linking, 'openURL').mockResolvedValue(true);
    await system.NativeUtil.nativeMethod('openMapPath', { type, start, end });
    expect(open).toHaveBeenCalledExactlyOnceWith(url);
  });

  it('passes what pages name to the host, and says what it lacks', async () => {
    // Giving back its arguments makes the call visible in the answer: a text arrives as one
    // argument, a list is spread, and no parameters give no arguments.
    const openDefaultBrowser = vi.fn((...args) => args);
    system.host.KivMaNativeUtil = { openDefaultBrowser };
    const { nativeMethod } = system.NativeUtil;
    expect(await nativeMethod('openSafari', 'https://a')).toEqual(['https://a']);
    expect(await nativeMethod('openDefaultBrowser', [1, 2])).toEqual([1, 2]);
    expect(await nativeMethod('openDefaultBrowser')).toEqual([]);
    // Every plain object inherits `constructor`, so this name shows that only real methods of the
    // host count.
    for (const lacking of ['fly', 'constructor'])
      expect(await nativeMethod(lacking)).toBe(`暂不支持该方法:系统android, ${lacking}`);
  });

  it('takes pictures by the picture module, or as the application does', async () => {
    system.host.KivUtilPictureModule = { takePicture: async (...args: unknown[]) => ['module', ...args] };
    system.host.KivNativeUtil = { takePicture: async (...args: unknown[]) => ['application', ...args] };
    const { nativeMethod } = system.NativeUtil;
    expect(await nativeMethod('takePicture')).toEqual(['module']);
    expect(await nativeMethod('takePicture', { type: 'image' })).toEqual(['module', { type: 'image' }]);
    // The flag moves the call from the picture module to KivNativeUtil, and is passed on with the
    // other parameters.
    const own = { useSelvoAppFunc: true };
    expect(await nativeMethod('takePicture', own)).toEqual(['application', own]);
  });

  it('registers at WeChat without a universal link, and at WeCom with whole settings only', async () => {
    const [initWXSDK, initSDK] = [vi.fn(), vi.fn()];
    Object.assign(system.host, { KivWechatShare: { initWXSDK }, KivWxWork: { initSDK } });
    Object.assign(system.Global, {
      weChatSdkParams: { appId: 'wx' },
      wxWorkSdkParams: { appId: 'a', corpId: 'b', agentId: 'c' },
    });
    await system.KivWechatShare.initWXSDK({ appId: 'page' });
    // The application's own settings win: the page's 'page' reaches neither WeChat here nor WeCom
    // below.
    expect(initWXSDK.mock.calls).toEqual([['wx']]);
    await system.KivWxWork.initSDK({ appId: 'page', corpId: 'page' });
    expect(initSDK.mock.calls).toEqual([['a', 'b', 'c']]);
  });

  it('asks nothing of a WeChat module that is none', async () => {
    const checkWxInstalled = vi.fn();
    system.host.KivWechatShare = { checkWxInstalled };
    expect(await system.KivWechatShare.checkWxInstalled()).toBeUndefined();
    expect(checkWxInstalled).not.toHaveBeenCalled();
  });
});

describe('on iOS', () => {
  let system: System;
  beforeAll(async () => {
    system = await onSystem('ios', load);
  });

  it('asks for an image and counts its size in bytes', async () => {
    // A size of 2 becomes 2000, zero stays zero, and an entry without a size doesn't gain one.
    const takePicture = vi.fn(async () => [{ capacity: 2 }, { capacity: 0 }, {}]);
    system.host.KivMaNativeUtil = { takePicture };
    expect(await system.NativeUtil.nativeMethod('takePicture')).toEqual([{ capacity: 2000 }, { capacity: 0 }, {}]);
    // Called without parameters, iOS still gets a type, where Android passes no argument at all.
    expect(takePicture).toHaveBeenCalledWith({ type: 'image' });
  });

  it('registers nothing at WeChat without a universal link', async () => {
    const initWXSDK = vi.fn();
    system.host.KivWechatShare = { initWXSDK };
    system.Global.weChatSdkParams = { appId: 'wx', universalLink: '' };
    await system.KivWechatShare.initWXSDK({ appId: 'page' });
    expect(initWXSDK).not.toHaveBeenCalled();
  });
});
