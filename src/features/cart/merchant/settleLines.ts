/*
 * Makes lines of the cart, merchants' lists and delivery plans comparable. Each line is broken
 * down into its skus, and these into text keys by id and by uuid; two records belong together when
 * they share a key. On this rest the gathering of all lines without repeats and the search for the
 * line of a delivered sku. Whether a line is a merchant's is decided from the sku ids, the
 * settlement's map of skus and marks on the line.
 */
import { productTypes } from '../cartRecords';
import { getCartProductInfoKey } from './cartGroups';
import { filled, type Id, normalizeSkuId, present, shopIdOf } from './ids';
import type { Deliveries, Seller, SettleLine, SettleVO, ShipSku } from './merchantRecords';
import { isPopSku } from './sellers';

/** The skus that are delivered, of all kinds of delivery. */
export function collectAppliancesSkuList(goods?: Deliveries | null): readonly ShipSku[] {
  if (!goods) return [];
  // Each list is looked for inside its own record, or directly on the goods where that record is
  // missing. If the record is there without a list, the one on the goods is not consulted.
  return [
    ...((goods.largeAppliancesVO ?? goods).largeAppliancesSkuVOList ?? []),
    ...((goods.smallMediumVO ?? goods).smallMediumSkuVOList ?? []),
    ...((goods.kivLargeAppliancesVO ?? goods).kivLargeAppliancesSkuVOList ?? []),
  ].filter(Boolean);
}

const shipIdOf = ({ skuId, itemNum, skuID, id }: ShipSku) => normalizeSkuId(present(skuId, itemNum, skuID, id));

const matchKeys = (ids: readonly Id[], uuids: readonly Id[]): readonly string[] => {
  // The kind in front keeps an id from matching a uuid of the same text: ids 7 and 7 with uuid 7
  // give "id:7" and "uuid:7". Blanks are dropped, or all records without an id would match each
  // other.
  const keysOf = (kind: string, values: readonly Id[]) =>
    values
      .map(normalizeSkuId)
      .filter(Boolean)
      .map((value) => `${kind}:${value}`);
  return [...new Set([...keysOf('id', ids), ...keysOf('uuid', uuids)])];
};

/** By these the lines of a cart find their delivery. */
export const collectAppliancesMatchKeys = (goods?: Deliveries | null): ReadonlySet<string> => {
  const skus = collectAppliancesSkuList(goods);
  return new Set(
    matchKeys(
      skus.map(shipIdOf),
      skus.map((sku) => sku.skuUuid),
    ),
  );
};

/** The skus of a line, each with its id and its uuid. */
function skusOf(line: SettleLine): ReadonlyArray<readonly [id: Id, uuid: Id]> {
  // The product type decides where the skus are. A set yields one pair for each of its items, and
  // a line of unknown or missing type is read as a bare sku, with its product filling the gaps.
  const { productType, product, suit, manSuit, vsSuit } = line;
  switch (productType) {
    case productTypes.product:
      // A product line without its product has no skus, hence no keys, and can't be matched by
      // them.
      return product ? [[filled<Id>(product.skuId, product.id), product.skuUuid]] : [];
    case productTypes.suit:
    case productTypes.virtualSuit: {
      const set = productType === productTypes.suit ? suit : vsSuit;
      return (set?.productSets ?? []).map((item) => [filled<Id>(item.skuId, item.id), item.skuUuid]);
    }
    case productTypes.manSuit:
      // Members are lines themselves, so each is broken down by its own type, sets included.
      return (manSuit?.productInfoVOList ?? []).flatMap((member) => skusOf(member as SettleLine));
    default:
      return [[filled<Id>(line.skuId, line.id, product?.skuId), filled<Id>(line.skuUuid, product?.skuUuid)]];
  }
}

const extractSkuIdsFromProductInfo = (line: SettleLine): readonly string[] => [
  ...new Set(
    skusOf(line)
      .map(([id]) => normalizeSkuId(id))
      .filter(Boolean),
  ),
];

export const extractProductMatchKeys = (line: SettleLine): readonly string[] =>
  matchKeys(
    skusOf(line).map(([id]) => id),
    skusOf(line).map(([, uuid]) => uuid),
  );

/**
 * One shared key is enough: a set of skus 1 and 2 matches a delivery that holds only sku 2.
 */
export const productMatchesKeySet = (line: SettleLine, keys: ReadonlySet<string>): boolean =>
  extractProductMatchKeys(line).some((key) => keys.has(key));

export function getProductInfoShopId(line: SettleLine): string {
  // What the line says goes before its product, and the product before the set. The result may
  // still be a value that stands for no shop; callers that need a real one pass it through
  // `shopIdOf`.
  const { product, suit, manSuit, vsSuit } = line;
  const ofSet = (set: object | null | undefined) => (set as Seller | null | undefined)?.shopId;
  return normalizeSkuId(
    present<Id>(
      line.shopId,
      line.popShopId,
      product?.shopId,
      product?.popShopId,
      product?.fields?.shop_id,
      product?.fields?.vender_id,
      ofSet(suit),
      ofSet(manSuit),
      ofSet(vsSuit),
    ),
  );
}

const isSettlePopSkuId = (settle: SettleVO, skuId: Id): boolean => isPopSku(settle.skuInfoMap?.[normalizeSkuId(skuId)]);

/** Whether a line of the settlement is a merchant's. */
export function isSettlePopProductInfo(settle: SettleVO, line: SettleLine): boolean {
  const ids = extractSkuIdsFromProductInfo(line);
  if (!ids.length) return false;
  // One merchant's sku in the map makes the whole line a merchant's, even within a set.
  if (ids.some((id) => isSettlePopSkuId(settle, id))) return true;
  const sku: Seller = line.product ?? line;
  const isPop = sku.extInfos?.vexaParameterMap?.isPop;
  if (isPopSku(sku) || isPop === true) return true;
  // The fields are read again for lines without a product, where the call before looks only into
  // the product.
  const shopId = getProductInfoShopId(line) || present(sku.fields?.shop_id, sku.fields?.vender_id);
  // Not being the store's own is a weaker sign. It needs a shop as well, and an explicit `isPop`
  // of false overrules it: with `zy` false and shop 12 the line is a merchant's, with `isPop`
  // false added it is not.
  return sku.zy === false && isPop !== false && shopIdOf(shopId) !== '';
}

type CartLineKey = Parameters<typeof getCartProductInfoKey>[0];

/**
 * Lines without any sku key are recognised by the cart's key instead, if they have one.
 */
const knownBy = (line: SettleLine): readonly string[] => {
  const keys = extractProductMatchKeys(line);
  return keys.length ? keys : [getCartProductInfoKey(line as CartLineKey)].filter(Boolean);
};

/** All lines of a settlement. The merchants' lists repeat those of the cart, which may hold the same sku twice. */
export function collectSettleProductInfos({ cartVO }: SettleVO): readonly SettleLine[] {
  const lines = cartVO?.productInfos ?? [];
  // Only the cart's keys are held here, and only merchants' lines are checked against them. A cart
  // with sku 1 twice and merchants' lists with skus 1 and 2 give 1, 1, 2.
  const known = new Set(lines.flatMap(knownBy));
  const ofMerchants = (cartVO?.shopProductInfos ?? []).flatMap((shop) => shop.productInfos ?? []);
  return [...lines, ...ofMerchants.filter((line) => !knownBy(line).some((key) => known.has(key)))];
}

/** The line that a delivered sku belongs to, or one made of what is known of it. */
export function buildProductInfoFromShipSku(
  sku: ShipSku | null | undefined,
  settle: SettleVO,
  lines: readonly SettleLine[] = [],
): SettleLine | null {
  if (!sku) return null;
  const id = shipIdOf(sku);
  const keys = new Set(matchKeys([id], [sku.skuUuid]));
  // A sku with neither id nor uuid can't be matched to anything, so no line is made of it.
  if (!keys.size) return null;
  const line = lines.find((one) => productMatchesKeySet(one, keys));
  // An existing line is preferred, as it keeps what the cart knows about the goods.
  if (line) return line;
  // Known facts about the sku only fill what the delivery leaves open.
  const facts = (id && settle.skuInfoMap?.[id]) || {};
  // Without a count one piece is assumed, and without a known type 1, a merchant's.
  return {
    productType: productTypes.product,
    product: {
      skuId: (sku.skuId ?? id) as string,
      skuUuid: sku.skuUuid ?? undefined,
      name: filled(sku.name, sku.skuName, facts.name, facts.skuName) ?? '',
      imgUrl: filled(sku.imgUrl, facts.imgUrl) ?? '',
      showPrice: present(sku.showPrice, sku.price, sku.vexaPrice, facts.showPrice, facts.vexaPrice, facts.price),
      num: filled(sku.num, sku.buyCount, sku.quantity) ?? 1,
      attribute: filled(sku.attribute, facts.attribute),
      skuType: Number(facts.skuType ?? 1),
    },
  };
}
