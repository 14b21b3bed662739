/*
 * Chooses what is sold on a demo order and turns it into lines. linesFor tries fixed furniture and
 * home services first, then single pieces in the store, and at last searches the goods with a
 * filter made from the wish. The same wish, index, tenant and place lead to the same throws of the
 * dice. Services and gifts are added only once goods have been found.
 */
import { merchantOf } from '../../cart/data/cartsGoods';
import { isRebuilt } from '../../checkout/data/settleGoods';
import { dice, type Goods, isSet, kindOf, mixedGoods, PICTURES } from '../../product/data/goods';
import { isEngineeringMachine, isSoldOut, obstacleOf, type Place, priceAt } from '../../product/data/goodsInStore';
import { piecesAt } from '../../product/data/goodsPieces';
import { servicesOf } from '../../product/data/goodsServices';
import type { SaleKind, SoldLine } from './orderRecords';

/** What someone buys. */
export interface Wish {
  kind?: SaleKind;
  /** So many different goods; one when left out. */
  count?: number;
  /**
   * Also rules out goods that need installing, and goes before isFromFactory.
   */
  isPickedUp?: boolean;
  /**
   * Lets in engineering machines, which are kept from everybody else.
   */
  isOfCompany?: boolean;
  hasGift?: boolean;
  hasService?: boolean;
  /** The last of the goods is a merchant's, where merchants sell. */
  hasMerchant?: boolean;
  /**
   * Replaces the tenant's own assortment and goes before isFromFactory.
   */
  isPhone?: boolean;
  /** Built to order: it never sees a store. */
  isFromFactory?: boolean;
  /** In yuan, what each of the goods costs at least. */
  dearerThan?: number;
}

/** Kinds of goods that a tenant sells most. */
const assortments: Readonly<Record<string, RegExp>> = { F0: /^1[1-4]/, T1: /^11/, T3: /^1[567]/, T4: /^1[25]/ };
const phones = /^1501/;
const builtToOrder = /^1202/;
const MERCHANTS_SELL = 'T3';

/** Nothing when no goods fit. */
function pick(fits: (goods: Goods) => boolean, ...seeds: number[]): Goods | undefined {
  // Starts at a diced position and goes round the list once. With 5 goods and a start at 3 it
  // tries 3, 4, 0, 1, 2, so a fit is found wherever it stands.
  const list = mixedGoods();
  const from = dice(list.length, ...seeds);
  for (let step = 0; step < list.length; step++) {
    const goods = list[(from + step) % list.length];
    if (goods && fits(goods)) return goods;
  }
  return undefined;
}

/**
 * Lines carry the picture without the leading path that all goods share.
 */
const fileOf = ({ picture }: Goods) => picture.slice(PICTURES.length);

const furniture = [
  ['定制衣柜', 12800],
  ['定制橱柜', 16800],
  ['玄关柜', 4600],
] as const;
const homeServices = [
  ['全屋空调清洗', 399],
  ['厨房拆旧安装', 680],
] as const;

/** What is in no assortment. */
function specialLine(kind: SaleKind, at: number): SoldLine | undefined {
  // Kinds other than these two have no list, so name and price stay undefined and the caller looks
  // further. Furniture at index 7 takes entry 7 % 3 = 1 for 16800, with SKU 500000007.
  const list = kind === 'furniture' ? furniture : kind === 'service' ? homeServices : undefined;
  const [name, price] = list?.[at % list.length] ?? [];
  const line = { uuid: `${at}0`, skuId: `${500_000_000 + at}`, num: 1, isPickedUp: false, picture: '' };
  return name && price ? { ...line, name, price, kind: kind === 'service' ? 'service' : 'goods' } : undefined;
}

/** The first of the services that go with goods; mostly a warranty. */
export function warrantyFor(goods: Goods, uuid: string): SoldLine | undefined {
  const service = servicesOf(goods)[0]?.fds?.[0];
  if (!service) return undefined;
  const { bs: skuId, bsRn: name = '', p } = service;
  return { uuid, skuId, name, price: Number(p), num: 1, isPickedUp: false, picture: '', kind: 'service' };
}

/** The lines of an order of the demo's first year; none when the store sells nothing of the kind. */
export function linesFor(wish: Wish, at: number, tenant: string, place: Place): SoldLine[] {
  const { kind, count = 1, isPickedUp = false } = wish;
  const special = kind && specialLine(kind, at);
  if (special) return [special];
  // A sample or clearance is one particular piece with its own price and code. When the place has
  // none of that sort, the search below goes on with ordinary goods.
  if (kind === 'sample' || kind === 'clearance') {
    const pieces = piecesAt(place).filter(({ isClearance }) => isClearance === (kind === 'clearance'));
    const piece = pieces[dice(pieces.length, at, 31)];
    if (piece) return [lineOf(piece.goods, `${at}0`, piece.price, isPickedUp, { pieceCode: piece.code })];
  }
  const isBuilt = wish.isFromFactory && !isPickedUp;
  // A tenant without an assortment gets no goods, as the test below then fails for each of them.
  const assortment = wish.isPhone ? phones : isBuilt ? builtToOrder : assortments[tenant];
  // The position is part of the seed, so each line starts its search elsewhere. A line that finds
  // nothing is dropped, which can leave fewer than count.
  const lines = Array.from({ length: count }, (_, nth) => nth).flatMap((nth) => {
    // With a count of 2 only position 1 is the merchant's; the filter keeps merchants' goods out
    // of the other lines.
    const isOfMerchant = tenant === MERCHANTS_SELL && wish.hasMerchant === true && nth === count - 1;
    const goods = pick(
      (one) =>
        one.isOfMerchant === isOfMerchant &&
        assortment?.test(one.kindId) === true &&
        one.picture !== '' &&
        !isSet(one) &&
        (wish.isOfCompany || !isEngineeringMachine(one)) &&
        !(isPickedUp && kindOf(one).isInstalled) &&
        !obstacleOf(one, place) &&
        !isSoldOut(one) &&
        priceAt(one, place) >= (wish.dearerThan ?? 0),
      at,
      place.storeId,
      nth,
    );
    if (!goods) return [];
    const more = isOfMerchant ? { merchant: merchantOf(goods) } : {};
    return { goods, line: lineOf(goods, `${at}${nth}`, priceAt(goods, place), isPickedUp, more) };
  });
  const [first] = lines;
  if (!first) return [];
  // The endings 8 and 9 are for the service and the gift. A wish with either must stay at 8 goods
  // or fewer, or uuids would clash.
  const service = (wish.hasService || kind === 'warranty') && warrantyFor(first.goods, `${at}8`);
  if (service && kind === 'warranty') return [service];
  const gift: SoldLine[] = wish.hasGift
    ? [
        {
          num: 1,
          isPickedUp,
          picture: 'gift.svg',
          uuid: `${at}9`,
          skuId: `${410_000_000 + at}`,
          name: '保温杯',
          price: 0,
          kind: 'gift',
        },
      ]
    : [];
  // The gift has to stay last: linesOfAllTypes cuts it off the end.
  return [...lines.map(({ line }) => line), ...(service ? [service] : []), ...gift];
}

/**
 * The uuid must consist of digits, because it sets the number of cheap goods: '401' gives 1 + 401
 * % 3 = 3 pieces. From 300 yuan on it is one.
 */
const lineOf = (goods: Goods, uuid: string, price: number, isPickedUp: boolean, more: Partial<SoldLine>): SoldLine => ({
  uuid,
  skuId: goods.skuId,
  name: goods.name,
  picture: fileOf(goods),
  price,
  num: price < 300 ? 1 + (Number(uuid) % 3) : 1,
  kind: 'goods',
  isPickedUp,
  isRebuilt: !isPickedUp && isRebuilt(goods),
  ...more,
});
