/*
 * Holds the fixed gift receipts that customers can collect in a store, and the rule that ties a
 * card number to its gift. A receipt is found by its form number and lists gifts, some of which
 * need one card number per unit. `cardOf` builds such numbers and `isCardOf` recognises them by
 * the same four digits of the gift code, so the two must change together.
 */
import type { GiftRecord } from '#/features/verification/gifts/giftRecords';
import { PICTURES } from '../../product/data/goods';

/** What a customer got in an activity, and collects in a store. */
export interface GiftReceipt {
  receiveFormNum: string;
  activityName: string;
  customerPin: string;
  giftList: readonly GiftRecord[];
  /** Nobody can collect it any more. */
  isInvalid?: boolean;
}

const eCards = (receiveNum: number): GiftRecord => ({
  giftCode: 'LP880601',
  giftName: '100 元电子购物卡',
  giftType: '1',
  receiveNum,
  cardManage: true,
});
const earphones: GiftRecord = {
  giftCode: 'LP860102',
  giftName: '无线降噪耳机',
  giftType: '2',
  receiveNum: 1,
  cardManage: true,
};
const umbrella: GiftRecord = { giftCode: 'LP300201', giftName: '折叠晴雨伞', giftType: '2', receiveNum: 2 };

/**
 * The serial is padded to five digits after an eleven-character prefix: 101 becomes 00101, giving
 * 2026120000000101.
 */
const receipt = (last: number, activityName: string, customerPin: string, ...giftList: GiftRecord[]): GiftReceipt => ({
  receiveFormNum: `20261200000${String(last).padStart(5, '0')}`,
  activityName,
  customerPin,
  giftList,
});

export const giftReceipts: readonly GiftReceipt[] = [
  receipt(101, '岁末焕新家电节', 'su_wan', eCards(3), umbrella),
  receipt(102, '会员日到店有礼', 'lu_chen', earphones),
  receipt(103, '老友回店礼', 'ye_zhiqiu', umbrella),
  { ...receipt(104, '春季新品体验', 'cen_yang', umbrella), isInvalid: true },
  receipt(105, '公司团购答谢', 'qingfeng', eCards(5)),
  receipt(106, '公司团购答谢', 'qingfeng', eCards(100)),
  receipt(401, '冬日家電體驗日', 'ho_ka_yan', eCards(1), umbrella),
];

export const receiptPhotos = ['kettle', 'hair-dryer'].map((name) => `${PICTURES}${name}.svg`);

/**
 * Takes an unknown value and compares strictly, so a number instead of a string finds nothing.
 */
export const giftReceiptOf = (receiveFormNum: unknown): GiftReceipt | undefined =>
  giftReceipts.find((one) => one.receiveFormNum === receiveFormNum);

/** Cards in stock begin with the digits that their gift's code begins with. */
export const isCardOf = (giftCode: string, cardNum: string): boolean =>
  /^\d{15}$/.test(cardNum) && cardNum.startsWith(giftCode.slice(2, 6));

/** A card that the store has in stock. */
export const cardOf = ({ giftCode }: GiftRecord, at: number): string =>
  giftCode.slice(2, 6) + String(26_120_000_000 + at);

/**
 * These use units 1 to 3, for example 880626120000001. The generated records start at unit 1000,
 * so these cards are not among those already handed out.
 */
export const sampleCards = { eCards: [1, 2, 3].map((at) => cardOf(eCards(3), at)), earphones: cardOf(earphones, 1) };
