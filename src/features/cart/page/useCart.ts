import { useGoodsSale } from '#/features/product/goodsSale';
import { useSelect } from '#/shell/store';
import type { SaleCartState } from '../model/saleCart';

/** Reads the cart of the sale that the page serves. */
export function useCart<R>(select: (cart: SaleCartState) => R): R {
  const { cart } = useGoodsSale();
  return useSelect((state) => select(state[cart]));
}
