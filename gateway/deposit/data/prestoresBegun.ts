/*
 * Builds the prepayments that stores already have when the demo starts, and words a coupon's
 * refund for its approvers. Each store draws on the activities of its tenant that have already
 * begun, and a repeating list of plans says whether a prepayment was paid and what became of each
 * coupon. The numbering functions are shared with newly filed prepayments, since a coupon is found
 * again by cutting its number.
 */
import dayjs from 'dayjs';
import type { Application } from '../../approvals/data/approvalRecords';
import { yuan } from '../../core/amounts';
import { timeBefore } from '../../core/demoStart';
import { customers } from '../../customer/data/customers';
import { dice } from '../../product/data/goods';
import { stores } from '../../session/data/company';
import { staff } from '../../session/data/staff';
import type { DepositRefund } from './depositsBegun';
import { type PrestoreActivity, type PrestoreGrade, prestoreActivities } from './prestoreActivities';

/** One coupon of a prepayment: an order takes it, or the customer gets its money back. */
export interface PrestoreItem {
  /**
   * The number of the prepayment and two digits for the place, from 01.
   */
  detailNum: string;
  /**
   * May go back to false, when an order returns the coupon.
   */
  isUsed?: boolean;
  /** The newest last. After a refusal it may be asked for again. */
  refunds?: readonly DepositRefund[];
}

/** What a customer pays ahead under an activity. */
export interface Prestore {
  depositNum: string;
  /** Of the form that it was made with: a form sent twice gives one. */
  formNum?: string;
  tenant: string;
  shopId: number;
  staffPin: string;
  customerPin: string;
  customerName: string;
  areaCode: string;
  customerPhone: string;
  email?: string;
  source?: string;
  /**
   * Just these three are copied, as the activity itself is made anew, with other dates, on each
   * call.
   */
  activity: Pick<PrestoreActivity, 'code' | 'name' | 'kinds'>;
  grade: PrestoreGrade;
  items: readonly PrestoreItem[];
  createTime: string;
  payTime?: string;
  payWay?: number;
  /**
   * Set by cancelling alone. An unpaid one that ran out of time reads as cancelled without it.
   */
  isCancelled?: boolean;
}

type Fate = 'used' | 'asked' | 'granted' | 'refused';
/**
 * With two coupons and the fates `['used']`, the first is used and the second still waits.
 */
interface Plan {
  isUnpaid?: boolean;
  isCancelled?: boolean;
  /** What has become of its coupons; the others wait. */
  fates?: readonly (Fate | undefined)[];
  count?: number;
}

/** From the newest to the oldest; after them it begins anew. */
const plans: readonly Plan[] = [
  { isUnpaid: true },
  { count: 2 },
  { fates: ['asked'] },
  { count: 2, fates: ['used'] },
  { isUnpaid: true, isCancelled: true },
  {},
  { fates: ['used'] },
  { count: 2, fates: ['granted', 'granted'] },
  { fates: ['refused'] },
  { count: 2, fates: ['used', 'asked'] },
];

/** What a customer of many demo sales can spend. */
const kept = [
  { customerPin: 'su_wan', activityAt: 0, gradeAt: 0 },
  { customerPin: 'su_wan', activityAt: 1, gradeAt: 0 },
] as const;

/**
 * Random prepayments pass this customer by, so that the coupons of `kept` are all they begin with.
 */
const others = customers.filter(({ pin, isFrozen }) => !isFrozen && pin !== 'su_wan');

export const refundReasons = [
  { code: '1', name: '顾客不再需要' },
  { code: '2', name: '预存档位选错' },
  { code: '3', name: '活动商品缺货' },
  { code: '4', name: '顾客改买其他商品' },
];

/**
 * Number 52 in store 1001 becomes 710010052. Numbers below 5000 are left to the begun prepayments.
 */
export const numberOfPrestore = (shopId: number, number: number): string =>
  `7${shopId}${String(number).padStart(4, '0')}`;
/**
 * The count must stay below 100: a third digit would break the lookup, which cuts off exactly two
 * to find the prepayment.
 */
export const itemsOf = (depositNum: string, count: number): PrestoreItem[] =>
  Array.from({ length: count }, (_, at) => ({ detailNum: `${depositNum}${String(at + 1).padStart(2, '0')}` }));

/**
 * Three and a half hours, so the 52 prepayments of store 1001 reach back 25 + 51 * 210 = 10735
 * minutes, over seven days.
 */
const MINUTES_APART = 210;

/**
 * Returns a changed copy. `ago` is the age of the prepayment in minutes; a refund was asked for at
 * half of it and decided ten minutes later, so it must be above 20 for a decision to lie in the
 * past.
 */
function withFate(item: PrestoreItem, fate: Fate | undefined, ago: number): PrestoreItem {
  if (!fate) return item;
  if (fate === 'used') return { ...item, isUsed: true };
  // Swaps the leading 7 for an 8: coupon 71001005001 has refund 81001005001. Each coupon gets one
  // refund at most here, so the numbers don't clash.
  const refund = {
    refundNum: `8${item.detailNum.slice(1)}`,
    askedAt: timeBefore(ago / 2),
    reason: refundReasons[Math.round(ago) % refundReasons.length]?.name ?? '',
    ...(fate !== 'asked' && { decision: { isGranted: fate === 'granted', at: timeBefore(ago / 2 - 10) } }),
  };
  return { ...item, refunds: [refund] };
}

/**
 * Runs from the newest to the oldest, the kept ones last.
 */
function prestoresIn({ id: shopId, tenantId: tenant }: (typeof stores)[number]): Prestore[] {
  // Activities that are still to come are left out, as nobody can have paid under them. The
  // positions in `activityAt` count within this shorter list.
  const activities = prestoreActivities().filter((one) => one.tenant === tenant && dayjs(one.startDate).isBefore());
  // Without this, `dice` would have to choose from an empty list.
  if (!activities.length) return [];
  const own = staff.filter(({ posts }) => posts.some((post) => post.shopId === shopId && post.role === 'guide'));
  const here = others.filter(({ areaCode }) => (areaCode === '0852') === (tenant === 'T4'));
  const count = shopId === 1001 ? 50 : 10;
  // The first grade is taken throughout because it asks for no membership level in any activity,
  // so every customer fits.
  const ofOthers = Array.from({ length: count }, (_, at) => ({
    ...plans[at % plans.length],
    customerPin: here[dice(here.length, at, shopId, 31)]?.pin ?? '',
    activityAt: dice(activities.length, at, shopId, 32),
    gradeAt: 0,
  }));
  const all: Array<Plan & { customerPin: string; activityAt: number; gradeAt: number }> = [
    ...ofOthers,
    ...(shopId === 1001 ? kept : []),
  ];
  // `count` is renamed to `pieces`, since the outer `count` is the number of prepayments; a plan
  // without one means a single coupon.
  return all.flatMap(({ customerPin, activityAt, gradeAt, count: pieces = 1, isUnpaid, isCancelled, fates }, at) => {
    const activity = activities[activityAt];
    const grade = activity?.grades[gradeAt];
    if (!activity || !grade) return [];
    const ago = 25 + at * MINUTES_APART;
    const customer = customers.find(({ pin }) => pin === customerPin);
    // The newest gets the highest number, as with those filed later: in store 1001 from 52 down to
    // 1.
    const depositNum = numberOfPrestore(shopId, all.length - at);
    const { code, name, kinds } = activity;
    return {
      depositNum,
      tenant,
      shopId,
      customerPin,
      grade,
      isCancelled,
      staffPin: own[at % (own.length || 1)]?.pin ?? '',
      customerName: customer?.name ?? '',
      areaCode: customer?.areaCode ?? '',
      customerPhone: customer?.phone ?? '',
      email: customer?.email,
      source: activity.sources[at % (activity.sources.length || 1)],
      activity: { code, name, kinds },
      items: itemsOf(depositNum, pieces).map((item, place) => withFate(item, fates?.[place], ago)),
      createTime: timeBefore(ago),
      ...(!isUnpaid && { payTime: timeBefore(ago - 2) }),
    };
  });
}

/** The prepayments from before the demo began, by their numbers. */
export const begunPrestores = (): ReadonlyMap<string, Prestore> =>
  new Map(stores.flatMap(prestoresIn).map((prestore) => [prestore.depositNum, prestore]));

/** A refund, as its approvers read it. */
export const applicationForPrestore = (
  prestore: Prestore,
  { refundNum, reason }: DepositRefund,
  by: string = prestore.staffPin,
): Application => ({
  flowKey: 'preUnuseReverseOrderFlow',
  document: refundNum,
  tenant: prestore.tenant,
  shopId: prestore.shopId,
  by,
  reason,
  fields: [
    ['预存单号', prestore.depositNum],
    ['顾客', prestore.customerName],
    ['退款金额', yuan(prestore.grade.pay)],
  ],
});
