/*
 * Builds the carts that exist when the store begins, from a table of customers and wishes. A wish
 * is a test on goods at a place, and the first goods that pass it become a line, so the table
 * names no sku. The wish also decides the shape of the line: a whole set, a discount pack, or
 * plain goods with a service. carts.ts takes the result as its starting value.
 */
import { type Goods, isSet, mixedGoods } from '../../product/data/goods';
import { type Place, placeOf } from '../../product/data/goodsInStore';
import { promotionsOf, suitsOf } from '../../product/data/goodsOffers';
import { servicesOf } from '../../product/data/goodsServices';
import { hindranceOf, serviceOf } from './cartsGoods';
import type { KeptCart, KeptLine } from './keptCart';

const SHANGHAI = 310100;

type Wanted = (goods: Goods, place: Place) => boolean;

/**
 * Goods without a picture are left out as well, though nothing hinders their sale.
 */
const isSellable: Wanted = (goods, place) => !hindranceOf(goods, place) && goods.picture !== '';
const ofKind =
  (kindId: string, isOfMerchant = false): Wanted =>
  (goods, place) =>
    goods.kindId === kindId && goods.isOfMerchant === isOfMerchant && isSellable(goods, place);
/**
 * Compared with false, not just negated: goods without any hindrance give undefined here and must
 * not pass as gone.
 */
const isGone: Wanted = (goods, place) => hindranceOf(goods, place)?.isOfRegion === false && !goods.isOfMerchant;
const isFarAway: Wanted = (goods, place) => hindranceOf(goods, place)?.isOfRegion === true && !goods.isOfMerchant;
const hasPack: Wanted = (goods, place) => isSellable(goods, place) && (suitsOf(goods, place).packList?.length ?? 0) > 0;
const isWholeSet: Wanted = (goods, place) => isSet(goods) && isSellable(goods, place);

/** Sold in the store's city, not in Shanghai. */
const isOnlyHere: Wanted = (goods, place) =>
  isSellable(goods, place) && !goods.isOfMerchant && Boolean(hindranceOf(goods, { ...place, cityId: SHANGHAI }));
/** Brings back a coupon: alone, or together with others. */
const returns =
  (kindId: string, label: 3 | 4): Wanted =>
  (goods, place) =>
    ofKind(kindId)(goods, place) &&
    goods.price >= 2500 &&
    promotionsOf(goods, place, 1).some(({ promotionLabel }) => promotionLabel === label);

/** What lies in the carts at the beginning, by customer and kind of sale. */
const plans: ReadonlyArray<readonly [pin: string, cartType: number, shopId: number, ...Wanted[]]> = [
  ['su_wan', 0, 1001, ofKind('1101'), ofKind('1202'), ofKind('1207'), isWholeSet, hasPack, isGone, isFarAway],
  ['lu_chen', 0, 1001, ofKind('1201'), ofKind('1203')],
  ['cen_yang', 0, 1001, ofKind('1501'), ofKind('1504'), ofKind('1501', true)],
  ['ye_zhiqiu', 9, 1001, ofKind('1102'), ofKind('1103')],
  ['song_ci', 9, 1001, ofKind('1104')],
  ['qingfeng', 3, 1001, ofKind('1104'), ofKind('1102')],
  ['ho_ka_yan', 0, 1401, ofKind('1502'), ofKind('1104')],
  ['jian_ning', 0, 1001, returns('1102', 4), returns('1204', 4), returns('1103', 3), isOnlyHere],
  ['wen_jing', 0, 1001, isOnlyHere],
  ['lu_chen', 1, 1001, ofKind('1102')],
  ['cen_yang', 1, 1001, ofKind('1101')],
];

const locations: Readonly<Record<number, string>> = {
  1001: '330000-330100-330108-330108001',
  1401: '52993-52994-810103-0',
};

/**
 * The wish is compared by identity, so isWholeSet and hasPack must stand in the table themselves.
 * Wrapped in another function, they would give a plain line.
 */
function lineOf(id: string, goods: Goods, wanted: Wanted, place: Place): KeptLine {
  const line: KeptLine = { id, itemType: 1, skuId: goods.skuId, num: 1, isTicked: true, services: [] };
  if (wanted === isWholeSet) return { ...line, itemType: 4 };
  if (wanted === hasPack) {
    const pack = suitsOf(goods, place).packList?.[0];
    // The pool comes first and the goods that offer the pack last. The line's own sku is the
    // number of the pack.
    const members = [...(pack?.poolList ?? []), goods].map(({ skuId }) => ({ skuId, services: [] }));
    return { ...line, itemType: 2, skuId: String(pack?.packId), members };
  }
  const service = servicesOf(goods)[0]?.fds?.[0]?.bs;
  return service && serviceOf(goods, service) ? { ...line, services: [{ id: `${id}1`, skuId: service }] } : line;
}

export function begunCarts(): Record<string, KeptCart> {
  return Object.fromEntries(
    plans.map(([userPin, cartType, shopId, ...wishes], at) => {
      const place = placeOf({ shopId });
      const lines = wishes.flatMap((wanted, line) => {
        // A wish that nothing fits leaves no line, but its number stays used. The third wish of
        // the third plan gets 870001 + 2000 + 20 = 872021, and its service 8720211.
        const goods = mixedGoods().find((one) => wanted(one, place));
        return goods ? [lineOf(String(870_001 + at * 1000 + line * 10), goods, wanted, place)] : [];
      });
      const id = String(870_000 + at * 1000);
      const locationId = locations[shopId] ?? '';
      // The key must read as keyOf in carts.ts writes it: pin, blank, kind of sale. Otherwise
      // cartOf would miss the cart and changeCart would begin a second one.
      return [
        `${userPin} ${cartType}`,
        { id, userPin, cartType: String(cartType), shopId, locationId, gifts: {}, lines },
      ];
    }),
  );
}
