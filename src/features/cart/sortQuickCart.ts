/*
 * Arranges the quick cart as one list of lines in which goods and services share categories. Goods
 * get their category from extInfo and services are rebuilt as product lines, so that both can be
 * sorted by the same fields. The goods pass through sortCart first, and its available and
 * unavailable lines are then merged with the services.
 */
import { KivLog } from '#/shell/log';
import { type CartInfo, type CartLine, type CartProduct, productTypes, type QuickService } from './cartRecords';
import { sortCart } from './model/sortCart';

type Names = NonNullable<CartInfo['productAttrsMap']>;

/** Categories have numbers or texts for codes, and the same one may come as either. */
export const codeOf = (category?: string | number | null): string => String(category ?? '');

/** Code of the category that a product says it belongs to. */
export function categoryOf({ extInfo }: Pick<CartProduct, 'extInfo'>): string {
  // An empty code stands for no category, here as well as for unreadable JSON, so one bad product
  // cannot stop the whole cart from sorting.
  if (!extInfo) return '';
  if (typeof extInfo !== 'string') return codeOf(extInfo.attrCategory);
  try {
    // The text "null" is valid JSON and parses to null, hence the optional access.
    return codeOf((JSON.parse(extInfo) as { attrCategory?: string | number } | null)?.attrCategory);
  } catch (error) {
    KivLog.w('解析 extInfo 失败:', error);
    return '';
  }
}

function withCategory(line: CartLine, names: Names): CartLine {
  // Lines of other types keep what they have; without a category name they sort as if it were
  // empty.
  if (line.productType !== productTypes.product || !line.product) return line;
  const attrCategory = categoryOf(line.product);
  return { ...line, attrCategory, categoryName: names[attrCategory] ?? '' };
}

/**
 * The place in the list is part of the id, so the same product twice still gives two ids: code A1
 * at places 0 and 1 becomes service_A1_0 and service_A1_1. The service's own category name is used
 * only if the cart's map has none.
 */
function serviceLine(service: QuickService, place: number, names: Names): CartLine {
  const { productCode } = service;
  const category = codeOf(service.category);
  return {
    productType: productTypes.product,
    categoryName: names[category] || service.categoryName || '',
    attrCategory: category,
    isServiceProduct: true,
    product: {
      id: `service_${productCode}_${place}`,
      skuId: productCode,
      name: service.productName,
      imgUrl: service.mainImage,
      showPrice: service.price,
      num: service.quantity ?? 0,
      category,
      attrCategory: category,
      checkType: service.selectedFlag ? 1 : 0,
      attribute: '',
      isServiceProduct: true,
      deliveryType: null,
      serviceSkuList: [],
      giftList: [],
      selectPromotionList: [],
      availableDeliveryTypes: [],
    },
  };
}

/**
 * Compares by character codes, not by the rules of a language; equal names give 0, which lets the
 * next criterion decide.
 */
const compare = (a: string, b: string) => (a < b ? -1 : Number(a > b));

/** The lines by category, the services of each behind its goods. */
export function sortQuickCart(cart: Partial<CartInfo>): readonly CartLine[] {
  const names = cart.productAttrsMap ?? {};
  const productInfos = (cart.productInfos ?? []).map((line) => withCategory(line, names));
  const { lines, unavailable } = sortCart({ ...cart, productInfos });
  const services = (cart.serviceProductInfos ?? []).map((service, place) => serviceLine(service, place, names));
  // An empty name comes first. Within a name, goods count 0 and services 1. The sort is stable, so
  // the remaining ties keep their order: available goods before unavailable ones, and services as
  // the cart listed them.
  return [...lines, ...unavailable, ...services].sort(
    (a, b) =>
      compare(a.categoryName ?? '', b.categoryName ?? '') ||
      Number(a.isServiceProduct ?? false) - Number(b.isServiceProduct ?? false),
  );
}
