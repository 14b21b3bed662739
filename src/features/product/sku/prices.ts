import type { Amount } from '#/shell/utils/amounts';
import type { ProductDetail } from '../detail/productRecords';

/** Prices for some customers only, as carts and lists deliver them. */
export interface MemberPrices {
  /** Which of them applies. */
  up?: number | null;
  plusPrice?: Amount;
  tokenPrice?: Amount;
  fansPrice?: Amount;
  newPrice?: Amount;
  stuPrice?: Amount;
}

const priceFields = { 2: 'plusPrice', 3: 'tokenPrice', 7: 'fansPrice', 8: 'newPrice', 9: 'stuPrice' } as const;
type MemberPriceType = keyof typeof priceFields;

/** The price that the customer gets as a member. */
export function renderPrice(record?: MemberPrices | null): { up?: number | null; price?: Amount } {
  const field = priceFields[record?.up as MemberPriceType];
  return { up: record?.up, price: field && record?.[field] };
}

/** The price of the sku, or its promotion's. */
export const renderSkuPrice = ({ priceResult, hit }: Partial<ProductDetail> = {}): Amount =>
  hit ? priceResult?.promotionPrice : priceResult?.skuPrice;
