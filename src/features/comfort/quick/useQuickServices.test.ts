/*
 * Runs the settlement hook against played answers and a played router, and checks what is sent,
 * said and shown and where staff end up. `settle` plays one whole press for the plain cases; the
 * other tests build their own app, because they change the answers midway or switch between sales.
 * Their closures stand for the server's state, so a request can take effect there although its
 * answer is an error.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { startInvoice } from '#/features/checkout/model/invoice';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { handleInvoiceInfo } from '../serviceOrders/serviceInvoice';
import { useQuickServices } from './useQuickServices';

const SUBMIT = 'app.sch.serviceProduct.submit';
const address = { addressId: '5', provinceId: 1 };

/** Presses twice, and tells what was said, what was sent, and where staff stand afterwards. */
async function settle(price: number | null, addressId = '5', onSubmit = () => {}) {
  const routes = playRouter('ProductCartForQuick', 'QuickServicesOrderCheckout');
  const said = vi.spyOn(KivToast, 'showString');
  // Spying again on the same method gives the same spy with its earlier calls, and one test
  // settles twice. Without this the first message would pass for the second one's.
  said.mockClear();
  // Listed against the order of their categories, 3 before 1, so that only the hook's sorting can
  // bring `early` to the front.
  const serviceProductItemDTOList = [
    { productCode: 'late', category: 3, price: 1, quantity: 1 },
    { productCode: 'early', category: 1, price, quantity: 1 },
  ];
  const { dispatch, calls } = freshApp({
    answers: {
      'app.sch.serviceProduct.query': { data: { serviceProductItemDTOList, addressId } },
      'app.cart.address.queryAddress': { data: { addressList: [address] } },
      'app.sch.stagingBatch.check': {},
      [SUBMIT]() {
        onSubmit();
        return {};
      },
    },
  });
  dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'b' } });
  const { result } = renderHook(useQuickServices);
  // Waits for the address too, or for the services alone when none is expected; a press that comes
  // sooner would be refused for the wrong reason.
  await vi.waitFor(() =>
    expect([result.current.services.length, Boolean(result.current.address)]).toEqual([2, addressId !== '']),
  );
  const invoice = handleInvoiceInfo(startInvoice);
  // Both presses come in the same tick, before the first could have rendered anything. The wait
  // then ends with either a message or a submission, as a refused press sends nothing.
  await act(async () => {
    result.current.confirm(invoice);
    result.current.confirm(invoice);
    await vi.waitFor(() =>
      expect(said.mock.lastCall || calls.some(({ functionId }) => functionId === SUBMIT)).toBeTruthy(),
    );
    // What its answer leads to.
    await wait(50);
  });
  const sent = calls.filter(({ functionId }) => functionId === SUBMIT).map(({ params }) => params);
  // Copied, because the played router goes on changing its list.
  return { said: said.mock.lastCall?.[0], sent, routes: [...routes] };
}

// The settlement is gone from the routes and not merely covered, so going back from the order
// leads to the cart.
test('services are ordered once, in the order on show, and nobody goes back to their settlement', async () => {
  const { sent, routes } = await settle(2);
  expect(sent).toMatchObject([
    { batchCode: 'b', serviceProductItemDTOList: [{ productCode: 'early' }, { productCode: 'late' }] },
  ]);
  expect(routes).toEqual(['ProductCartForQuick', 'InformationFill']);
});

// Each call lacks one thing: first a price, with null for one of the two services, then the
// address. The message tells which check stopped it.
test('nothing is ordered without a price or an address', async () => {
  expect(await settle(null)).toMatchObject({ said: t('serviceWithoutPrice'), sent: [] });
  expect(await settle(2, '')).toMatchObject({ said: t('selectDeliveryAddressFirst'), sent: [] });
});

// Two hooks live at once, each within its own `SaleOfPage`, while the store holds a single current
// sale. The service's code carries its batch, so a mix-up would show in the list.
test("a settlement shows its own customer's services, also below another one, and asks anew when it goes on", async () => {
  playRouter('QuickServicesOrderCheckout');
  const { calls, dispatch, leaveSale, resumeSale } = freshApp({
    answers: {
      'app.sch.serviceProduct.query': ({ batchCode }: { batchCode: string }) => ({
        data: { serviceProductItemDTOList: [{ productCode: `of ${batchCode}`, price: 1 }] },
      }),
    },
  });
  const serve = (batchCode: string) =>
    act(async () => dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode } }));
  await serve('b');
  const below = renderHook(useQuickServices, { wrapper: SaleOfPage });
  const shown = () => below.result.current.services.map(({ productCode }) => productCode);
  await vi.waitFor(() => expect(shown()).toEqual(['of b']));
  // A message has opened the sale of somebody else.
  const sale = leaveSale();
  await serve('other');
  const above = renderHook(useQuickServices, { wrapper: SaleOfPage });
  await vi.waitFor(() => expect(above.result.current.services).toHaveLength(1));
  // The sale above has loaded by now, and the settlement below must not have taken over its
  // services.
  expect(shown()).toEqual(['of b']);
  above.unmount();
  // Emptied so that just the requests made after the sale goes on are compared.
  calls.length = 0;
  act(() => resumeSale(sale));
  await vi.waitFor(() => expect(calls).toMatchObject([{ params: { batchCode: 'b' } }]));
  expect(shown()).toEqual(['of b']);
});

// Plays an order that takes effect without an answer, then a second settlement of the same batch
// that finds nothing left, and a third that is empty with no doubt about any order.
test('services that were ordered unseen are looked for where their order stands', async () => {
  const routes = playRouter('ProductCartForQuick', 'QuickServicesOrderCheckout');
  let isDown = false;
  let services: object[] = [{ productCode: 'a', price: 1, quantity: 1 }];
  const { dispatch, calls } = freshApp({
    answers: {
      'app.sch.serviceProduct.query'() {
        if (isDown) throw new Error('no connection');
        return { data: { serviceProductItemDTOList: services, addressId: '5' } };
      },
      'app.cart.address.queryAddress': { data: { addressList: [address] } },
      'app.sch.stagingBatch.check': {},
      // The order goes through, as the cart is empty afterwards, but the connection is lost from
      // here on. Looking for the outcome fails as well, which leaves the batch noted as unseen.
      [SUBMIT]() {
        isDown = true;
        services = [];
        throw new Error('no connection');
      },
    },
  });
  dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'b' } });
  const first = renderHook(useQuickServices);
  await vi.waitFor(() => expect(first.result.current.address).toBeTruthy());
  act(() => first.result.current.confirm(handleInvoiceInfo(startInvoice)));
  // Set by the reload that follows the lost order, so by now the submission has run to its end.
  await vi.waitFor(() => expect(first.result.current.hasFailed).toBe(true));
  first.unmount();
  Actions.pop();
  // With the connection back, the next settlement gets an empty list and must lead on to the order
  // by itself.
  isDown = false;
  Actions.push({ routeName: 'QuickServicesOrderCheckout' });
  renderHook(useQuickServices);
  await vi.waitFor(() => expect(routes).toEqual(['ProductCartForQuick', 'InformationFill']));
  expect(calls.filter(({ functionId }) => functionId === SUBMIT)).toHaveLength(1);
  // The next settlement may be empty for another reason.
  Actions.push({ routeName: 'QuickServicesOrderCheckout' });
  // The first answer has used up the note on this batch, so the same empty list now leaves staff
  // on the settlement.
  const { result } = renderHook(useQuickServices);
  await vi.waitFor(() => expect(result.current.isLoaded).toBe(true));
  expect(routes.at(-1)).toBe('QuickServicesOrderCheckout');
});

// Another page is pushed while the order is being sent. Its success may still close the
// settlement, but must not put the order's page on top.
test('whoever has gone on meanwhile stays there', async () => {
  const { routes } = await settle(2, '5', () => Actions.push({ routeName: 'Setting' }));
  expect(routes.at(-1)).toBe('Setting');
});

test('services and their prices are asked for anew when their sale goes on after another one', async () => {
  playRouter('QuickServicesOrderCheckout');
  // Goes up with every query, so the price on show tells how many times the services were asked
  // for.
  let price = 1;
  const { dispatch, leaveSale, resumeSale } = freshApp({
    answers: {
      'app.sch.serviceProduct.query': () => ({
        data: { serviceProductItemDTOList: [{ productCode: 'a', price: price++ }] },
      }),
    },
  });
  dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'b' } });
  const { result } = renderHook(useQuickServices, { wrapper: SaleOfPage });
  const shown = () => result.current.services.map((service) => service.price);
  await vi.waitFor(() => expect(shown()).toEqual([1]));
  const sale = leaveSale();
  // Lets pending work finish, to show that leaving the sale alone asks for nothing: the price is
  // still 1. Going on with it makes it 2.
  await act(async () => {});
  expect(shown()).toEqual([1]);
  await act(async () => resumeSale(sale));
  await vi.waitFor(() => expect(shown()).toEqual([2]));
});

// The change is stored before its answer fails, so the old address would stay on show if the hook
// trusted the error. The address query gives back the id that it was asked for, which makes 6
// appear only after a reload.
test('an address whose change went through unseen is the one that shows', async () => {
  playRouter('QuickServicesOrderCheckout');
  let addressId = '5';
  const { dispatch } = freshApp({
    answers: {
      'app.sch.serviceProduct.query': () => ({ data: { serviceProductItemDTOList: [], addressId } }),
      'app.cart.address.queryAddress': (asked: { addressId: string }) => ({ data: { addressList: [asked] } }),
      'app.sch.stagingBatch.update'(change: { addressId: string }) {
        ({ addressId } = change);
        throw new Error('no connection');
      },
    },
  });
  dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'b' } });
  // The address list isn't opened; its `changeCallBack` is taken from the pushed props and called
  // as if an address had been chosen there.
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  const { result } = renderHook(useQuickServices);
  await vi.waitFor(() => expect(result.current.address?.addressId).toBe('5'));
  result.current.addressPress?.();
  const props = push.mock.lastCall?.[0].props as { changeCallBack?: (chosen: object) => Promise<void> } | undefined;
  await act(async () => props?.changeCallBack?.({ addressId: '6' }));
  await vi.waitFor(() => expect(result.current.address?.addressId).toBe('6'));
});
