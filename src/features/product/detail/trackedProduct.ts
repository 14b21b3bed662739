/*
 * Reads shop and kind of sale from the store at each call; missing ids become empty strings.
 */
import { getStore } from '#/shell/store';
import { recordBussinessType } from '../list/saleTypes';

/** What tracking events tell of a product. */
export function trackedProduct(skuId: string | undefined) {
  const { userInfo, businessType } = getStore().getState().Common;
  return { shopId: userInfo.shopId ?? '', skuId: skuId ?? '', bussinessType: recordBussinessType(businessType) };
}
