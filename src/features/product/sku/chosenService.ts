import type { Amount } from '#/shell/utils/amounts';

/** A service that is bought with the product. */
export interface ChosenService {
  skuId: string | number;
  name?: string;
  price?: Amount;
  /** Stands behind the price. */
  u?: string;
  /** Code of its category; empty for delivery and installation. */
  c?: string;
  /** Delivery and installation. */
  type?: 'landingMatch';
  introduction?: string;
}
