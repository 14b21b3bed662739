import { giftReceipts, sampleCards } from '../../../gateway/verification/data/giftReceiptForms';
import type { Voucher } from './voucher';

const receipts = giftReceipts.slice(0, 4).map(({ activityName, receiveFormNum }) => ({
  name: `领取单 ${activityName}`,
  code: receiveFormNum,
  number: receiveFormNum,
}));
const card = (name: string, code: string): Voucher => ({ name, code, isBarCode: true });

/** What customers bring to collect gifts, and the cards that the store hands out. */
export const giftVouchers: readonly Voucher[] = [
  ...receipts,
  ...sampleCards.eCards.map((code, at) => card(`电子购物卡 ${at + 1}`, code)),
  card('无线降噪耳机 IMEI', sampleCards.earphones),
];
