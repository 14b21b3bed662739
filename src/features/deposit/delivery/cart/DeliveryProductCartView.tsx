/*
 * Shows the deposit cart as a full page and ties its closing work to the route. Leaving and
 * closing are separate steps: leave pops the page, close refreshes what lies below.
 */
import { CartFrame } from '#/features/cart/page/CartFrame';
import type { ProductCartProps } from '#/features/cart/page/useCartScreen';
import { forgetCustomer } from '#/features/session/customer';
import { Actions } from '#/shell/Actions';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { depositLines } from './lineRules';
import { useDeliveryCart } from './useDeliveryCart';

type Props = Pick<ProductCartProps, 'fromHandingOrder' | 'needClearAuth'>;

/** The customer's deposit cart as a page of its own. */
export default function DeliveryProductCartView({ fromHandingOrder, needClearAuth }: Props) {
  const leave = () => {
    // Done before the pop, and just where the opener asked for it through needClearAuth.
    if (needClearAuth) forgetCustomer();
    Actions.pop();
  };
  const { screen, close } = useDeliveryCart({ leave, fromHandingOrder });
  // Kept out of leave, which isn't the only way a route can close.
  useRouteClosed(close);
  return <CartFrame screen={screen} rules={depositLines} isParked={fromHandingOrder} />;
}
