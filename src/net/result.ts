/**
 * What every service call resolves to; it never rejects.
 * `resCodeToMessage` is the text for the user; a refused verification and a gateway echo come without one.
 */
export interface ServiceResult<T = unknown> {
  success: boolean;
  code?: string | number;
  resCode?: string;
  message?: string;
  resCodeToMessage?: string;
  data?: T;
  [field: string]: unknown;
}

/** A call broke off before it went out, as when the host didn't sign it. */
export class NotSent extends Error {}

/**
 * Whether a call failed without being refused: the network was down, the gateway itself had an error, or what came
 * doesn't say whether the work is done.
 */
export const hasNoAnswer = ({ success, error }: ServiceResult): boolean =>
  !success && (error instanceof Error || (success !== false && !error));

/** Whether a call failed because the login is over. A dialog of its own says so and leads to the login page. */
export const isLoginOver = ({ success, error }: ServiceResult): boolean =>
  !success && Boolean(error) && !(error instanceof Error);
