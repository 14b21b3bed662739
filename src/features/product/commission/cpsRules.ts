import { isCpsCommissionBusinessType } from '#/features/customer/affiliate/programme';
import { isQuorlaTenant } from '#/i18n/tenant';
import type { CpsCommission } from '../detail/productDetailModel';
import type { ProductDetail } from '../detail/productRecords';

/** What a cart or a settlement knows of a sku. */
export interface SoldSku {
  skuId?: string | number | null;
  giftType?: string | number | null;
  skuType?: string | number | null;
  /** 1: of the tenant's own brand. */
  qlsp?: string | number | null;
}

/** The affiliate programme leaves out merchants' products and the tenant firm's own. */
export const isCpsCommissionProduct = ({ skuType, itemType }: Partial<ProductDetail>): boolean =>
  skuType === 0 && itemType !== 1;

const numberOf = (value: unknown): number => (value === null || value === '' ? Number.NaN : Number(value));

/** The same of goods in a sale, which are no gifts either. */
export const isCpsAllianceSkuInfo = ({ giftType, skuType, qlsp }: SoldSku = {}): boolean =>
  numberOf(giftType) === 0 && numberOf(skuType) !== 1 && numberOf(qlsp) !== 1;

const hasPositiveCpsCommission = ({ discountPriceCommission }: Partial<CpsCommission> = {}): boolean =>
  Number(discountPriceCommission) > 0;

/** Whether the sale of a product is to be registered with the affiliate programme. */
export const shouldGenerateCpsAllianceLink = (
  detail: Partial<ProductDetail>,
  businessType: string,
  commission?: Partial<CpsCommission>,
): boolean =>
  isQuorlaTenant() &&
  Boolean(detail.skuId) &&
  isCpsCommissionBusinessType(businessType) &&
  isCpsCommissionProduct(detail) &&
  hasPositiveCpsCommission(commission);

/** The same of an order; `saleType` tells what it is when nobody has chosen a kind of business. */
export const shouldPassUnplOnCheckout = (
  businessType: string,
  saleType: number,
  skus: Readonly<Record<string, SoldSku>> = {},
): boolean =>
  isQuorlaTenant() &&
  (businessType ? isCpsCommissionBusinessType(businessType) : saleType === 0) &&
  Object.values(skus).some(isCpsAllianceSkuInfo);
