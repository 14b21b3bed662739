import { formResult } from '#/components/dialog/formResult';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import type { ScanResult } from '#/features/scan/scanPage';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { VexaNativeToast } from '#/kit/VexaNativeToast';
import { hasNoAnswer } from '#/net/result';
import { sendOnline } from '#/net/sendOnline';
import { writeOnce } from '#/net/writeOnce';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { oneAtATime } from '#/shell/useAlone';
import type {
  CouponQuery,
  EmailEntry,
  EmailRequest,
  EquityUse,
  FilterOption,
  Qualification,
  VerificationKey,
  VerifyRequest,
} from './couponRecords';
import { isTakenBack } from './detail/given';
import { verifyStatusEnum } from './enums';
import type { PlatformInfo } from './platforms';
import * as service from './verifyCouponService';

export { toScanActivityCoupon } from '../activity/activityCouponEffects';

const TIME = 5000;

/** A terminal's own scan page waits after each code until it is told to go on. */
function readOn(): void {
  if (Global.isPosDevice) void KivNativeUtil.restartScan();
}

/** That page lies above the application, and above its toasts. */
function refuseCode(text: string, time?: number): void {
  if (Global.isPosDevice) VexaNativeToast.show(text);
  else toast(text, time);
  readOn();
}

/** What lies on top while a code is awaited: the scan page, or what a terminal's own scan page covers. */
const waitingPage = () => (Global.isPosDevice ? 'VerifyCoupon' : 'ScanPage');

/** What a scanner has read comes too late once another was opened. */
const scanners = newestOnly();

export async function toScan(
  { currentPlatformInfo }: { currentPlatformInfo: PlatformInfo },
  { put, select }: Effects,
): Promise<void> {
  const customerPin = select((state) => state.Common.currentCpin);
  const { channelId } = currentPlatformInfo;
  put({ type: 'VerifyCoupon/setCurrentPlatformInfo', currentPlatformInfo });
  // The scan page takes the place of what led to it. A terminal's lies above the entry page.
  if (Global.isPosDevice) Actions.popTo('VerifyCoupon');
  const isNewest = scanners.begin();
  const alone = oneAtATime();
  const isWanted = () => isNewest() && getCurrentRouteName().at(-1) === waitingPage();
  const look = (code: Pick<CouponQuery, 'qrCode' | 'originalCode'>) => {
    const params = { channelId, customerPin, ...code };
    return alone(() => put({ type: 'VerifyCoupon/getVerifyCouponInfo', params, isWanted }));
  };
  await put({
    type: 'Common/toScanPage',
    payload: {
      tipText: t('placeBarcodeQRCode'),
      placeholderText: t('inputCouponCode'),
      keyboardType: 'number-pad',
      scanOnce: false,
      replacePage: true,
      parseEnable: false,
      autoCloseNativeScanPage: false,
    },
    scanCallback({ isManualInput, data }: ScanResult) {
      const code = data.trim();
      if (!code) return readOn();
      if (!isManualInput) void look({ qrCode: code });
      else if (/^\d+$/.test(code)) void look({ originalCode: code });
      else refuseCode(t('invalidCouponCode'), 1500);
    },
  });
}

interface Lookup {
  params: CouponQuery;
  /** Whether the scanner still waits for the answer. */
  isWanted: () => boolean;
}

export async function getVerifyCouponInfo({ params, isWanted }: Lookup): Promise<void> {
  const answer = await service.getVerifyCouponInfo(params);
  if (!isWanted()) return;
  if (!answer.success) return refuseCode(whyFailed(answer, 'serverError'), TIME);
  const target = { routeName: 'VerifyCouponSubmit', props: { verifyCouponInfo: answer.data ?? {} } } as const;
  if (!Global.isPosDevice) return Actions.replace(target);
  void KivNativeUtil.closeScanPage();
  Actions.push(target);
}

/** Gives whether the coupons are verified; then the result has taken the page's place. */
export async function verifyCoupon({ params }: { params: VerifyRequest }): Promise<boolean> {
  const result = formResult();
  const answer = await KivLoading.during(() => sendOnline(() => service.verifyCoupon(params)));
  // They may be verified all the same.
  if (hasNoAnswer(answer)) toast(t('couponVerificationUnanswered'), TIME);
  else if (!answer.success) sayFailure(answer, 'serverError', TIME);
  else {
    const props = { verifyCouponInfo: answer.data ?? {} };
    result.instead({ routeName: 'VerifyCouponSubmitResult', props }, t('couponVerified'), TIME);
  }
  return answer.success;
}

/** Gives whether the verification is taken back. */
export async function revokeCoupon({ params }: { params: VerificationKey }): Promise<boolean> {
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `verification ${params.verificationId}`,
      write: () => service.revokeCoupon(params),
      look: () => service.getVerificationDetail(params),
      isDone: ({ data }) => data?.verifyStatus === verifyStatusEnum.REVOKED || isTakenBack(data ?? {}),
    }),
  );
  if (answer.success) toast(t('revokeSuccess'), TIME);
  else sayFailure(answer, 'serverError', TIME);
  return answer.success;
}

const optionsOf = (names: Readonly<Record<string, string>> | null | undefined): FilterOption[] => [
  { filterName: t('all'), filterFlag: '' },
  ...Object.entries(names ?? {}).map(([filterFlag, filterName]) => ({ filterName, filterFlag })),
];

export async function getBaseDataVerifyCoupon(_: object, { put }: Effects): Promise<void> {
  const answer = await service.getDataVerifyCoupon();
  const { success, data } = answer;
  if (!success || !data) return sayFailure(answer, 'requestErrorDes', TIME);
  put({
    type: 'VerifyCoupon/setBaseDataVerifyCoupon',
    verifyCouponBaseData: { typeList: optionsOf(data.GrouponActivityTypeEnum), platform: optionsOf(data.ChannelEnum) },
  });
}

type OfCustomer = { params: { customerPin: string | null } };

export async function getEmailList({ params }: OfCustomer): Promise<readonly EmailEntry[]> {
  const answer = await KivLoading.during(() => service.getEmailList(params));
  if (!answer.success) sayFailure(answer, 'serverError', TIME);
  return (answer.success && answer.data) || [];
}

/** Gives an empty record for a customer who has none; null when nobody can tell, which the user then knows. */
export async function getInvoiceQualification({ params }: OfCustomer): Promise<Qualification | null> {
  const answer = await KivLoading.during(() => service.getInvoiceQualification(params));
  if (answer.success) return answer.data ?? {};
  sayFailure(answer, 'serverError', TIME);
  return null;
}

export async function sendEmail({ params }: { params: EmailRequest }): Promise<void> {
  const answer = await KivLoading.during(() => service.sendEmail(params));
  if (answer.success) toast(t('submitSuccessDes'), TIME);
  else sayFailure(answer, 'submitFailed', TIME);
}

/** Ends with the call. Whoever shows the benefits loads them again, whatever came of it. */
export async function useEquity({ params }: { params: EquityUse }): Promise<void> {
  const answer = await KivLoading.during(() => sendOnline(() => service.spendEquity(params)));
  if (answer.success) toast(t('usageSuccess'), TIME);
  else if (hasNoAnswer(answer)) toast(t('couponVerificationUnanswered'), TIME);
  else sayFailure(answer, 'serverError', TIME);
}
