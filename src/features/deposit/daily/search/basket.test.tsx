/*
 * Checks two lifetimes around a deposit: its basket belongs to one sale and ends with the search
 * page, and its draft is kept from one search to the next. The first test plays an interrupted
 * sale, the second compares what is passed to the result page.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { interruptSale } from '#/features/session/waitingSales';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { BasketRows } from './BasketRows';
import SearchView from './SearchView';

const entry = { skuId: '1', skuName: '空调', selectNum: 1 };

test('what was typed or left below another deposit changes its own basket alone', () => {
  const app = freshApp();
  app.dispatch({ type: 'DepositSearchView/setProductBasket', payload: entry });
  // Keeps hold of the first sale, as `app` stands for the current one after the interruption;
  // `totals` reads both in that order.
  const own = app.getSale();
  const totals = () => [own, app].map(({ getState }) => getState().DepositSearchView.productBasket.total);
  const page = render(
    <SaleOfPage>
      <SearchView />
      <BasketRows />
    </SaleOfPage>,
  );
  const field = screen.getByRole('textbox', { name: t('chosenQuantity') });
  fireEvent.change(field, { target: { value: '3' } });
  interruptSale();
  app.dispatch({ type: 'DepositSearchView/setProductBasket', payload: { ...entry, skuId: '2' } });
  // The field loses focus only after the other sale has its own product, so a write to the current
  // sale would show up in the second total.
  fireEvent.blur(field);
  expect(totals()).toEqual([3, 1]);
  // Closing the page resets its own basket from 3 to 0, while the other sale keeps its 1.
  page.unmount();
  expect(totals()).toEqual([0, 1]);
});

test('what is written for a deposit outlives another search', () => {
  freshApp();
  playRouter('DepositSearchView');
  const push = vi.spyOn(Actions, 'push');
  render(<SearchView />);
  const field = screen.getByRole('searchbox');
  for (const value of ['空调', '水壶']) {
    fireEvent.change(field, { target: { value } });
    fireEvent.keyDown(field, { key: 'Enter' });
  }
  const [first, second] = push.mock.calls.map(([{ props }]) => props as { word: string; draft: object });
  expect([first?.word, second?.word]).toEqual(['空调', '水壶']);
  expect(first?.draft).toBeDefined();
  // `toBe` asks for the very same object, since an equal copy wouldn't carry over what the submit
  // page writes into it.
  expect(second?.draft).toBe(first?.draft);
});
