/*
 * Tells the shared checkout how a paid deposit becomes a sale. `saleTerms` keeps hold of the
 * deposit, builds the order from the settlement's address and the shared state at the time of
 * submitting, and passes the resulting state to `goOn`, which picks the next page. `showOrders` is
 * both the fallback there and the way on from the approval page.
 */
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { invoiceToSend } from '#/features/checkout/model/invoice';
import { addressOf } from '#/features/checkout/page/AddressFloor';
import { isOfPublic } from '#/features/checkout/page/sale';
import type { CheckoutTerms, PaidDeposit } from '#/features/checkout/page/terms';
import { useCheckout } from '#/features/checkout/page/useCheckout';
import { TipStrip } from '#/features/checkout/popups/TipStrip';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { AppLog } from '#/shell/log';
import { getStore } from '#/shell/store';
import { BECOMES_SALE, openDeposits, showAccepted, WAITS_FOR_APPROVAL } from '../checkout/afterDeposit';
import { deliverySale } from '../deliverySale';

/** What became of a deposit stands where it was. Whoever is served meanwhile has nothing to do with it. */
const showOrders = () => openDeposits('DeliveryDedToSalesOrderCheckout');

/**
 * State 4 goes to the deposit's result page and 0 to the general one; anything else, undefined
 * included, goes straight to the list.
 */
function goOn(orderState: number | undefined): void {
  if (orderState === BECOMES_SALE) showAccepted(orderState);
  // Until its discount is approved, it stands among the deposits.
  else if (orderState === WAITS_FOR_APPROVAL) {
    AppLog.i('发货定金submitOrder', '跳转orderResult');
    Actions.push({ routeName: 'orderResult', props: { viewOrder: showOrders } });
  } else showOrders();
}

/** Says when the order costs something else than what was paid ahead. */
function AmountNotice() {
  const settlement = useCheckout((checkout) => checkout.orderCheck);
  // Compared as numbers, so that '100.00' equals 100. With 100 paid, a total of 101 gives the
  // first text and 99.5 the second.
  const [total, paid] = [Number(settlement?.totalPayPrice), Number(settlement?.deliveryDepositTotalPayPrice)];
  if (!settlement || total === paid) return null;
  return <TipStrip text={t(total > paid ? 'orderAmountGreaterThanDeposit' : 'depositAmountHigherThanOrder')} />;
}

export const saleTerms = (deposit: PaidDeposit): CheckoutTerms => ({
  settleType: orderTypeEnum.deliveryDepositTransfer,
  deposit,
  title: 'depositToSale',
  notice: <AmountNotice />,
  tag: 'DedToSalesOrderCheckoutView',
  event: '转销售提交订单',
  // `avatar` and `shopName` are taken out here so that they are not sent. The fields after the
  // spread replace those of the customer being served.
  orderOf({ avatar: _, shopName: __, ...order }, checkout) {
    const { Common } = getStore().getState();
    const isPublic = isOfPublic(Common, deposit);
    const address = addressOf(checkout);
    return {
      ...order,
      orderType: deliverySale.orderTypes.sale,
      userPinType: isPublic ? 1 : 0,
      userName: address?.name,
      userPhone: address?.mobile,
      shopGuidePin: Common.userInfo.pin,
      invoiceDTO: isPublic ? { invoiceType: 0 } : invoiceToSend(checkout.invoiceInfo),
    };
  },
  goOn: ({ orderState }) => goOn(orderState),
  showOrders,
});
