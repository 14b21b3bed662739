/*
 * Gives the application one object for the device's services: code pictures, saving, picking and
 * uploading, permissions, settings and push messages. Most calls go through `host()`, which looks
 * the module up each time together with the time limits in `slow`; image watermarks and saved
 * videos go through modules of their own. Small helpers even out the answers, so that saving
 * yields a boolean and Android's permission requests yield a result with an added code. Methods
 * guarded for one platform resolve to undefined on the other without reaching the host.
 */
import { Image, type ImageSourcePropType } from 'react-native';
import { within } from '#/shell/clock';
import { isANDROID, isIOS } from '#/shell/platform';
import { setHostListener } from './hostEvents';
import { hostService, patience } from './hostService';
import { getKivMaNativeUtilInfo, type Watermark, type WatermarkedImage } from './KivMaNativeUtil';
import { KivNativeVideoUtil } from './KivNativeVideoUtil';
import { invokeNativeUpload, type UploadRequest, type UploadResult } from './nativeUpload';
import {
  AndroidPictureSelectorLanguageMap,
  type PickedFile,
  type PictureOptions,
  setSelectorLanguage,
} from './pictureSelector';
import { appendResCode, type NativeResult } from './resCode';
import { type ScanPageModule, scanPage } from './scanPage';

interface CodeImage {
  content: string;
  width?: number;
  height?: number;
  /** Name of the system's generator. */
  filterName?: string;
  parameters?: Record<string, unknown>;
  imageUri?: ImageSourcePropType;
}

/** Status 0 (number or text) is granted. */
export interface Authority {
  status?: number | string;
}

interface PermissionQuestion {
  /** An Android permission. */
  permission: string;
  title?: string;
  content?: string;
  cancel?: string;
  confirm?: string;
}

interface PushEvent {
  pushMessageArgs: unknown;
}

export interface KivNativeUtilModule extends ScanPageModule {
  createQRCodeImage(content: string, width: number, logoUri?: string): Promise<string>;
  /** iOS. */
  createCodeImage(code: Omit<CodeImage, 'imageUri'> & { imageUri?: string }): Promise<string>;
  /** Android. */
  createBarCodeImage(content: string, width: number, height: number): Promise<string>;
  savePictureWithUrl(url: string): Promise<NativeResult>;
  savePictureWithBase64String(base64: string): Promise<NativeResult>;
  chooseSource(options: PictureOptions): Promise<PickedFile[] | undefined>;
  takePicture(options?: PictureOptions): Promise<PickedFile[] | undefined>;
  imgPath2Base64(path: string): Promise<object>;
  reviewPhotoManager(photos: { images: string[]; index: number }): void;
  uploadFile(request: UploadRequest): Promise<UploadResult>;
  uploadBase64File(request: UploadRequest): Promise<UploadResult>;
  getUserDefaults(key: string): Promise<unknown>;
  checkAndRequestPermission(question: Required<PermissionQuestion>): Promise<NativeResult>;
  requestPermission(permission: string): Promise<NativeResult>;
  checkPermission(permission: string): Promise<boolean>;
  checkIsHaveAlbumAuthority(): Promise<boolean>;
  checkAlbumAuthority(): Promise<boolean>;
  checkCameraAuthority(): Promise<Authority>;
  checkCameraAuthOnly(): Promise<Authority>;
  checkMicrophoneAuthority(): Promise<Authority>;
  checkMicrophoneAuthOnly(): Promise<Authority>;
  checkLocationAuth(): Promise<boolean>;
  requestLocationAuthorization(type: number): Promise<boolean>;
  checkNotificationOpen(): Promise<boolean>;
  openAppSetting(): void;
  callPhone(phone: string): void;
  exitApp(): void;
  hideSplash(): void;
  clearWebViewCache(): void;
  /** A record on Android, JSON text on iOS. */
  getNotificationData(): Promise<unknown>;
  clearNotificationData(): void;
}

const MODULE = 'KivNativeUtil';
const { work, long } = patience;
/**
 * Time allowed by method: `work` for saving and converting, `long` where the user may have to act
 * or an upload runs. The keys are checked against the module's interface, so a misspelt method
 * does not compile. A new method that waits for the user needs its entry here.
 */
const slow: Partial<Record<keyof KivNativeUtilModule, number>> = {
  savePictureWithUrl: work,
  savePictureWithBase64String: work,
  imgPath2Base64: work,
  chooseSource: long,
  takePicture: long,
  reviewPhotoManager: long,
  uploadFile: long,
  uploadBase64File: long,
  checkAndRequestPermission: long,
  requestPermission: long,
  checkIsHaveAlbumAuthority: long,
  checkCameraAuthority: long,
  checkMicrophoneAuthority: long,
  openAppSetting: long,
  requestLocationAuthorization: long,
  callPhone: long,
};
/**
 * Looked up anew on every call. The cast only removes undefined from the type and proves nothing
 * about the module being there, which is why `saveMediaCapturePictureWithBase64String` widens the
 * type again before it checks.
 */
const host = () => hostService<KivNativeUtilModule>(MODULE, slow) as KivNativeUtilModule;

/**
 * `resolveAssetSource` turns a bundled `require` number as well as a `{ uri }` object into
 * something with a URI, since the native side takes text. No source gives undefined.
 */
const uriOf = (source?: ImageSourcePropType) => (source ? Image.resolveAssetSource(source)?.uri : undefined);
/**
 * Compared as text, so that 0 and '0' both count as saved; a missing answer becomes 'undefined'
 * and counts as failed.
 */
const isNativeSaveSuccess = (answer?: NativeResult) => String(answer?.code) === '0';

/**
 * Shared by both ways of saving, told apart by the name of the native method. A failure that the
 * host answers is logged and becomes false, whereas a rejected call still rejects, so callers have
 * to handle both.
 */
async function savePicture(method: 'savePictureWithUrl' | 'savePictureWithBase64String', picture: string) {
  const answer = (await host()[method](picture)) as NativeResult | undefined;
  const saved = isNativeSaveSuccess(answer);
  if (!saved) {
    console.warn(`KivNativeUtil.${method} 失败，具体信息 \ncode: ${answer?.code};  msg: ${answer?.msg}`);
  }
  return saved;
}

/**
 * Takes a function and not a promise, so that the native call isn't even started elsewhere. There
 * it warns and returns undefined, to which the async callers then resolve.
 */
function onAndroid<T>(call: () => Promise<T>): Promise<T> | undefined {
  if (isANDROID) return call();
  console.warn('该方法只供android端使用');
  return undefined;
}

/** The host's general services of the device. */
export const KivNativeUtil = {
  AndroidPictureSelectorLanguageMap,

  /** A picture of a QR code, as data URL. */
  createQRCodeImage: async (code: { content: string; width?: number; logo?: ImageSourcePropType }): Promise<string> =>
    host().createQRCodeImage(code.content, code.width || 200, uriOf(code.logo)),
  async createCodeImage(code: CodeImage): Promise<string | undefined> {
    // The spread comes first so that the resolved URI replaces the image source; the other way
    // round the native side would receive the source object or number.
    return isIOS ? host().createCodeImage({ ...code, imageUri: uriOf(code.imageUri) }) : undefined;
  },
  /** A picture of a bar code, as Base64 without prefix. */
  async createBarCodeImage(code: { content: string; width?: number; height?: number }): Promise<string | undefined> {
    // These defaults replace only undefined, so a width of 0 is passed on, whereas
    // `createQRCodeImage` takes 200 for 0 too.
    const { content, width = 200, height = 100 } = code;
    if (isANDROID) return host().createBarCodeImage(content, width, height);
    // Core Image's Code 128 generator puts an empty margin around the bars by default; 0 leaves it
    // out.
    const parameters = { inputQuietSpace: 0 };
    return KivNativeUtil.createCodeImage({
      content,
      width,
      height,
      filterName: 'CICode128BarcodeGenerator',
      parameters,
    });
  },

  savePictureWithUrl: (url: string): Promise<boolean> => savePicture('savePictureWithUrl', url),
  savePictureWithBase64String: (base64: string): Promise<boolean> => savePicture('savePictureWithBase64String', base64),
  async saveMediaCapturePictureWithBase64String(base64: string): Promise<boolean> {
    // Typed as possibly absent, so that a missing module or method ends in an error with a clear
    // message. Unlike `savePicture`, this method logs nothing when the host answers with a
    // failure.
    const module: Partial<KivNativeUtilModule> | undefined = host();
    if (!module?.savePictureWithBase64String) {
      throw new Error('savePictureWithBase64String native method unavailable');
    }
    return isNativeSaveSuccess(await module.savePictureWithBase64String(base64));
  },
  async saveVideoWithUrl(url: string): Promise<boolean> {
    const { code, message } = await KivNativeVideoUtil.saveVideoWithUrl(url);
    // Only the number 0 counts. A missing video module is answered with code -1 instead of an
    // exception, so it ends in the warning and false as well.
    if (code === 0) return true;
    console.warn(`KivNativeUtil.saveVideoWithUrl 失败，具体信息 \ncode: ${code};  message: ${message}`);
    return false;
  },
  async addWatermarkToImage(watermark: Watermark): Promise<WatermarkedImage> {
    const module = getKivMaNativeUtilInfo();
    // Watermarks come from a different module, to which `slow` doesn't apply; hence the check and
    // the explicit `patience.work` here.
    if (!module?.addWatermarkToImage) throw new Error('addWatermarkToImage native method unavailable');
    return within(patience.work, module.addWatermarkToImage(watermark));
  },

  /** Lets the user pick pictures; nothing or an empty list when the user backs out. */
  chooseSource: async (options: PictureOptions): Promise<PickedFile[] | undefined> =>
    host().chooseSource(setSelectorLanguage(options)),
  // Unlike `chooseSource`, hands the options on as they are, without `setSelectorLanguage`.
  takePicture: async (options?: PictureOptions): Promise<PickedFile[] | undefined> => host().takePicture(options),
  imgPath2Base64: async (path: string): Promise<object> => host().imgPath2Base64(path),
  /** Shows pictures on the whole screen. */
  async reviewPhotoManager(photos: { images: string[]; index: number }): Promise<void> {
    await host().reviewPhotoManager(photos);
  },

  // A request with `base64Str` takes the Base64 route whatever else it carries; an empty text
  // counts as none. On both routes the host is looked up only when `invokeNativeUpload` calls the
  // function it is given.
  uploadFile: async (request: UploadRequest): Promise<UploadResult> =>
    request.base64Str
      ? KivNativeUtil.uploadBase64File(request)
      : invokeNativeUpload('uploadFile', (params) => host().uploadFile(params), request),
  uploadBase64File: (request: UploadRequest): Promise<UploadResult> =>
    invokeNativeUpload('uploadBase64File', (params) => host().uploadBase64File(params), request),

  async getUserDefaults(key: string): Promise<unknown> {
    // Android callers get undefined without a warning, so they can't tell this from a value that
    // isn't there.
    if (!isIOS) return undefined;
    const value = await host().getUserDefaults(key);
    console.log('结果:', value);
    return value;
  },

  /** Android: asks for a permission, with the host's own dialog when the user has refused it. */
  async checkAndRequestPermission(question: PermissionQuestion): Promise<NativeResult | undefined> {
    // The host's question requires all the texts, so those left out are filled in here. An empty
    // text is kept, because defaults apply to undefined only.
    const {
      permission,
      title = '提示',
      content = '应用缺少必要权限，功能无法正常使用',
      cancel = '确定',
      confirm = '设置',
    } = question;
    return onAndroid(async () => {
      const answer = await host().checkAndRequestPermission({ permission, title, content, cancel, confirm });
      return appendResCode(answer, 'code', 'checkAndRequestPermission');
    });
  },
  /** Android: code 0 is granted. */
  requestPermission: async (permission: string): Promise<NativeResult | undefined> =>
    onAndroid(async () => appendResCode(await host().requestPermission(permission), 'code', 'requestPermission')),
  checkPermission: async (permission: string): Promise<boolean> => host().checkPermission(permission),
  /** These ask the user when needed ... */
  checkIsHaveAlbumAuthority: async (): Promise<boolean> => host().checkIsHaveAlbumAuthority(),
  // The answer is handed on untouched, so callers must accept a `status` of 0 as number or as
  // text, while the album checks give a plain boolean.
  checkCameraAuthority: async (): Promise<Authority> => host().checkCameraAuthority(),
  checkMicrophoneAuthority: async (): Promise<Authority> => host().checkMicrophoneAuthority(),
  requestLocationAuthorization: async (type: number): Promise<boolean> => host().requestLocationAuthorization(type),
  /** ... and these never do. */
  checkAlbumAuthority: async (): Promise<boolean> => host().checkAlbumAuthority(),
  checkCameraAuthOnly: async (): Promise<Authority> => host().checkCameraAuthOnly(),
  checkMicrophoneAuthOnly: async (): Promise<Authority> => host().checkMicrophoneAuthOnly(),
  checkLocationAuth: async (): Promise<boolean> => host().checkLocationAuth(),
  checkNotificationOpen: async (): Promise<boolean> => host().checkNotificationOpen(),
  /** The application's page of the system settings. */
  async openAppSetting(): Promise<void> {
    await host().openAppSetting();
  },

  async callPhone(phone: string): Promise<void> {
    await host().callPhone(phone);
  },
  async exitApp(): Promise<void> {
    await host().exitApp();
  },
  async hideSplash(): Promise<void> {
    await host().hideSplash();
  },
  async clearWebViewCache(): Promise<void> {
    await host().clearWebViewCache();
  },

  ...scanPage,

  onPushMessageArrived: (listener: (event: PushEvent) => void): void =>
    setHostListener(MODULE, 'onPushMessageArrived', listener),
  /** The user tapped a push message. */
  onReceivePushMessage: (listener: (event: PushEvent) => void): void =>
    setHostListener(MODULE, 'onReceivePushMessage', listener),
  /** The push message that the application was started with. */
  getNotificationData: async (): Promise<unknown> => host().getNotificationData(),
  async clearNotificationData(): Promise<void> {
    await host().clearNotificationData();
  },
};
