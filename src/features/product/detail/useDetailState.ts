import { useSelect } from '#/shell/store';
import { useGoodsSale } from '../goodsSale';
import type { ProductDetailState } from './productDetailModel';

/** Reads the model behind this page: that of the sale which the page serves. */
export function useDetailState<R>(selector: (state: ProductDetailState) => R): R {
  const { detail } = useGoodsSale();
  return useSelect((state) => selector(state[detail]));
}
