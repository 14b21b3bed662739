import type { ComponentType } from 'react';
import type { setCartChangeDeliveryModeClick } from '#/shell/tracks/carts';
import type { Alone } from '#/shell/useAlone';
import type { CartOwner, CartProduct } from '../cartRecords';
import type { CartOperations, OperatedPage } from './cartOperations';

export interface BargainProps {
  currentSku: CartProduct;
  owner: () => CartOwner;
  alone: Alone;
  onClose: () => void;
}

/** What a kind of sale allows of the lines in its cart. */
export interface LineRules {
  /** The most pieces of a line. */
  most: number;
  isNegotiable: (line: CartProduct) => boolean;
  /** Asks for another price. */
  BargainDialog: ComponentType<BargainProps>;
  trackDelivery: typeof setCartChangeDeliveryModeClick;
  /** What the rows can start, where that isn't the same for all lines. */
  operationsOf?: (page: OperatedPage) => CartOperations;
}
