/*
 * Serves the host's general calls with what a browser offers: codes, pictures, uploads,
 * permissions, phone calls, the scan page and push messages. Most methods only translate between
 * the host's shapes and the helpers imported here, where the state is kept. Sheets stand in for
 * native dialogs, and a method that shows one waits for the user's choice. The code for drawing
 * codes, for pictures and for scanning is imported when first needed.
 */
import type { Authority, KivNativeUtilModule } from '#/host/KivNativeUtil';
import type { PictureOptions } from '#/host/pictureSelector';
import type { NativeResult } from '#/host/resCode';
import { openAppSetting } from '../appSettings';
import { base64Of, fromBase64, nameOf, pictureOf, readFile, saveFile } from '../files';
import { showHomeScreen } from '../homeScreen';
import { askAndroidPermission, askPermission, isAndroidPermitted, isPermitted } from '../permissions';
import { showPhotos } from '../photoViewer';
import { forgetPush, keptPush } from '../pushMessages';
import { showSheet } from '../sheet';
import { hostText } from '../texts';
import { uploadBlob } from '../uploads';

/**
 * Cuts up to the first comma: 'data:image/png;base64,AAAA' becomes 'AAAA'. Bare base64 has no
 * comma and stays as it is, so callers may pass either.
 */
const withoutPrefix = (dataUrl: string) => dataUrl.replace(/^.*?,/, '');
const codes = () => import('../codes');
const scanPage = () => import('../scanPage');

/**
 * Returns bare base64, whereas qrCode returns a whole data URL; createCodeImage evens that out.
 */
async function barCode(content: string, width: number, height: number): Promise<string> {
  const { drawBarCode } = await codes();
  return withoutPrefix(drawBarCode(content, width, height).toDataURL('image/png'));
}
async function qrCode(content: string, width: number, logoUri?: string): Promise<string> {
  const { drawQrCode } = await codes();
  return (await drawQrCode(content, width, logoUri)).toDataURL();
}

/**
 * Status 0 means granted and 1 refused. A rejected check isn't caught here and reaches the caller.
 */
const authority = async (granted: Promise<boolean>): Promise<Authority> => ({ status: (await granted) ? 0 : 1 });

/** The host's code for what went wrong on the way. */
async function saving(file: Promise<Blob>, address = ''): Promise<NativeResult> {
  try {
    const blob = await file;
    saveFile(blob, nameOf(address, blob.type));
    return { code: 0 };
  } catch (error) {
    return { code: 1, msg: String(error) };
  }
}

async function pick(options: PictureOptions = {}, camera = false) {
  const { limit = 1, isCompress, compressQuality = 100 } = options;
  const { choosePictures, picked, reduceQuality } = await import('../pictures');
  // The chooser is only told whether several pictures are allowed, not how many, so the surplus is
  // cut here: with a limit of 3 and 5 chosen, the first 3 remain.
  const files = (await choosePictures({ several: limit > 1, camera })).slice(0, limit);
  // compressQuality is a percentage, and 80 is passed on as 0.8. At 100, the default, the file is
  // left alone even when isCompress is set.
  const reduced = isCompress && compressQuality < 100;
  return Promise.all(
    files.map(async (file) => picked(reduced ? await reduceQuality(file, compressQuality / 100) : file, file.name)),
  );
}

export default {
  createQRCodeImage: qrCode,
  async createCodeImage({ content, width = 200, height = 100, filterName, imageUri }) {
    // Only this filter draws bars. Any other name, or none, gives a QR code, for which height
    // plays no part.
    if (filterName === 'CICode128BarcodeGenerator') return barCode(content, width, height);
    return withoutPrefix(await qrCode(content, width, imageUri));
  },
  createBarCodeImage: barCode,

  savePictureWithUrl: (url) => saving(readFile(url), url),
  // The async wrapper turns an error thrown by pictureOf into a rejection that saving can catch.
  // Called directly, it would throw before saving had begun, and the caller would get no code 1.
  savePictureWithBase64String: (base64) => saving((async () => pictureOf(base64))()),
  chooseSource: (options) => pick(options),
  takePicture: (options) => pick(options, true),
  imgPath2Base64: async (path) => ({ code: 0, data: await base64Of(await readFile(path)) }),
  reviewPhotoManager: ({ images, index }) => showPhotos(images, index),

  async uploadFile(request) {
    const file = await readFile(request.path ?? '');
    // Not every browser records the kind of video that the file's name promises.
    const isVideo = file.type.startsWith('video/');
    // A recorded video goes up under the type of its blob; for other files the request's own
    // mimeType stands.
    return uploadBlob(file, isVideo ? { ...request, mimeType: file.type } : request);
  },
  uploadBase64File: async (request) =>
    uploadBlob(fromBase64(withoutPrefix(request.base64Str ?? ''), request.mimeType ?? ''), request),

  // A browser keeps no settings for an application.
  getUserDefaults: async () => undefined,

  // Asks first, and shows the sheet only after a refusal. Whatever the user picks there, the
  // permission is looked up afresh at the end, so a change made in the settings counts.
  async checkAndRequestPermission({ permission, title, content, cancel, confirm }) {
    if (await askAndroidPermission(permission)) return { code: 0 };
    const buttons = [
      { text: confirm, value: true },
      { text: cancel, value: false },
    ];
    if (await showSheet(title, content, buttons)) await openAppSetting();
    return { code: (await isAndroidPermitted(permission)) ? 0 : 1 };
  },
  requestPermission: async (permission) => ({ code: (await askAndroidPermission(permission)) ? 0 : 1 }),
  checkPermission: isAndroidPermitted,
  // The user chooses each picture, which permits it.
  checkIsHaveAlbumAuthority: async () => true,
  checkAlbumAuthority: async () => true,
  checkCameraAuthority: () => authority(askPermission('camera')),
  // The 'Only' variants look up the present state, while their neighbours ask for the permission.
  checkCameraAuthOnly: () => authority(isPermitted('camera')),
  checkMicrophoneAuthority: () => authority(askPermission('microphone')),
  checkMicrophoneAuthOnly: () => authority(isPermitted('microphone')),
  checkLocationAuth: () => isPermitted('geolocation'),
  requestLocationAuthorization: () => askPermission('geolocation'),
  checkNotificationOpen: () => isPermitted('notifications'),
  openAppSetting,

  async callPhone(phone) {
    const buttons = [
      { text: hostText('call'), value: true },
      { text: hostText('cancel'), value: false },
    ];
    // Encoding keeps characters that mean something in a URL: '*100#' becomes '*100%23', where a
    // bare # would start a fragment and be lost from the number.
    if (await showSheet(hostText('callTitle'), phone, buttons)) location.assign(`tel:${encodeURIComponent(phone)}`);
  },
  exitApp: showHomeScreen,
  hideSplash() {},
  // Embedded pages share the browser's own cache, which no page may empty.
  clearWebViewCache() {},

  // An imported module is loaded once, so these three calls reach the same scan page.
  openScanPage: async (options) => (await scanPage()).openScanPage(options),
  closeScanPage: async () => (await scanPage()).closeScanPage(),
  restartScan: async () => (await scanPage()).restartScan(),
  // Without a text for confirming, the sheet has the cancel button alone, and onConfirm can't be
  // reached.
  async showScanPageDialog({ title = '', content = '', cancelBtnText, confirmBtnText }, onCancel, onConfirm) {
    const cancel = { text: cancelBtnText || hostText('cancel'), value: onCancel };
    const buttons = confirmBtnText ? [{ text: confirmBtnText, value: onConfirm }, cancel] : [cancel];
    // The buttons carry the callbacks as their values, so the sheet answers with a function, and
    // the last pair of brackets calls it.
    (await showSheet(title, content, buttons))();
  },

  async getNotificationData() {
    const push = await keptPush();
    // An object is turned into JSON; a message kept as plain text goes back unchanged.
    return typeof push === 'object' ? JSON.stringify(push) : push;
  },
  clearNotificationData: forgetPush,
} satisfies KivNativeUtilModule;
