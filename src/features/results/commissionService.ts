import type { ServiceResult } from '#/net/result';

interface Goods {
  goodsCode: string;
  productCategory: string;
  brandCode: string;
  storeId: number | string;
}

/** What staff earn with a product. */
export const queryRulesDetail = async (_: Goods): Promise<ServiceResult> => ({ success: false });
