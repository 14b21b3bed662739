/*
 * Keeps the record of gifts handed out in stores, starting from a generated year for each store.
 * New hand-outs are put in front, so a store's records stay in order with the latest first. The
 * same records tell whether a card number has been used, so storing a hand-out is also what blocks
 * its cards from being given again.
 */
import dayjs from 'dayjs';
import type { GiftRecord, GiftsGiven } from '#/features/verification/gifts/giftRecords';
import { stored } from '../../core/store';
import { TIME } from '../../order/data/orderBook';
import { dice } from '../../product/data/goods';
import { stores } from '../../session/data/company';
import { staff } from '../../session/data/staff';
import { cardOf, type GiftReceipt, giftReceipts } from './giftReceiptForms';

export interface GiftVerification extends GiftReceipt {
  verificationId: string;
  shopId: number;
  /** Who handed the gifts out. */
  pin: string;
  time: string;
}

const COUNT = 60;

/**
 * Each record gets its own block of a thousand card numbers: record 0 starts at unit 1000, record
 * 1 at 2000. A gift of more than 1000 cards would run into the next block. Gifts without card
 * management get an empty list.
 */
const given = (gifts: readonly GiftRecord[], at: number): GiftRecord[] =>
  gifts.map((gift) => ({
    ...gift,
    cardNums: gift.cardManage
      ? Array.from({ length: gift.receiveNum ?? 1 }, (_, unit) => cardOf(gift, 1000 * (at + 1) + unit))
      : [],
  }));

/** A year of a store, the latest first. */
function yearOf({ id, tenantId }: (typeof stores)[number]): GiftVerification[] {
  const shopId = Number(id);
  const pins = staff.filter(({ posts }) => posts.some((post) => post.shopId === shopId)).map(({ pin }) => pin);
  // Stores of tenant T4 draw from receipts whose customer pin begins with ho_, lam_ or chan_, and
  // other stores from the rest.
  const kinds = giftReceipts.filter(({ customerPin }) => /^(ho|lam|chan)_/.test(customerPin) === (tenantId === 'T4'));
  return Array.from({ length: COUNT }, (_, at) => {
    // The cap of three keeps the draw to the front of the list, so the invalid receipt 104, fourth
    // for the other tenants, stays out.
    const kind = kinds[dice(Math.min(kinds.length, 3), shopId, at, 1)] as GiftReceipt;
    // Records lie six days apart: the first is 6 days old and the last, at index 59, is 360 days
    // old.
    const time = dayjs()
      .startOf('day')
      .subtract((at + 1) * 6, 'day');
    // The form number is replaced because a lookup by number marks a receipt as verified; keeping
    // the original would make waiting receipts look collected.
    return {
      ...kind,
      receiveFormNum: `${time.format('YYYYMM')}${shopId}${String(COUNT - at).padStart(6, '0')}`,
      verificationId: `LP${shopId}${String(COUNT - at).padStart(5, '0')}`,
      giftList: given(kind.giftList, at),
      shopId,
      pin: pins[dice(pins.length, shopId, at, 2)] ?? '',
      time: time.add(10 * 60 + dice(600, shopId, at, 3), 'minute').format(TIME),
    };
  });
}

const records = stored('giftVerifications', () => stores.flatMap(yearOf));

export const giftVerifications = (): readonly GiftVerification[] => records.value;

export function keepGiftVerification(
  receipt: GiftReceipt,
  { giftList }: GiftsGiven,
  shopId: number,
  pin: string,
): void {
  // Gift details come from the receipt, and just the card numbers from the request. The length is
  // read before the insertion, so with 300 records the id ends in 90300, well away from the
  // generated 00001 to 00060.
  records.change((all) =>
    all.unshift({
      ...receipt,
      verificationId: `LP${shopId}${90_000 + all.length}`,
      giftList: receipt.giftList.map((gift) => ({
        ...gift,
        cardNums: giftList.find(({ giftCode }) => giftCode === gift.giftCode)?.cardNums ?? [],
      })),
      shopId,
      pin,
      time: dayjs().format(TIME),
    }),
  );
}

/**
 * Looks through the records of all stores, so a card handed out in one store is refused in
 * another.
 */
export const isGivenOut = (cardNum: string): boolean =>
  records.value.some(({ giftList }) => giftList.some(({ cardNums }) => cardNums?.includes(cardNum)));
