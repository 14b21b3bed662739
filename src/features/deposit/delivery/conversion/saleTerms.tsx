import { invoiceToSend } from '#/features/checkout/model/invoice';
import { addressOf } from '#/features/checkout/page/AddressFloor';
import { isOfPublic } from '#/features/checkout/page/sale';
import type { CheckoutTerms, PaidDeposit } from '#/features/checkout/page/terms';
import { MASTER_ORDERS } from '#/features/order/list/lists';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { BECOMES_SALE, showAccepted, showDeposits, WAITS_FOR_APPROVAL } from '../checkout/afterDeposit';
import { deliverySale } from '../deliverySale';
import { AmountNotice } from './AmountNotice';

/** The main list has the sale. */
function showOrders(): void {
  dispatch({ type: 'OrderManage/setOrderTye', orderTye: MASTER_ORDERS });
  Actions.replace({ routeName: 'OrderList' });
}

function goOn(orderState: number | undefined): void {
  if (orderState === BECOMES_SALE) showAccepted(orderState);
  // Until its discount is approved, it stands among the deposits.
  else if (orderState === WAITS_FOR_APPROVAL)
    Actions.push({ routeName: 'orderResult', props: { viewOrder: showDeposits } });
  else showOrders();
}

export const saleTerms = (deposit: PaidDeposit): CheckoutTerms => ({
  settleType: deliverySale.settleTypes.sale,
  deposit,
  title: 'depositToSale',
  notice: <AmountNotice />,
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
