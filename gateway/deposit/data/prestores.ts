/*
 * Keeps the prepayments of customers and moves them from filing through payment to spent or
 * refunded coupons. The begun ones are only read; a change puts a whole new copy into `book` under
 * the same number, and lookups prefer that copy. No state is stored: it is worked out from the
 * payment time, the flags, the refunds and the clock whenever someone asks. A prepayment has to be
 * paid before its coupons can be spent or a refund asked for, and a refund has to be asked for
 * before it can be settled.
 */
import dayjs from 'dayjs';
import type { OwnedCoupon } from '../../checkout/data/ownedCoupon';
import { stored } from '../../core/store';
import { REFUND, refundStateOf, WAITS } from './deposits';
import type { DepositRefund } from './depositsBegun';
import { begunPrestores, itemsOf, numberOfPrestore, type Prestore, type PrestoreItem } from './prestoresBegun';

/**
 * Every part has a fixed width from the largest to the smallest, so sorting these as text in
 * `allPrestores` sorts them by time.
 */
const TIME = 'YYYY-MM-DD HH:mm:ss';

const begun = stored('prestoresBegun', begunPrestores);
/** What was taken or changed since. */
const book = stored('prestores', () => ({ last: 0, prestores: {} as Record<string, Prestore> }));

/**
 * Replaces the whole record, so callers must spread one they have just read; an older copy would
 * undo what was changed in between.
 */
const keep = (prestore: Prestore): Prestore =>
  book.change((all) => {
    all.prestores[prestore.depositNum] = prestore;
    return prestore;
  });
/** Those from before the demo began have lower numbers. */
const nextNumber = () => 5000 + book.change((all) => ++all.last);

/**
 * The book goes first, or a begun prepayment would show as it was before its changes.
 */
export const prestoreByNumber = (depositNum: unknown): Prestore | undefined =>
  book.value.prestores[String(depositNum)] ?? begun.value.get(String(depositNum));

/** The newest first. */
export const allPrestores = (): Prestore[] =>
  [...new Map([...begun.value, ...Object.entries(book.value.prestores)]).values()].sort((one, other) =>
    `${other.createTime} ${other.depositNum}`.localeCompare(`${one.createTime} ${one.depositNum}`),
  );

export const ITEM = { unused: 20, used: 23, refundAsked: 50, refundGranted: 30, refunded: 60 } as const;

/**
 * A refusal is left out on purpose of the lookup: it finds nothing here, and the coupon counts as
 * unused again.
 */
const whileRefunded: Readonly<Record<number, number>> = {
  [REFUND.asked]: ITEM.refundAsked,
  [REFUND.granted]: ITEM.refundGranted,
  [REFUND.done]: ITEM.refunded,
};

/**
 * Being used outweighs any refund, and of several refunds the last alone counts. A coupon refused
 * once and asked for again is therefore `refundAsked`.
 */
export function itemStateOf({ isUsed, refunds }: PrestoreItem): number {
  if (isUsed) return ITEM.used;
  return whileRefunded[refundStateOf({ refund: refunds?.at(-1) }) ?? 0] ?? ITEM.unused;
}

export const PRESTORE = { cancelled: -1, unpaid: 10, unused: 20, partlyUsed: 22, used: 23, refunded: 60 } as const;

/**
 * The order of the checks matters: cancelled comes before unpaid, and coupons are looked at only
 * once the money is there.
 */
export function prestoreStateOf({ isCancelled, payTime, createTime, items }: Prestore): number {
  if (isCancelled) return PRESTORE.cancelled;
  // Nothing is written when the time runs out; the prepayment just reads as cancelled from then
  // on. `diff` counts full hours, so 1 hour and 59 minutes is 1.
  if (!payTime) return dayjs().diff(createTime, 'hour') < WAITS ? PRESTORE.unpaid : PRESTORE.cancelled;
  // Coupons whose money went back no longer count: with one used and one refunded, the prepayment
  // is `used`, not `partlyUsed`.
  const kept = items.map(itemStateOf).filter((state) => state !== ITEM.refunded);
  if (!kept.length) return PRESTORE.refunded;
  if (kept.every((state) => state === ITEM.used)) return PRESTORE.used;
  // A coupon that waits for its refund doesn't show here: unless another was used, the whole still
  // reads as unused.
  return kept.includes(ITEM.used) ? PRESTORE.partlyUsed : PRESTORE.unused;
}

/**
 * What was paid at the start, refunded coupons included: three at 100 stay 300.
 */
export const sumOf = ({ grade, items }: Prestore): number => grade.pay * items.length;

type NewPrestore = Omit<Prestore, 'depositNum' | 'items' | 'createTime'>;

/**
 * The count matters only for a new form. One that was sent before gets its first prepayment back
 * as it now stands, and without a `formNum` each call files another.
 */
export function filePrestore(prestore: NewPrestore, count: number): Prestore {
  const { formNum, shopId } = prestore;
  const filed = formNum && Object.values(book.value.prestores).find((one) => one.formNum === formNum);
  if (filed) return filed;
  // The first number drawn is 5001, which in store 1001 gives 710015001, with coupons 71001500101,
  // 71001500102 and so on. Refunds draw from the same counter, so there may be gaps.
  const depositNum = numberOfPrestore(shopId, nextNumber());
  return keep({ ...prestore, depositNum, items: itemsOf(depositNum, count), createTime: dayjs().format(TIME) });
}

/** Says why it can't be paid, or nothing when it now is. */
export function payPrestore(prestore: Prestore, payWay?: number): string | undefined {
  // Worked out now and not when the page was opened, so one that has waited too long is turned
  // down as cancelled.
  const state = prestoreStateOf(prestore);
  if (state === PRESTORE.cancelled) return '订单已取消，不能支付';
  if (state !== PRESTORE.unpaid) return '订单已支付';
  keep({ ...prestore, payWay, payTime: dayjs().format(TIME) });
  return undefined;
}

/** False when it isn't waiting for its money any more. */
export function cancelPrestore(prestore: Prestore): boolean {
  // One that has run out of time also gives false, as it already reads as cancelled.
  if (prestoreStateOf(prestore) !== PRESTORE.unpaid) return false;
  keep({ ...prestore, isCancelled: true });
  return true;
}

/** The coupon with this number, and what it belongs to. */
function itemByNumber(detailNum: unknown): { prestore: Prestore; item: PrestoreItem } | undefined {
  // An item's number is that of its prepayment, and two digits.
  const prestore = prestoreByNumber(String(detailNum).slice(0, -2));
  // Compared without conversion: a `detailNum` given as a number finds the prepayment but not the
  // coupon.
  const item = prestore?.items.find((one) => one.detailNum === detailNum);
  return prestore && item && { prestore, item };
}

/**
 * Reads the prepayment anew before changing it, so changes to its other coupons are kept. An
 * unknown number changes nothing.
 */
function changeItem(detailNum: string, change: Partial<PrestoreItem>): void {
  const found = itemByNumber(detailNum);
  if (!found) return;
  const { prestore } = found;
  const items = prestore.items.map((item) => (item.detailNum === detailNum ? { ...item, ...change } : item));
  keep({ ...prestore, items });
}

/** An order takes the coupon, or gives it back. */
export const spendPrestore = (detailNum: string, isUsed: boolean): void => changeItem(detailNum, { isUsed });

/** What a customer can still spend, as coupons. */
export const prestoreCouponsOf = (pin: string): OwnedCoupon[] =>
  allPrestores()
    .filter((prestore) => prestore.customerPin === pin && prestore.payTime)
    .flatMap(({ items, grade: { pay, worth, quota }, activity: { kinds } }) =>
      items
        .filter((item) => itemStateOf(item) === ITEM.unused)
        .map(({ detailNum }) => ({
          id: detailNum,
          title: `预存 ${pay} 抵 ${worth}`,
          worth,
          quota,
          kinds,
          prepaid: pay,
          label: 'YUCUN' as const,
        })),
    );

/** A customer wants the money of a coupon back. Nothing when that isn't there to be given back. */
export function askForRefund(
  detailNum: string,
  reason: string,
  tenant: string,
): { prestore: Prestore; refund: DepositRefund } | undefined {
  const { prestore, item } = itemByNumber(detailNum) ?? {};
  // The coupon must exist, be paid for, belong to the asking tenant and be unused. A coupon that
  // already waits for a refund fails the last test, so asking twice makes no second one.
  if (!item || !prestore?.payTime || prestore.tenant !== tenant || itemStateOf(item) !== ITEM.unused) return undefined;
  const refund = {
    refundNum: `8${prestore.shopId}${nextNumber()}`,
    askedAt: dayjs().format(TIME),
    reason,
  };
  // Goes at the end, because `itemStateOf` reads the last refund.
  changeItem(detailNum, { refunds: [...(item.refunds ?? []), refund] });
  // This `prestore` was read before the refund was added, so its items don't show it yet.
  return { prestore, refund };
}

/** The approvers have decided whether the customer gets the money back. */
export function settlePrestoreRefund(refundNum: string, isGranted: boolean): void {
  // The refund number doesn't lead to its coupon, so all are searched. `allPrestores` gives a new
  // array, which writing to the book in the loop doesn't disturb.
  for (const { items } of allPrestores())
    for (const { detailNum, refunds } of items)
      if (refunds?.some((refund) => refund.refundNum === refundNum))
        changeItem(detailNum, {
          refunds: refunds.map((refund) =>
            refund.refundNum === refundNum ? { ...refund, decision: { isGranted, at: dayjs().format(TIME) } } : refund,
          ),
        });
}
