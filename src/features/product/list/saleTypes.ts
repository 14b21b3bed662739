import type { ParkedCart } from '#/features/cart/cartRecords';
import type { CommonState } from '#/features/session/commonState';
import { servedCustomer } from '#/features/session/customer';
import { saleTypeOf } from '#/features/session/saleTypes';
import { t } from '#/i18n/i18n';
import { productSalesBusinessTypeEnum as sales, salesSceneTypes } from '#/shell/enums';
import { normalKind, type SaleKind } from '../saleKind';

const labels: Partial<Record<string, string>> = {
  [sales.NORMAL.key]: 'Sale',
  [sales.PROTOTYPE.key]: 'PrototypeSale',
  [sales.CLEARANCE.key]: 'ClearanceSale',
  [sales.NORMAL_SELL_ON_CREDIT.key]: 'SellOnCreditHome',
  [sales.PUBLIC_SALES_SELL_ON_CREDIT.key]: 'SellOnCreditHome',
  [sales.PUBLIC_SALES.key]: 'toThePublicSale',
};

/** What tracking events call a kind of sale. */
export const recordBussinessType = (businessType: string): string => labels[businessType] ?? '';

/** The kinds of sale before a product is there, by the `presellType` of a list's row. */
export const presellTypeEnum = () => ({
  RESERVE: { type: 1, text: t('appointment') },
  PRESELL: { type: 3, text: t('preSale') },
});

/** Whose stock a clearance product is. */
export const inventoryTypeEnum = { SHOP: 1, DIZ: 2 } as const;

/** Sales scenes whose cart can't be parked. */
const hideCartIntentSalesScenes: readonly string[] = [salesSceneTypes.opportunitySales, salesSceneTypes.contractSales];

/**
 * Whether the customer's cart can be parked. Other carts aren't in the list of those that are parked, and that of
 * walk-in customers is emptied for the next one.
 */
export const canPark = (
  { businessType, salesScene, isPublicPin }: CommonState,
  { isDeposit, cartType = saleTypeOf(businessType) }: Pick<SaleKind, 'isDeposit' | 'cartType'> = normalKind,
): boolean => !isPublicPin && (isDeposit || (cartType === 0 && !hideCartIntentSalesScenes.includes(salesScene)));

/** What is kept with a cart that is parked when its sale ends, without a question for staff. */
export function parkedAs(Common: CommonState, cart: Pick<ParkedCart, 'cartId' | 'cartType'>): ParkedCart {
  const { mobile, yunMidImageUrl } = servedCustomer({ Common });
  return {
    ...cart,
    customerName: t('customer'),
    customerPhone: mobile,
    customerPin: Common.currentCpin ?? undefined,
    customerImg: yunMidImageUrl,
    remark: '',
  };
}
