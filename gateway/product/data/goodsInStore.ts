import type { Region } from '#/features/product/detail/productDetailService';
import { stored } from '../../core/store';
import { storeById } from '../../session/data/company';
import { dice, type Goods, kindOf, mixedGoods, priceNow } from './goods';

/** Where goods are sold, and to where. */
export interface Place {
  storeId: number;
  /** The region's price list, in percent. */
  level: number;
  cityId: number;
  /** The price list is that of companies. */
  isForCompanies?: boolean;
}

const levels: Readonly<Record<string, number>> = { 330100: 100, 330600: 98, 52994: 104 };

/** A region without ids is the store's own. */
export function placeOf({ shopId, cityId }: Region & { shopId?: unknown }): Place {
  const store = storeById(shopId);
  const city = Number(cityId) ? String(cityId) : (store?.storeAddressCity ?? '330100');
  return { storeId: store?.id ?? 0, cityId: Number(city), level: levels[city] ?? 102 };
}

export const listPriceAt = ({ price }: Goods, { level }: Place): number => Math.round((price * level) / 100);

/** What a piece costs, wherever it is shown or sold. */
export const priceAt = (goods: Goods, place: Place): number => priceNow(goods, listPriceAt(goods, place));

/** For gold members, on a few goods. Companies have none. */
export const plusPriceAt = (goods: Goods, place: Place): number | null =>
  !place.isForCompanies && dice(6, goods.at) === 0 ? Math.round(priceAt(goods, place) * 0.95) : null;

/** What a customer pays, by their level. */
export const priceFor = (goods: Goods, place: Place, level?: string): number =>
  (level === 'gold' ? plusPriceAt(goods, place) : null) ?? priceAt(goods, place);

/** Companies pay a little less everywhere. */
export const forCompanies = (place: Place): Place => ({ ...place, level: place.level - 4, isForCompanies: true });

export const DELIVERY = { pickUp: 0, home: 1 } as const;

/** Pieces that orders have taken, by store and sku; those from the warehouse under 0. */
const taken = stored<Record<string, number>>('takenGoods', () => ({}));
const WAREHOUSE = 0;

export const takenFrom = ({ skuId }: Goods, storeId: number = WAREHOUSE): number =>
  taken.value[`${storeId} ${skuId}`] ?? 0;

export const takeGoods = ({ skuId }: Goods, num: number, storeId: number = WAREHOUSE): void =>
  taken.change((all) => {
    const key = `${storeId} ${skuId}`;
    all[key] = (all[key] ?? 0) + num;
  });

/** Pieces in the store. */
export const stockAt = (goods: Goods, { storeId }: Place): number =>
  Math.max(0, dice(14, goods.at, storeId) - 2 - takenFrom(goods, storeId));

/** On show in the store; the others are sold online. */
export const isInStore = ({ productAt, isOfMerchant }: Goods, { storeId }: Place): boolean =>
  !isOfMerchant && dice(10, productAt, storeId) < 7;

/** The state of the stock: none, there, the last pieces, or on its way from the maker. */
const STOCK = { none: 0, there: 1, few: 2, coming: 3 } as const;

/** Why something can't be sold now. */
export function obstacleOf({ at }: Goods, { cityId }: Place): { code: string; name: string } | undefined {
  const number = dice(60, at);
  if (number < 2) return { code: '1', name: '商品已下架' };
  if (number === 2) return { code: '29', name: '商品暂停供货' };
  return dice(50, at, cityId) === 0 ? { code: '12', name: '所选地区暂不销售' } : undefined;
}

/** What was sold out since the demo began. */
const soldOut = stored<string[]>('soldOut', () => []);

/** Somebody takes the last piece. */
export const sellOut = (skuId: string): void => soldOut.change((all) => void all.push(skuId));

/** It was there when the demo began. */
export const isJustSoldOut = ({ skuId }: Goods): boolean => soldOut.value.includes(skuId);

export const isSoldOut = ({ at, skuId }: Goods): boolean => dice(25, at) === 7 || soldOut.value.includes(skuId);

export function stateOf(goods: Goods, place: Place) {
  const obstacle = obstacleOf(goods, place);
  const stock = isInStore(goods, place) ? stockAt(goods, place) : 0;
  const isBigPiece = goods.price >= 1000 || kindOf(goods).isInstalled;
  const deliveryTypes = [
    ...(stock > 0 && !kindOf(goods).isInstalled ? [DELIVERY.pickUp] : []),
    ...(isBigPiece || stock === 0 ? [DELIVERY.home] : []),
  ];
  return {
    obstacle,
    deliveryTypes: obstacle || isSoldOut(goods) ? [] : deliveryTypes,
    inventory: isSoldOut(goods) ? STOCK.none : stock > 2 ? STOCK.there : stock > 0 ? STOCK.few : STOCK.coming,
  };
}

const BOOKING = { reserve: 1, presell: 3 } as const;

/** Sold before it arrives. */
export function bookingOf({ productAt }: Goods): 1 | 3 | undefined {
  const number = dice(50, productAt, 1);
  return number === 0 ? BOOKING.reserve : number === 1 ? BOOKING.presell : undefined;
}

/** Built for builders and landlords; sold to companies. */
export const isEngineeringMachine = ({ productAt, kindId, isOfMerchant }: Goods): boolean =>
  kindId.startsWith('11') && !isOfMerchant && dice(8, productAt, 2) === 0;

/** What companies may buy, and at what price. */
export const isForCompanies = (goods: Goods): boolean =>
  isEngineeringMachine(goods) || (!goods.isOfMerchant && dice(3, goods.productAt, 3) === 0);

/** Large pieces can wait in the warehouse until the customer's home is ready. */
export const isForDeposit = ({ price, isOfMerchant }: Goods): boolean => price >= 1000 && !isOfMerchant;

/** Phones, tablets and computers: what the education discount is for. */
export const isForStudents = ({ kindId, isOfMerchant }: Goods): boolean => /^1[56]/.test(kindId) && !isOfMerchant;

/** The maker sends some of the tenant's own products to customers' homes. */
export const isSentByMaker = ({ productAt, isOwnBrand }: Goods): boolean => isOwnBrand && dice(5, productAt, 13) === 0;

/** Money is taken off once these goods come to a certain sum. */
export const hasMoneyOff = ({ price, isOfMerchant }: Goods): boolean => price >= 3000 && !isOfMerchant;

/** Several pieces of one sku cost less. */
export const hasPieceOffers = ({ at, price }: Goods): boolean => price < 1000 && dice(4, at) === 0;

export const offerTextsOf = (goods: Goods): string[] => [
  ...(hasMoneyOff(goods) ? ['满3000减200'] : []),
  ...(hasPieceOffers(goods) ? ['第二件9折'] : []),
];

/** Some goods that a store may push: of a third of the kinds, others for each seed. */
export function someGoods(count: number, seed: number, place: Place): Goods[] {
  const list = mixedGoods();
  const found: Goods[] = [];
  for (let at = seed * 997; found.length < count; at++) {
    const goods = list[at % list.length];
    if (!goods?.picture || Number(goods.kindId) % 3 !== seed % 3) continue;
    if (!obstacleOf(goods, place) && !isSoldOut(goods)) found.push(goods);
  }
  return found;
}
