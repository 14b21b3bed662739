/*
 * Plays the routes by hand to check how long the lines of a transfer application live: until the
 * last page that belongs to it is closed, or until they are filed. The second test also checks
 * that each sale keeps lines of its own.
 */
import { act, render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { interruptSale } from '#/features/session/waitingSales';
import { SaleOfPage } from '#/shell/SaleOfPage';
import SaleableListView from '../stock/SaleableListView';
import AddTransferView from './AddTransferView';
import { applyLines } from './applyLines';
import type { ApplyLine } from './transferRecords';

const FILE = 'app.stkMove.saveStkMoveItems';
const line = (outSkuId: string) => ({ outSkuId, applyQty: 1, transferType: 1 }) as ApplyLine;

test('from the list of stock one product after the other goes into an application, which ends with that list', () => {
  const app = freshApp();
  const routes = playRouter('home', 'SaleableList', 'AddTransfer') as string[];
  applyLines.add(line('1'));
  // The route goes before the page is unmounted, because what happens on closing depends on the
  // routes that are left.
  const close = (drawn: ReactNode) => {
    const page = render(drawn);
    routes.pop();
    page.unmount();
    return app.getState().TransferApplication.cart.length;
  };
  // With the list of stock still open the line stays, which gives 1; once that list is closed too
  // the cart is empty.
  expect([close(<AddTransferView />), close(<SaleableListView />)]).toEqual([1, 0]);
});

test('what is filed below another application is taken out of its own lines alone', async () => {
  // The answer is held back until `come` is called, so that the other application can begin while
  // this one is being filed.
  let come = () => {};
  const filed = new Promise<object>((done) => {
    come = () => done({ data: true });
  });
  const app = freshApp({ answers: { [FILE]: filed, 'app.store.getDetail': { data: { id: 1 } } } });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'guide', shopId: 1 } });
  const routes = playRouter('TransferApplication', 'AddTransfer');
  applyLines.add(line('1'));
  // Taken before the interruption: afterwards `app` reads the new sale, and `own` still reads the
  // old one.
  const own = app.getSale();
  const page = render(
    <SaleOfPage>
      <AddTransferView />
    </SaleOfPage>,
  );
  await press('提交');
  await vi.waitFor(() => expect(app.calls.some(({ functionId }) => functionId === FILE)).toBe(true));
  interruptSale();
  (routes as string[]).push('MessageCenter');
  applyLines.add(line('2'));
  const lines = () =>
    [own, app].map(({ getState }) => getState().TransferApplication.cart.map(({ outSkuId }) => outSkuId));
  await act(async () => come());
  await vi.waitFor(() => expect(lines()).toEqual([[], ['2']]));
  // Closing the page must not clear the lines of the other sale either.
  page.unmount();
  expect(lines()).toEqual([[], ['2']]);
});
