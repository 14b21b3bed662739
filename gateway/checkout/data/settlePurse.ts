/*
 * Gathers the coupons and prepaid money that a customer can use, and books what an order takes or
 * returns. Coupons come from the fixed table, from what was given during the demo, from two other
 * modules and from the welcome gift. They stay in their sources when spent: a stored list of used
 * ids hides them. `spend` and `giveBack` mirror each other, so a cancelled order has to hand back
 * just what it took.
 */
import { stored } from '../../core/store';
import { customerOf, isWalkIn } from '../../customer/data/customers';
import { spendableOf, spendDeposit } from '../../deposit/data/deposits';
import { prestoreCouponsOf, spendPrestore } from '../../deposit/data/prestores';
import type { Sale } from '../../order/data/orderRecords';
import { spendVerification, vouchersOf } from '../../verification/data/couponVerifRecords';
import type { OwnedCoupon } from './ownedCoupon';

const coupons: Readonly<Record<string, readonly OwnedCoupon[]>> = {
  su_wan: [
    { id: '910000101', title: '大家电满 5000 减 300', worth: 300, quota: 5000, kinds: ['11'] },
    { id: '910000102', title: '厨房电器满 3000 减 150', worth: 150, quota: 3000, kinds: ['12'] },
    { id: '910000103', title: '生日礼券，最多减 100 元', worth: 100, quota: 0, rate: 0.95 },
    { id: '910000106', title: '成套返券满 8000 减 400', worth: 400, quota: 8000, label: 'MF_TF' },
    { id: '910000107', title: '手机数码满 2000 减 100', worth: 100, quota: 2000, kinds: ['15'] },
  ],
  lu_chen: [
    { id: '910000201', title: '厨房电器满 300 减 30', worth: 30, quota: 300, kinds: ['12'] },
    { id: '910000202', title: '全场满 1000 减 80', worth: 80, quota: 1000 },
  ],
  cen_yang: [{ id: '910000301', title: '手机数码满 3000 减 200', worth: 200, quota: 3000, kinds: ['15'] }],
  jian_ning: [{ id: '910000401', title: '单品返券满 1000 减 50', worth: 50, quota: 1000, label: 'MF_DF' }],
  ho_ka_yan: [{ id: '910000501', title: '數碼產品滿 3000 減 150', worth: 150, quota: 3000, kinds: ['15'] }],
};

interface Used {
  coupons: string[];
  /** By customer: subsidised old machines. */
  tradeIns: Record<string, number>;
}

/**
 * The used ids form one list for all customers, so a coupon's id has to be unique across customers
 * and sources.
 */
const used = stored<Used>('usedBenefits', () => ({ coupons: [], tradeIns: {} }));

/** By customer: what they got since the demo began. */
const given = stored<Record<string, OwnedCoupon[]>>('givenCoupons', () => ({}));

const give = (pin: string, ...coupons: OwnedCoupon[]): void =>
  given.change((all) => {
    all[pin] = [...(all[pin] ?? []), ...coupons];
  });

/** Whoever has heard of nothing yet gets it for being interested. */
export const forInterest = { worth: 100, quota: 2000 };

/**
 * The id follows from `businessNo`, so call this once for each number: coupons that share an id
 * are used up together.
 */
export const giveForInterest = (pin: string, businessNo: string): void =>
  give(pin, { ...forInterest, id: `HF${businessNo}`, title: '回访礼券满 2000 减 100' });

/** An order that is paid brings them. */
export const giveReturns = (pin: string, orderId: string, returns: Sale['returns'] = []): void =>
  give(
    pin,
    ...returns.map(({ worth, quota }, at) => ({
      id: `FQ${orderId}-${at}`,
      worth,
      quota,
      title: `返券满 ${quota} 减 ${worth}`,
    })),
  );

/** The customer has their money back. */
export const takeReturns = (pin: string, orderId: string): void =>
  given.change((all) => {
    // The dash after the order's id matters: without it, taking back the returns of order BJ1
    // would remove those of BJ12 too.
    all[pin] = (all[pin] ?? []).filter(({ id }) => !id.startsWith(`FQ${orderId}-`));
  });

/** Everyone with an account gets one to begin with. */
const welcome = (pin: string): OwnedCoupon => ({ id: `91${pin}`, title: '会员见面礼', worth: 20, quota: 500 });

/**
 * Walk-ins and unknown pins get an empty purse. The welcome coupon is built anew on each call and
 * stored nowhere, so its entry among the used ids is all that ends it.
 */
export const purseOf = (pin: string): OwnedCoupon[] =>
  isWalkIn(pin) || !customerOf(pin)
    ? []
    : [
        ...(coupons[pin] ?? []),
        ...(given.value[pin] ?? []),
        ...prestoreCouponsOf(pin),
        ...vouchersOf(pin),
        welcome(pin),
      ].filter(({ id }) => !used.value.coupons.includes(id));

/** Money that a customer has paid ahead and can spend, in one store. */
export const depositsOf = (pin: string) =>
  spendableOf(pin).map(({ depositNum, shopId, amount, spent }) => ({ depositNum, shopId, amount: amount - spent }));

const MOST_TRADE_INS = 3;
/**
 * With two machines booked, one is left. `spend` adds without looking at this limit, so its caller
 * has to compare first.
 */
export const tradeInsLeft = (pin: string): number => MOST_TRADE_INS - (used.value.tradeIns[pin] ?? 0);

interface Spending {
  coupons: readonly string[];
  deposits: ReadonlyArray<{ depositNum: string; amount: number }>;
  tradeIns: number;
}

/** An order takes them for good. */
export function spend(pin: string, { coupons, deposits, tradeIns }: Spending): void {
  for (const { depositNum, amount } of deposits) spendDeposit(depositNum, amount);
  for (const id of coupons) {
    // An id doesn't tell here which source it came from, so both modules are asked about each one.
    spendPrestore(id, true);
    spendVerification(id);
  }
  used.change((all) => {
    all.coupons.push(...coupons);
    all.tradeIns[pin] = (all.tradeIns[pin] ?? 0) + tradeIns;
  });
}

/** An order comes to nothing. */
export function giveBack(pin: string, { coupons, deposits, tradeIns }: Spending): void {
  // The same function books both ways: 200 spent comes back as -200.
  for (const { depositNum, amount } of deposits) spendDeposit(depositNum, -amount);
  for (const id of coupons) {
    spendPrestore(id, false);
    spendVerification(id, false);
  }
  used.change((all) => {
    // `coupons` is the parameter here and hides the table of the same name. Once an id is off the
    // list, `purseOf` shows its coupon again if its source still has it.
    all.coupons = all.coupons.filter((id) => !coupons.includes(id));
    all.tradeIns[pin] = (all.tradeIns[pin] ?? 0) - tradeIns;
  });
}
