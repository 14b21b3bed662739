import type { PictureSource } from '#/components/images/Picture';
import {
  appleEduPic,
  appleEduPicHK,
  fansPriceIcon,
  fansPriceIconHK,
  marketOwnProduct,
  marketOwnProductHK,
  newPriceIcon,
  newPriceIconHK,
  quorlaProduct,
  quorlaProductHK,
  zitiIcon,
  zitiIconHK,
} from '#/components/images/productDetail';
import { configFunction, type TenantTable } from '#/i18n/tenant';

/** The labels on products. */
export const ProductIconKeyEnum = {
  QUORLA: 'quorlaProduct',
  MARKET_OWN: 'marketOwnProduct',
  ZITI: 'zitiIcon',
  APPLE_EDU: 'appleEduPic',
  NEW_PRICE: 'newPriceIcon',
  FANS_PRICE: 'fansPriceIcon',
} as const;
export type ProductIconKey = (typeof ProductIconKeyEnum)[keyof typeof ProductIconKeyEnum];

const icons: TenantTable<Record<ProductIconKey, PictureSource>> = {
  T4: {
    quorlaProduct: quorlaProductHK,
    marketOwnProduct: marketOwnProductHK,
    zitiIcon: zitiIconHK,
    appleEduPic: appleEduPicHK,
    newPriceIcon: newPriceIconHK,
    fansPriceIcon: fansPriceIconHK,
  },
  default: { quorlaProduct, marketOwnProduct, zitiIcon, appleEduPic, newPriceIcon, fansPriceIcon },
};

const keys: readonly string[] = Object.values(ProductIconKeyEnum);
const isKey = (key: string): key is ProductIconKey => keys.includes(key);

/** The current tenant's picture of a label. */
export function getProductIconByTenant(key?: string | null): PictureSource | undefined {
  if (!key) return undefined;
  if (isKey(key)) return configFunction(icons)[key];
  console.warn(`getProductIconByTenant: invalid key "${key}". Allowed keys: ${keys.join(', ')}`);
  return undefined;
}
