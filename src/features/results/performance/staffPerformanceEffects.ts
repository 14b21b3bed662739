/*
 * Loads months, days and the ranking into the state. Each loader first empties its part, then
 * sends its request through a gate that drops answers which have been overtaken or belong to
 * somebody else, and writes what comes through. The gates live as long as the module, so calls
 * from different screens compete for the same one.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { keptWithWorkplace } from '#/features/home/workplace';
import type { ServiceResult } from '#/net/result';
import { newestOnly } from '#/shell/newest';
import { dispatch, type Effects } from '#/shell/store';
import { listOf } from '#/shell/utils/records';
import { writtenRate } from './figures';
import type { DayRecord, KindType, RankRequest } from './performanceService';
import * as service from './performanceService';
import type { AskedMonth } from './staffPerformanceModel';

const keepOwn = keptWithWorkplace(() => dispatch({ type: 'StaffPerformance/resetState' }));

/** Questions about one thing. Only the newest one is answered, and only to who has asked it. */
function questions() {
  const newest = newestOnly();
  return async <T>(question: Promise<ServiceResult<T>>): Promise<ServiceResult<T> | undefined> => {
    const isOwn = keepOwn();
    // Both marks are taken before the wait. Taken after it, they would say nothing about what
    // changed while the question was out.
    const isNewest = newest.begin();
    const answer = await question;
    // Checked before the failure is told, so an outdated question raises no message. `undefined`
    // means dropped, which callers must tell apart from a failed answer.
    if (!isOwn() || !isNewest()) return undefined;
    if (!answer.success) sayFailure(answer, 'queryFailed');
    return answer;
  };
}
/**
 * Indexed by the type of the kind, 0 for GMV and 1 for POS. With a gate for each, loading both
 * kinds at once drops neither.
 */
const months = [questions(), questions()] as const;
const days = [questions(), questions()] as const;
const ranks = questions();

/**
 * The three lists come from the same items, so one index means the same day in each. A missing
 * date becomes an empty text to keep its place, and a rate that can't be read becomes 0: 66.666
 * gives "66.67", "none" gives 0.
 */
function putMonth(type: KindType, month: AskedMonth, put: Effects['put']): void {
  const items = listOf(month.dailyMainItems);
  const sales = items.map(({ saleAmount }) => saleAmount);
  const dates = items.map(({ businessDate = '' }) => businessDate);
  const rates = items.map(({ completionRate }) => writtenRate(completionRate) || 0);
  if (type === service.typeOf.gmv) {
    put({ type: 'StaffPerformance/setGmvSales', gmvSales: sales, gmvSalesDate: dates, gmvCompletionRates: rates });
    put({ type: 'StaffPerformance/setGmvMonthData', gmvMonthData: month });
  } else {
    put({ type: 'StaffPerformance/setPosSales', posSales: sales, posSalesDate: dates, posCompletionRates: rates });
    put({ type: 'StaffPerformance/setPosMonthData', posMonthData: month });
  }
}

const putDay = (type: KindType, day: DayRecord, put: Effects['put']) =>
  type === service.typeOf.gmv
    ? put({ type: 'StaffPerformance/setGmvDayData', gmvDayData: day })
    : put({ type: 'StaffPerformance/setPosDayData', posDayData: day });

/** Loads a month of one kind. The figures of the month before go at once. */
export async function getPerformanceMonth(
  { payload }: { payload: { type: KindType; month: string } },
  { put }: Effects,
): Promise<void> {
  const { type } = payload;
  // An empty month clears the lists too, and its lack of an outcome marks the question as under
  // way.
  putMonth(type, {}, put);
  const answer = await months[type](service.queryPerformanceMonth(payload));
  // A dropped answer writes nothing, since the state now belongs to a newer question or another
  // person. After a failure without data, the outcome alone is stored.
  if (answer) putMonth(type, { ...answer.data, outcome: answer.success ? 'done' : 'failed' }, put);
}

export async function getPerformanceDay(
  { payload }: { payload: { type: KindType; day: string } },
  { put }: Effects,
): Promise<void> {
  const { type } = payload;
  putDay(type, {}, put);
  const answer = await days[type](service.queryPerformanceDay(payload));
  // A failed answer without data leaves the day empty, with no outcome beside it as months have.
  if (answer) putDay(type, answer.data ?? {}, put);
}

/** Loads the ranking of the staff member's department. Answers whether it is there. */
export async function getPerformanceRank(
  { payload }: { payload: RankRequest },
  { put, select }: Effects,
): Promise<boolean> {
  const { deptCode = '' } = select((state) => state.Common.userInfo);
  put({ type: 'StaffPerformance/setRankData', rankData: [] });
  // The department comes last, so it replaces one given in the payload.
  const answer = await KivLoading.during(() => ranks(service.queryPerformanceRank({ ...payload, deptCode })));
  if (answer?.success) put({ type: 'StaffPerformance/setRankData', rankData: listOf(answer.data) });
  // False for a dropped answer as well as for a failed one.
  return answer?.success ?? false;
}
