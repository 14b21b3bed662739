/*
 * Plays the whole checkout page against canned answers while the sale on the device changes. Each
 * test opens a checkout for one customer, takes that sale away or puts another customer in front,
 * and then checks what the first checkout does when it is back. The answers read variables of the
 * test when they are called, so a test changes what the server says by assigning to them between
 * leaving and resuming. That order matters: an assignment after the resumption could come too late
 * for the new settlement.
 */
import { CommonActions, createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { forgetCustomer, serveCustomer } from '#/features/session/customer';
import { OverlayHost } from '#/kit/Portal';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { getStore } from '#/shell/store';
import type { SettleRequest } from '../settlementRecords';
import OrderCheckoutView from './OrderCheckoutView';

const Stack = createNativeStackNavigator();
/**
 * The pin is part of the name, so the text on the screen tells whose settlement a page shows.
 */
const goodsOf = (userPin: string, more = {}) => ({
  productType: 1,
  product: { id: '1', skuId: '1', name: `goods of ${userPin}`, num: 1, ...more },
});

it.each([
  ['its own goods, when its customer is served again', true],
  ['nothing to sell to nobody', false],
])('a checkout below that of another customer comes back with %s', async (_, isResumed) => {
  // The settlement echoes the pin it was asked for, so goods of the wrong customer would show up
  // by name.
  const { leaveSale, resumeSale } = freshApp({
    answers: {
      'app.userInfo.getBasicInfoByPinWithMask': ({ pin }: { pin: string }) => ({ data: { pin } }),
      'app.cart.address.queryAddress': { data: {} },
      'app.cart.settle.clearOrder': {},
      'app.cart.settle.getOrderCheck': ({ userPin }: SettleRequest) => ({
        data: { settleId: userPin, cartVO: { productInfos: [goodsOf(userPin)] } },
      }),
    },
  });
  playRouter('Home', 'OrderCheckout');
  // Replaced so that a checkout closing itself is counted without moving the navigator. The test's
  // own way back goes through the navigation container and doesn't count.
  const pop = vi.spyOn(Actions, 'pop').mockReturnValue();
  serveCustomer({ pin: 'anna' });
  const navigation = createNavigationContainerRef();
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'Home' }, { name: 'Checkout' }] }}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Checkout">
          {() => (
            <SaleOfPage>
              <OrderCheckoutView />
            </SaleOfPage>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText('goods of anna');

  // Only a sale that was left can be resumed. In the other case it stays undefined, and the
  // customer is forgotten after the way back.
  const sale = isResumed ? leaveSale() : undefined;
  serveCustomer({ pin: 'ben' });
  // PUSH puts a second Checkout above the first. Navigating to the name could stay on the page
  // that is already open.
  act(() => navigation.dispatch({ type: 'PUSH', payload: { name: 'Checkout' } }));
  await screen.findAllByText('goods of ben');
  act(() => navigation.dispatch(CommonActions.goBack()));
  if (sale) act(() => resumeSale(sale));
  else forgetCustomer();
  if (isResumed) await screen.findByText('goods of anna');
  else await vi.waitFor(() => expect(pop).toHaveBeenCalledOnce());
  // Covers the whole test: a resumed checkout must not have closed itself at any point, the other
  // one exactly once.
  expect(pop.mock.calls.length).toBe(isResumed ? 0 : 1);
});

it('a checkout whose goods another sale has unticked says that the cart has changed, not that they are sold out', async () => {
  // Served by reference to the variable, so the refusal assigned below reaches the request that
  // follows the resumption.
  let answer: object = { data: { settleId: 'S1', cartVO: { productInfos: [goodsOf('anna')] } } };
  const { leaveSale, resumeSale } = freshApp({
    answers: {
      'app.userInfo.getBasicInfoByPinWithMask': ({ pin }: { pin: string }) => ({ data: { pin } }),
      'app.cart.address.queryAddress': { data: {} },
      'app.cart.settle.getOrderCheck': () => answer,
    },
  });
  playRouter('Home', 'OrderCheckout');
  serveCustomer({ pin: 'anna' });
  render(
    <SaleOfPage>
      <OrderCheckoutView from="productCart" callBack={() => {}} />
      <OverlayHost />
    </SaleOfPage>,
  );
  await screen.findByText('goods of anna');
  const sale = await act(async () => leaveSale());
  answer = { success: false, code: '80000101', message: 'nothing ticked' };
  act(() => resumeSale(sale));
  // Waiting for this message comes first. Before it is there, the check for the sold-out text
  // would pass without proving anything.
  await screen.findByText(/^购物车已变化/);
  expect(screen.queryByText(/缺货/)).toBeNull();
});

// Three moments at which an order can be interrupted: with a question open, with the press waiting
// for a refresh, and with the terms still being fetched. In each, the price goes from 100 to 120
// while the sale is away, and the old press must not lead to an order.
it.each(['question', 'press', 'look for terms'])('a %s before another sale makes no order after it', async (last) => {
  let totalPayPrice = 100;
  let answered: Promise<void> | undefined;
  let arrive = () => {};
  // Makes a new gate that holds an answer back until arrive is called. Before the first call,
  // answered is undefined and awaiting it holds nothing up, so the first settlement loads freely.
  const wait = () => {
    answered = new Promise((done) => {
      arrive = done;
    });
  };
  // The service line is there for the terms case alone, the special map below for the question
  // case, so each run meets just its own obstacle.
  const serviceSkuList = last === 'look for terms' ? [{ id: 's', skuId: 's', num: 1, serviceType: 1 }] : [];
  const skuBasicSpecialMap = { 1: { shipmentSelect: '0' } };
  const { leaveSale, resumeSale, calls } = freshApp({
    answers: {
      'app.userInfo.getBasicInfoByPinWithMask': ({ pin }: { pin: string }) => ({ data: { pin } }),
      'app.cart.address.queryAddress': { data: {} },
      'app.cart.settle.getValidAgreementInfo': async () => {
        wait();
        await answered;
        return { data: { version: 'v1', agreementBody: '服务条款' } };
      },
      'app.cart.settle.getOrderCheck': async () => {
        // The answer is built after the gate opens, so a request sent at 100 still reports 120 if
        // the price has changed meanwhile.
        if (last === 'press') await answered;
        return {
          data: {
            settleId: `S${totalPayPrice}`,
            totalPayPrice,
            shipmentTypeSet: [0],
            skuBasicSpecialMap: last === 'question' ? skuBasicSpecialMap : {},
            cartVO: { productInfos: [goodsOf('anna', { serviceSkuList })] },
          },
        };
      },
    },
  });
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'T4' };
  playRouter('Home', 'OrderCheckout');
  serveCustomer({ pin: 'anna' });
  render(
    <SaleOfPage>
      <OrderCheckoutView />
      <OverlayHost />
    </SaleOfPage>,
  );
  await screen.findByText('goods of anna');
  if (last === 'press') {
    // Whatever is under way is waited for first.
    wait();
    // Not awaited: the gate keeps this refresh under way, and the press below has to meet it
    // unfinished.
    void getStore().dispatch({ type: 'orderCheck/refreshOrderCheck', params: {} as SettleRequest });
  }
  await press('提交订单');
  if (last === 'question') await screen.findByText(/^自提商品/);
  const sale = await act(async () => leaveSale());
  totalPayPrice = 120;
  act(() => resumeSale(sale));
  // Opens the gate after the sale is back, so the delayed work ends in the resumed sale. In the
  // question case no gate was made and this does nothing.
  arrive();
  await vi.waitFor(() => expect(sale.getState().orderCheck.orderCheck?.totalPayPrice).toBe(120));
  // A dialog may or may not be left over. If one is, confirming it must not make the order either.
  const confirm = screen.queryByText('确定');
  if (confirm) await press(confirm);
  // Nothing can be awaited for an order that should not come, so a few pauses give late work its
  // chance before the calls are checked.
  for (let step = 0; step < 4; step++) await pause();
  expect(calls.filter(({ functionId }) => functionId.includes('submitOrder'))).toEqual([]);
  for (const question of [/^自提商品/, '服务条款']) expect(screen.queryByText(question)).toBeNull();
});
