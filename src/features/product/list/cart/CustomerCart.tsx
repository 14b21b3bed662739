import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import { hideCartIntentSalesScenes } from '../saleTypes';
import { authorizeCustomer, forgetCustomer, onSubHangingOrder } from './customerSale';
import { ShoppingCardSmall } from './ShoppingCardSmall';

const neverParked: readonly string[] = [
  sales.PUBLIC_SALES.key,
  sales.NORMAL_SELL_ON_CREDIT.key,
  sales.PUBLIC_SALES_SELL_ON_CREDIT.key,
];

/** The customer of the sale in progress and their cart, above a product list. */
export function CustomerCart() {
  const { businessType, salesScene, currentCpin, isPublicPin, customerInfo } = useSelect((state) => state.Common);
  const cartNum = useSelect((state) => state.ProductCart.queryCartNum);
  // Until it arrives, the record is that of the customer before.
  const { mobile, yunMidImageUrl } = customerInfo.pin === currentCpin ? customerInfo : {};
  return (
    <ShoppingCardSmall
      cartNum={cartNum}
      phone={isPublicPin ? t('publicPin') : mobile}
      url={yunMidImageUrl}
      isShow={Boolean(currentCpin)}
      isPublicPin={isPublicPin}
      noPendingOrder={neverParked.includes(businessType) || hideCartIntentSalesScenes.includes(salesScene)}
      onClick={() => Actions.push({ routeName: 'ProductCart' })}
      toMakeOrder={authorizeCustomer}
      onClose={forgetCustomer}
      onSubmit={onSubHangingOrder}
    />
  );
}
