import { parseRecord } from '#/shell/utils/records';

/** What a scanned code is about. A number alone doesn't tell whose order it is. */
type ScannedOrder =
  | { kind: 'number'; orderNo: string }
  | { kind: 'order'; orderNo: string; pin: string }
  | { kind: 'deposit' | 'house'; orderNo: string };

const SALES = '3';
const HOUSE = '2';

const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value).trim() : '';

/** Reads the code of an order: its number, or what a colleague's phone or a large screen shows. */
export function readOrderCode(text: string): ScannedOrder | undefined {
  let decoded: string;
  try {
    decoded = decodeURI(text).trim();
  } catch {
    return undefined;
  }
  if (/^[1-9]\d*$/.test(decoded)) return { kind: 'number', orderNo: decoded };
  const content = parseRecord(decoded);
  if (!content) return undefined;
  const pin = textOf(content.pin);
  if (content.orderType) {
    const orderNo = textOf(content.orderNo);
    if (!orderNo) return undefined;
    if (content.orderType === 'XSDD' || content.orderType === 'FWDD') return { kind: 'order', orderNo, pin };
    return content.orderType === 'RCDJ' ? { kind: 'deposit', orderNo } : undefined;
  }
  const orderNo = textOf(content.orderId);
  if (textOf(content.scanType) !== SALES || !orderNo) return undefined;
  return textOf(content.source) === HOUSE ? { kind: 'house', orderNo } : { kind: 'order', orderNo, pin };
}
