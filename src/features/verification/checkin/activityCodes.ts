import { parseRecord } from '#/shell/utils/records';

interface ReadCode {
  data: string;
  isManualInput?: boolean;
}

/** What a customer brings to an activity: a receipt for gifts, the voucher of a booking, or both in one code. */
interface ActivityCodes {
  giftCode: string | null;
  voucherCode: string | null;
  /** It was typed, and neither kind looks like this. */
  invalidInput: boolean;
}

const textOf = (value: unknown): string | null => (value === undefined || value === null ? null : String(value));

export function parseScanResult({ data, isManualInput }: ReadCode): ActivityCodes {
  if (!isManualInput) {
    const { id, receiptId } = parseRecord(data) ?? {};
    return { giftCode: textOf(receiptId), voucherCode: textOf(id), invalidInput: false };
  }
  const isGift = /^[0-9]{16}$/.test(data);
  const isVoucher = /^[0-9]{1,15}$/.test(data);
  return {
    giftCode: isGift ? data : null,
    voucherCode: isVoucher ? data : null,
    invalidInput: !isGift && !isVoucher,
  };
}

/** @public */
export function getScanResultType({
  giftCode,
  voucherCode,
}: Pick<ActivityCodes, 'giftCode' | 'voucherCode'>): 'both' | 'giftCode' | 'voucherCode' | 'unknown' {
  if (giftCode && voucherCode) return 'both';
  if (giftCode) return 'giftCode';
  return voucherCode ? 'voucherCode' : 'unknown';
}
