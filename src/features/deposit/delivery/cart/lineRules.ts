import type { LineRules } from '#/features/cart/page/lineRules';
import { setDeliveryDepositCartChangeDeliveryModeClick } from '#/shell/tracks/carts';
import { DepositPriceDialog } from './DepositPriceDialog';

/** A deposit order holds one piece of one product, at a price that staff may negotiate. */
export const depositLines: LineRules = {
  most: 1,
  isNegotiable: () => true,
  BargainDialog: DepositPriceDialog,
  trackDelivery: setDeliveryDepositCartChangeDeliveryModeClick,
};
