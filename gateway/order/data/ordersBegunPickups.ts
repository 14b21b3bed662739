import type { Place } from '../../product/data/goodsInStore';
import type { SoldLine } from './orderRecords';
import { linesFor, type Wish } from './ordersBegunLines';

/** Goods of every type and in every state, as they are checked when they leave the store. */
const kinds: ReadonlyArray<Wish & Pick<SoldLine, 'checkedAs' | 'pickup'>> = [
  {},
  { kind: 'sample' },
  { isPhone: true },
  { kind: 'sample', checkedAs: 3 },
  { kind: 'clearance' },
  { kind: 'clearance', checkedAs: 5 },
  { isPhone: true, checkedAs: 6 },
  { pickup: 'coming' },
  { pickup: 'stockroom' },
  { pickup: 'damaged' },
];

export function linesOfAllTypes(at: number, tenant: string, place: Place): SoldLine[] {
  const lines = kinds.flatMap(({ checkedAs, pickup, ...wish }, nth) =>
    linesFor({ ...wish, isPickedUp: true }, at * 100 + nth, tenant, place).map((line) => ({
      ...line,
      ...(checkedAs !== undefined && { checkedAs }),
      ...(pickup && { pickup }),
    })),
  );
  const gift = linesFor({ hasGift: true, isPickedUp: true }, at, tenant, place).slice(-1);
  return [...lines, ...gift].map((line, nth) => ({ ...line, uuid: `${at}${nth}` }));
}

/** Tells what stands on goods that nobody has before them. */
export function remarkOnPickup(lines: readonly SoldLine[], pickupCode: string): string {
  const samples = lines.flatMap(({ pieceCode }) => (pieceCode?.startsWith('SA') ? [pieceCode] : []));
  return `提货码 ${pickupCode}${samples.length ? `；样机编码 ${samples.join('、')}` : ''}`;
}
