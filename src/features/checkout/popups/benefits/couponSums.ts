import { BusinessLabelEnum } from '#/shell/enums';
import { computerPlus } from '#/shell/utils/amounts';
import type { Coupon } from '../../benefitRecords';

/** The customer has paid for it ahead. */
export const isPrepaid = ({ multiLabel, businessLabel }: Coupon): boolean =>
  Boolean(multiLabel?.includes('YUCUN')) || businessLabel === BusinessLabelEnum.preStore;

/** The chosen coupons: how many, what they take off, and what of it comes from the customer's prepayment. */
export function sumChosen(coupons: readonly Coupon[]) {
  const chosen = coupons.filter(({ selected }) => selected);
  return {
    count: chosen.length,
    total: chosen.reduce((sum, { discount }) => computerPlus(sum, discount), 0),
    prepaid: chosen.filter(isPrepaid).reduce((sum, { depositDiscount }) => computerPlus(sum, depositDiscount), 0),
  };
}

/** What the chosen coupons take off this order, which may be less than they are worth. */
export const usedOf = (coupons: readonly Coupon[]): number =>
  coupons.reduce(
    (sum, { selected, currentUseDiscount, discount }) =>
      selected ? computerPlus(sum, currentUseDiscount ?? discount) : sum,
    0,
  );
