import dayjs from 'dayjs';
import { stored } from '../../core/store';
import { begunDeposits, type Deposit } from './depositsBegun';

export type { Deposit } from './depositsBegun';

const TIME = 'YYYY-MM-DD HH:mm:ss';

const begun = stored('depositsBegun', begunDeposits);
/** What was taken or changed since. */
const book = stored('deposits', () => ({ last: 0, deposits: {} as Record<string, Deposit> }));

const keep = (deposit: Deposit): Deposit =>
  book.change((all) => {
    all.deposits[deposit.depositNum] = deposit;
    return deposit;
  });

export const depositByNumber = (depositNum: unknown): Deposit | undefined =>
  book.value.deposits[String(depositNum)] ?? begun.value.get(String(depositNum));

/** The newest first. */
export const allDeposits = (): Deposit[] =>
  [...new Map([...begun.value, ...Object.entries(book.value.deposits)]).values()].sort((one, other) =>
    `${other.createTime} ${other.depositNum}`.localeCompare(`${one.createTime} ${one.depositNum}`),
  );

export const depositByRefund = (refundNum: unknown): Deposit | undefined =>
  allDeposits().find(({ refund }) => refund?.refundNum === String(refundNum));

/** How long money that is to be paid ahead is waited for, in hours. */
export const WAITS = 24;
/** So many minutes after its approval the money is back with the customer. */
const ON_ITS_WAY = 30;

export const REFUND = { asked: 10, refused: 20, granted: 30, done: 40 } as const;

export function refundStateOf({ refund }: Pick<Deposit, 'refund'>): number | undefined {
  if (!refund) return undefined;
  if (!refund.decision) return REFUND.asked;
  if (!refund.decision.isGranted) return REFUND.refused;
  return dayjs().diff(refund.decision.at, 'minute') < ON_ITS_WAY ? REFUND.granted : REFUND.done;
}

export const DEPOSIT = {
  cancelled: -1,
  unpaid: 10,
  unused: 30,
  used: 40,
  partlyUsed: 41,
  refundAsked: 50,
  refundGranted: 60,
  refunded: 70,
} as const;

const whileRefunded: Readonly<Record<number, number>> = {
  [REFUND.asked]: DEPOSIT.refundAsked,
  [REFUND.granted]: DEPOSIT.refundGranted,
  [REFUND.done]: DEPOSIT.refunded,
};

export function depositStateOf(deposit: Deposit): number {
  const { payTime, createTime, spent, amount } = deposit;
  if (!payTime) return dayjs().diff(createTime, 'hour') < WAITS ? DEPOSIT.unpaid : DEPOSIT.cancelled;
  const refunding = whileRefunded[refundStateOf(deposit) ?? 0];
  if (refunding) return refunding;
  if (spent >= amount) return DEPOSIT.used;
  return spent > 0 ? DEPOSIT.partlyUsed : DEPOSIT.unused;
}

type NewDeposit = Omit<Deposit, 'depositNum' | 'spent' | 'createTime'>;

export function fileDeposit(deposit: NewDeposit): Deposit {
  const { formNum, shopId } = deposit;
  const filed = formNum && Object.values(book.value.deposits).find((one) => one.formNum === formNum);
  if (filed) return filed;
  const number = book.change((all) => ++all.last);
  // Those from before the demo began have lower numbers.
  const depositNum = `5${shopId}${5000 + number}`;
  return keep({ ...deposit, depositNum, spent: 0, createTime: dayjs().format(TIME) });
}

/** Says why it can't be paid, or nothing when it now is. */
export function payDeposit(deposit: Deposit, payWay?: number): string | undefined {
  const state = depositStateOf(deposit);
  if (state === DEPOSIT.cancelled) return '订单已取消，不能支付';
  if (state !== DEPOSIT.unpaid) return '订单已支付';
  keep({ ...deposit, payWay, payTime: dayjs().format(TIME) });
  return undefined;
}

/** An order takes money of it, or gives it back. */
export function spendDeposit(depositNum: string, amount: number): void {
  const deposit = depositByNumber(depositNum);
  if (deposit) keep({ ...deposit, spent: deposit.spent + amount });
}

/** What a customer can still spend. */
export const spendableOf = (pin: string): Deposit[] =>
  allDeposits().filter(
    (deposit) =>
      deposit.customerPin === pin &&
      ([DEPOSIT.unused, DEPOSIT.partlyUsed] as number[]).includes(depositStateOf(deposit)),
  );

/** The approvers have decided whether the customer gets the money back. */
export function settleRefund(refundNum: string, isGranted: boolean): void {
  const deposit = depositByRefund(refundNum);
  if (!deposit?.refund) return;
  keep({ ...deposit, refund: { ...deposit.refund, decision: { isGranted, at: dayjs().format(TIME) } } });
}
