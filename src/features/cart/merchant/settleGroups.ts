/*
 * Divides the goods of a settlement into the store's own group and one for each merchant's store,
 * each with its delivery. Every merchant's store first gathers the lines it can prove to be its
 * own; only then are unclaimed lines shared out, by pushing them into the groups already made. The
 * order matters, because sharing looks at which groups are still empty, and groups with nothing to
 * show are dropped only at the end. Without merchants' stores, all merchants' lines land in a
 * single group.
 */
import { isRecord } from '#/shell/utils/records';
import { filled, type Id, normalizeSkuId, shopIdOf } from './ids';
import type { ChosenDay, MerchantStore, SettleGroup, SettleLine, SettleVO } from './merchantRecords';
import {
  buildProductInfoFromShipSku,
  collectAppliancesMatchKeys,
  collectAppliancesSkuList,
  collectSettleProductInfos,
  extractProductMatchKeys,
  getProductInfoShopId,
  isSettlePopProductInfo,
  productMatchesKeySet,
} from './settleLines';

/** The settlement in an answer, or the record itself. */
export const unwrapSettleResponseData = <S extends SettleVO>(record?: S | null): S | undefined =>
  (record?.settleVO as S | undefined) ?? record ?? undefined;

/**
 * Entries that are no records are dropped here, so the code below can read a store's fields
 * without checking.
 */
const storesOf = (map: SettleVO['popAppliancesMap']): ReadonlyArray<[string, MerchantStore]> =>
  isRecord(map) ? (Object.entries(map) as Array<[string, MerchantStore]>).filter(([, store]) => isRecord(store)) : [];

/** The store of a merchant by any of its ids. */
export function getPopAppliancesByStoreId(map: SettleVO['popAppliancesMap'], storeId: Id): MerchantStore | undefined {
  const wanted = normalizeSkuId(storeId);
  // A blank id would otherwise match any store that has one of its ids missing.
  if (!wanted) return undefined;
  return storesOf(map).find(([key, store]) =>
    [key, store.shopId, store.storeId].some((id) => normalizeSkuId(id) === wanted),
  )?.[1];
}

const isOwnDay = (day: ChosenDay) => !normalizeSkuId(day?.storeId);

/** The days chosen for a merchant's store. Those without a store hold for each. */
export function filterPopSelectedCalendars(days: readonly ChosenDay[] | null | undefined, storeId: Id): ChosenDay[] {
  const store = normalizeSkuId(storeId);
  if (!store) return [];
  // Days without a date are left out. For store 7, out of dated days for store 7, store 8 and no
  // store, the first and the last remain.
  return (days ?? []).filter((day) => day?.shipmentDate && (isOwnDay(day) || normalizeSkuId(day.storeId) === store));
}

const nameless = { shopId: '', shopName: '', shopLogo: '' };

/**
 * Carries the delivery found on the settlement itself. Days that name a merchant's store are taken
 * out, as they belong to that merchant's group.
 */
const ownGroup = (settle: SettleVO, productInfos: readonly SettleLine[]): SettleGroup => ({
  key: 'self',
  isPop: false,
  ...nameless,
  productInfos,
  largeAppliancesVO: settle.largeAppliancesVO,
  smallMediumVO: settle.smallMediumVO,
  kivLargeAppliancesVO: settle.kivLargeAppliancesVO,
  largeAppliancesCalendarDesc: settle.largeAppliancesCalendarDesc,
  smallMediumCalendarDesc: settle.smallMediumCalendarDesc,
  kivLargeAppliancesCalendarDesc: settle.kivLargeAppliancesCalendarDesc,
  selectedSettleCalendarVOs: (settle.selectedSettleCalendarVOs ?? []).filter(isOwnDay),
});

/** A merchant's goods before the rest of the lines has been shared out. */
interface Filling {
  /**
   * The list must stay writable, since `shareOut` adds lines to it later.
   */
  group: SettleGroup & { productInfos: SettleLine[] };
  storeKeys: ReadonlySet<string>;
}

function fillFrom(settle: SettleVO, all: readonly SettleLine[], key: string, store: MerchantStore): Filling {
  // The key in the map stands in for a missing shop id, and the shop id in turn for a missing
  // store id.
  const shopId = normalizeSkuId(filled<Id>(store.shopId, key));
  const storeId = filled<Id>(store.storeId, shopId);
  const storeKeys = collectAppliancesMatchKeys(store);
  // Without a real shop the ids must not be compared: lines that name no shop could hold the same
  // empty value and would all be drawn in.
  const isShop = shopIdOf(shopId) !== '';
  const sent = settle.cartVO?.shopProductInfos?.find((shop) =>
    [shopId, key].includes(normalizeSkuId(shop.shopId)),
  )?.productInfos;
  // From the surest source to the weakest: lines that share a sku with the delivery, lines of the
  // same shop, the shop's own list, and finally lines made from the delivered skus.
  const sources: ReadonlyArray<() => readonly SettleLine[]> = [
    () => all.filter((line) => productMatchesKeySet(line, storeKeys)),
    () => (isShop ? all.filter((line) => getProductInfoShopId(line) === shopId) : []),
    () => sent ?? [],
    () =>
      collectAppliancesSkuList(store)
        .map((sku) => buildProductInfoFromShipSku(sku, settle, all))
        .filter((line) => line !== null),
  ];
  let productInfos: readonly SettleLine[] = [];
  // Later sources run only while nothing has been found, so their results are never mixed.
  for (const source of sources) if (!productInfos.length) productInfos = source();
  // The lines are copied into a new list, because a later push would otherwise reach into the
  // settlement's own data.
  return {
    storeKeys,
    group: {
      key: `pop:${shopId}`,
      isPop: true,
      shopId,
      storeId,
      shopName: store.shopName || '',
      shopLogo: filled(store.shopLogo, store.logoUrl, store.logo) ?? '',
      venderId: store.venderId || '',
      productInfos: [...productInfos],
      largeAppliancesVO: store.largeAppliancesVO,
      smallMediumVO: store.smallMediumVO,
      largeAppliancesCalendarDesc: store.largeAppliancesCalendarDesc,
      smallMediumCalendarDesc: store.smallMediumCalendarDesc,
      selectedSettleCalendarVOs: filterPopSelectedCalendars(store.selectedSettleCalendarVOs, storeId),
    },
  };
}

/** The lines that no store has claimed go to the merchant that they most likely belong to. What remains is the store's own. */
function shareOut(settle: SettleVO, unclaimed: readonly SettleLine[], fillings: readonly Filling[]): SettleLine[] {
  // The filter also acts: true leaves a line with the store, false means that it was handed to a
  // merchant.
  return unclaimed.filter((line) => {
    const keys = extractProductMatchKeys(line);
    if (!keys.length) return true;
    const shopId = shopIdOf(getProductInfoShopId(line));
    const byShop = shopId ? fillings.find(({ group }) => group.shopId === shopId) : undefined;
    const byStore = fillings.find(({ storeKeys }) => keys.some((key) => storeKeys.has(key)));
    if (!byShop && !byStore && !isSettlePopProductInfo(settle, line)) return true;
    // With neither shop nor sku in common, the first empty group takes the line, else the first
    // group. If A holds lines and B none, one such line goes to B, and the next to A, as B is no
    // longer empty.
    const target = byShop ?? byStore ?? fillings.find(({ group }) => !group.productInfos.length) ?? fillings[0];
    target?.group.productInfos.push(line);
    return false;
  });
}

/** The goods of a settlement by who sells and delivers them: the store's own first. */
export function normalizeSettleMerchantGroups(record?: SettleVO | null): readonly SettleGroup[] {
  const settle = unwrapSettleResponseData(record);
  if (!settle) return [];
  const all = collectSettleProductInfos(settle);
  const stores = storesOf(settle.popAppliancesMap);
  if (!stores.length) {
    const popLines = all.filter((line) => isSettlePopProductInfo(settle, line));
    const own = all.filter((line) => !popLines.includes(line));
    const merchant: SettleGroup = { key: 'pop:fallback', isPop: true, ...nameless, productInfos: popLines };
    return [...(own.length ? [ownGroup(settle, own)] : []), ...(popLines.length ? [merchant] : [])];
  }
  const fillings = stores.map(([key, store]) => fillFrom(settle, all, key, store));
  // Claims are compared by sku keys and not by object, since a group may hold a line from the
  // shop's list or a newly made one for the same sku.
  const claimed = new Set(fillings.flatMap(({ group }) => group.productInfos.flatMap(extractProductMatchKeys)));
  const own = shareOut(
    settle,
    all.filter((line) => !extractProductMatchKeys(line).some((key) => claimed.has(key))),
    fillings,
  );
  // A merchant without lines still stays if it has skus to deliver or a name to show.
  const merchants = fillings
    .map(({ group }) => group)
    .filter((group) => group.productInfos.length || collectAppliancesMatchKeys(group).size || group.shopName);
  return [...(own.length ? [ownGroup(settle, own)] : []), ...merchants];
}
