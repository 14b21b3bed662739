import OrderCheckoutView from '#/features/checkout/page/OrderCheckoutView';
import type { OrderCheckoutProps } from '#/features/checkout/page/useCheckoutScreen';
import { depositTerms } from './depositTerms';

/** From the chosen goods to a deposit, which somebody approves before it is paid. */
export default function DedOrderCheckoutView(props: Omit<OrderCheckoutProps, 'terms'>) {
  return <OrderCheckoutView {...props} terms={depositTerms} />;
}
