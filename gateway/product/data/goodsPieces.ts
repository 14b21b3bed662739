import { dice, type Goods, mixedGoods } from './goods';
import { isInStore, type Place, priceAt } from './goodsInStore';

/** One machine with a code of its own: a sample from the shop floor, or clearance goods. */
export interface Piece {
  code: string;
  goods: Goods;
  isClearance: boolean;
  /** 1: of the store; 2: of the central warehouse. */
  stockKind: 1 | 2;
  price: number;
  isSold: boolean;
}

/** The single pieces of one sku in a store; some have two. */
export function piecesOf(goods: Goods, place: Place): Piece[] {
  const number = dice(40, goods.at, place.storeId, 4);
  if (number > 3 || !isInStore(goods, place)) return [];
  const isClearance = number > 1;
  return (number % 2 ? [1, 2] : [1]).map((copy) => ({
    code: `${isClearance ? 'CQ' : 'SA'}${place.storeId}${goods.at}${copy}`,
    goods,
    isClearance,
    stockKind: copy === 1 ? 1 : 2,
    price: Math.round(priceAt(goods, place) * (isClearance ? 0.7 : 0.85)) - copy * 10,
    isSold: dice(12, goods.at, copy) === 0,
  }));
}

const known = new Map<string, Piece[]>();

/** All single pieces of a store. */
export function piecesAt(place: Place): readonly Piece[] {
  const key = `${place.storeId} ${place.cityId}`;
  const pieces = known.get(key) ?? mixedGoods().flatMap((goods) => piecesOf(goods, place));
  known.set(key, pieces);
  return pieces;
}

export const pieceByCode = (code: string | null | undefined, place: Place): Piece | undefined =>
  code ? piecesAt(place).find((piece) => piece.code === code) : undefined;
