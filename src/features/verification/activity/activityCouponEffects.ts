import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import type { ScanResult } from '#/features/scan/scanPage';
import { t } from '#/i18n/i18n';
import { hasNoAnswer } from '#/net/result';
import { sendOnline } from '#/net/sendOnline';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { pageCloser } from '#/shell/closePage';
import { Global } from '#/shell/Global';
import type { Effects } from '#/shell/store';
import { parseActivityCouponScanData } from './activityCouponCode';
import { type ActivityCouponIssue, issueActivityCoupon } from './activityCouponService';
import { showActivityCouponResultDialog } from './showActivityCouponResultDialog';

/** Back to the entry page. A terminal's own scan page has closed by itself. */
const scannerCloser = () => (getCurrentRouteInfo()?.routeName === 'ScanPage' ? pageCloser() : () => {});

async function issue(params: ActivityCouponIssue): Promise<{ success: boolean; message?: string }> {
  const answer = await KivLoading.during(() => sendOnline(() => issueActivityCoupon(params)));
  // The customer may have it all the same.
  const message = hasNoAnswer(answer) ? t('couponVerificationUnanswered') : answer.resCodeToMessage || answer.message;
  return { success: answer.success, message };
}

/** Reads the code of an activity coupon for the customer who is served, and gives them the coupon. */
export async function toScanActivityCoupon(_: object, { put, select }: Effects): Promise<void> {
  const customerPin = select((state) => state.Common.currentCpin);
  // The scan page takes the place of what led to it. A terminal's lies above the entry page.
  if (Global.isPosDevice) Actions.popTo('VerifyCoupon');
  let isTaken = false;
  await put({
    type: 'Common/toScanPage',
    payload: {
      tipText: t('placeBarcodeQRCode'),
      placeholderText: t('inputCouponCode'),
      scanOnce: true,
      replacePage: true,
      parseEnable: false,
    },
    async scanCallback({ isManualInput, data }: ScanResult) {
      if (isTaken) return;
      const couponKey = isManualInput ? data.trim() && data : parseActivityCouponScanData(data);
      if (isManualInput && !couponKey) return toast(t('invalidCouponCode'), 1500);
      isTaken = true;
      const leaveScanner = scannerCloser();
      const outcome = couponKey ? await issue({ couponKey, customerPin }) : { success: false };
      // Before staff are told: a notice takes that away.
      leaveScanner();
      showActivityCouponResultDialog(outcome);
    },
  });
}
