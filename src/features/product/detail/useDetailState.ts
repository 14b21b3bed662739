import { useSelect } from '#/shell/store';
import { useSaleKind } from '../saleKind';
import type { ProductDetailState } from './productDetailModel';

/** Reads the model behind this page: that of the kind of sale which it serves. */
export function useDetailState<R>(selector: (state: ProductDetailState) => R): R {
  const { detail } = useSaleKind();
  return useSelect((state) => selector(state[detail]));
}
