/*
 * Runs both effects of the agent's model against prepared answers, and checks the callback, the
 * returned value and the messages shown.
 */
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';

const feedBack = { traceId: 't1', reqId: 'r1', up: 1, down: 0 } as const;

// `handedOver` lists the callback's arguments call by call: the data first, then `true` for the
// feedback. Without data neither effect calls back, and each shows one message, hence 2.
test.each([
  ['an answer', { data: { name: 'agent' } }, [[{ name: 'agent' }], [true]], 0],
  ['no data', { data: null }, [], 2],
])('who asks the agent gets %s, or reads why not', async (_, body, handedOver, said) => {
  const toasts = vi.spyOn(KivToast, 'showString').mockReturnValue();
  const app = freshApp({ answers: { 'app.mirek.info': body, 'app.mirek.feedback': body } });
  const callBack = vi.fn();
  const info = await app.dispatch({ type: 'MirekMiniApp/getAIBaseInfo', callBack });
  await app.dispatch({ type: 'MirekMiniApp/aiFeedBack', params: feedBack, callBack });
  expect(callBack.mock.calls).toEqual(handedOver);
  expect(info).toEqual(handedOver[0]?.[0]);
  expect(toasts.mock.calls.filter(([text]) => text).length).toBe(said);
  expect(app.calls.map(({ functionId }) => functionId)).toEqual(['app.mirek.info', 'app.mirek.feedback']);
});
