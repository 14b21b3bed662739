import type { Effects } from '#/shell/store';
import type { Questions } from './orderState';

type Topic = Exclude<keyof Questions, 'page'>;

/** Begins a question. What it gives tells whether the question is still the newest about its topic. */
export function ask(topic: Topic, { put, select }: Effects): () => boolean {
  const question = {};
  put({ type: 'OrderManage/setAsked', asked: { [topic]: question } });
  return () => select((s) => s.OrderManage.asked[topic]) === question;
}
