import { toast } from '#/components/dialog/KivToast';
import { type Composed, getOrderComposition } from '#/features/cart/merchant/composition';
import { isZeroAmountOrder } from '#/features/cart/merchant/orderTypes';
import { t } from '#/i18n/i18n';
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import type { Dispatch } from '#/shell/store';
import { MASTER_ORDERS } from '../list/lists';
import { openOrderList } from '../list/orderPages';

const TO_PAY = '1';
/** Where orders come from: from the last of them on, all pages have done their part. */
const origins = ['OrderCheckout', 'OrderList'];

/** The list of master orders takes the place of the current screen, and of all that has led to the order. */
export function goMasterOrderList(dispatch?: Dispatch, props: { initialMasterStatus?: string } = {}): void {
  openOrderList(dispatch && MASTER_ORDERS, origins, props);
}

/** Orders with merchants' goods, and those with nothing to pay, go on in the list. Answers whether this one does. */
export async function handlePopOrderSubmitResult(
  result: (Composed & { zeroPriceFlag?: unknown }) | null | undefined,
  { dispatch }: { dispatch?: Dispatch } = {},
): Promise<boolean> {
  if (!result) return false;
  const isFree = isZeroAmountOrder(result);
  const composition = getOrderComposition(result);
  // Each seller's goods are an order of their own.
  if (composition === 'MIXED' && !isFree) toast(t('payEachSellersOrder'), 3000);
  if (!isTovrinAppPopSalesEnabled()) return false;
  if (isFree) {
    goMasterOrderList(dispatch);
    return true;
  }
  if (composition !== 'POP' && composition !== 'MIXED') return false;
  goMasterOrderList(dispatch, { initialMasterStatus: TO_PAY });
  return true;
}
