import { toast } from '#/components/dialog/KivToast';
import { notBuilt } from '#/components/page/notBuilt';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import type { ScanMessage, ScanPageOptions } from '#/host/scanPage';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { Actions, isRoute, notePage } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { newestOnly } from '#/shell/newest';
import { transformToV1CodeResult } from './codes';

/** The scan screens of the application, for devices without a scan page of the host. */
export const scanPagePathEnum = { ScanPage: 'ScanPage', ScanPageV2: 'ScanPageV2', ScanPageV3: 'ScanPageV3' } as const;

/** Side of the buttons that pick one of several codes. */
export const MULTI_BTN_SIZE = 40;
export const MULTI_SCAN_MAX_RETRY_TIME = 15;

/** What a scanner found. */
export interface ScanResult {
  data: string;
  codeType?: string | null;
  isManualInput?: boolean;
}

/** How a scan page looks and works; all of it may be left out. */
export interface ScanOptions {
  headerText?: string;
  headerRightBtnText?: string;
  hideUpTip?: boolean;
  tipText?: string;
  showDownTip?: boolean;
  downTipText?: string;
  hideDownBtn?: boolean;
  downBtnText?: string;
  downBtnType?: string;
  /** Of the field for typing a code. */
  placeholderText?: string;
  keyboardType?: string;
  parseEnable?: boolean;
  /** The payment that the code is scanned for. */
  vexaCashierPayInfo?: object | null;

  /** Terminals: closes the page after each result. */
  autoCloseNativeScanPage?: boolean;

  // The camera's own.
  scanOnce?: boolean;
  /** In ms. */
  scanInterval?: number;
  barCodeTypes?: readonly string[];
  notAuthorizedTextStyles?: object;
  disablePriceTagParse?: boolean;
  maxRetryTime?: number;
  enableZoomAndManualFocus?: boolean;
  returnV1ScanResult?: boolean;
  needRecheckSingleResult?: boolean;
  otherPageContainerAttribute?: object;

  useScanPageV2?: boolean;
  ScanPagePath?: (typeof scanPagePathEnum)[keyof typeof scanPagePathEnum];
  /** Takes the place of the current page. */
  replacePage?: boolean;
}

export interface ScanRequest {
  payload?: ScanOptions;
  scanCallback?: (result: ScanResult) => void;
  /** The button of the page's header. */
  btnCallback?: () => void;
  backCallback?: () => void;
}

const commonOptions = ({
  hideUpTip = false,
  tipText = t('scanProductBarcodeOrSerialNumber'),
  showDownTip = false,
  downTipText = '',
  hideDownBtn: hideBtn = false,
  downBtnText: btnText = t('manualInput'),
  downBtnType: btnType = 'manualInput',
  placeholderText = t('enterProductBarcodeOrSerialNumber'),
  keyboardType = 'default',
  parseEnable = true,
  vexaCashierPayInfo = null,
}: ScanOptions) => ({
  hideUpTip,
  tipText,
  showDownTip,
  downTipText,
  hideBtn,
  btnText,
  btnType,
  placeholderText,
  keyboardType,
  parseEnable,
  vexaCashierPayInfo,
});

const openings = newestOnly();

/** Opens the scan page of a terminal's host, and hears it while the page that asked for it lies below. */
export async function openHostPage(options: ScanPageOptions, hear: (message: ScanMessage) => void): Promise<void> {
  const isNewest = openings.begin();
  const isStillOnTop = notePage();
  try {
    await KivNativeUtil.openScanPage(options);
  } catch (error) {
    handleCatchError('openScanPage', error);
    if (isNewest()) toast(t('scannerNotOpening'));
    return;
  }
  if (!isNewest()) return;
  KivNativeUtil.onReceiveScanMessage((message) => {
    if (isStillOnTop()) hear(message);
    else void KivNativeUtil.closeScanPage();
  });
}

/** It stays open for further codes unless it is closed after each. */
function openOnTerminal({ payload = {}, scanCallback, btnCallback }: ScanRequest): Promise<void> {
  const { headerText: title, headerRightBtnText: rightTxt, autoCloseNativeScanPage = true } = payload;
  // The host reads codes without telling their class.
  const classOf = ({ codeType, data }: ScanResult) =>
    payload.returnV1ScanResult && !codeType ? transformToV1CodeResult(data, payload.disablePriceTagParse) : {};
  return openHostPage({ ...commonOptions(payload), title, rightTxt, showFooter: true }, ({ type, result }) => {
    if (type === 'right') btnCallback?.();
    else if (result) scanCallback?.({ ...result, ...classOf(result) });
    if (type === 'right' || autoCloseNativeScanPage) void KivNativeUtil.closeScanPage();
  });
}

const cameraOptions = ({
  headerText,
  headerRightBtnText,
  scanOnce = true,
  scanInterval = 3000,
  barCodeTypes = [],
  notAuthorizedTextStyles,
  disablePriceTagParse = false,
  maxRetryTime = MULTI_SCAN_MAX_RETRY_TIME,
  enableZoomAndManualFocus = false,
  returnV1ScanResult = false,
  needRecheckSingleResult = false,
  otherPageContainerAttribute = {},
}: ScanOptions) => ({
  headerText,
  headerRightBtnText,
  scanOnce,
  scanInterval,
  barCodeTypes,
  notAuthorizedTextStyles,
  disablePriceTagParse,
  maxRetryTime,
  enableZoomAndManualFocus,
  returnV1ScanResult,
  needRecheckSingleResult,
  otherPageContainerAttribute,
});

function openCamera({ payload = {}, scanCallback, btnCallback, backCallback }: ScanRequest): void {
  const { useScanPageV2, ScanPagePath = scanPagePathEnum.ScanPage, replacePage } = payload;
  const routeName: string = useScanPageV2 ? scanPagePathEnum.ScanPageV2 : ScanPagePath;
  if (!isRoute(routeName)) {
    notBuilt(routeName);
    return;
  }
  const props = {
    ...commonOptions(payload),
    ...cameraOptions(payload),
    scanCallback: (result: ScanResult) => scanCallback?.(result),
    btnCallback,
    backCallback,
  };
  Actions[replacePage ? 'replace' : 'push']({ routeName, props });
}

/** Opens what this device scans codes with. */
export async function openScanner(request: ScanRequest): Promise<void> {
  if (Global.isPosDevice) await openOnTerminal(request);
  else openCamera(request);
}
