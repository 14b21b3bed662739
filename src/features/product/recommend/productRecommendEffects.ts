import { request } from '#/net/request';
import type { Effects } from '#/shell/store';
import { transformArrayResponseData, transformResponseData } from './strategyProducts';

/** Which page asks decides the shape of the answer: a list for each sub-type, or one list of all. */
const QUERY_SCENE = { search: 2, list: 3 } as const;

const numKeys = ['subType', 'tagTypes', 'buttonType', 'qlsp', 'estimatedCommission'];

const queryProductRecommend = (params: object) =>
  request<unknown>({
    functionId: 'app.product.strategy.hot.query',
    method: 'GET',
    numKeys,
    bigNumKeys: ['skuId'],
    params,
  });

/** Without an answer the pages show nothing: a recommendation is no reason to bother anybody. */
export async function fetchSearchPageData(_: object, { put, select }: Effects): Promise<void> {
  put({ type: 'productRecommend/clearSearchPageData' });
  const number = select((s) => s.productRecommend.requests.searchPage);
  const { success, data } = await queryProductRecommend({ queryScene: QUERY_SCENE.search });
  if (!success || select((s) => s.productRecommend.requests.searchPage) !== number) return;
  put({ type: 'productRecommend/setPageData', page: 'searchPage', record: transformResponseData(data) });
}

export async function fetchOtherPageData(
  { searchKeyWord }: { searchKeyWord: string },
  { put, select }: Effects,
): Promise<void> {
  put({ type: 'productRecommend/clearOtherPageData' });
  const number = select((s) => s.productRecommend.requests.otherPage);
  const { success, data } = await queryProductRecommend({ queryScene: QUERY_SCENE.list, searchKeyWord });
  if (!success || select((s) => s.productRecommend.requests.otherPage) !== number) return;
  put({ type: 'productRecommend/setPageData', page: 'otherPage', record: transformArrayResponseData(data) });
}
