import { type GoodsSale, useGoodsSale } from '#/features/product/shared/goodsSale';
import { getStore, type Sale, useSelect } from '#/shell/store';
import type { CheckoutState } from '../model/checkoutModel';

/** Each sale has a model of its own for what it settles. */
export type CheckoutModel = GoodsSale['settlement'];

/** Reads the settlement of the sale that is drawn. */
export function useCheckout<R>(selector: (checkout: CheckoutState) => R): R {
  const { settlement: model } = useGoodsSale();
  return useSelect((state) => selector(state[model]));
}

/** For what happens between two drawings; after a wait, of the page's own sale. */
export const checkoutOf = (model: CheckoutModel, sale: Sale = getStore()): CheckoutState => sale.getState()[model];
