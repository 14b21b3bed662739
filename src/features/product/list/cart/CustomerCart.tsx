/*
 * Joins the floating card to the store: the customer, the cart count and the right to park are
 * read here, and the card's taps become navigation or calls into the sale. As it keeps no copy,
 * the card changes shape when `currentCpin` is set or cleared.
 */
import { forgetCustomer, servedCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import { ShoppingCardSmall } from '../ShoppingCardSmall';
import { canPark } from '../saleTypes';
import { authorizeCustomer, onSubHangingOrder } from './customerSale';

/** The customer of the sale in progress and their cart, above a product list. */
export function CustomerCart({ tag = 'ProductListView' }: { tag?: string }) {
  const { currentCpin, isPublicPin } = useSelect((state) => state.Common);
  // Depends on the kind of sale as well as the customer; a credit sale, for one, can't be parked.
  const isParkable = useSelect((state) => canPark(state.Common));
  const cartNum = useSelect((state) => state.ProductCart.queryCartNum);
  const { mobile, yunMidImageUrl } = useSelect(servedCustomer);
  return (
    <ShoppingCardSmall
      cartNum={cartNum}
      phone={isPublicPin ? t('publicPin') : mobile}
      url={yunMidImageUrl}
      isShow={Boolean(currentCpin)}
      isPublicPin={isPublicPin}
      noPendingOrder={!isParkable}
      onClick={() => Actions.push({ routeName: 'ProductCart' })}
      toMakeOrder={authorizeCustomer}
      onClose={forgetCustomer}
      onSubmit={() => void onSubHangingOrder(tag)}
    />
  );
}
