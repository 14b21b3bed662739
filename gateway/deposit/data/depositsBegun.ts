/*
 * Builds the deposits that each store already holds when the demo starts, and words a deposit's
 * refund as an application for its approvers. In every store a repeating list of plans decides
 * what has happened to a deposit, `dice` picks its customer and amount, and the kept deposits
 * follow as the oldest. The position in that joined list then settles age, number, salesperson,
 * goods and remark, so adding or moving an entry also shifts the details of its neighbours.
 */
import type { Application } from '../../approvals/data/approvalRecords';
import { yuan } from '../../core/amounts';
import { timeBefore } from '../../core/demoStart';
import { customers } from '../../customer/data/customers';
import { dice } from '../../product/data/goods';
import { placeOf, priceAt, someGoods } from '../../product/data/goodsInStore';
import { stores } from '../../session/data/company';
import { staff } from '../../session/data/staff';

/** Money that is to go back to its customer. */
export interface DepositRefund {
  /**
   * Begins with 6 for a begun deposit, and otherwise has the digits of the deposit's own number.
   */
  refundNum: string;
  askedAt: string;
  reason: string;
  /** Once it was decided. */
  decision?: { isGranted: boolean; at: string };
}

/** Money that a customer leaves in a store for goods. Sums are in yuan. */
export interface Deposit {
  depositNum: string;
  /** Of the form that it was filed with: a form sent twice gives one deposit. */
  formNum?: string;
  tenant: string;
  shopId: number;
  staffPin: string;
  customerPin: string;
  customerName: string;
  areaCode: string;
  customerPhone: string;
  email?: string;
  amount: number;
  /** What orders have taken of it. */
  spent: number;
  /**
   * A copy of names and pictures, so that the deposit can be shown without looking its goods up
   * again.
   */
  goods: ReadonlyArray<{ skuCode: string; skuName: string; skuImage: string; skuQuantity: number }>;
  remark: string;
  createTime: string;
  /**
   * Missing for as long as the money hasn't come in.
   */
  payTime?: string;
  payWay?: number;
  /**
   * One at most, and for the whole amount: the approvers read `amount` as the sum to go back.
   */
  refund?: DepositRefund;
}

interface Plan {
  isUnpaid?: boolean;
  /** The share that orders have taken. */
  spent?: number;
  /**
   * Three cases: left out, nobody asked; empty, it waits for a decision; with `isGranted`, it was
   * decided either way.
   */
  refund?: { isGranted?: boolean };
}

/** From the newest to the oldest; after them it begins anew. */
const plans: readonly Plan[] = [
  { isUnpaid: true },
  {},
  { isUnpaid: true },
  { refund: {} },
  { spent: 0.4 },
  {},
  { spent: 1 },
  { refund: { isGranted: true } },
  {},
  { refund: { isGranted: false } },
  { spent: 1 },
  { isUnpaid: true },
];

/** What the customers of most demo sales can spend. */
const kept: ReadonlyArray<Pick<Deposit, 'customerPin' | 'shopId' | 'amount'>> = [
  { customerPin: 'lu_chen', shopId: 1001, amount: 1000 },
  { customerPin: 'su_wan', shopId: 1001, amount: 500 },
  { customerPin: 'su_wan', shopId: 1001, amount: 200 },
  { customerPin: 'su_wan', shopId: 1002, amount: 300 },
  { customerPin: 'ho_ka_yan', shopId: 1401, amount: 300 },
];

/**
 * Whoever has a kept deposit gets no random one, so what they can spend is exactly what `kept`
 * lists.
 */
const others = customers.filter(({ pin, isFrozen }) => !isFrozen && !kept.some((one) => one.customerPin === pin));
const amounts = [100, 200, 300, 500, 1000, 2000];
const reasons = ['顾客装修延期，暂不购买', '顾客改买其他型号', '顾客搬离本市'];

/**
 * Number 7 in store 1001 gives 510010007 for the deposit and 610010007 for its refund. The padding
 * keeps four digits up to 9999.
 */
const numbered = (first: 5 | 6, shopId: number, number: number) =>
  `${first}${shopId}${String(number).padStart(4, '0')}`;

/** The first store is the busiest. */
const countIn = (shopId: number) => (shopId === 1001 ? 60 : 12);
/**
 * Four and a half hours. The 63 deposits of store 1001 thus reach back 18 + 62 * 270 = 16758
 * minutes, between eleven and twelve days.
 */
const MINUTES_APART = 270;

/**
 * Goes from the newest deposit to the oldest. Staff and customers are looked up with fallbacks, so
 * a store without guides gets an empty `staffPin` instead of failing.
 */
function depositsIn({ id: shopId, tenantId: tenant }: (typeof stores)[number]): Deposit[] {
  const own = staff.filter(({ posts }) => posts.some((post) => post.shopId === shopId && post.role === 'guide'));
  // Both sides are yes or no: tenant T4 gets just the customers with area code 0852, the other
  // tenants just those without it.
  const here = others.filter(({ areaCode }) => (areaCode === '0852') === (tenant === 'T4'));
  const place = placeOf({ shopId });
  const ofOthers = Array.from({ length: countIn(shopId) }, (_, at): Plan & { customerPin: string; amount: number } => ({
    ...plans[at % plans.length],
    customerPin: here[dice(here.length, at, shopId, 21)]?.pin ?? '',
    amount: amounts[dice(amounts.length, at, shopId, 22)] ?? 100,
  }));
  // The kept ones carry no plan, so they come out paid, unspent and without a refund.
  const all = [...ofOthers, ...kept.filter((one) => one.shopId === shopId)];
  return all.map(({ customerPin, amount, isUnpaid, spent = 0, refund }: (typeof ofOthers)[number], at) => {
    // In minutes. The fourth deposit is 18 + 3 * 270 = 828 old, its refund was asked for 414
    // minutes ago, and a decision would follow at 404. A plan with a decided refund can't stand
    // first, since 18 / 2 - 10 would lie in the future.
    const ago = 18 + at * MINUTES_APART;
    const customer = customers.find(({ pin }) => pin === customerPin);
    // Counts down while the age goes up, so that a higher number means a newer deposit: in store
    // 1001 from 63 to 1.
    const number = all.length - at;
    return {
      depositNum: numbered(5, shopId, number),
      tenant,
      shopId,
      staffPin: own[at % (own.length || 1)]?.pin ?? '',
      customerPin,
      customerName: customer?.name ?? '',
      areaCode: customer?.areaCode ?? '',
      customerPhone: customer?.phone ?? '',
      email: customer?.email,
      amount,
      spent: Math.round(amount * spent),
      goods: someGoods(1 + (at % 3), at + 1, place).map((goods, line) => ({
        skuCode: goods.skuId,
        skuName: goods.name,
        skuImage: goods.picture,
        skuQuantity: priceAt(goods, place) > 1000 ? 1 : 1 + line,
      })),
      remark: at % 4 ? '' : '顾客月底新房交付，到货后再付尾款',
      createTime: timeBefore(ago),
      ...(!isUnpaid && { payTime: timeBefore(ago - 3) }),
      ...(refund && {
        refund: {
          refundNum: numbered(6, shopId, number),
          askedAt: timeBefore(ago / 2),
          reason: reasons[at % reasons.length] ?? '',
          ...(refund.isGranted !== undefined && {
            decision: { isGranted: refund.isGranted, at: timeBefore(ago / 2 - 10) },
          }),
        },
      }),
    };
  });
}

/** The deposits from before the demo began, by their numbers. */
export const begunDeposits = (): ReadonlyMap<string, Deposit> =>
  new Map(stores.flatMap(depositsIn).map((deposit) => [deposit.depositNum, deposit]));

/** A refund, as its approvers read it. */
export const applicationForRefund = ({ refund, ...deposit }: Deposit): Application => ({
  flowKey: 'dailyDepositRefundFlow',
  document: refund?.refundNum ?? '',
  tenant: deposit.tenant,
  shopId: deposit.shopId,
  by: deposit.staffPin,
  reason: refund?.reason,
  fields: [
    ['订金编号', deposit.depositNum],
    ['顾客', deposit.customerName],
    ['退款金额', yuan(deposit.amount)],
  ],
});
