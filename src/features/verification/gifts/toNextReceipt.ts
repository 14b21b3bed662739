import { Global } from '#/shell/Global';
import { dispatch } from '#/shell/store';
import { backToHub } from '../checkin/backToHub';
import { shouldUseNewActivityVerificationPage } from '../verificationTenant';

/** Back to where the next receipt is scanned. A terminal's own scan page knows no way back, so its entry page is. */
export function toNextReceipt(): void {
  if (Global.isPosDevice || shouldUseNewActivityVerificationPage()) backToHub();
  else void dispatch({ type: 'GiftVerification/toGiftScanPage' });
}
