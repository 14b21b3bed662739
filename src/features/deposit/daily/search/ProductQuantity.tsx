import { toast } from '#/components/dialog/KivToast';
import { Quantity } from '#/components/form/Quantity';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useSale } from '#/shell/useSale';
import type { FoundProduct } from './basketModel';

/** Pieces in one deposit. */
const MOST = 100;

/** How many of a product are in the basket, which holds so many in all. */
export function ProductQuantity({ product, minValue }: { product: FoundProduct; minValue?: number }) {
  // What was typed may count only when another page has opened above.
  const { dispatch } = useSale();
  const own = useSelect(
    ({ DepositSearchView }) =>
      DepositSearchView.productBasket.list.find(({ skuId }) => skuId === product.skuId)?.selectNum ?? 0,
  );
  const total = useSelect((state) => state.DepositSearchView.productBasket.total);
  return (
    <Quantity
      defaultValue={own}
      minValue={minValue}
      maxValue={own + MOST - total}
      plusFull={() => toast(t('exceedMaxQuantitySimple'), 2500)}
      onChangeText={(selectNum) =>
        dispatch({ type: 'DepositSearchView/setProductBasket', payload: { ...product, selectNum } })
      }
    />
  );
}
