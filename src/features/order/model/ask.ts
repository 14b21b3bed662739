import { toast } from '#/components/common/KivToast';
import { type MessageKey, t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { Questions } from './orderState';

type Topic = Exclude<keyof Questions, 'page'>;

/** Begins a question. What it gives tells whether the question is still the newest about its topic. */
export function ask(topic: Topic, { put, select }: Effects): () => boolean {
  const question = {};
  put({ type: 'OrderManage/setAsked', asked: { [topic]: question } });
  return () => select((s) => s.OrderManage.asked[topic]) === question;
}

/** Some failures have been said already and come without a text. */
export function sayFailure(
  { resCodeToMessage }: Pick<ServiceResult, 'resCodeToMessage'>,
  otherwise?: MessageKey,
): void {
  const text = resCodeToMessage || (otherwise && t(otherwise));
  if (text) toast(text);
}
