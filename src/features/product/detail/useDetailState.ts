import { useSelect } from '#/shell/store';
import type { ProductDetailState } from '../shared/detail/productDetailModel';
import { useGoodsSale } from '../shared/goodsSale';

/** Reads the model behind this page: that of the sale which the page serves. */
export function useDetailState<R>(selector: (state: ProductDetailState) => R): R {
  const { detail } = useGoodsSale();
  return useSelect((state) => selector(state[detail]));
}
