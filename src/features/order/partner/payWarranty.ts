import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { backToList } from '#/shell/backToList';
import { dispatch, getStore } from '#/shell/store';
import { MASTER_ORDERS } from '../list/lists';
import type { MasterOrderDetail } from '../orderRecords';

/** To the list that the sale began in, which shows the warranty. */
function returnToList(from: string | undefined): void {
  // Without a list below, the order was opened from somewhere else.
  if (backToList(from, 'OrderList', 'XSDD') || !Actions.has('ExtendeWarrantyH5Webview')) return;
  dispatch({ type: 'OrderManage/setOrderTye', orderTye: MASTER_ORDERS });
  // What took the money may still be open above it.
  Actions.popTo('ExtendeWarrantyH5Webview');
  Actions.replace({ routeName: 'OrderList', props: { needReloadId: Date.now() } });
}

/** A page may name amounts as text, and may forget them. */
const amountOf = (value: unknown): number =>
  typeof value === 'string' && value.trim() ? Number(value) : typeof value === 'number' ? value : Number.NaN;

/** Takes the money for the warranty that the partner has sold to the customer of an order. */
export async function payWarranty(
  sale: Record<string, unknown>,
  { pin = '' }: Partial<MasterOrderDetail>,
  from: string | undefined,
): Promise<void> {
  const payAmount = amountOf(sale.payAmount);
  if (payAmount === 0) {
    toast(t('orderPaymentSuccess'), 3000);
    returnToList(from);
    return;
  }
  const { userInfo, shopInfo } = getStore().getState().Common;
  const payInfo = {
    userOrderPin: pin,
    cashierName: userInfo.userName ?? '',
    shopId: shopInfo.id ?? userInfo.shopId ?? '',
    orderNo: String(sale.orderNo ?? ''),
    orderAmount: amountOf(sale.orderAmount),
    payAmount,
    discountAmount: amountOf(sale.discountAmount) || 0,
    orderType: 'XSDD' as const,
    orderTypeCode: 1,
  };
  const callback = () => returnToList(from);
  const isHandedOn = payAmount > 0 ? await dispatch({ type: 'Pay/toPay', payload: { payInfo }, callback }) : undefined;
  if (isHandedOn === undefined) toast(t('paymentException'), 3000);
}
