import { oneRowEach } from '#/components/list/recordPages';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import type { RootState } from '#/shell/store';
import type { ProductItem, SearchAnswer, SearchRequest } from './searchRecords';
import { SOURCE_TYPE } from './searchRecords';

/** A search for the staff member's store and its region. */
export function completeRequest(request: SearchRequest, { Common }: RootState): SearchRequest {
  const { userInfo, shopInfo, salesScene } = Common;
  return {
    ...request,
    ...(userInfo.shopId && { shopId: userInfo.shopId }),
    ...(shopInfo.id && {
      provinceId: shopInfo.storeAddressProvince,
      cityId: shopInfo.storeAddressCity,
      countyId: shopInfo.storeAddressCountry,
      townId: shopInfo.storeAddressStreet,
    }),
    ...(salesScene === 'opportunitySales' && { qlsp: 1 as const }),
  };
}

/** Samples and clearance goods are single pieces, of which several may have one sku. */
export const hasSingles = ({ sourceType, clearSkuFlag }: SearchRequest): boolean =>
  sourceType === SOURCE_TYPE.sample || Boolean(clearSkuFlag);

/** A product that moved between two pages comes twice: its first place counts. */
export function eachOnce(list: readonly ProductItem[], request: SearchRequest): readonly ProductItem[] {
  const bySample = hasSingles(request);
  return oneRowEach(list, ({ sampleCode, skuId }) => (bySample && sampleCode ? `sample ${sampleCode}` : skuId));
}

/** Whether more pages may follow. Numbers may arrive as texts. */
export const stateAfter = (answer: SearchAnswer | null | undefined, { pageNum = 1 }: SearchRequest): number =>
  Number(answer?.pages) === pageNum ? loadingStates.complete : loadingStates.end;
