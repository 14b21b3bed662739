import { request } from '#/net/request';

/** Which page asks decides the shape of the answer: a list for each sub-type, or one list of all. */
export const QUERY_SCENE = { search: 2, list: 3 } as const;

const numKeys = ['subType', 'tagTypes', 'buttonType', 'qlsp', 'estimatedCommission'];

export const queryProductRecommend = (params: object) =>
  request<unknown>({
    functionId: 'app.product.strategy.hot.query',
    method: 'GET',
    numKeys,
    bigNumKeys: ['skuId'],
    params,
  });
