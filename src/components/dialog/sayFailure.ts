import { type MessageKey, t } from '#/i18n/i18n';
import { toast } from './KivToast';

type Answer = { success?: boolean; resCodeToMessage?: string } | null | undefined;

/** The gateway's own words. A success that lacks its data has none for that. */
const reasonIn = (answer: Answer) => (answer?.success ? '' : answer?.resCodeToMessage);

/** Why a call failed, in the gateway's own words where it has some. */
export const whyFailed = (answer: Answer, otherwise: MessageKey): string => reasonIn(answer) || t(otherwise);

/** Tells staff why a call failed. For an error of its own the gateway has no words; `otherwise` says something then. */
export function sayFailure(answer: Answer, otherwise: MessageKey = 'requestFailed', time?: number): void {
  toast(whyFailed(answer, otherwise), time);
}
