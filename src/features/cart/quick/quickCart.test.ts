/*
 * Tests the model of the quick-sale cart through its effects, with played answers in place of the
 * network. Each test dispatches actions and then checks the state of the cart, the requests that
 * went out or the words shown to the user. Much of it is about answers that are lost or refused,
 * and about several quantity changes that become one request.
 */
import { expect, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import type { CartInfo } from '../cartRecords';

/**
 * Starts an app with a guide signed in and customer `c` in a quick sale. `asked` gives the params
 * of the calls to one function in the order they were made, so a test can check both their content
 * and their number.
 */
function serve(answers: Fresh['answers']) {
  const app = freshApp({ answers });
  const payload = { userInfo: { pin: 'guide' }, currentCpin: 'c', salesScene: 'quickSales' } as const;
  app.dispatch({ type: 'Common/updateState', payload });
  const asked = (functionId: string) =>
    app.calls.filter((call) => call.functionId === functionId).map(({ params }) => params);
  return { ...app, asked, cart: () => app.getState().ProductCartForQuick };
}
const params = { cartType: 13, userPin: 'c' };

test('goods and services stand by category, the goods first', async () => {
  // The cast lets a line carry its extra information as an object, as JSON text, as broken JSON or
  // not at all.
  const lineOf = (id: string, extInfo?: object | string) => ({
    productType: 1,
    product: { id, skuId: id, num: 1, extInfo: extInfo as string },
  });
  const cartInfos: Partial<CartInfo> = {
    productInfos: [
      lineOf('1', '{"attrCategory":"b"}'),
      lineOf('2', { attrCategory: 'a' }),
      lineOf('3', '{'),
      lineOf('4'),
    ],
    productAttrsMap: { a: '1 空调', b: '2 地暖' },
    serviceProductInfos: [
      { productCode: 'S1', category: 'a', quantity: 2, selectedFlag: true },
      { productCode: 'S2', categoryName: '2 地暖' },
    ],
  };
  const { dispatch, cart } = serve({});
  await dispatch({ type: 'ProductCartForQuick/SortCartInfos', cartInfos });
  expect(cart().unusableSortProductList.map(({ product, categoryName }) => [product?.id, categoryName])).toEqual([
    ['3', ''],
    ['4', ''],
    ['2', '1 空调'],
    ['service_S1_0', '1 空调'],
    ['1', '2 地暖'],
    ['service_S2_1', '2 地暖'],
  ]);
  // Index 3 is S1: its quantity of 2 became `num`, and its `selectedFlag` became `checkType` 1.
  expect(cart().unusableSortProductList[3]?.product).toMatchObject({ num: 2, checkType: 1, isServiceProduct: true });
});

test('goods whose answer was lost are found in the cart, all of them', async () => {
  let isIn = false;
  const lineOf = (id: string, num: number) => ({ productType: 1, product: { id, skuId: id, num } });
  const groupOf = (...productInfoVOList: object[]) => ({ productType: 3, manSuit: { productInfoVOList } });
  // The goods do arrive, but the answer doesn't: `isIn` is set before the throw, so the next look
  // at the cart finds them.
  const { dispatch } = serve({
    'app.cart.quick.getAddCartItem'() {
      isIn = true;
      throw new Error('lost');
    },
    'app.cart.quick.getCartInfo': () => ({
      data: {
        id: '9',
        productInfos: isIn
          ? [groupOf(lineOf('1', 1), lineOf('2', 2)), { productType: 4, vsSuit: { id: '3', num: 1 } }]
          : [lineOf('1', 1), lineOf('2', 1)],
      },
    }),
  });
  // The cart has to be loaded first, because the addition is recognised by comparing with the
  // lines known before it.
  await dispatch({ type: 'ProductCartForQuick/getCartInfo', params });
  const added = await dispatch({ type: 'ProductCartForQuick/addCart', params: { ...params, skuItems: [] } });
  expect([added?.data].flat()).toMatchObject([{ id: '2' }, { id: '3' }]);
});

test('goods go into the cart of quick sales without an order code, the wanted address goes before its own', async () => {
  const { dispatch, asked } = serve({
    'app.cart.quick.getAddCartItem': { data: { id: '7' } },
    'app.cart.quick.getCartInfo': { data: { id: '9', addressId: '1' } },
    'app.cart.address.queryAddress': { data: { addressList: [] } },
  });
  const added = await dispatch({ type: 'ProductCartForQuick/addCart', params: { ...params, skuItems: [] } });
  // The cart answers with address 1 while the action wants 2; the address query below must carry
  // 2.
  await dispatch({ type: 'ProductCartForQuick/getCartInfo', params, addressId: '2' });
  expect(added?.data).toEqual({ id: '7' });
  expect(asked('app.cart.quick.getAddCartItem')).toEqual([
    { cartType: '13', userPin: 'c', skuItems: [], shopLocationId: '---0' },
  ]);
  expect(asked('app.cart.address.queryAddress')).toEqual([{ pin: 'c', addressId: '2' }]);
});

// A refusal loads the cart just as a success does, since the cart shows what holds.
test.each([{ success: true }, { success: false, message: '服务已下架' }])(
  'the cart loads again after a change of a service that answers %j',
  async (answer) => {
    const { dispatch, asked } = serve({
      'app.cart.quick.updateServiceProduct': answer,
      'app.cart.quick.getCartInfo': { data: { id: '9' } },
    });
    const change = { batchCode: '', productCode: 'S1', updateSceneEnum: 'select' } as const;
    await dispatch({ type: 'ProductCartForQuick/updateServiceProduct', params: change });
    await vi.waitFor(() => expect(asked('app.cart.quick.getCartInfo')).toEqual([{ cartType: '13', userPin: 'c' }]));
    expect(asked('app.cart.quick.updateServiceProduct')).toEqual([change]);
  },
);

test('a quantity of a service that never arrives falls back with a word', async () => {
  const service = { productCode: 'S1', category: 'a', quantity: 3 };
  const { dispatch, cart } = serve({
    'app.cart.quick.updateServiceProduct'() {
      throw new Error('lost');
    },
    'app.cart.quick.getCartInfo': () => ({ data: { id: '9', serviceProductInfos: [service] } }),
  });
  // The spy keeps its calls through the whole test, so each result of `change` lists all words
  // said up to then.
  const said = vi.spyOn(KivToast, 'showString');
  await dispatch({ type: 'ProductCartForQuick/getCartInfo', params });
  const name = { batchCode: 'b', category: 'a', productCode: 'S1' };
  const change = async (num: number) => {
    // Not awaited: `finishChanges` is what waits for the change, including the cart that loads
    // after it.
    void dispatch({ type: 'ProductCartForQuick/changeServiceNum', params: name, id: 'service_S1_0', num });
    await dispatch({ type: 'ProductCartForQuick/finishChanges' });
    return [cart().unusableSortProductList[0]?.product?.num, said.mock.calls.map(([text]) => text)];
  };
  // The service still has 3, so the wished 5 falls back to 3 and the lost answer is reported.
  expect(await change(5)).toEqual([3, [t('networkError')]]);
  // Only the answer was lost.
  service.quantity = 4;
  // Now the cart comes back with 4, which proves that the change arrived. The list still holds the
  // one word from before, so nothing was said this time.
  expect(await change(4)).toEqual([4, [t('networkError')]]);
});

// The first column holds the numbers pressed one after another, the second the one request
// expected. From 3, a wish for 5 sends an increase of 2, and 2 a decrease of 1; 3 itself is sent
// as a `set` with the full number.
test.each([
  [[5], [{ operationType: 'increase', quantity: 2 }]],
  [[2], [{ operationType: 'decrease', quantity: 1 }]],
  [[3], [{ operationType: 'set', quantity: 3 }]],
  // A burst of presses counts from what the service knows.
  [[4, 5, 6], [{ operationType: 'increase', quantity: 3 }]],
])('a service of which there are 3 is set to %j', async (wanted, sent) => {
  const service = { productCode: 'S1', category: 'a', quantity: 3 };
  const { dispatch, asked, cart } = serve({
    'app.cart.quick.updateServiceProduct': {},
    'app.cart.quick.getCartInfo': { data: { id: '9', serviceProductInfos: [service] } },
  });
  await dispatch({ type: 'ProductCartForQuick/getCartInfo', params });
  const name = { batchCode: 'b', category: 'a', productCode: 'S1' };
  // None of these is awaited, so that the presses fall into one burst.
  for (const num of wanted)
    void dispatch({ type: 'ProductCartForQuick/changeServiceNum', params: name, id: 'service_S1_0', num });
  // The wished number shows before the service has confirmed anything; the played cart answers 3
  // throughout.
  await vi.waitFor(() => expect(cart().unusableSortProductList[0]?.product?.num).toBe(wanted.at(-1)));
  await dispatch({ type: 'ProductCartForQuick/finishChanges' });
  expect(asked('app.cart.quick.updateServiceProduct')).toEqual(
    sent.map((change) => ({ ...name, updateSceneEnum: 'update', ...change })),
  );
  // What the service answers holds.
  await vi.waitFor(() => expect(cart().unusableSortProductList[0]?.product?.num).toBe(3));
});
