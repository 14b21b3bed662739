import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { getStore } from '#/shell/store';

/** Each kind of sale has a cart of its own. Its settlement has the same number. All others are like a normal sale. */
const saleTypes: Partial<Record<string, number>> = {
  [sales.NORMAL.key]: 0,
  [sales.PUBLIC_SALES.key]: 3,
  [sales.NORMAL_SELL_ON_CREDIT.key]: 5,
  [sales.PUBLIC_SALES_SELL_ON_CREDIT.key]: 6,
};

export const saleTypeOf = (businessType: string): number => saleTypes[businessType] ?? 0;

/** The cart of the sale in progress. */
export const getCartType = (): number => saleTypeOf(getStore().getState().Common.businessType);
