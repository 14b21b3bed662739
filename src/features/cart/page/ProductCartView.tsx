import { setCartChangeDeliveryModeClick } from '#/shell/tracks/carts';
import { BargainDialog } from './BargainDialog';
import { CartFrame } from './CartFrame';
import type { LineRules } from './lineRules';
import { type ProductCartProps, useCartScreen } from './useCartScreen';

const rules: LineRules = {
  most: 200,
  isNegotiable: ({ changedPromotionId }) => Boolean(changedPromotionId),
  BargainDialog,
  trackDelivery: setCartChangeDeliveryModeClick,
};

/** The cart of the customer who is served. */
export default function ProductCartView(props: ProductCartProps) {
  return <CartFrame screen={useCartScreen(props)} rules={rules} isParked={props.fromHandingOrder} />;
}
