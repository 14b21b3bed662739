import type { CartPromotion, ManGift } from '#/features/cart/cartRecords';
import { promotionTypeEnum as types } from '#/shell/enums';
import { dice, type Goods } from '../../product/data/goods';
import { hasMoneyOff, hasPieceOffers } from '../../product/data/goodsInStore';

/** Stands for taking part in no promotion. */
export const NONE = -300;
/** Marks offers whose gifts are asked for by themselves. */
const GIFTS_APART = 1040;

/** A promotion that begins with a certain sum. */
export interface SumOffer {
  id: string;
  type: number;
  header: string;
  text: string;
  needMoney: number;
  /** Taken off the sum. */
  reduction: number;
  /** So many gifts may be chosen. */
  giftNum: number;
  /** Counts for each line alone, not for all lines together. */
  isOfLine?: boolean;
  fits: (goods: Goods) => boolean;
}

export const sumOffers: readonly SumOffer[] = [
  {
    id: '6101',
    type: types.fullDecrement,
    header: '满减',
    text: '满3000元减200元',
    needMoney: 3000,
    reduction: 200,
    giftNum: 0,
    fits: hasMoneyOff,
  },
  {
    id: '6102',
    type: types.fullGift,
    header: '满赠',
    text: '满1000元可选2件赠品',
    needMoney: 1000,
    reduction: 0,
    giftNum: 2,
    fits: ({ kindId, price, isOfMerchant }) => kindId.startsWith('12') && price >= 400 && !isOfMerchant,
  },
  {
    id: '6201',
    type: types.fullGift,
    header: '赠品',
    text: '满2000元可选1件赠品',
    needMoney: 2000,
    reduction: 0,
    giftNum: 1,
    isOfLine: true,
    fits: ({ kindId, price, isOfMerchant }) => /^1[56]/.test(kindId) && price >= 2000 && !isOfMerchant,
  },
];

const gift = (skuId: string, name: string, imgUrl: string): ManGift => ({
  skuId,
  name,
  imgUrl,
  num: 1,
  addMoney: 0,
  price: 0,
  giftSelectState: 1,
});

/** All the same for each offer. */
export const gifts: readonly ManGift[] = [
  gift('400000001', '保温水壶 1.5 升', 'kettle-green.svg'),
  gift('400000002', '桌面小风扇', 'fan.svg'),
  gift('400000003', '手持吹风机', 'hair-dryer-blue.svg'),
  gift('400000004', '迷你加湿器', 'humidifier.svg'),
];

/** Given away to the last. */
export const GONE_GIFT = '400000004';

/** A discount on several pieces of one sku. */
const pieceOffers = [
  { id: '6301', text: '第二件9折', from: 2, rate: 0.1, isForEach: true },
  { id: '6302', text: '满3件打8.5折', from: 3, rate: 0.15, isForEach: false },
] as const;

/** What such a discount takes off. */
export function pieceReduction(offerId: string | undefined, price: number, num: number): number {
  const offer = pieceOffers.find(({ id }) => id === offerId);
  if (!offer || num < offer.from) return 0;
  return Math.round(price * offer.rate * (offer.isForEach ? Math.floor(num / offer.from) : num) * 100) / 100;
}

/** Money that the customer is given for a sku. */
export const cashGiftOf = ({ productAt, price, isOfMerchant }: Goods): number =>
  price >= 1500 && !isOfMerchant && dice(4, productAt, 22) === 0 ? Math.round(price / 500) * 10 : 0;

interface Choice {
  promotionId?: string;
  singleId?: string;
  hasNoCashGift?: boolean;
}

const isChosen = (chosen: string | undefined, id: string, place: number) =>
  chosen === undefined ? place === 0 : chosen === id;

/** The offer that a line takes part in: the one chosen, else the first that fits. */
export function sumOfferOf(goods: Goods, { promotionId }: Choice): SumOffer | undefined {
  return sumOffers.filter(({ fits }) => fits(goods)).find(({ id }, place) => isChosen(promotionId, id, place));
}

export const pieceOfferOf = (goods: Goods, { singleId }: Choice): string | undefined =>
  hasPieceOffers(goods) ? pieceOffers.find(({ id }, place) => isChosen(singleId, id, place))?.id : undefined;

const noPart = (promotionType: number, promotionSelectState: boolean): CartPromotion => ({
  promotionId: NONE,
  promotionType,
  promotionSelectState,
  promotionShortInfo: '不参加活动',
});

/** Every promotion that a line can choose from. */
export function promotionsOfLine(goods: Goods, choice: Choice): CartPromotion[] {
  const current = sumOfferOf(goods, choice);
  const sums = sumOffers
    .filter(({ fits }) => fits(goods))
    .map(
      (offer): CartPromotion => ({
        promotionId: offer.id,
        promotionType: offer.type,
        promotionSelectState: offer === current,
        promotionShortInfo: offer.text,
        kivPromotionMessage: offer.text,
        ...(offer.isOfLine && {
          tags: [GIFTS_APART],
          hasReward: goods.price >= offer.needMoney,
          needMoney: offer.needMoney,
          needNum: 1,
        }),
      }),
    );
  const piece = pieceOfferOf(goods, choice);
  const pieces = pieceOffers.map(
    ({ id, text }): CartPromotion => ({
      promotionId: id,
      promotionType: types.singleItemMultiplePurchase,
      promotionSelectState: id === piece,
      promotionShortInfo: text,
    }),
  );
  const cash = cashGiftOf(goods);
  return [
    ...sums,
    ...(sums.length ? [noPart(types.totalPrice, !current)] : []),
    ...(hasPieceOffers(goods) ? [...pieces, noPart(types.singleItemMultiplePurchase, !piece)] : []),
    ...(cash
      ? [
          {
            promotionId: '6401',
            promotionType: types.cashGift,
            promotionSelectState: !choice.hasNoCashGift,
            promotionShortInfo: `礼金减${cash}元`,
            cashGiftDiscount: cash,
            cashGiftMessage: `用礼金减${cash}元`,
          },
        ]
      : []),
  ];
}
