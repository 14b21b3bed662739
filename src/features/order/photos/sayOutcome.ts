import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { MessageKey } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import type { RefusedChecks } from './photoService';
import type { Storing } from './storePhoto';

/** What follows once the screen is free again. */
type Next = (() => unknown) | undefined;

/**
 * Works on a photo, with the screen covered. Whoever holds the next photo back until `finishCallback` has waited for
 * everything: also for a binding that `callBack` begins.
 */
export async function withPhoto(finishCallback: (() => void) | undefined, work: () => Promise<Next>): Promise<void> {
  try {
    const next = await KivLoading.during(work);
    await next?.();
  } finally {
    finishCallback?.();
  }
}

/** The photo in storage; without one the user knows why. */
export function storedOr({ photo, failure }: Storing, otherwise: MessageKey) {
  if (!photo) sayFailure(failure, otherwise);
  return photo;
}

/** Tells what became of a binding, and whether it is done. */
export function sayBound(answer: ServiceResult, done: string, otherwise: MessageKey): boolean {
  if (answer.success) toast(done);
  else sayFailure(answer, otherwise);
  return answer.success;
}

interface Verdict {
  isFine: boolean;
  /** Why it was refused. */
  message: string;
  /** Goes into the binding of a photo that the user binds all the same. */
  flag: { validFlag?: string };
}

interface Excuses {
  resCode: readonly string[];
  code?: string;
}

/**
 * What the check of a photo comes to: it is fine, or the user may decide against the check. A refusal that is final
 * gives nothing; the user is told.
 */
export function verdictOn(answer: ServiceResult<RefusedChecks>, excuses: Excuses): Verdict | undefined {
  const { success, code, resCode = '', resCodeToMessage: message = '', data } = answer;
  if (success) return { isFine: true, message, flag: {} };
  if (excuses.resCode.includes(resCode) || (excuses.code !== undefined && excuses.code === String(code))) {
    const flag = Array.isArray(data) ? { validFlag: data.map((check) => check.code).join(',') } : {};
    return { isFine: false, message, flag };
  }
  if (message) toast(message, 4000);
  return undefined;
}
