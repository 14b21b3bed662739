import { limitOf } from '../../cart/data/cartsGoods';
import { isPieceSold } from '../../checkout/data/pieceSales';
import { dice, type Goods } from '../../product/data/goods';
import { DELIVERY, isInStore, isSoldOut, type Place, stockAt } from '../../product/data/goodsInStore';
import { piecesOf } from '../../product/data/goodsPieces';

/** Front and back of a store. */
export const REGION = { front: 1, back: 2 } as const;

/** Where pieces of one product lie. */
interface Lot {
  parName: string;
  locName: string;
  qtyAvailable: number;
  regionType?: (typeof REGION)[keyof typeof REGION];
}

/** Pieces that the central warehouse has. */
export const inWarehouse = (goods: Goods, place: Place): number =>
  isSoldOut(goods) ? 0 : limitOf(goods, place, DELIVERY.home);

/** Pieces that the store can sell. */
export const inStore = (goods: Goods, place: Place): number =>
  isInStore(goods, place) && !isSoldOut(goods) ? stockAt(goods, place) : 0;

/** Samples that the store can sell. */
export const samplesOf = (goods: Goods, place: Place): number =>
  piecesOf(goods, place).filter((piece) => !piece.isClearance && !isPieceSold(piece)).length;

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Spreads pieces over shelves, of which each holds a few. */
function onShelves(goods: Goods, count: number, shelf: Pick<Lot, 'parName' | 'regionType'> & { row: string }): Lot[] {
  const { row, ...area } = shelf;
  const most = 2 + dice(7, goods.at, 41);
  const first = dice(40, goods.at, 42);
  return Array.from({ length: Math.ceil(count / most) }, (_, at) => ({
    ...area,
    locName: `${row}-${twoDigits(1 + dice(18, goods.at, 43))}-${twoDigits(first + at + 1)}`,
    qtyAvailable: Math.min(most, count - at * most),
  }));
}

/** Where the pieces in the store lie: one stands in front, the others behind. */
export function lotsInStore(goods: Goods, place: Place): Lot[] {
  const count = inStore(goods, place);
  return [
    ...onShelves(goods, Math.min(1, count), { parName: '前场展销区', regionType: REGION.front, row: 'A' }),
    ...onShelves(goods, Math.max(0, count - 1), { parName: '后场正品区', regionType: REGION.back, row: 'B' }),
  ];
}

/** Where other pieces lie: the samples, or else those of the central warehouse. */
export function lotsElsewhere(goods: Goods, place: Place): Lot[] {
  const samples = samplesOf(goods, place);
  return samples
    ? onShelves(goods, samples, { parName: '前场样机区', regionType: REGION.front, row: 'S' })
    : onShelves(goods, inWarehouse(goods, place), { parName: '总仓正品区', row: 'W' });
}
