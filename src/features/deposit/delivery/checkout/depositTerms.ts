/*
 * Fits the shared checkout to a delivery deposit: the order takes the deposit's type and an
 * invoice type that stands for none. Only state 0 leads to the result page; another or a missing
 * state opens the list.
 */
import type { CheckoutTerms } from '#/features/checkout/page/terms';
import { deliverySale } from '../deliverySale';
import { showAccepted, showDeposits, WAITS_FOR_APPROVAL } from './afterDeposit';

/** There is none before the goods are delivered. */
const NO_INVOICE = -1;

export const depositTerms: CheckoutTerms = {
  settleType: deliverySale.settleTypes.deposit,
  tag: 'DedOrderCheckoutView',
  event: '发货定金提交订单',
  orderOf: (order) => ({
    ...order,
    orderType: deliverySale.orderTypes.deposit,
    invoiceDTO: { invoiceType: NO_INVOICE },
  }),
  goOn: ({ orderState }) => (orderState === WAITS_FOR_APPROVAL ? showAccepted(orderState) : showDeposits()),
  showOrders: showDeposits,
};
