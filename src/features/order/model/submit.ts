import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { type MessageKey, t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';

export interface Submission {
  callback?: (answer: ServiceResult) => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** What the user has asked for is done, or why it isn't. */
export async function submit(
  call: () => Promise<ServiceResult>,
  done: MessageKey,
  failed: MessageKey,
  { callback, finishCallback }: Submission,
): Promise<void> {
  try {
    const answer = await KivLoading.during(call);
    if (!answer.success) return sayFailure(answer, failed);
    toast(t(done));
    callback?.(answer);
  } finally {
    finishCallback?.();
  }
}
