import { CARTTYPEEnum } from '#/features/permissions/permissions';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { getStore } from '#/shell/store';

const cartTypes: Partial<Record<string, number>> = {
  [sales.PUBLIC_SALES.key]: CARTTYPEEnum.publicSale,
  [sales.NORMAL_SELL_ON_CREDIT.key]: 5,
  [sales.PUBLIC_SALES_SELL_ON_CREDIT.key]: 6,
};

/** Each kind of sale has a cart of its own: this is the number of the one in progress. */
export const getCartType = (): number =>
  cartTypes[getStore().getState().Common.businessType] ?? CARTTYPEEnum.commonSale;
