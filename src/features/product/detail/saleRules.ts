import { CARTTYPEEnum } from '#/features/permissions/permissions';
import type { CommonState } from '#/features/session/commonState';
import { isPopProduct, isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import { normalKind, type SaleKind, type SaleTerms } from '../saleKind';
import { businessTypesEnum, type ProductDetail } from './productRecords';

const { NORMAL, ENGINEMACH, APPLEEDU } = businessTypesEnum;
const terms: Partial<Record<string, SaleTerms>> = {
  'normal-sellOnCredit': { businessTypes: NORMAL, authorizedScene: 11 },
  publicSales: { businessTypes: ENGINEMACH, authorizedScene: 6 },
  'publicSales-sellOnCredit': { businessTypes: ENGINEMACH, authorizedScene: 11 },
};

/** What the kind of sale that was chosen at home means for the gateway. */
export function termsOf({ businessType, salesScene }: Pick<CommonState, 'businessType' | 'salesScene'>): SaleTerms {
  if (salesScene) return { businessTypes: NORMAL, authorizedScene: 14 };
  return terms[businessType] ?? { businessTypes: NORMAL, authorizedScene: 4 };
}

/** What the checkout is told of a sale with the education discount. */
export const EDUCATION_PAGE = 'AppleEduDiscountsProductDetail';

/** The education discount has the pages of a normal sale, with a cart of its own. */
export const educationKind = {
  ...normalKind,
  pageFrom: 'appleEduProductList',
  right: { from: EDUCATION_PAGE },
  cartType: CARTTYPEEnum.appleEducation,
  terms: { businessTypes: APPLEEDU, authorizedScene: 7 },
} satisfies SaleKind;

/** A merchant's product where those aren't sold. */
export const isPopUnsupportedProduct = (detail: Partial<ProductDetail>): boolean =>
  isPopProduct(detail) && !isTovrinAppPopSalesEnabled();

/** Where delivery and installation are on offer and none is the usual one, the guide has to choose. */
export function isInstallationServiceRequired({ templateItemNameAndChargeVos }: Partial<ProductDetail>): boolean {
  const items = templateItemNameAndChargeVos?.[0]?.items ?? [];
  return items.length > 0 && !items.some((item) => item.isDefault);
}
