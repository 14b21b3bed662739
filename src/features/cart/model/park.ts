import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import type { ParkedCart } from '../cartRecords';
import { getQueryHangingOrder } from '../parked/handingOrderService';
import { addCartIntent as park } from './cartService';
import { cartRequest, type SaleCartName } from './question';

export interface Parking {
  params: ParkedCart;
  /** Whether a success is told, too. */
  showTip?: boolean;
  /** Runs once it is parked. */
  successCallback?: () => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** Parks a cart, to be taken up again later. */
export const parking =
  (cart: SaleCartName) =>
  async ({ params, showTip = true, successCallback, finishCallback }: Parking, tools: Effects): Promise<void> => {
    try {
      const request = cartRequest(params, tools);
      const { success, message, resCodeToMessage } = await KivLoading.during(async () => {
        await tools.put({ type: `${cart}/finishChanges` as const });
        const { cartId, cartType, customerPin, areaCode, remark } = request;
        // Without the form for it, the cart keeps the remark that it had.
        const hasAnyRemark = !areaCode && !remark;
        return writeOnce({
          place: `parked cart ${cartId}`,
          content: request,
          write: () => park(request),
          look: () => getQueryHangingOrder({ cartType, customerPin }),
          isDone: ({ data }) =>
            data?.some(
              (one) => String(one.cartId) === String(cartId) && (hasAnyRemark || (one.remark ?? '') === remark),
            ),
        });
      });
      if (!success) return sayFailure({ resCodeToMessage }, 'operationFailed', 5000);
      // An answer that says nothing comes with a text for failures.
      if (showTip) toast((message && resCodeToMessage) || t('pendingOrderSuccess'), 5000);
      successCallback?.();
    } finally {
      finishCallback?.();
    }
  };
