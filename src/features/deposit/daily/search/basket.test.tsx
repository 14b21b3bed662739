import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { interruptSale } from '#/features/session/shared/waitingSales';
import { t } from '#/i18n/i18n';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { BasketRows } from './BasketRows';
import SearchView from './SearchView';

const entry = { skuId: '1', skuName: '空调', selectNum: 1 };

test('what was typed or left below another deposit changes its own basket alone', () => {
  const app = freshApp();
  app.dispatch({ type: 'DepositSearchView/setProductBasket', payload: entry });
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
  fireEvent.blur(field);
  expect(totals()).toEqual([3, 1]);
  page.unmount();
  expect(totals()).toEqual([0, 1]);
});
