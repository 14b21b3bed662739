/*
 * Drives useInformationFill through two cases in which an answer gets out of step with the sale it
 * belongs to. In the first, a save ends after its sale was put aside; in the second, a submission
 * gets through but its answer is lost. The played answers share local variables with the test, so
 * that what was written shows in what is asked for next.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivLoading } from '#/components/dialog/KivLoading';
import { t } from '#/i18n/i18n';
import { wait } from '#/shell/clock';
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
          // Stores the day only when the test calls this, so a load that came earlier would still
          // find none.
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
    // The sale is left before the save ends and resumed after chooseDay is through, so the load
    // inside chooseDay runs while the sale is aside.
    const sale = leaveSale();
    save?.();
    await chosen;
    resumeSale(sale);
  });
  expect(result.current.detail?.plannedCommenceDate).toBe('2026-12-28');
});

test('a sale that was submitted unseen is called submitted, though a size was typed before', async () => {
  playRouter('InformationFill');
  let isSubmitted = false;
  let isLineUp = true;
  // One empty product gets past hindranceOf, which wants goods somewhere in the batch; without it
  // nothing would be submitted.
  const orders = [{ provisionalCartProductDTOList: [{}] }];
  const { dispatch } = freshApp({
    answers: {
      'app.sch.stagingBatch.detail': {
        data: { batchCode: 'b', submitType: 'save', provisionalOrderResDTOList: orders },
      },
      'app.sch.stagingBatch.update': () => ({ success: !isSubmitted }),
      'app.sch.stagingBatch.submit'() {
        // The batch is taken although the caller only sees an error. The look-up fails as well
        // until the line is up again, so the first try can't find out.
        isSubmitted = true;
        isLineUp = false;
        throw new Error('no connection');
      },
      'app.sch.stagingBatch.query'() {
        if (!isLineUp) throw new Error('no connection');
        return { data: [{ batchCode: 'b', status: 3 }] };
      },
    },
  });
  dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'b' } });
  const { result } = renderHook(useInformationFill);
  await vi.waitFor(() => expect(result.current.detail).toBeDefined());
  // The first submit saves this size. After that updates are refused, so a second submit that sent
  // the size again would stop before reaching the look-up.
  act(() => result.current.type('totalArea', '90'));
  act(() => result.current.submit());
  await vi.waitFor(() => expect([isSubmitted, KivLoading.isLoading()]).toEqual([true, false]));
  isLineUp = true;
  await act(() => wait(20));
  act(() => result.current.submit());
  // The look-up tells no scene, so goOnWith takes the batch's own submitType, 'save', whose news
  // has this subtitle.
  await vi.waitFor(() => expect(result.current.news?.subtitle).toBe(t('contractSubmitSuccess')));
});
