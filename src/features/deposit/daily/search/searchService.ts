import { getProductList } from '#/features/product/search/productSearchService';
import type { SearchRequest } from '#/features/product/search/searchRecords';

const PAGE_SIZE = 20;

/** A page of the products on which customers can leave money. */
export async function findProducts(request: SearchRequest, page: number) {
  const answer = await getProductList({ ...request, pageNum: page + 1, pageSize: PAGE_SIZE });
  const { list, pages, addrPrefix = '' } = answer.data ?? {};
  const content = list?.map(({ skuId, skuName, skuPrice, mainPic }) => ({
    skuId,
    skuName,
    skuPrice,
    // The next search may have its pictures elsewhere.
    skuImage: mainPic ? addrPrefix + mainPic : undefined,
  }));
  return { ...answer, data: { content, totalPages: pages } };
}
