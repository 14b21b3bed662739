import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import OrderCheckoutView from '#/features/checkout/page/OrderCheckoutView';
import type { CheckoutTerms } from '#/features/checkout/page/terms';
import type { OrderCheckoutProps } from '#/features/checkout/page/useCheckoutScreen';
import { deliverySale } from '../deliverySale';
import { showAccepted, showDeposits, WAITS_FOR_APPROVAL } from './afterDeposit';

/** There is none before the goods are delivered. */
const NO_INVOICE = -1;

const depositTerms: CheckoutTerms = {
  settleType: orderTypeEnum.deliveryDeposit,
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

/** From the chosen goods to a deposit, which somebody approves before it is paid. */
export default function DedOrderCheckoutView(props: Omit<OrderCheckoutProps, 'terms'>) {
  return <OrderCheckoutView {...props} terms={depositTerms} />;
}
