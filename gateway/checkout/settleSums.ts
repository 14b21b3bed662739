import dayjs from 'dayjs';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { cents } from '../core/amounts';
import type { KeptSettlement } from './data/settlements';
import type { OrderedGoods, SettledCart } from './settleCart';

/** Franchise stores and smart-comfort sales settle under types of their own, and offer what a normal sale does. */
const offersLike = (settleType: number): number =>
  settleType >= orderTypeEnum.FranchiseStore ? orderTypeEnum.normal : settleType;

/** What benefits are worked out from. */
export interface Basis extends SettledCart {
  kept: KeptSettlement;
  /** The kind of sale, as far as benefits go. */
  saleType: number;
  /** The store's own goods with their services, after the cart's promotions. */
  ownSum: number;
  ownGoods: OrderedGoods[];
}

export function basisOf(kept: KeptSettlement, settled: SettledCart): Basis {
  const { info, lines, ordered } = settled;
  const ofMerchants = lines.filter(({ line }) => line.product?.skuType === 1).reduce((sum, line) => sum + line.sum, 0);
  return {
    ...settled,
    kept,
    saleType: offersLike(kept.settleType),
    ownSum: cents(Number(info.totalPrice) - ofMerchants),
    ownGoods: ordered.filter(({ goods }) => !goods.isOfMerchant),
  };
}

/** Takes benefits off a sum, one after the other, down to nothing. */
export class Remainder {
  constructor(public left: number) {}

  /** Gives back how much it really took. */
  take(amount: number): number {
    const taken = cents(Math.max(0, Math.min(amount, this.left)));
    this.left = cents(this.left - taken);
    return taken;
  }
}

const TIME = 'YYYY-MM-DD HH:mm:ss';

/** The running month, as activities name it. */
export const thisMonth = () => ({
  begin: dayjs().startOf('month').format(TIME),
  end: dayjs().endOf('month').format(TIME),
});
