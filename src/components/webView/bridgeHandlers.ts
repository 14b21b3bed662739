/*
 * Maps the function ids a page may ask for to the work behind them. usePageBridge looks a handler
 * up by id and passes it params of unknown shape, the name to call back and doCallback; the
 * handler narrows the values it needs, waits for the host where it must, and sends the result
 * through doCallback. Phone calls and the settings screen send nothing back. A scan answers later,
 * from the callback that travels with the navigation action to the scanner.
 */
import { checkAndRequestPermission, type PermissionRequest } from '#/components/dialog/permissionDialog';
import { KivClipboard } from '#/host/KivClipboard';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivTencentLbs, type LocationAnswer } from '#/host/KivTencentLbs';
import { checkPermission, PermissionEnum } from '#/host/permission';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { tencentLbsKey, version } from '#/shell/config';
import { Global } from '#/shell/Global';
import { firstOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { getStatusBarHeight } from '#/shell/utils';
import type { BridgeHandler } from './pageMessages';
import { checkShareAppInstall, doThirdShare } from './shareHandlers';

const ResultCodeEnum = { success: 0 } as const;

/**
 * Other types become '', so an object sent by a page never goes on as "[object Object]". The
 * number 0 becomes '0', which still counts as given.
 */
const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

const saveImgToAlbum: BridgeHandler = async ({ imageBase64, imageUrl }, callbackId, doCallback) => {
  const save = () => {
    // Picture data win over an address when a page sends both. The host gets the bare base64:
    // 'data:image/png;base64,AAAA' is passed on as 'AAAA'.
    if (textOf(imageBase64))
      return KivNativeUtil.savePictureWithBase64String(textOf(imageBase64).replace(/^data:image\/[a-z]+;base64,/i, ''));
    // With neither a picture nor an address the page is answered false.
    return textOf(imageUrl) ? KivNativeUtil.savePictureWithUrl(textOf(imageUrl)) : false;
  };
  doCallback(callbackId, await save());
};

function addressOf({ code, msg, data }: LocationAnswer): object {
  if (code !== ResultCodeEnum.success) return { code, message: msg || t('failure') };
  // Absent parts turn into '', so province 'A', city 'B' and address 'C' alone give the
  // fullAddress 'ABC', without "undefined" in between.
  const { province = '', city = '', district = '', town = '', address = '' } = data ?? {};
  // The host's own fields come first, so the names set below win where both exist.
  return {
    ...data,
    code,
    message: msg,
    region: data?.nation,
    regionid: data?.areaStat,
    detailaddr: data?.address,
    srclng: data?.lon,
    srclat: data?.lat,
    fullAddress: [province, city, district, town, address].join(''),
  };
}

const getLocation: BridgeHandler = async ({ useTencentLbs }, callbackId, doCallback) => {
  const answer = await KivTencentLbs.getLocationInfo(tencentLbsKey);
  // Only a real true gets the host's answer unchanged; 'true' or 1 gets the flattened form.
  doCallback(callbackId, useTencentLbs === true ? answer : addressOf(answer));
};

/**
 * Looks at own keys only, so that inherited names such as 'toString' don't pass as permissions.
 */
const isPermission = (name: unknown): name is PermissionEnum =>
  typeof name === 'string' && Object.hasOwn(PermissionEnum, name);
const invalid = (permission: unknown) => ({ code: -1, message: `permission参数不合法：${permission}` });

/**
 * The code tells three cases apart: -1 for an unknown name, 0 for refused, 1 for granted.
 * doCheckPermission uses the same numbers.
 */
const doCheckAndRequestPermission: BridgeHandler = async (params, callbackId, doCallback) => {
  const { permission } = params;
  if (!isPermission(permission)) return doCallback(callbackId, invalid(permission));
  // The params go on whole, so the dialog also receives whatever else the page sent along.
  const isGranted = await checkAndRequestPermission(params as unknown as PermissionRequest);
  doCallback(callbackId, isGranted ? { code: 1, message: '用户授予权限' } : { code: 0, message: '用户拒绝权限' });
};

const doCheckPermission: BridgeHandler = async ({ permission }, callbackId, doCallback) => {
  if (!isPermission(permission)) return doCallback(callbackId, invalid(permission));
  const isGranted = await checkPermission(permission);
  doCallback(callbackId, isGranted ? { code: 1, message: '有权限' } : { code: 0, message: '无权限' });
};

const getStatusHeight: BridgeHandler = (_, callbackId, doCallback) => doCallback(callbackId, getStatusBarHeight());

const saveClipboard: BridgeHandler = ({ clipboardText }, callbackId, doCallback) => {
  KivClipboard.setString(textOf(clipboardText));
  doCallback(callbackId, { saveResult: true });
};

const onCamera = { fontSize: 20, color: '#FFFFFF' };
/**
 * Matches by prefix, and an empty route list counts as not scanning.
 */
const isScanning = () => Boolean(getCurrentRouteName().at(-1)?.startsWith('ScanPage'));

interface ScannedCode {
  data: string;
  codeType?: string | null;
}

/** Scans for a page, which can't bring its own parts of the scanner's screen. */
export async function scanForPage(
  asked: { autoCloseNativeScanPage?: boolean; [option: string]: unknown },
  onCode: (code: ScannedCode) => void,
  own: object = {},
): Promise<void> {
  // Pressed twice.
  if (isScanning()) return;
  // A camera may read a second code while its page closes.
  const [first] = firstOnly((code: ScannedCode) => {
    // A terminal's host closes its own page.
    if (isScanning()) Actions.pop();
    // Runs after the pop, so the scanner has been told to close before the caller handles the
    // code.
    onCode(code);
  });
  // That page stays open for further codes when it is asked to.
  const scanCallback = Global.isPosDevice && asked.autoCloseNativeScanPage === false ? onCode : first;
  // The order decides: a page that sends replacePage true still gets false, while the values in
  // own come last and may override even that.
  const payload = { ...asked, replacePage: false, otherPageContainerAttribute: undefined, ...own };
  await dispatch({ type: 'Common/toScanPage', payload, scanCallback });
}

/**
 * The page's params are spread after the two defaults and can replace them. When the scanner stays
 * open, the same callbackId is called once for each code.
 */
export const scan: BridgeHandler = (params, callbackId, doCallback) =>
  scanForPage({ hideDownBtn: true, notAuthorizedTextStyles: [onCamera], ...params }, ({ codeType, data }) =>
    // The code may be one that a customer pays with.
    doCallback(callbackId, { codeType, data }, false),
  );

const getAppInfo: BridgeHandler = (_, callbackId, doCallback) =>
  doCallback(callbackId, { version, clientType: Global.clientType, deviceId: Global.deviceId });

const openAppSetting = (): Promise<void> => KivNativeUtil.openAppSetting();

const callPhone: BridgeHandler = async ({ phone }) => {
  // A number is turned into text; an empty or absent one does nothing.
  if (phone) await KivNativeUtil.callPhone(String(phone));
};

/** By the function id that pages ask for. */
export const bridgeHandlers: Readonly<Record<string, BridgeHandler>> = {
  saveImgToAlbum,
  getLocation,
  checkAndRequestPermission: doCheckAndRequestPermission,
  checkPermission: doCheckPermission,
  callPhone,
  getStatusHeight,
  saveClipboard,
  toScan: scan,
  getAppInfo,
  checkShareAppInstall,
  doThirdShare,
  openAppSetting,
};
