/*
 * Checks that a quotation which arrives after another approval was opened is dropped, and that
 * opening another approval clears what was loaded. The answer for the quotation is held back by
 * hand, so that the order of events is fixed.
 */
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';

test('what comes late of the approval before is not taken for a part of this one', async () => {
  // Each request for a quotation leaves its resolver here and hangs until the test calls it.
  const late: Array<() => void> = [];
  const { dispatch, getState } = freshApp({
    answers: {
      'app.workFlow.queryWorkFlowInfo': ({ keyWord }: { keyWord: string }) => ({
        data: { flowInstanceInfo: { instanceId: keyWord } },
      }),
      'app.ordering.provisionalOrder.getDetail': async () => {
        await new Promise<void>((resolve) => late.push(resolve));
        return { data: { orderCode: 'BJ1' } };
      },
    },
  });
  const state = () => getState().ExamineAndApproveCommision;
  const open = (keyWord: string) => dispatch({ type: 'ExamineAndApproveCommision/getApplyList', payload: { keyWord } });
  const loadOrder = () =>
    dispatch({
      type: 'ExamineAndApproveCommision/getProvisionalOrderDetail',
      payload: { processDTO: { processId: '1', processType: 0 } },
    });
  await open('1');
  const order = loadOrder();
  // Without this wait the resolver might not exist yet; late[0]?.() would then do nothing and the
  // order would never finish.
  await vi.waitFor(() => expect(late).toHaveLength(1));
  await open('2');
  late[0]?.();
  await order;
  expect([state().applyList.instanceId, state().orderInfo]).toEqual(['2', {}]);
  // Asked for while "2" is open and answered while it still is, so this one is kept.
  const again = loadOrder();
  await vi.waitFor(() => expect(late).toHaveLength(2));
  late[1]?.();
  await again;
  expect(state().orderInfo.orderCode).toBe('BJ1');
  await open('1');
  expect(state().orderInfo).toEqual({});
});
