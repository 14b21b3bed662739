import { getCurrentRouteInfo } from '#/shell/Actions';
import { getStore } from '#/shell/store';

/** The page that lies below the assistant, with what tells one of its kind from another. */
export interface PageContext {
  routeName: string;
  params: {
    /** Of a product search. */
    page?: string;
    /** Of a product. */
    skuId?: string | number;
    /** Of a mini-app. */
    extras?: { targetUuid?: string };
  };
}

export function pageBelow(): PageContext {
  const { routeName = '', props = {} } = getCurrentRouteInfo() ?? {};
  const params: PageContext['params'] = props;
  if (routeName !== 'ProductDetail') return { routeName, params };
  // Another size may have been chosen since the page was opened.
  const { skuId = params.skuId } = getStore().getState().productDetail.productDetail;
  return { routeName, params: { ...params, skuId } };
}

/** A question about the product that is open names it, in words that the answer service reads. */
export function keywordOf(question: string, { routeName, params: { skuId } }: PageContext): string {
  if (routeName !== 'ProductDetail') return question;
  return `${question}；context：[${JSON.stringify({ data: { skuId }, dataKeyDesc: { skuId: '商品编码' } })}]`;
}
