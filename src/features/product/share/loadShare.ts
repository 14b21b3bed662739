/*
 * Fetches a product's share information through the detail model of its kind of sale and adds the
 * two requests for the applications' own codes.
 */
import { dispatch, getStore } from '#/shell/store';
import type { SaleKind } from '../saleKind';
import type { PosterProps } from './useSharePoster';

type SharedProduct = Pick<PosterProps, 'shareInfo' | 'shareExt'>;

/** What a product's poster needs. Without an answer the user has read why, and there is none. */
export async function loadShare(
  skuId: string | undefined,
  detail: SaleKind['detail'],
): Promise<SharedProduct | undefined> {
  const { shopId } = getStore().getState().Common.userInfo;
  // A null `shopId` becomes undefined. The poster asks with `shareWay` 2, WeChat with 0 and WeCom
  // with 1; delivery products use other parameters.
  const request = { skuId, shopId: shopId ?? undefined, showAppletCode: true };
  let shared: SharedProduct | undefined;
  await dispatch({
    type: `${detail}/getProductShareInfo` as const,
    params:
      detail === 'DeliveryProductDetail'
        ? { skuId, shopId: request.shopId, hasAppletCode: '1', client: '2' }
        : { ...request, shareWay: 2 },
    callback(shareInfo) {
      shared = {
        shareInfo,
        shareExt: { wxParams: { ...request, shareWay: 0 }, qyWxParams: { ...request, shareWay: 1 } },
      };
    },
  });
  // Still undefined if the callback has not run.
  return shared;
}
