/*
 * Lists and spends the benefits of the caller's store, which come from two sources: those sent by
 * activities and those given by verified coupons. Both are brought into one shape that carries its
 * own `spend`, so the rest of the code needn't know the source. Status is not stored but worked
 * out from cancellation, uses and date whenever it is asked for. A use goes back to the source's
 * own records, and the next request reads it from there.
 */
import dayjs from 'dayjs';
import type { Equity, EquityQuery, EquityUse, UsedEquity } from '#/features/verification/coupons/couponRecords';
import { refused } from '../cart/cartAdd';
import { pageFrom0 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { customerOf, maskedPhone } from '../customer/data/customers';
import { workplaceOf } from '../session/data/workplaces';
import { codeOf } from './couponVerif';
import { spendVerification, type Verification, verificationsOf } from './data/couponVerifRecords';
import { type Benefit, sentBenefits, spendBenefit } from './data/equities';

const DAY = 'YYYY.MM.DD';
/** How many days a benefit can be used. */
const VALID = 90;
/**
 * The index is the number that `statusOf` returns, so the order must not change.
 */
const statusNames = ['未使用', '部分使用', '已使用', '已取消', '已失效'];

/** A benefit, and what uses one unit of it. */
type Usable = Benefit & { spend: () => void };

/** A coupon of an outside platform may have given a benefit. */
const benefitOf = (one: Verification): Usable => ({
  equityKey: codeOf(one),
  name: one.name,
  activityCode: `TG${one.channelId}`,
  shopId: one.shopId,
  customerPin: one.customerPin,
  sendCount: 1,
  sent: one.time,
  uses: one.isUsed ? [one.usedTime ?? one.time] : [],
  isCanceled: one.isRevoked,
  // Writes to the coupon's verification, because a benefit of this kind has no record of its own;
  // its single use is read back from `isUsed`.
  spend: () => spendVerification(one.verificationId),
});

/** The benefits of a store's customers, the latest first. */
function benefitsIn(call: Call): Usable[] {
  // The store comes from the caller's workplace and not from the request, which keeps each answer
  // within one store.
  const shopId = workplaceOf(call.pin, call.tenant).shopId;
  const sent = sentBenefits().filter((one) => one.shopId === shopId);
  return [
    ...sent.map((one) => ({ ...one, spend: () => spendBenefit(one.equityKey) })),
    ...verificationsOf(shopId)
      .filter(({ gives }) => gives === 'equity')
      .map(benefitOf),
  ].sort((a, b) => b.sent.localeCompare(a.sent));
}

/**
 * A benefit sent on 1 March ends on 30 May, 90 days later.
 */
const lastDayOf = ({ sent }: Benefit) => dayjs(sent).add(VALID, 'day');

/**
 * The order of the checks decides which state wins. A fully used benefit stays used after its last
 * day, while one used once out of three times turns from partly used to expired.
 */
function statusOf(benefit: Benefit): number {
  if (benefit.isCanceled) return 3;
  if (benefit.uses.length >= benefit.sendCount) return 2;
  // Compares whole days, so the last day itself still counts as valid.
  if (lastDayOf(benefit).isBefore(dayjs(), 'day')) return 4;
  return benefit.uses.length ? 1 : 0;
}

/**
 * Units left are shown just for states 0 and 1: three sent and one used leaves 2, but the same
 * benefit shows 0 once it is canceled or expired.
 */
const equityOf = (one: Benefit): Equity => ({
  equityKey: one.equityKey,
  thirdPartyCouponName: one.name,
  sendActivityCode: one.activityCode,
  status: statusOf(one),
  statusName: statusNames[statusOf(one)],
  availableCount: statusOf(one) < 2 ? one.sendCount - one.uses.length : 0,
  sendCount: one.sendCount,
  startTime: dayjs(one.sent).format(DAY),
  endTime: lastDayOf(one).format(DAY),
});

interface Page {
  page: number;
  size: number;
}

function answerWith<T>(all: readonly T[], { page, size }: Page): Answer {
  const { content, totalPages } = pageFrom0(all, page, size);
  return { data: { content, totalPages } };
}

/**
 * The rest of the query is handed on as the page, after the list has been narrowed to one
 * customer, so the page total counts that customer's benefits alone.
 */
const list = ({ customerPin, ...page }: EquityQuery & Page, call: Call): Answer =>
  answerWith(
    benefitsIn(call)
      .filter((one) => one.customerPin === customerPin)
      .map(equityOf),
    page,
  );

/**
 * Key, activity and customer must match together; a key with another customer's pin gets the same
 * answer as an unknown key.
 */
function use({ equityKey, activityCode, vexaPin, count }: EquityUse, call: Call): Answer {
  const benefit = benefitsIn(call).find(
    (one) => one.equityKey === equityKey && one.activityCode === activityCode && one.customerPin === vexaPin,
  );
  // `spend` takes exactly one unit, so any other count is refused before something is changed.
  if (!benefit || count !== 1) return refused('没有找到该权益');
  const status = statusOf(benefit);
  // States 0 and 1 can be used. For the others the state's name completes the message, as in
  // 该权益已使用 for state 2.
  if (status > 1) return refused(`该权益${statusNames[status]}`);
  benefit.spend();
  return { data: true };
}

/**
 * Makes one row per use, so a benefit used twice appears twice, and paging counts uses. An empty
 * phone number leaves the whole store in; otherwise the full number must match, though the rows
 * show it masked.
 */
function usedList({ customerPhone, ...page }: { customerPhone: string } & Page, call: Call): Answer {
  const found = benefitsIn(call).flatMap((one): UsedEquity[] => {
    const phone = customerOf(one.customerPin)?.phone ?? '';
    if (customerPhone && phone !== customerPhone) return [];
    const { equityKey, name } = one;
    return one.uses.map((updateTime) => ({
      equityKey,
      updateTime,
      customerPhone: maskedPhone(phone),
      thirdPartyCouponName: name,
    }));
  });
  return answerWith(
    found.sort((a, b) => b.updateTime.localeCompare(a.updateTime)),
    page,
  );
}

/** What activities and coupons have given to customers, to be used in a store. */
export const equityFunctions: GatewayFunctions = {
  'app.equity.getEquityList': list,
  'app.equity.useEquity': use,
  'app.equity.getUsedEquityList': usedList,
};
