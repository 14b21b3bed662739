/*
 * Answers questions about sales through the callbacks that come with them and stores nothing. Each
 * effect sends its payload to the service and hands the promise to one shared function, which
 * reads the data into the form the caller expects. That function handles refused answers and
 * thrown errors itself.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { handleCatchError } from '#/net/errors';
import type { ServiceResult } from '#/net/result';
import { listOf } from '#/shell/utils/records';
import type { OrderLine, SalesDay, SalesMonth } from './salesService';
import * as service from './salesService';

interface Question<P, T> {
  payload: P;
  successCallback?: (data: T) => void;
  failCallback?: () => void;
}
/**
 * With `never` as its parameter, the constraint accepts a function whatever its parameter type is.
 */
type Payload<S extends (params: never) => unknown> = Parameters<S>[0];

/** Whatever goes wrong, the one who asked hears of it. */
async function tell<A, T>(
  { successCallback, failCallback }: Question<unknown, T>,
  asking: Promise<ServiceResult<A>>,
  read: (data: A | undefined) => T,
): Promise<void> {
  try {
    const answer = await asking;
    if (answer.success) {
      // This runs inside the try, so an error thrown while reading the data or in the callback
      // also leads to `failCallback`.
      successCallback?.(read(answer.data));
      return;
    }
    sayFailure(answer, 'queryFailed');
  } catch (error) {
    handleCatchError('SalesPerformance', error);
  }
  // Reached after a refused answer and after a caught error alike; the return above keeps it from
  // following a success.
  failCallback?.();
}

/** The newest day first; one without a date stands last. */
const newestFirst = (days: readonly SalesDay[]) =>
  [...days].sort((a, b) => (b.businessDate ?? '').localeCompare(a.businessDate ?? ''));

export const getStaffMonthGroup = (
  question: Question<Payload<typeof service.queryStaffMonthGroup>, SalesMonth>,
): Promise<void> => tell(question, service.queryStaffMonthGroup(question.payload), (month) => month ?? {});

export const getStaffDayGroup = (
  question: Question<Payload<typeof service.queryStaffDayGroup>, readonly SalesDay[]>,
): Promise<void> => tell(question, service.queryStaffDayGroup(question.payload), (days) => newestFirst(listOf(days)));

/**
 * The loading display spans the request, which is why it gets a function that starts it and not a
 * promise already under way.
 */
export const getStaffDayGroupDetail = (
  question: Question<Payload<typeof service.queryStaffDayGroupDetail>, readonly OrderLine[]>,
): Promise<void> =>
  tell(
    question,
    KivLoading.during(() => service.queryStaffDayGroupDetail(question.payload)),
    listOf,
  );
