/*
 * Offers trade-in subsidies for each line of goods that takes part, and marks the one the customer
 * chose. A line gets two activities, an instant discount and a cash-back, whose steps depend on
 * the price of one piece. They are first built unticked and then matched with the choice kept for
 * that line. The amount that lowers what the customer pays is read afterwards from the finished
 * settlement part, so the offers must be worked out before it is asked for.
 */
import { deliveryDepositTypes, orderTypeEnum } from '#/features/cart/settle/orderTypes';
import type { TradeInActivity, TradeInInfo, TradeInLadder, TradeInSku } from '#/features/checkout/benefitRecords';
import type { Settlement } from '#/features/checkout/settlementRecords';
import { cents } from '../core/amounts';
import { isWalkIn } from '../customer/data/customers';
import { kindOf } from '../product/data/goods';
import { tradeInsLeft } from './data/settlePurse';
import type { OrderedGoods } from './settleCart';
import { LABEL, takesPart } from './settleRebates';
import type { Basis } from './settleSums';

/** One is taken off when the customer pays, the other comes back once the old machine is there. */
const KIND = { instant: '0', cashBack: '1' } as const;
const HIGHEST = 1500;
/**
 * A price of 4000 gives 600; for 12000 the 1800 worked out is cut to `HIGHEST`. The result is
 * rounded to whole units.
 */
const SHARE = 0.15;
/** Paid back for an old machine, by the price of the new one. */
const cashBack = [
  { from: 1000, amount: 50 },
  { from: 3000, amount: 150 },
];

function activitiesOf({ goods, product }: OrderedGoods): TradeInActivity[] {
  // Steps open by the price of a single piece, however many are ordered. At 3500 both cash-back
  // steps are open, at 2000 just the first.
  const price = Number(product.showPrice);
  const name = kindOf(goods).name;
  const ladder = (id: string, from: number, amount: number): TradeInLadder => ({
    id,
    ladderAmount: from,
    discountAmount: amount,
    selected: false,
    readOnly: price < from,
    unAvailableReason: price < from ? `单件满 ${from} 元可用` : '',
  });
  return [
    {
      activityCode: `JH${goods.kindId}`,
      activityName: `${name}以旧换新`,
      discountTypeCode: KIND.instant,
      ladderList: [ladder(`${goods.kindId}01`, 500, Math.min(HIGHEST, Math.round(price * SHARE)))],
    },
    {
      activityCode: `HS${goods.kindId}`,
      activityName: '旧机回收返现',
      discountTypeCode: KIND.cashBack,
      ladderList: cashBack.map(({ from, amount }, at) => ladder(`${goods.kindId}1${at + 1}`, from, amount)),
    },
  ];
}

/** What the customer pays less for trading old machines in. */
export function subsidyIn({ tradeInInfoVo }: Pick<Settlement, 'tradeInInfoVo'>): number {
  // Missing lists count as empty, so a settlement without trade-ins gives 0.
  const activities = (tradeInInfoVo?.tradeInActivitySkuVoList ?? []).flatMap((sku) => sku.tradeInActivityVoList ?? []);
  // Cash-back is left out, as it is paid later and doesn't lower what is due now.
  const ladders = activities.flatMap(({ discountTypeCode, ladderList }) =>
    discountTypeCode === KIND.instant ? (ladderList ?? []).filter(({ selected }) => selected) : [],
  );
  return cents(ladders.reduce((sum, { discountAmount }) => sum + Number(discountAmount), 0));
}

/** The subsidies for old goods. They are granted when the customer pays, so the sum to pay stays. */
export function tradeInsFor(basis: Basis): { tradeInInfoVo: TradeInInfo | null; totalTradeInAmount: number } {
  const { kept, ownGoods } = basis;
  const isOffered = !isWalkIn(kept.userPin) && !deliveryDepositTypes.includes(kept.settleType);
  const goods = isOffered ? ownGoods.filter((one) => takesPart(basis, one, LABEL.tradeIn)) : [];
  if (!goods.length) return { tradeInInfoVo: null, totalTradeInAmount: 0 };
  let total = 0;
  const skus = goods.map((one): TradeInSku => {
    const { product, num } = one;
    // Must be the same key under which `kept.tradeIns` holds the choice, or the choice isn't
    // found.
    const skuUuid = product.skuUuid ?? product.id;
    const choice = kept.tradeIns[skuUuid];
    const tradeInActivityVoList = activitiesOf(one).map((activity) => {
      const ladderList = activity.ladderList?.map((ladder) => {
        // There is one choice per line, so ticking one activity rules out the other. A step the
        // price doesn't reach stays unticked even if it was kept.
        const selected =
          !ladder.readOnly && choice?.activityCode === activity.activityCode && choice.ladderId === String(ladder.id);
        // Adds up both kinds, unlike `subsidyIn`, and once per line rather than per piece.
        if (selected) total += Number(ladder.discountAmount);
        return { ...ladder, selected };
      });
      return { ...activity, ladderList, selected: ladderList?.some(({ selected }) => selected) };
    });
    const { skuId, name, imgUrl, showPrice } = product;
    return { skuUuid, skuId, skuName: name, imgUrl, num, showPrice, tradeInActivityVoList };
  });
  // Companies get an answer with a reason instead of null, with the lines and the total emptied.
  const isCompany =
    kept.settleType === orderTypeEnum.Corporate || kept.settleType === orderTypeEnum.CreditSaleCorporate;
  // The number on offer is the smaller one: with 3 left and 2 lines it is 2.
  const left = tradeInsLeft(kept.userPin);
  return {
    tradeInInfoVo: {
      tradeInActivitySkuVoList: isCompany ? [] : skus,
      availableTradeInNum: isCompany ? 0 : Math.min(left, skus.length),
      unAvailableReason: isCompany ? '企业购买不参加换新补贴' : left ? '' : '换新补贴名额已用完',
    },
    totalTradeInAmount: isCompany ? 0 : cents(total),
  };
}
