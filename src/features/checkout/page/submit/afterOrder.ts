import { notBuilt } from '#/components/common/notBuilt';
import { type Composed, getOrderComposition } from '#/features/cart/merchant/composition';
import { isZeroAmountOrder } from '#/features/cart/merchant/orderTypes';
import { forgetCustomer } from '#/features/cart/page/customerOfMessage';
import { specialProcessType } from '#/features/cart/settle/orderTypes';
import { backHomePage } from '#/features/home/homeNavigation';
import { t } from '#/i18n/i18n';
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import { Actions, isRoute } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import type { Settlement, SubmittedOrder } from '../../records';

/** The order is made: nobody goes back to its checkout, and the next sale is another customer's. */
function endSale(): void {
  forgetCustomer();
  backHomePage();
}

/** A page that follows an order. As long as it isn't there, the sale ends here. */
function goOnTo(routeName: string, props: object = {}): void {
  if (isRoute(routeName)) {
    Actions.push({ routeName, props });
    return;
  }
  notBuilt(routeName);
  endSale();
}

/** The list of orders takes the place of the checkout. */
export function payBackMasterList(initialMasterStatus?: string): void {
  const routeName = 'OrderList';
  if (isRoute(routeName)) {
    Actions.replace({ routeName, props: { ...(initialMasterStatus && { initialMasterStatus }) } });
    return;
  }
  notBuilt(routeName);
  endSale();
}

/** The customer transfers the money later. */
export function showTransfer({ mainOrderId }: SubmittedOrder): void {
  const { currentCpin } = getStore().getState().Common;
  const viewOrder = () =>
    goOnTo('MasterOrderDetail', { masterOrderId: mainOrderId, userPin: currentCpin, queryScene: 1 });
  goOnTo('orderResult', {
    hearderContent: t('publicTransferTips'),
    footerContent: t('pleaseAskCustomerPayTips'),
    viewOrder,
  });
}

/** On to payment, or to what has to happen before it. */
export function continueWith(order: SubmittedOrder, settlement: Settlement | null): void {
  const composition = getOrderComposition((order.orderComposition ? order : settlement) as Composed | null);
  const hasMerchants = composition === 'POP' || composition === 'MIXED';
  if (isTovrinAppPopSalesEnabled() && (hasMerchants || isZeroAmountOrder(order))) {
    payBackMasterList(hasMerchants ? '1' : undefined);
    return;
  }
  if (order.prePickGoods) goOnTo('PrePickTipView');
  else if (order.specialProcessTypes?.includes(specialProcessType.govSubsidy)) goOnTo('GovSubsidyTipView');
  else {
    notBuilt('Pay/commonPay');
    payBackMasterList();
  }
}

/** Without an answer the order may be there all the same: the list shows what became of it. */
export function showFailure(isAnswerLost: boolean): void {
  if (isAnswerLost) payBackMasterList();
  else Actions.push({ routeName: 'SubmitOrderResult' });
}
