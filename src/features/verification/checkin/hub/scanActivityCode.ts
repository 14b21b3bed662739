/*
 * Opens the scan page and sends whatever it reads to the visit or the gift effect.
 * scanActivityCode starts the scanner and hands it a callback; open parses the result and picks
 * the effect. Both effects get the same isWanted check, which asks whether this scan is the newest
 * and the page it waits on is still on top.
 */
import { toast } from '#/components/dialog/KivToast';
import type { ScanResult } from '#/features/scan/scanPage';
import { t } from '#/i18n/i18n';
import { getCurrentRouteName } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { oneAtATime } from '#/shell/useAlone';
import { parseScanResult } from '../activityCodes';

/** Opens what a code stands for. A visit brings its gifts along. */
async function open(result: ScanResult, isWanted: () => boolean): Promise<void> {
  const { giftCode, voucherCode, invalidInput } = parseScanResult(result);
  // The voucher goes first: '{"id":12,"receiptId":"34"}' opens visit 12 and leaves 34 aside, since
  // the effect finds the gifts through the booking.
  if (voucherCode) {
    // A terminal's own scan page lies above the application.
    const replacePage = !Global.isPosDevice;
    await dispatch({ type: 'AppointmentCheckIn/getCheckInInfo', params: { voucherCode }, isWanted, replacePage });
  } else if (giftCode) {
    const payload = { receiveFormNum: giftCode };
    await dispatch({ type: 'GiftVerification/giftVerificationScanPage', payload, isWanted });
  } else {
    // Typed text of the wrong form is invalid; a scan without either code is unknown.
    toast(t(invalidInput ? 'activityCodeInvalid' : 'activityCodeUnknown'));
  }
}

const scanners = newestOnly();

/** Scans whatever a customer brings to an activity. */
export function scanActivityCode(): void {
  const isNewest = scanners.begin();
  const waitingPage = Global.isPosDevice ? 'MarketingActivitiesVerification' : 'ScanPageV2';
  // Made once for each opening of the scanner. Made inside the callback, it would be new for every
  // code read and hold nothing back.
  const alone = oneAtATime();
  void dispatch({
    type: 'Common/toScanPage',
    payload: {
      tipText: t('placeBarcodeQRCode'),
      placeholderText: t('enterActivityCode'),
      scanOnce: false,
      useScanPageV2: true,
    },
    scanCallback: (result: ScanResult) =>
      void alone(() => open(result, () => isNewest() && getCurrentRouteName().at(-1) === waitingPage)),
  });
}
