import { invoiceToSend } from '#/features/checkout/model/invoice';
import { addressOf } from '#/features/checkout/page/AddressFloor';
import { isOfPublic } from '#/features/checkout/page/sale';
import type { CheckoutTerms, PaidDeposit } from '#/features/checkout/page/terms';
import { Actions } from '#/shell/Actions';
import { AppLog } from '#/shell/log';
import { getStore } from '#/shell/store';
import { BECOMES_SALE, openDeposits, showAccepted, WAITS_FOR_APPROVAL } from '../checkout/afterDeposit';
import { deliverySale } from '../deliverySale';
import { AmountNotice } from './AmountNotice';

/** What became of a deposit stands where it was. Whoever is served meanwhile has nothing to do with it. */
const showOrders = () => openDeposits('DeliveryDedToSalesOrderCheckout');

function goOn(orderState: number | undefined): void {
  if (orderState === BECOMES_SALE) showAccepted(orderState);
  // Until its discount is approved, it stands among the deposits.
  else if (orderState === WAITS_FOR_APPROVAL) {
    AppLog.i('发货定金submitOrder', '跳转orderResult');
    Actions.push({ routeName: 'orderResult', props: { viewOrder: showOrders } });
  } else showOrders();
}

export const saleTerms = (deposit: PaidDeposit): CheckoutTerms => ({
  settleType: deliverySale.settleTypes.sale,
  deposit,
  title: 'depositToSale',
  notice: <AmountNotice />,
  tag: 'DedToSalesOrderCheckoutView',
  event: '转销售提交订单',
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
