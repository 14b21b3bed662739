/*
 * Works out the offers around the price of goods at a place: the promotions that they take part in
 * and the packs that they can be bought in. A promotion comes from a rule, a function that returns
 * the promotion's fields or false. promotionsOf runs the rules with the price at the place and the
 * running month, then numbers and dates what they return. suitsOf looks for goods to go with the
 * one asked for, adds up their prices and takes a share off the sum.
 */
import dayjs from 'dayjs';
import { businessTypesEnum, type ProductSuits, type Promotion } from '#/features/product/detail/productRecords';
import { promotionTypeEnum } from '#/shell/enums';
import { storeById } from '../../session/data/company';
import { allGoods, dice, type Goods, isReduced, kindOf, PICTURES } from './goods';
import { hasMoneyOff, hasPieceOffers, listPriceAt, obstacleOf, type Place, priceAt } from './goodsInStore';

/**
 * These values go out as promotionLabel. deliveryDeposit is 0 and so falsy: code that asks whether
 * a label is set has to compare it with undefined.
 */
const LABEL = {
  deliveryDeposit: 0,
  publicSales: 1,
  education: 2,
  singleReturn: 3,
  setReturn: 4,
  tradeIn: 5,
  thirdPay: 6,
  thirdPayGroups: 7,
} as const;

/**
 * Kinds are matched by how their number begins: '11' takes in 1101 and 1104, while '1501' leaves
 * out 1502.
 */
const isFor = ({ kindId }: Goods, ...numbers: string[]) => numbers.some((number) => kindId.startsWith(number));

/** The running month. */
function period() {
  const start = dayjs().startOf('month');
  // Dayjs objects don't change, so endOf gives a new one and start stays on the first. In a month
  // of 30 days the times run from the 1st at 00:00:00 to the 30th at 23:59:59.
  const end = start.endOf('month');
  const day = 'YYYY-MM-DD';
  const time = 'YYYY-MM-DD HH:mm:ss';
  // One span under three pairs of names, because each is spread as it stands into a record with
  // names of its own: days and times into activities, prom into the promotion itself.
  return {
    days: { startDate: start.format(day), endDate: end.format(day) },
    times: { startTime: start.format(time), endTime: end.format(time) },
    prom: { promStartTime: start.format(time), promEndTiime: end.format(time) },
  };
}

/** A promotion that goods take part in, or nothing. */
type Rule = (
  goods: Goods,
  price: number,
  when: ReturnType<typeof period>,
  place: Place,
) => Omit<Promotion, 'promId'> | false;

/**
 * A rule's place in this list goes into the promId, so a rule put in here changes the ids of those
 * behind it, ownRules included. The price handed in is the one asked at the place; with a list
 * price of 2000 and a price of 1800, the third rule writes 直降 200 元.
 */
const rules: readonly Rule[] = [
  (goods) =>
    hasMoneyOff(goods) && {
      promType: promotionTypeEnum.fullDecrement,
      promTypeName: '满减',
      promContent: '满3000元减200元，出清除外',
    },
  (goods) => hasPieceOffers(goods) && { promTypeName: '多件折扣', promContent: '第二件9折，出清除外' },
  (goods, price, _, place) =>
    isReduced(goods) && {
      promType: promotionTypeEnum.singleItemPromotion,
      promTypeName: '限时特惠',
      promContent: '限时特惠，售完恢复原价',
      extendedInfo: { disPriceInfos: [{ promContent: `直降 ${listPriceAt(goods, place) - price} 元` }] },
    },
  ({ productAt, kindId }, price) =>
    price >= 2000 &&
    dice(3, productAt, 7) === 0 && {
      promType: promotionTypeEnum.freeGifts,
      promTypeName: '赠品',
      promContent: '购买即赠，出清除外',
      giftPromInfoVos: [
        { nm: kindId === '1101' ? '洗衣机底座' : '保温杯', num: 1, gt: 2 },
        { nm: '延长线', num: 1, gt: 1 },
      ],
    },
];

/** For the store's own goods alone. */
const ownRules: readonly Rule[] = [
  ({ productAt }, price) =>
    price >= 1000 &&
    dice(6, productAt, 8) === 0 && {
      promotionLabel: LABEL.deliveryDeposit,
      promTypeName: '提货定金',
      promContent: '预付100元，提货抵200元',
    },
  ({ productAt }) =>
    dice(8, productAt, 9) === 0 && {
      promotionLabel: LABEL.singleReturn,
      promTypeName: '单品返现',
      extendedInfo: {
        activeName: '年末单品返现',
        activityId: 61_201,
        remainingAmount: 36,
        limitRules: [{ limitAmount: 2000, returnAmount: 100, quota: 50 }],
      },
    },
  (goods) =>
    isFor(goods, '11', '12') &&
    dice(8, goods.productAt, 10) === 0 && {
      promotionLabel: LABEL.setReturn,
      promTypeName: '成套返现',
      extendedInfo: {
        activeName: '厨卫成套返现',
        activityId: 61_202,
        remainingAmount: 20_000,
        minItems: 2,
        limitRules: [
          { limitAmount: 5000, returnAmount: 300, quota: 30 },
          { limitAmount: 10_000, returnAmount: 800, quota: 10 },
        ],
      },
    },
  // Hong Kong has none.
  (goods, price, { days }, { storeId }) =>
    storeById(storeId)?.tenantId !== 'T4' &&
    isFor(goods, '11', '1202', '1501', '1502') && {
      promotionLabel: LABEL.tradeIn,
      promTypeName: '换新补贴',
      extendedInfo: {
        activityList: [
          {
            activityName: `${kindOf(goods).name}以旧换新`,
            ...days,
            maxSubsidy: Math.min(1500, Math.round(price * 0.15)),
            ladderList: [{ text: '按成交价的 15% 补贴，每件最多 1500 元' }],
          },
        ],
      },
    },
  (_, price, { days }) =>
    price >= 500 && {
      promotionLabel: LABEL.thirdPay,
      promTypeName: '支付优惠',
      extendedInfo: {
        activityList: [{ activityName: '银行卡支付立减', ...days, ladderList: [{ text: '满1000元减30元' }] }],
      },
    },
  ({ productAt }, price, { times }) =>
    price >= 2000 &&
    dice(2, productAt, 11) === 0 && {
      promotionLabel: LABEL.thirdPayGroups,
      promTypeName: '支付优惠',
      extendedInfo: {
        mainActivityList: [
          {
            activityName: '分期支付补贴',
            ...times,
            skuLimitPrice: price,
            groupList: [
              {
                groupName: '信用卡分期',
                activityList: [
                  { activityName: '6 期免息', ...times, ladderList: [{ text: '满2000元可用' }] },
                  {
                    activityName: '12 期免息',
                    ...times,
                    ladderList: [{ text: '满4000元可用' }, { text: '每人限一次' }],
                  },
                ],
              },
            ],
          },
        ],
      },
    },
];

/**
 * A business type without an entry gives undefined, which promotionsOf drops just as it drops a
 * rule's false.
 */
const saleLabels: Readonly<Partial<Record<number, Omit<Promotion, 'promId'>>>> = {
  [businessTypesEnum.DELIVERYDEPOSIT]: {
    promotionLabel: LABEL.deliveryDeposit,
    promTypeName: '发货定金',
    promContent: '现在锁定价格，需要时再送货',
  },
  [businessTypesEnum.ENGINEMACH]: {
    promotionLabel: LABEL.publicSales,
    promTypeName: '企业价',
    promContent: '十件以上可议价',
  },
  [businessTypesEnum.APPLEEDU]: {
    promotionLabel: LABEL.education,
    promTypeName: '教育优惠',
    promContent: '凭学生证或教师证享教育价',
  },
};

/**
 * The business type adds at most one label, ahead of the rules. It changes neither which rules run
 * nor the price that they are given.
 */
export function promotionsOf(goods: Goods, place: Place, businessType: number): Promotion[] {
  const when = period();
  // ownRules come second, so that the common rules keep the same places, and ids, whether or not
  // the goods are a merchant's.
  const all = goods.isOfMerchant ? rules : [...rules, ...ownRules];
  const found = all.map((rule) => rule(goods, priceAt(goods, place), when, place));
  // The index counts places that yield nothing too, so an id doesn't depend on which other
  // promotions apply. The label has place 0 and the rules start at 1: for goods whose at is 57 the
  // third rule gives 5703. Filtering before numbering would make ids shift from one business type
  // to another.
  return [saleLabels[businessType], ...found].flatMap((promotion, at) =>
    promotion ? [{ promId: `${goods.at}${String(at).padStart(2, '0')}`, ...when.prom, ...promotion }] : [],
  );
}

/**
 * The count is of mates besides the goods themselves; the rate is taken off the whole pack. Plans
 * are used from the front, so the second is never offered without the first.
 */
const packPlans = [
  { name: '新居套餐', count: 2, rate: 0.08 },
  { name: '搭配购', count: 1, rate: 0.05 },
] as const;

/** Products of other kinds that go with one. */
function matesOf({ at, kindId }: Goods, count: number, place: Place): Goods[] {
  const list = allGoods();
  const mates: Goods[] = [];
  // Strides of 7919 spread the mates over the list. The stride shares no factor with the length of
  // 20,000, so each place is visited once before any comes again: from 100 the walk goes to 8019,
  // 15938 and, past the end, 3857. The loop ends only when enough mates are found, so the goods'
  // two-digit group must have that many of other kinds on sale at the place.
  for (let step = 1; mates.length < count; step++) {
    const mate = list[(at + step * 7919) % list.length];
    if (mate && mate.kindId !== kindId && isFor(mate, kindId.slice(0, 2)) && !obstacleOf(mate, place)) mates.push(mate);
  }
  return mates;
}

/** The packs that goods can be bought in. */
export function suitsOf(goods: Goods, place: Place): ProductSuits {
  // The draw goes by product, so variants get the same number of packs unless their own price is
  // under 500. That limit looks at goods.price, not at the price in the place.
  const count = goods.price < 500 || goods.isOfMerchant || isFor(goods, '18') ? 0 : dice(3, goods.productAt, 12);
  // Each mainPic below is cut by the length of this prefix, so a reader has to join the two again.
  return {
    addrPrefix: PICTURES,
    packList: packPlans.slice(0, count).map(({ name, count: members, rate }, at) => {
      const mates = matesOf(goods, members, place);
      // The goods themselves count too: 3000 with mates at 1000 and 1500 makes 5500. At 8 percent
      // the discount is 440 and the pack costs 5060.
      const sum = [goods, ...mates].reduce((total, one) => total + priceAt(one, place), 0);
      const suitDiscount = Math.round(sum * rate);
      return {
        packId: `${goods.at}${at + 1}`,
        packName: name,
        suitDiscount,
        packPromotionPrice: sum - suitDiscount,
        poolList: mates.map((mate) => ({
          skuId: mate.skuId,
          skuName: mate.name,
          mainPic: mate.picture.slice(PICTURES.length),
          proAttribute: { 颜色: mate.color, [kindOf(mate).sizeName]: mate.size },
          presaleArrivalTime: dice(6, mate.at) === 0 ? dayjs().add(12, 'day').format('YYYY-MM-DD') : null,
        })),
      };
    }),
  };
}
