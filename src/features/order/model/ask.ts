import type { Effects } from '#/shell/store';
import type { OrderModel, Questions } from './orderState';

type Topic = Exclude<keyof Questions, 'page'>;

/** Begins a question. What it gives tells whether the question is still the newest about its topic. */
export function ask(topic: Topic, { put, select }: Effects, model: OrderModel = 'OrderManage'): () => boolean {
  const question = {};
  put({ type: `${model}/setAsked` as const, asked: { [topic]: question } });
  return () => select((s) => s[model].asked[topic]) === question;
}
