/*
 * Wraps a host module that is used on Android only and gives most of its answers a result code
 * from a table of its own. Elsewhere, the serial number and printing answer with a ready-made
 * failure of code -2, while the upgrade calls warn and do nothing. `checkUpdate` asks for a new
 * version; `download` and `installApk` only give the order, and what becomes of it arrives through
 * the two listeners.
 */
import { KivLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import { setHostListener } from './hostEvents';
import { hostService, patience } from './hostService';
import { findResCode, type NativeResult, nativeResult, type ResCodeTable } from './resCode';

const UpdateForceStatue = { normal: '00', force: '01' } as const;

/** States of the terminal's upgrade service. */
const DownloadState = {
  WAITING_DOWNLOAD: 1,
  DOWNLOADING: 2,
  PAUSING_DOWNLOAD: 3,
  DOWNLOAD_PAUSED: 4,
  DOWNLOAD_COMPLETED: 5,
  DOWNLOAD_FAILED: 6,
  CANCELLING_DOWNLOAD: 7,
  DOWNLOAD_CANCELLED: 8,
  INSTALLING: 9,
  WAITING_INSTALL: 10,
  INSTALL_COMPLETED: 11,
  INSTALL_FAILED: 12,
  INSTALL_CANCELLED: 13,
  APP_NOT_FOUND: 14,
} as const;

type SerialNumber = NativeResult & { sn?: string };
/** `returnCode` 1: there is a new version, 2: there is none. */
type UpdateCheck = NativeResult & { returnCode?: number; isUpdateForce?: string };
interface UpdateState {
  /** One of `DownloadState`. */
  code: number;
  message?: string;
}

export interface KivPosUtilModule {
  /** "POS" on a POS terminal. */
  getDeviceType(): Promise<string>;
  getPDASerialNo(): Promise<SerialNumber>;
  posPrintBase64(image: string, feed: number): Promise<NativeResult>;
  checkUpdate(): Promise<UpdateCheck>;
  download(flag: boolean): void;
  install(): void;
  autoCheckAndInstall(): void;
}

const MODULE = 'KivPosUtilModule';
const slow = { posPrintBase64: patience.work, checkUpdate: patience.work };
const host = () => hostService<KivPosUtilModule>(MODULE, slow) as KivPosUtilModule;

/**
 * The host's codes and what they mean to callers. Code 1 has entries by method, as it stands for a
 * failed print in `posPrintBase64` but for an available version in `checkUpdate`.
 */
const table: ResCodeTable = {
  0: { resCode: '880000', label: '成功' },
  '-1': { resCode: '880600', label: '失败：发生异常' },
  '-2': { resCode: '880601', label: '不是Android设备' },
  1: {
    resCode: '880600',
    label: '失败',
    posPrintBase64: { resCode: '880602', label: '打印失败（发生错误、用户拒绝授予读写权限）' },
    checkUpdate: { resCode: '880603', label: '当前有版本更新' },
  },
  2: { resCode: '880603', label: '当前无版本更新' },
};

/**
 * `codeField` names the field that holds the answer's code, since `checkUpdate` uses `returnCode`
 * where the others use `code`. The method's name is needed for the table's entries by method, and
 * '880600' is handed over as the fallback.
 */
function appendResCode<T extends NativeResult>(answer: T | undefined, codeField = 'code', method?: string): T {
  const result = nativeResult(answer, codeField);
  result.resCode = findResCode(table, result[codeField], '880600', method);
  return result as T;
}

const notAndroid = (): NativeResult => appendResCode({ code: -2, msg: '不是Android设备' });

/**
 * Takes a function so that the host isn't even looked up elsewhere. The result is returned as it
 * comes, so a promise from `call` is left to the caller to await.
 */
function onAndroid<T>(call: (module: KivPosUtilModule) => T): T | undefined {
  if (isANDROID) return call(host());
  console.warn('本方法仅Android使用');
  return undefined;
}

/** What only the stores' POS terminals offer: serial number, printer and their own upgrade service. */
export const KivPosUtil = {
  UpdateForceStatue,
  DownloadState,
  getDeviceType: async (): Promise<string> => (isANDROID ? host().getDeviceType() : 'ios'),
  // On iOS `&&` ends with false before the host is touched.
  isPosDevice: async (): Promise<boolean> => isANDROID && (await host().getDeviceType()) === 'POS',
  getPDASerialNo: async (): Promise<SerialNumber> =>
    isANDROID ? appendResCode(await host().getPDASerialNo()) : notAndroid(),
  /** The serial number, or an empty text. */
  async getPDADeviceId(): Promise<string> {
    // Off Android this is the failure with code -2, so the warning and the log entry are written
    // there too, and the caller gets an empty text instead of an exception.
    const answer = await KivPosUtil.getPDASerialNo();
    if (answer.code === 0) return answer.sn ?? '';
    const text = JSON.stringify(answer);
    console.warn(`获取PDA设备号出错:${text}`);
    KivLog.e('获取PDA设备号出错', text);
    return '';
  },
  posPrintBase64: async (image: string, feed = 5): Promise<NativeResult> =>
    isANDROID ? appendResCode(await host().posPrintBase64(image, feed), 'code', 'posPrintBase64') : notAndroid(),
  checkUpdate: async (): Promise<UpdateCheck | undefined> =>
    onAndroid(async (module) => appendResCode(await module.checkUpdate(), 'returnCode', 'checkUpdate')),
  async download(flag: boolean): Promise<void> {
    // The module declares no answer, so the promise resolves once the order is given and says
    // nothing about the download being finished.
    onAndroid((module) => module.download(flag));
  },
  onDownloadProgress(listener: (progress: unknown) => void): void {
    // Silent elsewhere, unlike the methods that go through `onAndroid` and warn.
    if (isANDROID) setHostListener(MODULE, 'downloadApkProgress', listener);
  },
  onDownloadState(listener: (state: UpdateState) => void): void {
    if (isANDROID) setHostListener(MODULE, 'onPosUpdateStateChanged', listener);
  },
  async installApk(): Promise<void> {
    onAndroid((module) => module.install());
  },
  async autoCheckAndInstall(): Promise<void> {
    onAndroid((module) => module.autoCheckAndInstall());
  },
};
