import { KivLoading } from '#/components/common/KivLoading';
import { sayFailure } from '#/components/common/sayFailure';
import type { ServiceResult } from '#/net/result';
import type { OrderLine, SalesDay, SalesMonth } from './salesService';
import * as service from './salesService';

interface Question<P, T> {
  payload: P;
  successCallback?: (data: T) => void;
  failCallback?: () => void;
}
type Payload<S extends (params: never) => unknown> = Parameters<S>[0];

function tell<T>({ successCallback, failCallback }: Question<unknown, T>, answer: ServiceResult, data: T): void {
  if (answer.success) {
    successCallback?.(data);
    return;
  }
  sayFailure(answer, 'queryFailed');
  failCallback?.();
}

/** The newest day first; one without a date stands last. */
const newestFirst = (days: readonly SalesDay[]) =>
  [...days].sort((a, b) => (b.businessDate ?? '').localeCompare(a.businessDate ?? ''));

export async function getStaffMonthGroup(
  question: Question<Payload<typeof service.queryStaffMonthGroup>, SalesMonth>,
): Promise<void> {
  const answer = await service.queryStaffMonthGroup(question.payload);
  tell(question, answer, answer.data ?? {});
}

export async function getStaffDayGroup(
  question: Question<Payload<typeof service.queryStaffDayGroup>, readonly SalesDay[]>,
): Promise<void> {
  const answer = await service.queryStaffDayGroup(question.payload);
  tell(question, answer, newestFirst(answer.data ?? []));
}

export async function getStaffDayGroupDetail(
  question: Question<Payload<typeof service.queryStaffDayGroupDetail>, readonly OrderLine[]>,
): Promise<void> {
  const answer = await KivLoading.during(() => service.queryStaffDayGroupDetail(question.payload));
  tell(question, answer, answer.data ?? []);
}
