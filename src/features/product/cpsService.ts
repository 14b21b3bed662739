/*
 * Wraps three affiliate requests: product search, the usable share ways, and links for given skus.
 * They all go through `post`, which adds the channel fields that the programme expects.
 */
import { CPS_AUTH_CHANNEL, CPS_PAGE_CODE } from '#/features/customer/affiliate/programme';
import { requestTarn } from '#/net/requestTarn';
import type { Amount } from '#/shell/utils/amounts';

interface CpsProducts {
  content?: ReadonlyArray<{ discountPriceCommission?: Amount; wlCommissionShare?: string | number }>;
}

export interface AllianceLinks {
  skuInfoList?: ReadonlyArray<{ skuId?: string | number; shortUrl?: string | null }> | null;
  shortUrl?: string | null;
}

/**
 * `params` is spread last, so a field of the same name there overrides the channel's.
 */
const post = <T>(functionId: string, params: object) =>
  requestTarn<T>({ functionId, method: 'post', params: { ...CPS_AUTH_CHANNEL, ...params } });

/** Products with what the affiliate programme pays for them. */
export const searchCpsProduct = (params: { skuSearchParam: string }) =>
  post<CpsProducts>('kiv.cps.product.search', params);

/** How links from a product's page are to be shared. */
export const pageUsableWays = () =>
  post<{ shareWayCode?: string }>('kiv.cps.share.pageUsableWays', { pageCode: CPS_PAGE_CODE.PRODUCT_DETAILS });

export const linkAndQrcode = (params: { shareWayCode: string; skuIds: readonly string[] }) =>
  post<AllianceLinks>('kiv.cps.share.linkAndQrcode', params);
