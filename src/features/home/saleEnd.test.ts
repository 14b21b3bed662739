/*
 * Checks when a sale ends and what is left of it in Common. A move that puts a home on top takes
 * the customer away, while another page keeps them; endSale itself has to leave no customer, scene
 * or region.
 */
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { serveCustomer } from '#/features/session/customer';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { endSale, endSalesAtHome } from './saleEnd';

it.each([
  ['HomeView', null],
  ['Workbenche', null],
  ['ProductCollection', 'customer'],
])('with %s on top again, the customer of the sale is %s', async (page, served) => {
  const { getState } = freshApp({ answers: { 'app.userInfo.getBasicInfoByPinWithMask': { data: {} } } });
  endSalesAtHome();
  serveCustomer({ pin: 'customer' });
  playRouter('HomeView', page);
  EventEmitter.emit(eventNameList.moved, undefined);
  // endSale doesn't wait for what it dispatches, so the customer may go only after emit has
  // returned.
  await vi.waitFor(() => expect(getState().Common.currentCpin).toBe(served));
});

// The rows take different branches of endSale: a scene is looked at first, and without scene and
// customer just the region is reset.
it.each<[string, 'customer' | null, 'contractSales' | '']>([
  ['a sale from a contract', 'customer', 'contractSales'],
  ['a region chosen for whoever would buy', null, ''],
])('nothing is left at home of %s', (_, currentCpin, salesScene) => {
  const { dispatch, getState } = freshApp();
  const payload = { currentCpin, salesScene, regionalAddress: { provinceName: '别处' } };
  dispatch({ type: 'Common/updateState', payload });
  endSale();
  const { Common } = getState();
  expect([Common.currentCpin, Common.salesScene, Common.regionalAddress.provinceName]).toEqual([null, '', undefined]);
});
