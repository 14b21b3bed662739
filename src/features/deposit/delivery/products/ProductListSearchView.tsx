import { Tip } from '#/features/order/quote/Tip';
import { WordSearch } from '#/features/product/search/WordSearch';
import { forgetCustomer } from '#/features/session/customer';
import { Actions } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';

/** Where a deposit on a later delivery begins: what would the customer like to have? */
export default function ProductListSearchView() {
  // Each customer has words of their own, also when another one is served on a page above.
  const historyKey = useSelect(({ Common }) => `Delivery_${Common.currentCpin ?? ''}`);
  const sale = useSale();
  useRouteClosed(() => forgetCustomer(sale));
  return (
    <WordSearch
      historyKey={historyKey}
      notice={<Tip />}
      onSearch={() => Actions.push({ routeName: 'DeliveryProductList' })}
    />
  );
}
