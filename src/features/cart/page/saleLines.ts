import { setCartChangeDeliveryModeClick } from '#/shell/tracks/carts';
import type { LineRules } from '../shared/page/lineRules';
import { BargainDialog } from './BargainDialog';

/** Goods that the customer gets now. */
export const saleLines: LineRules = {
  most: 200,
  isNegotiable: ({ changedPromotionId }) => Boolean(changedPromotionId),
  BargainDialog,
  trackDelivery: setCartChangeDeliveryModeClick,
};
