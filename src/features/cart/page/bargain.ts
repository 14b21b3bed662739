import type { MessageKey } from '#/i18n/i18n';
import { type Amount, computerMultiply, computerPlus } from '#/shell/utils/amounts';
import type { CartProduct } from '../cartRecords';

export const numberOf = (amount: Amount): number =>
  amount === null || amount === undefined || String(amount).trim() === '' ? Number.NaN : Number(amount);

interface Judgement {
  /** Of a valid price. */
  depth?: string;
  refusal?: MessageKey;
  /** The bound that it names. */
  limit?: number;
  duration?: number;
  /** What was typed isn't to blame. */
  keepsPrice?: boolean;
}

/** Whether a typed price may be asked for, and how deep it cuts: "12.34%" of the line's price. */
export function judgePrice(
  typed: string | null,
  line: Pick<CartProduct, 'lowPrice' | 'highPrice' | 'price'>,
): Judgement {
  const low = numberOf(line.lowPrice);
  const high = numberOf(line.highPrice);
  const price = numberOf(line.price);
  const wish = numberOf(typed);
  if (!Number.isFinite(low) || !Number.isFinite(high))
    return { refusal: 'priceRangeAbnormalRefreshCart', duration: 2500, keepsPrice: true };
  if (!typed) return {};
  if (!Number.isFinite(wish)) return { refusal: 'inputCorrectNegotiationAmount', duration: 2500 };
  if (wish < low) return { refusal: 'negotiationAmountMin', limit: low, duration: 2500 };
  if (wish > high) return { refusal: 'negotiationAmountMax', limit: high, duration: 2500 };
  if (!Number.isFinite(price) || price === 0) return { refusal: 'abnormalVexaPrice', duration: 2000, keepsPrice: true };
  // In whole numbers: with binary fractions 57 % would be 56.99 %.
  const cut = computerMultiply(computerPlus(high, -wish), 10_000);
  return { depth: `${Math.trunc((cut * 10_000) / computerMultiply(price, 10_000)) / 100}%` };
}
