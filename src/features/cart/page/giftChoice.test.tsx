/*
 * Plays a choice of gifts on the screen for both carts: fill the store, press, confirm, then
 * compare the one request that goes out. The unusable goods and currentManSuit are put into the
 * store before the view is rendered.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import type { CartManSuit } from '../cartRecords';
import CartAddGiftView from './CartAddGiftView';

const giftOf = (skuId: string, giftSelectState = 1) => ({ skuId, name: `gift ${skuId}`, num: 1, giftSelectState });
const item = (skuId: string, itemType: number) => ({ skuId, itemType, name: `gift ${skuId}` });
const manGifts = [giftOf('1', 2), giftOf('2'), giftOf('3'), giftOf('4', 3), giftOf('5', 2)];

// Gifts 1 and 5 start as chosen, but 5 is unusable and is left out of what is sent. With giftNum 1
// a press on 2 replaces 1; with giftNum 2 the press on 3 comes to nothing, as 1 and 2 fill it. A
// newManPromotionId turns itemType 3 into 6.
test.each<[string, CartManSuit, string[], object[]]>([
  ['ProductCart', { giftNum: 1, promotionId: 7 }, ['2'], [item('2', 3)]],
  ['ProductCart', { newManPromotionId: 8 }, ['1'], []],
  ['ProductCart', { giftNum: 2, newManPromotionId: 8 }, ['2', '3'], [item('1', 6), item('2', 6)]],
  ['ProductCartForQuick', { giftNum: 3 }, ['3', '5', '1'], [item('3', 3)]],
])('from %s, with %j, presses on %j send %j', async (below, promotion, presses, expected) => {
  const cart = below as 'ProductCart';
  const functionId = cart === 'ProductCart' ? 'app.cart.addGift' : 'app.cart.quick.addGift';
  const { dispatch, calls } = freshApp({ answers: { [functionId]: { data: { id: '1' } } } });
  const cartInfos = { unusableProducts: [{ skuId: '5', type: 3 }] };
  await dispatch({ type: `${cart}/SortCartInfos`, cartInfos });
  dispatch({ type: `${cart}/setCurrentManSuit`, currentManSuit: { ...promotion, manGifts } });
  const routes = playRouter(below, 'CartAddGift');
  render(<CartAddGiftView cart={cart} />);
  expect(screen.queryByText('gift 4')).toBeNull();
  for (const skuId of presses) act(() => screen.getByLabelText(`gift ${skuId}`).click());
  act(() => screen.getByText('确认').click());
  await vi.waitFor(() => expect(routes).toEqual([below]));
  const sent = calls.filter((call) => call.functionId === functionId).map(({ params }) => params.baseSkuItem);
  // An empty choice is sent too, as an empty list.
  expect(sent).toEqual([expected.map((gift) => ({ num: 1, price: undefined, ...gift }))]);
});
