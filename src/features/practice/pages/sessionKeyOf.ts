import type { Outcome } from '../talk/outcome';

/** The key of a session that has just begun. Without one it fails, with a text for the staff member. */
export function sessionKeyOf(answer: Outcome<{ sessionKey?: string }> | undefined, failure: string): string {
  const sessionKey = answer?.success && answer.data?.sessionKey;
  if (sessionKey) return sessionKey;
  throw new Error((!answer?.success && answer?.resCodeToMessage) || failure);
}
