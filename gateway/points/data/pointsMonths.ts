import dayjs from 'dayjs';
import { DirectionEnum } from '#/features/points/constants';
import { rateOf } from '#/features/points/deductRates';
import type { OperationSummary } from '#/features/points/pointsRecords';
import { stored } from '../../core/store';
import { commissionIn } from '../../results/data/payOuts';
import { type PointsEntry, pointsIn } from './points';

const MONTHS = 6;
/** What a point adds to the commission of its month. */
const PER_POINT = 10;
/** Nobody has confirmed this one in time. */
const MISSED = 4;

/** Months that were confirmed since the demo began. */
const confirmed = stored<string[]>('pointsMonths', () => []);

/** What the last months have come to for somebody: lost points take a part of the commission, without them the others add to it. */
export function summariesOf(owner: string, entries: readonly PointsEntry[]): OperationSummary[] {
  return Array.from({ length: MONTHS }, (_, at) => {
    const month = dayjs()
      .startOf('month')
      .subtract(at + 1, 'month');
    const inMonth = entries.filter(({ time }) => time.startsWith(month.format('YYYY-MM')));
    const sumOf = (direction: number) => pointsIn(inMonth.filter(({ directionCode }) => directionCode === direction));
    const [given, taken] = [sumOf(DirectionEnum.POSITIVE), sumOf(DirectionEnum.NEGATIVE)];
    const rate = Math.abs(Number.parseInt(rateOf(taken), 10) || 0);
    const summaryCode = `${owner}-${month.format('YYYYMM')}`;
    const isDone = confirmed.value.includes(summaryCode) || (at > 0 && at !== MISSED);
    return {
      summaryCode,
      year: month.year(),
      month: month.month() + 1,
      ...(rate
        ? {
            directionCode: DirectionEnum.NEGATIVE,
            totalPoints: taken,
            deductAmount: Math.round(commissionIn(month, owner) * rate) / 100,
          }
        : { directionCode: DirectionEnum.POSITIVE, totalPoints: given, deductAmount: given * PER_POINT }),
      isConfirmed: isDone ? 1 : 0,
      canConfirm: at === 0 && !isDone ? 1 : 0,
    };
  });
}

export const confirmMonth = (summaryCode: string): void =>
  confirmed.change((all) => void (all.includes(summaryCode) || all.push(summaryCode)));
