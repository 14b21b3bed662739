import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { useInformationFill } from './useInformationFill';

test('a day that is saved only after a notice has put the sale aside shows when staff are back', async () => {
  playRouter('InformationFill');
  let plannedCommenceDate = '';
  let save: (() => void) | undefined;
  const { dispatch, leaveSale, resumeSale } = freshApp({
    answers: {
      'app.sch.stagingBatch.detail': () => ({ data: { batchCode: 'b', plannedCommenceDate } }),
      'app.sch.stagingBatch.update': (change: { plannedCommenceDate: string }) =>
        new Promise<object>((resolve) => {
          save = () => {
            ({ plannedCommenceDate } = change);
            resolve({});
          };
        }),
    },
  });
  dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'b' } });
  const { result } = renderHook(useInformationFill, { wrapper: SaleOfPage });
  await vi.waitFor(() => expect(result.current.detail).toBeDefined());
  await act(async () => {
    const chosen = result.current.chooseDay('2026-12-28');
    await vi.waitFor(() => expect(save).toBeDefined());
    const sale = leaveSale();
    save?.();
    await chosen;
    resumeSale(sale);
  });
  expect(result.current.detail?.plannedCommenceDate).toBe('2026-12-28');
});
