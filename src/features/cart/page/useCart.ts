import { type GoodsSale, useGoodsSale } from '#/features/product/shared/goodsSale';
import { useSelect } from '#/shell/store';
import type { CartName } from '../shared/model/question';
import type { SaleCartState } from '../shared/model/saleCart';

/** The model whose cart the pages of a sale show. */
export const cartOf = ({ isQuick, cart }: GoodsSale): CartName => (isQuick ? 'ProductCartForQuick' : cart);

export const useCartName = (): CartName => cartOf(useGoodsSale());

/** Reads the cart of the sale that the page serves. */
export function useCart<R>(select: (cart: SaleCartState) => R): R {
  const cart = useCartName();
  return useSelect((state) => select(state[cart]));
}
