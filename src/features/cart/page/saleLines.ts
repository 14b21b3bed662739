/*
 * Fills in LineRules without operationsOf: at most 200 pieces, and a price is negotiable once
 * changedPromotionId is truthy.
 */
import { setCartChangeDeliveryModeClick } from '#/shell/tracks/carts';
import { BargainDialog } from './BargainDialog';
import type { LineRules } from './lineRules';

/** Goods that the customer gets now. */
export const saleLines: LineRules = {
  most: 200,
  isNegotiable: ({ changedPromotionId }) => Boolean(changedPromotionId),
  BargainDialog,
  trackDelivery: setCartChangeDeliveryModeClick,
};
