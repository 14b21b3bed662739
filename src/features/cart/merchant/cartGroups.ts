import { type CartLine, type MerchantGroup, productTypes, type ShopProducts } from '../cartRecords';
import { filled, type Id, normalizeSkuId, present } from './ids';
import type { Seller } from './merchantRecords';
import { getPopShopId, getPopShopLogo, getPopShopName, isPopSku } from './sellers';

/** A line as the services write it: with a record of its kind, or bare. */
type Line = CartLine & { id?: Id; skuId?: Id };

/** Tells the lines of a cart apart. Empty for a line without any id. */
export function getCartProductInfoKey(line?: Line | null): string {
  if (!line) return '';
  const { productType, product, suit, manSuit, vsSuit } = line;
  if (productType === productTypes.product && product)
    return `1:${normalizeSkuId(filled<Id>(product.id, product.skuId))}`;
  if (productType === productTypes.suit && suit) return `2:${normalizeSkuId(filled<Id>(suit.id, suit.suitId))}`;
  if (productType === productTypes.manSuit && manSuit)
    return `3:${normalizeSkuId(filled<Id>(manSuit.promotionId, manSuit.cartSkuId, manSuit.id))}`;
  if (productType === productTypes.virtualSuit && vsSuit) {
    const { vsSuitId } = vsSuit as { vsSuitId?: Id };
    return `4:${normalizeSkuId(filled<Id>(vsSuit.id, vsSuitId))}`;
  }
  return normalizeSkuId(filled<Id>(line.id, line.skuId));
}

type Shop = ShopProducts & { products?: readonly CartLine[] | null };
const linesOf = (shop: Shop): readonly CartLine[] => shop.productInfos ?? shop.products ?? [];

/** The merchants' lines as the cart shows them: its records, in its order. */
export function alignShopProductInfos<S extends Shop>(
  shops: readonly S[] | null | undefined,
  cartLines: readonly CartLine[],
): readonly S[] | null | undefined {
  if (!Array.isArray(shops) || !shops.length) return shops;
  const places = new Map(cartLines.map((line, place) => [getCartProductInfoKey(line), { line, place }]));
  places.delete('');
  return (shops as readonly S[]).map((shop) => {
    const lines = linesOf(shop).map((line) => places.get(getCartProductInfoKey(line)) ?? { line, place: Infinity });
    // Infinity less itself is no number, and no difference.
    const productInfos = lines.sort((a, b) => a.place - b.place || 0).map(({ line }) => line);
    return { ...shop, productInfos };
  });
}

/** Goods that have left a merchant's promotion, since they are sold out, still are that merchant's. */
export const withMovedMembers = <S extends Shop>(
  shops: readonly S[] | null | undefined,
  cartLines: readonly CartLine[],
): readonly S[] | null | undefined => {
  const shown = new Set(cartLines.map(getCartProductInfoKey));
  return shops?.map((shop) => ({
    ...shop,
    productInfos: linesOf(shop).flatMap((line) => [
      line,
      ...(line.manSuit?.productInfoVOList ?? []).filter((member) => shown.has(getCartProductInfoKey(member))),
    ]),
  }));
};

/** A group as a service sends it, under any of the names in use. */
interface SentGroup extends Shop {
  isPop?: unknown;
  popFlag?: unknown;
  skuType?: unknown;
  vendorId?: Id;
  merchantName?: string | null;
  sellerName?: string | null;
  logoUrl?: string | null;
  logo?: string | null;
}

interface GroupedCart {
  productInfos?: readonly CartLine[] | null;
  shopProductInfos?: readonly object[] | null;
  merchantGroups?: readonly object[] | null;
  shopGroups?: readonly object[] | null;
  sellerGroups?: readonly object[] | null;
  vendorGroups?: readonly object[] | null;
}

const nameless = { shopId: '', shopName: '', shopLogo: '' };

function groupOf(group: SentGroup, place: number, isPop: boolean): MerchantGroup {
  const shopId = filled<Id>(group.shopId, group.venderId, group.vendorId) ?? '';
  return {
    ...group,
    key: group.key || `${isPop ? 'pop' : 'self'}:${shopId === '' ? place : shopId}`,
    isPop,
    shopId,
    shopName: filled(group.shopName, group.merchantName, group.sellerName) ?? '',
    shopLogo: filled(group.shopLogo, group.logoUrl, group.logo) ?? '',
    venderId: filled<Id>(group.venderId, group.vendorId) ?? '',
    productInfos: linesOf(group),
  };
}

function isPopGroup({ isPop, popFlag, skuType }: SentGroup): boolean {
  return Boolean(present(isPop, popFlag) ?? isPopSku({ skuType }));
}

/** The store's own goods first, then those of each merchant. */
export function normalizeMerchantGroups(cart?: GroupedCart | null): readonly MerchantGroup[] {
  if (!cart) return [];
  const lines = cart.productInfos ?? [];
  if (cart.shopProductInfos?.length) {
    const shops = cart.shopProductInfos.map((shop, i) => groupOf(shop as SentGroup, i, true));
    const taken = new Set(shops.flatMap((shop) => shop.productInfos.map(getCartProductInfoKey)));
    const own = lines.filter((line) => {
      const key = getCartProductInfoKey(line);
      return key ? !taken.has(key) : !isPopSku(line as Seller);
    });
    return own.length ? [{ key: 'self', isPop: false, ...nameless, productInfos: own }, ...shops] : shops;
  }
  const sent = present(cart.merchantGroups, cart.shopGroups, cart.sellerGroups, cart.vendorGroups);
  if (sent?.length) return sent.map((group, i) => groupOf(group as SentGroup, i, isPopGroup(group)));
  return groupLines(lines);
}

/** Groups by what each line says of its seller, in the order in which the sellers appear. */
function groupLines(lines: readonly CartLine[]): readonly MerchantGroup[] {
  const groups = new Map<string, MerchantGroup & { productInfos: CartLine[] }>();
  for (const line of lines) {
    const sku = (line.product ?? line) as Seller;
    const isPop = isPopSku(sku);
    const key = isPop ? `pop:${getPopShopId(sku) || getPopShopName(sku) || 'pop'}` : 'self:self';
    const shop = isPop
      ? { shopId: getPopShopId(sku), shopName: getPopShopName(sku), shopLogo: getPopShopLogo(sku) }
      : nameless;
    const group = groups.get(key) ?? { key, isPop, ...shop, productInfos: [] };
    group.productInfos.push(line);
    groups.set(key, group);
  }
  return [...groups.values()];
}
