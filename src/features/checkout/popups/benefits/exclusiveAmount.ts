import { ActDiscountTypeEnum } from '#/features/order/detail/floors/exclusiveDiscount';
import type { MessageKey } from '#/i18n/i18n';
import type { DiscountActivity } from '../../benefitRecords';

/** An amount that is being typed, and for which activity. */
export type TypedAmount = Pick<DiscountActivity, 'activityId' | 'discount'>;

export const isExclusive = ({ discountTypeCode }: DiscountActivity): boolean =>
  discountTypeCode === ActDiscountTypeEnum.shopExclusive;

/** The order can't take part. What is chosen already can still be taken back. */
export const isClosed = ({ selected, unAvailableReason }: DiscountActivity): boolean =>
  !selected && Boolean(unAvailableReason);

export const amountOf = (activity: DiscountActivity, typed: TypedAmount | undefined) =>
  typed?.activityId === activity.activityId ? typed.discount : activity.discount;

/** The activities with the amount of the chosen one in them, or why they can't be sent. */
export function withAmount(
  activities: readonly DiscountActivity[],
  typed: TypedAmount | undefined,
): { refusal: MessageKey } | { activities: readonly DiscountActivity[] } {
  const chosen = activities.find((activity) => activity.selected && isExclusive(activity));
  if (!chosen) return { activities };
  const text = String(amountOf(chosen, typed) ?? '').trim();
  const amount = Number(text);
  if (!text || !(amount >= 0)) return { refusal: 'discountAmountNotEmpty' };
  if (chosen.maxAvailableAmount != null && amount > Number(chosen.maxAvailableAmount))
    return { refusal: 'discountAmountRange' };
  // "12." and ".5" are amounts to people only.
  const discount = /^\.|\.$/.test(text) ? String(amount) : text;
  return { activities: activities.map((activity) => (activity === chosen ? { ...chosen, discount } : activity)) };
}
