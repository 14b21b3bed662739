import { KivDialog } from '#/components/dialog/KivDialog';
import { t } from '#/i18n/i18n';

/** An order of the contract waits for its payment: nothing else is ordered before. */
export const HAS_UNPAID_ORDER = 'RA1824';

/** Says so in the gateway's words, and offers the way to that order. */
export function askToPay(answer: { resCodeToMessage?: string }, pay?: () => void): void {
  KivDialog.showCommon({
    content: answer.resCodeToMessage,
    confirm: t('goToPay_c55653f8'),
    onConfirm() {
      KivDialog.hide();
      pay?.();
    },
  });
}
