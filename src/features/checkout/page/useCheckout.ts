import { type SaleKind, useSaleKind } from '#/features/product/saleKind';
import { getStore, type Sale, useSelect } from '#/shell/store';
import type { CheckoutState } from '../model/checkoutModel';

/** Each kind of sale has a model for what it settles. */
export type CheckoutModel = SaleKind['settlement'];

/** Reads the settlement of the sale that is drawn. */
export function useCheckout<R>(selector: (checkout: CheckoutState) => R): R {
  const { settlement: model } = useSaleKind();
  return useSelect((state) => selector(state[model]));
}

/** For what happens between two drawings; after a wait, of the page's own sale. */
export const checkoutOf = (model: CheckoutModel, sale: Sale = getStore()): CheckoutState => sale.getState()[model];
