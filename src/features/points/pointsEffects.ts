/*
 * Carries out the writes of the points screens and reports how they ended. Each effect goes
 * through `work`, which covers the screen and then either calls back or tells the failure; the
 * promise itself yields nothing. Inside it, `writeOnce` gets the write together with a `look` that
 * reads the records back and an `isDone` that recognises the write among them.
 */
import dayjs from 'dayjs';
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { FLOW_TYPE_DEDUCT, wasAppealed } from './constants';
import { MONTH_KEY_ALL } from './monthKey';
import { dayEnd, dayStart } from './period';
import type { Appeal, Booking, Deduction, Grant, PointsRecord } from './pointsRecords';
import * as service from './pointsService';

interface Work<P> {
  params: P;
  successCallBack?: () => void;
}

/** Covers the screen while something is done, and says why it wasn't. */
async function work<P>({ successCallBack }: Work<P>, write: () => Promise<ServiceResult>): Promise<void> {
  const answer = await KivLoading.during(write);
  // Runs only on success, so a screen can close itself here and stay open, with its input, after a
  // failure.
  if (answer.success) successCallBack?.();
  else sayFailure(answer, 'callFailed');
}

type Records = ServiceResult<{ content?: readonly PointsRecord[] | null }>;

/** Looks for what a form has booked among the store's latest records. */
const bookOnce = <B extends Booking>(
  params: B,
  write: (params: B) => Promise<ServiceResult>,
  latest: (period: { startTime: string; endTime: string }) => Promise<Records>,
) =>
  writeOnce<unknown, Records['data']>({
    place: `points ${params.bookingNo}`,
    content: params,
    write: () => write(params),
    // Yesterday is included so that a form sent just before midnight is still found after it: on 2
    // March this covers 1 March 00:00:00 to 2 March 23:59:59.
    look: () => latest({ startTime: dayStart(dayjs().subtract(1, 'day')), endTime: dayEnd(dayjs()) }),
    // The booking number identifies the form, so an equal grant to the same colleague from another
    // form doesn't count.
    isDone: ({ data }) => data?.content?.some(({ bookingNo }) => bookingNo === params.bookingNo),
  });

export const grantPoints = (action: Work<Grant>): Promise<void> =>
  work(action, () =>
    bookOnce(action.params, service.grantPoints, (period) =>
      service.queryIssueRecords({ ...period, detailCodes: [] }, 0),
    ),
  );

export const deductCreate = (action: Work<Deduction>): Promise<void> =>
  work(action, () => bookOnce(action.params, service.deductCreate, (period) => service.queryDeductRecords(period, 0)));

/** Finds one of the staff member's own deductions, however far back it stands. */
async function findDeduction(flowId: string): Promise<ServiceResult<PointsRecord>> {
  // Ends at the record, at a failed answer or at the last page. Without the record `data` is
  // undefined, whatever the page held.
  for (let page = 0; ; page++) {
    const answer = await service.queryOwnRecords({ flowType: FLOW_TYPE_DEDUCT, monthKey: MONTH_KEY_ALL }, page);
    const found = answer.data?.content?.find((record) => record.flowId === flowId);
    if (found || !answer.success || answer.data?.last) return { ...answer, data: found };
  }
}

export const appealPoints = (action: Work<Appeal>): Promise<void> =>
  work(action, () =>
    writeOnce({
      place: `appeal ${action.params.flowId}`,
      content: action.params,
      write: () => service.appealPoints(action.params),
      look: () => findDeduction(action.params.flowId),
      // A deduction that wasn't found counts as not appealed.
      isDone: ({ data }) => data && wasAppealed(data),
    }),
  );

export const confirmBasicOperation = (action: Work<{ summaryCode: string }>): Promise<void> =>
  work(action, () =>
    writeOnce({
      place: `basic operation ${action.params.summaryCode}`,
      write: () => service.confirmBasicOperation(action.params),
      look: service.queryBasicOperationList,
      isDone: ({ data }) =>
        data?.list?.some(
          ({ summaryCode, isConfirmed }) => summaryCode === action.params.summaryCode && isConfirmed === 1,
        ),
    }),
  );
