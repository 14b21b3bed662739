import { type MessageKey, t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';

/** What the effects of a talk answer: the data, or a text for the user. */
export type Outcome<T> =
  | { success: true; data: T; resCodeToMessage?: undefined }
  | { success: false; data?: undefined; resCodeToMessage: string };

export const refused = (text: string) => ({ success: false, resCodeToMessage: text }) as const;

/** Why a call failed, in the gateway's own words where it has some. */
export const reasonOf = (
  { success, resCodeToMessage, message }: Partial<ServiceResult>,
  otherwise: MessageKey,
): string => (!success && (resCodeToMessage || message)) || t(otherwise);

export const outcomeOf = <T>(answer: ServiceResult<T>, otherwise: MessageKey): Outcome<T> =>
  answer.success && answer.data ? { success: true, data: answer.data } : refused(reasonOf(answer, otherwise));
