import { type SaleKind, useSaleKind } from '#/features/product/saleKind';
import { useSelect } from '#/shell/store';
import type { CartName } from '../model/question';
import type { SaleCartState } from '../model/saleCart';

/** The model whose cart the pages of this kind of sale show. */
export const cartOf = ({ isQuick, cart }: SaleKind): CartName => (isQuick ? 'ProductCartForQuick' : cart);

export const useCartName = (): CartName => cartOf(useSaleKind());

/** Reads the cart that the page shows. */
export function useCart<R>(select: (cart: SaleCartState) => R): R {
  const cart = useCartName();
  return useSelect((state) => select(state[cart]));
}
