import dayjs from 'dayjs';
import type { Ladder, RecycleActivity, SubsidyActivity } from '#/features/tradeIn/tradeInRecords';
import { categoryPathOf, type Goods, mixedGoods } from '../../product/data/goods';
import { kinds } from '../../product/data/goodsKinds';

const day = 'YYYY-MM-DD';
const month = () => ({ start: dayjs().startOf('month').format(day), end: dayjs().endOf('month').format(day) });

interface Offer {
  name: string;
  typeName: string;
  /** Beginnings of the kinds of goods that it is for. */
  kinds: readonly string[];
  sums: readonly [threshold: number, discount: number, most: number];
}

/** By the kind of order. */
const offers: Readonly<Record<number, readonly Offer[]>> = {
  0: [
    { name: '大家电换新补贴', typeName: '满额补贴', kinds: ['11'], sums: [1000, 100, 800] },
    { name: '厨房焕新补贴', typeName: '满额补贴', kinds: ['12'], sums: [2000, 150, 600] },
    { name: '手机数码换新补贴', typeName: '满额补贴', kinds: ['15'], sums: [1500, 100, 500] },
  ],
  1: [
    { name: '线上旧机补贴', typeName: '满额补贴', kinds: ['11', '12'], sums: [1000, 80, 400] },
    { name: '老顾客换新补贴', typeName: '满额补贴', kinds: ['11'], sums: [3000, 300, 900] },
  ],
};

/** Every district has them, each with a number of its own. */
export const offersIn = (type: number, district: unknown): SubsidyActivity[] =>
  (offers[type] ?? []).map(({ name, typeName, sums: [thresholdAmount, discountAmount, cappingAmount] }, at) => {
    const { start: timeStart, end: timeEnd } = month();
    const id = `${district}${type}${at + 1}`;
    const token = { promotionTokenId: `T${id}`, promoId: `${type}${at}` };
    const sums = { thresholdAmount, discountAmount, cappingAmount };
    return { id, code: `BT${id}`, name, typeName, timeStart, timeEnd, ...token, ...sums };
  });

const MOST_GOODS = 36;

/** The goods for which an offer holds. */
export function goodsOfOffer(promoId: string): readonly Goods[] {
  const [type, at] = promoId;
  const own = offers[Number(type)]?.[Number(at)]?.kinds ?? [];
  const isFor = ({ kindId }: Goods) => own.some((kind) => kindId.startsWith(kind));
  return mixedGoods().filter(isFor).slice(0, MOST_GOODS);
}

/** For goods of these kinds but for two of them, as much as at the checkout: 15 % of the price, at most 1500. */
function ladderFor(...kindIds: string[]): Ladder {
  const included = kinds.filter(({ id }) => kindIds.some((kindId) => id.startsWith(kindId)));
  const left = mixedGoods()
    .filter(({ kindId }) => included.some(({ id }) => id === kindId))
    .slice(0, 2);
  return {
    ladderAmount: 1000,
    discountAmount: 150,
    limitDiscountAmount: 1500,
    whiteScope: {
      categoryList: included.map((kind) => {
        const [, , { cateId, cateName }] = categoryPathOf(kind);
        return { categoryCode: cateId, categoryName: cateName };
      }),
      brandList: [],
    },
    blackScope: { skuList: left.map(({ skuId, name }) => ({ skuCode: skuId, skuName: name })) },
  };
}

/** What a store gives on top for those who trade in. */
export function recycleActivities(): RecycleActivity[] {
  const { start: startDate, end: endDate } = month();
  return [
    { activityName: '大家电以旧换新', startDate, endDate, ladderList: [ladderFor('11', '1202')] },
    { activityName: '手机数码以旧换新', startDate, endDate, ladderList: [ladderFor('1501', '1502')] },
  ];
}
