import { cents } from '../../core/amounts';
import type { Sale } from './orderRecords';

const sumOf = (lines: Sale['lines']) => cents(lines.reduce((sum, { price, num }) => sum + price * num, 0));

/** One sale for each seller: the store's own goods first, with all that was taken off. */
export function bySeller<T extends Sale>(sale: T): T[] {
  const sellers = [...new Set(sale.lines.map(({ merchant }) => merchant?.shopId ?? ''))].sort();
  if (sellers.length < 2) return [sale];
  const { held, off, freight, thirdPayDiscount, returns } = sale;
  const parts = sellers.map((seller): T => {
    const lines = sale.lines.filter(({ merchant }) => (merchant?.shopId ?? '') === seller);
    const total = sumOf(lines);
    const goods = held?.goods.filter(({ skuId }) => lines.some((line) => line.skuId === skuId)) ?? [];
    return {
      ...sale,
      lines,
      total,
      off: {},
      freight: 0,
      toPay: total,
      thirdPayDiscount: undefined,
      returns: undefined,
      held: held && { goods, coupons: [], deposits: [], tradeIns: 0 },
    };
  });
  const ofOthers = parts.slice(1).reduce((sum, { toPay }) => sum + toPay, 0);
  const toPay = cents(sale.toPay - ofOthers);
  // A deposit that is worth more than the store's own goods pays for the others, too.
  if (toPay < 0) return [sale];
  return parts.map((part, at) =>
    at
      ? part
      : {
          ...part,
          total: cents(sale.total - ofOthers),
          off,
          freight,
          thirdPayDiscount,
          returns,
          toPay,
          held: held && { ...held, goods: part.held?.goods ?? [] },
        },
  );
}
