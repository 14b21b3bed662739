/*
 * Runs the wrappers around the host's native modules once as Android and once as iOS, and checks
 * what they pass to the host and what they make of its answers. Each `describe` block hands `load`
 * to `onSystem` in `beforeAll`, and its tests share the resulting `system`. A test first puts a
 * fake module on `system.host`, then calls the wrapper, then compares the calls that the fake got
 * or the result that came back. Events take the other direction: a test emits them through
 * `DeviceEventEmitter` and looks at what the listener heard.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

/**
 * Dynamic imports are evaluated when this function runs. Static ones would be evaluated before a
 * `beforeAll` below could choose the platform.
 */
async function load() {
  const [{ DeviceEventEmitter }, { i18n }, { KivLog }, native, image, video, app, file, pos] = await Promise.all([
    import('react-native'),
    import('#/i18n/i18n'),
    import('#/shell/log'),
    import('./KivNativeUtil'),
    import('./KivNativeImageUtil'),
    import('./KivNativeVideoUtil'),
    import('./KivAppUtil'),
    import('./KivNativeFileUtil'),
    import('./KivPosUtil'),
  ]);
  // Spreading puts all exports side by side on one object. Should two modules export the same
  // name, the later one here would win without an error.
  return { DeviceEventEmitter, i18n, KivLog, ...native, ...image, ...video, ...app, ...file, ...pos };
}

/**
 * Derived from what `load` gives, so a module added there is typed in the tests without a change
 * here.
 */
type System = Awaited<ReturnType<typeof onSystem<Awaited<ReturnType<typeof load>>>>>;
let warn: ReturnType<typeof vi.spyOn>;

beforeEach(() => {
  // Kept in a variable because the test of saved pictures counts the warnings. Its rows expect 0
  // or 1, which holds only while no calls from an earlier row are left on the spy.
  warn = vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

describe('on Android', () => {
  let system: System;
  beforeAll(async () => {
    system = await onSystem('android', load);
  });

  // Without a size a QR code is 200 wide and a bar code 200 by 100. A given width of 300 replaces
  // the default, and of the logo only its `uri` reaches the host, as the third argument.
  it('draws codes in their usual sizes', async () => {
    const host = { createQRCodeImage: vi.fn(), createBarCodeImage: vi.fn() };
    system.host.KivNativeUtil = host;
    await system.KivNativeUtil.createQRCodeImage({ content: 'a' });
    await system.KivNativeUtil.createQRCodeImage({ content: 'a', width: 300, logo: { uri: 'logo.png' } });
    await system.KivNativeUtil.createBarCodeImage({ content: 'b' });
    expect(host.createQRCodeImage.mock.calls).toEqual([
      ['a', 200, undefined],
      ['a', 300, 'logo.png'],
    ]);
    expect(host.createBarCodeImage).toHaveBeenCalledWith('b', 200, 100);
  });

  // Success may come as the number 0 or as the text "0". Another code or an empty answer gives
  // false and exactly one warning.
  it.each([
    [{ code: 0 }, true],
    [{ code: '0' }, true],
    [{ code: 1, msg: 'x' }, false],
    [undefined, false],
  ])('takes the answer %o to a saved picture as %s', async (answer, saved) => {
    system.host.KivNativeUtil = { savePictureWithUrl: async () => answer };
    expect(await system.KivNativeUtil.savePictureWithUrl('https://a/b.png')).toBe(saved);
    expect(warn).toHaveBeenCalledTimes(saved ? 0 : 1);
  });

  // Stricter than for pictures, where the text "0" is a success too. The call goes through
  // `KivNativeUtil`, although the host's method sits in the video module.
  it('counts a saved video only with the number 0', async () => {
    system.host.KivNativeVideoUtil = { saveVideoWithUrl: async () => ({ code: '0' }) };
    expect(await system.KivNativeUtil.saveVideoWithUrl('https://a/b.mp4')).toBe(false);
  });

  it('uploads a file or a text, and logs failures without the signature of the address', async () => {
    const host = { uploadFile: vi.fn(), uploadBase64File: vi.fn() };
    system.host.KivNativeUtil = host;
    const log = vi.spyOn(system.KivLog, 'e').mockReturnValue();
    // The empty `base64Str` sends the request to `uploadFile`; a filled one further down sends it
    // to `uploadBase64File`. The path has 201 characters, so that the log has something to
    // shorten.
    const request = { url: 'https://store/a.jpg?sign=secret#x', path: `/${'p'.repeat(200)}`, base64Str: '' };

    host.uploadFile.mockResolvedValueOnce(undefined);
    const empty = { code: -1, description: '返回值为空', resCode: '880700' };
    expect(await system.KivNativeUtil.uploadFile(request)).toEqual(empty);
    // The request goes on unchanged except for `name` and `method`, which the wrapper fills in
    // when the caller leaves them out.
    expect(host.uploadFile).toHaveBeenCalledWith({ ...request, name: 'file', method: 'POST' });
    const [[tag, text]] = log.mock.calls as [[string, string]];
    expect(tag).toBe('KivNativeUtil/nativeUpload/uploadFile');
    expect(text).not.toContain('secret');
    // Of the 201 characters of the path the log keeps the last 96. `toMatchObject` lets the entry
    // hold further fields.
    const logged = { functionId: 'uploadFile', method: 'POST', hasBase64: false, pathSuffix: 'p'.repeat(96), ...empty };
    expect(JSON.parse(text)).toMatchObject(logged);

    // For an upload, -2 has a meaning of its own: 880704 in place of the general 880702.
    host.uploadFile.mockResolvedValueOnce({ code: -2 });
    expect(await system.KivNativeUtil.uploadFile(request)).toMatchObject({ resCode: '880704' });
    // A rejection by the host reaches the caller as it is; it isn't turned into a result with a
    // code.
    host.uploadBase64File.mockRejectedValueOnce(new Error('broken'));
    await expect(system.KivNativeUtil.uploadFile({ ...request, base64Str: 'QQ==' })).rejects.toThrow('broken');
    // Three uploads have failed by now and made four entries, so entries and failures don't match
    // one to one. The successful upload that follows must leave the count at four.
    expect(log).toHaveBeenCalledTimes(4);
    host.uploadFile.mockResolvedValueOnce({ code: 0 });
    expect(await system.KivNativeUtil.uploadFile(request)).toEqual({ code: 0, resCode: '880000' });
    expect(log).toHaveBeenCalledTimes(4);
  });

  // The method's own rows count here: 1 gives 880705 and not the general 880700. An empty answer
  // becomes -1, which for this method gives 880700 and not 880701.
  it.each([
    [{ code: 0 }, { code: 0, resCode: '880000' }],
    [{ code: 1 }, { code: 1, resCode: '880705' }],
    [undefined, { code: -1, description: '返回值为空', resCode: '880700' }],
  ])('gives the answer %o to a permission its result code', async (answer, result) => {
    system.host.KivNativeUtil = { requestPermission: async () => answer };
    expect(await system.KivNativeUtil.requestPermission('android.permission.CAMERA')).toEqual(result);
  });

  // Registering replaces the former listener instead of adding one. The emitter calls listeners
  // synchronously, so nothing has to be awaited before the checks.
  it('tells only the newest listener what the scan page says', () => {
    const [first, second] = [vi.fn(), vi.fn()];
    system.KivNativeUtil.onReceiveScanMessage(first);
    system.KivNativeUtil.onReceiveScanMessage(second);
    system.DeviceEventEmitter.emit('onReceiveScanMessage', { type: 'right' });
    expect(first).not.toHaveBeenCalled();
    expect(second).toHaveBeenCalledWith({ type: 'right' });
  });

  // The medium preset brings a short side of 960 and 30 pictures a second, and the caller's
  // bitrate of 1500000 is the one sent. `toString` stands for names that any object inherits: such
  // a name must not be found as a preset. A name without numbers is dropped, and the host gets the
  // `uri` alone.
  it('puts the numbers of a preset in place of its name', async () => {
    const compressVideo = vi.fn(async () => ({ code: 0 }));
    system.host.KivNativeVideoUtil = { compressVideo };
    const compress = (params: object) => system.KivNativeVideoUtil.compressVideo({ uri: 'v', ...params });
    await compress({ presetName: 'MediumQuality', bitrate: 1500000 });
    await compress({ presetName: 'toString' });
    await compress({ presetName: 'AVAssetExportPresetPassthrough' });
    expect(compressVideo.mock.calls).toEqual([
      [{ uri: 'v', maxShortSide: 960, bitrate: 1500000, frameRate: 30 }],
      [{ uri: 'v' }],
      [{ uri: 'v' }],
    ]);
  });

  it('hands a watermark over line by line and hears its progress', async () => {
    const addWatermarkToVideo = vi.fn(async () => ({ code: 0 }));
    system.host.KivNativeVideoUtil = { addWatermarkToVideo };
    const line = { water: 'Selvo', fontSize: 20, color: '#ffffff', bold: true };
    const params = { inputPath: 'v', waterAttr: [], marginBottom: 20, marginTop: 5, ...line };
    await system.KivNativeVideoUtil.addWatermarkToVideo(params);
    // The text, size, colour and weight given at the top level also become the single entry of
    // `waterAttr`. The host gets 20 as `marginTop`, the value of `marginBottom`, instead of the 5
    // passed in.
    expect(addWatermarkToVideo).toHaveBeenCalledWith({ ...params, waterAttr: [line], marginTop: 20 });

    const heard: number[] = [];
    const stop = system.KivNativeVideoUtil.onAddWatermarkProgress((progress) => heard.push(progress));
    // Progress may come as text with a percent sign or as a number: "37.5%" is heard as 37.5 and
    // 50 as 50, while "soon" is no number and is left out. The 100 comes after `stop` and must not
    // be heard.
    for (const data of ['37.5%', 'soon', 50]) system.DeviceEventEmitter.emit('onAddWatermarkProgress', { data });
    stop();
    system.DeviceEventEmitter.emit('onAddWatermarkProgress', { data: 100 });
    expect(heard).toEqual([37.5, 50]);
  });

  // A missing module gives an ordinary failure result instead of an exception, so callers need no
  // `try` for it.
  it('says so where the host has no video module', async () => {
    system.host.KivNativeVideoUtil = undefined;
    const missing = { code: -1, message: 'KivNativeVideoUtil 原生模块不可用', data: null, resCode: '880701' };
    expect(await system.KivNativeVideoUtil.saveVideoWithUrl('v')).toEqual(missing);
    // The second pair of parentheses calls the returned stop function: both registering and
    // stopping must work without the module.
    system.KivNativeVideoUtil.onAddWatermarkProgress(vi.fn())();
  });

  // Android wraps the list of shortcuts in a result, and any failure reads as an empty list. The
  // host's `urlScheme` comes back under the key that iOS uses for launch options, so callers read
  // one name on both systems.
  it('reads shortcuts and what the application was opened with', async () => {
    const url = { url: 'kivselvo://business/jump' };
    const getShortcuts = vi.fn();
    system.host.KivAppModule = { getShortcuts, getAppLaunchOptions: async () => ({ urlScheme: url }) };
    getShortcuts.mockResolvedValueOnce({ code: 0, data: [{ key: 'a', title: 'A' }] });
    expect(await system.KivAppUtil.getAppShortcuts()).toEqual([{ key: 'a', title: 'A' }]);
    getShortcuts.mockResolvedValueOnce({ code: 1, message: 'x' });
    expect(await system.KivAppUtil.getAppShortcuts()).toEqual([]);
    expect(await system.KivAppUtil.getAppLaunchOptions([])).toEqual({ UIApplicationLaunchOptionsURLKey: url });
  });

  // Only a dot in the file name starts an extension, so the one in "/a.b/c" doesn't count. Of
  // several dots the last one decides: "b.tar.gz" has the extension "gz".
  it.each([
    ['/a.b/c', { dirPath: '/a.b', fileName: 'c', extension: '' }],
    ['/a/b.tar.gz', { dirPath: '/a', fileName: 'b.tar.gz', extension: 'gz' }],
    ['b.jpg', { dirPath: '', fileName: 'b.jpg', extension: 'jpg' }],
    ['', { dirPath: '', fileName: '', extension: '' }],
  ])('takes the path "%s" apart', (path, parts) => {
    expect(system.KivNativeFileUtil.getFileInfoByPath(path)).toEqual(parts);
  });

  // The same code can mean different things for different methods: 1 is 880600 for the serial
  // number, 880602 for printing and 880603 for an update. The update answers in `returnCode`
  // instead of `code`.
  it.each([
    ['getPDASerialNo', { code: 1 }, '880600'],
    ['getPDASerialNo', { code: 0 }, '880000'],
    ['posPrintBase64', { code: 1 }, '880602'],
    ['posPrintBase64', { code: 2 }, '880603'],
    ['checkUpdate', { returnCode: 1 }, '880603'],
    ['checkUpdate', { returnCode: 2 }, '880603'],
    ['checkUpdate', { returnCode: 3 }, '880600'],
  ] as const)("gives the terminal's answer to %s %o the code %s", async (method, answer, resCode) => {
    // The fake answers with a copy, so a wrapper that writes `resCode` into the answer leaves the
    // row of the table unchanged for the comparison below.
    system.host.KivPosUtilModule = { [method]: async () => ({ ...answer }) };
    expect(await system.KivPosUtil[method]('')).toEqual({ ...answer, resCode });
  });

  it('has no device identifier without a serial number', async () => {
    const log = vi.spyOn(system.KivLog, 'e').mockReturnValue();
    system.host.KivPosUtilModule = { getPDASerialNo: async () => ({ code: 0, sn: 'S1' }) };
    expect(await system.KivPosUtil.getPDADeviceId()).toBe('S1');
    system.host.KivPosUtilModule = { getPDASerialNo: async () => ({ code: -1 }) };
    expect(await system.KivPosUtil.getPDADeviceId()).toBe('');
    // Exactly one entry for two calls: the successful one before it has logged nothing.
    expect(log).toHaveBeenCalledExactlyOnceWith('获取PDA设备号出错', '{"code":-1,"resCode":"880600"}');
  });
});

// Loads the wrappers again as iOS; the expectations here differ from Android's in method names,
// arguments or the shape of answers.
describe('on iOS', () => {
  let system: System;
  beforeAll(async () => {
    system = await onSystem('ios', load);
  });

  // Without a language the application's current one is translated, here zh_HK to "zh-Hant". The
  // unknown "xx" gives undefined and doesn't fall back to the current language. Each call gets a
  // new object because the options are changed in place.
  it("names the picture selector's language", async () => {
    const chooseSource = vi.fn();
    system.host.KivNativeUtil = { chooseSource };
    await system.i18n.changeLanguage('zh_HK');
    await system.KivNativeUtil.chooseSource({ type: 'image' });
    await system.KivNativeUtil.chooseSource({ type: 'image', language: 'xx' });
    expect(chooseSource.mock.calls).toEqual([
      [{ type: 'image', language: 'zh-Hant' }],
      [{ type: 'image', language: undefined }],
    ]);
  });

  // Here one host method draws codes, and the name of a Core Image filter tells it which kind. The
  // height falls back to 100 as on Android.
  it('draws bar codes with the generator of the system', async () => {
    const createCodeImage = vi.fn();
    system.host.KivNativeUtil = { createCodeImage };
    await system.KivNativeUtil.createBarCodeImage({ content: 'b', width: 300 });
    expect(createCodeImage).toHaveBeenCalledWith({
      content: 'b',
      width: 300,
      height: 100,
      filterName: 'CICode128BarcodeGenerator',
      parameters: { inputQuietSpace: 0 },
      imageUri: undefined,
    });
  });

  // The host answers with a bare size and no code, so the wrapper makes one up: a size of zeros
  // counts as a failure, and the size is handed on as `data` either way.
  it.each([
    [
      { width: 1, height: 2, size: 3 },
      { code: 0, message: '成功', resCode: '880000' },
    ],
    [
      { width: 0, height: 0, size: 0 },
      { code: 1, message: '失败', resCode: '880700' },
    ],
  ])('makes a result of the size %o', async (data, result) => {
    system.host.KivNativeImageUtil = { imageSize: async () => data };
    expect(await system.KivNativeImageUtil.imageSize({ uri: 'a' })).toEqual({ ...result, data });
  });

  // The first call with an empty list clears, the second one sets all six. The host's code 1
  // doesn't change the reported success. Reading gets a bare list here, not a result, and cuts the
  // six down to four.
  it('clears the shortcuts before it sets them, and reads the four that the system shows', async () => {
    const editShortcut = vi.fn(async () => ({ code: 1 }));
    const shortcuts = [1, 2, 3, 4, 5, 6].map((key) => ({ key: `${key}`, title: '' }));
    system.host.KivAppModule = { editShortcut, getShortcuts: async () => shortcuts };
    expect(await system.KivAppUtil.editAppShortcut(shortcuts)).toEqual({ code: 0, message: '成功' });
    expect(editShortcut.mock.calls).toEqual([[[]], [shortcuts]]);
    expect(await system.KivAppUtil.getAppShortcuts()).toEqual(shortcuts.slice(0, 4));
  });

  // A path already below the host's root stays as it is. Any other lands in the root's `tmp`, with
  // or without a leading slash.
  it.each([
    ['/a.pdf', '/root/tmp/a.pdf'],
    ['a.pdf', '/root/tmp/a.pdf'],
    ['/root/Documents/a.pdf', '/root/Documents/a.pdf'],
  ])('downloads "%s" to %s', async (path, filePath) => {
    const downloadFile = vi.fn();
    system.host.KivBaseNativeApi = { rootPath: '/root' };
    system.host.KivNativeFileUtil = { downloadFile };
    await system.KivNativeFileUtil.downloadFile('https://a/b', path);
    expect(downloadFile).toHaveBeenCalledWith({ url: 'https://a/b', downloadLocation: 0, filePath });
  });

  // The module is absent, yet nothing throws: two methods answer with a refusal, and `checkUpdate`
  // gives undefined, so its callers must expect no result at all.
  it('never is a POS terminal', async () => {
    system.host.KivPosUtilModule = undefined;
    expect(await system.KivPosUtil.isPosDevice()).toBe(false);
    const refusal = { code: -2, msg: '不是Android设备', resCode: '880601' };
    expect(await system.KivPosUtil.getPDASerialNo()).toEqual(refusal);
    expect(await system.KivPosUtil.posPrintBase64('')).toEqual(refusal);
    expect(await system.KivPosUtil.checkUpdate()).toBeUndefined();
  });
});
