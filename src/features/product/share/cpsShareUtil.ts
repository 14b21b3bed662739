import type { ServiceResult } from '#/net/result';
import type { CpsCommission } from '../detail/productDetailModel';
import type { ProductDetail } from '../detail/records';

interface CpsProducts {
  content?: ReadonlyArray<{ discountPriceCommission?: string | number | null; wlCommissionShare?: string | number }>;
}

export const isCpsCommissionBusinessType = (businessType: string): boolean =>
  businessType === 'normal' || businessType === 'normal-sellOnCredit';

/** The affiliate programme leaves out merchants' products and the tenant firm's own. */
export const isCpsCommissionProduct = ({ skuType, itemType }: Partial<ProductDetail>): boolean =>
  skuType === 0 && itemType !== 1;

/** Products with what the affiliate programme pays for them. */
export const searchCpsProduct = async (_: { skuSearchParam: string }): Promise<ServiceResult<CpsProducts>> => ({
  success: false,
});

/** Whether a sale is to be registered with the affiliate programme. */
export const shouldGenerateCpsAllianceLink = (
  _detail: Partial<ProductDetail>,
  _businessType: string,
  _commission: CpsCommission,
): boolean => false;

/** The staff member's own link to a product. */
export const generateCpsAllianceLink = async (_skuId: string): Promise<string | null> => null;
