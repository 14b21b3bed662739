import dayjs from 'dayjs';
import { type BankAccount, type PayOut, payOutStateEnum } from '#/features/results/payOut/payOutRecords';
import { stored } from '../../core/store';
import { dice } from '../../product/data/goods';

/** Commission of a month is paid on this day of the next one. */
const PAY_DAY = 10;
const MONTHS = 6;
const { TO_PAY, PAID, REFUSED_BY_BANK } = payOutStateEnum;

/** Other accounts that staff have given for single pay-outs, by owner and number of the pay-out. */
const corrected = stored<Record<string, BankAccount>>('payOutAccounts', () => ({}));

/** The one that came back from the bank: the account was closed. */
const RETURNED = { owner: 'zhou_yuan F0', at: 1 };

/** What a month has brought somebody. */
export const commissionIn = (month: dayjs.Dayjs, owner: string): number =>
  1800 + dice(1600, month.month(), month.year(), owner.length) + dice(100, month.month()) / 100;

/** What was paid out to somebody in the last months, and what is on its way, the newest first. */
export function payOutsOf(owner: string, account: BankAccount | undefined): PayOut[] {
  return Array.from({ length: MONTHS }, (_, at) => {
    const month = dayjs().subtract(at + 1, 'month');
    const requestId = `PO${month.format('YYYYMM')}`;
    const other = corrected.value[`${owner} ${requestId}`];
    const isDue = dayjs().isAfter(month.add(1, 'month').date(PAY_DAY));
    const isReturned = owner === RETURNED.owner && at === RETURNED.at;
    const state = isReturned && account && !other ? REFUSED_BY_BANK : isDue && account && !other ? PAID : TO_PAY;
    return {
      requestId,
      month: month.format('YYYY-MM'),
      amount: commissionIn(month, owner),
      state,
      ...(other ?? account),
    };
  });
}

export const correctPayOut = (owner: string, requestId: string, account: BankAccount): void =>
  corrected.change((all) => {
    all[`${owner} ${requestId}`] = account;
  });
