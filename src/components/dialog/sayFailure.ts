import { type MessageKey, t } from '#/i18n/i18n';
import { toast } from './KivToast';

/**
 * Tells staff why a call failed, in the gateway's own words where it has some. An answer without any was told of
 * already, as by a dialog; `otherwise` says something all the same. A success that lacks its data has no words for that.
 */
export function sayFailure(
  answer: { success?: boolean; resCodeToMessage?: string } | null | undefined,
  otherwise?: MessageKey,
  time?: number,
): void {
  const reason = answer?.success ? '' : answer?.resCodeToMessage;
  const text = reason || (otherwise && t(otherwise));
  if (text) toast(text, time);
}
