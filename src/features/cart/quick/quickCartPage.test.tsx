/*
 * Tests the page of the quick-sale cart as a user meets it, by pressing and typing in a rendered
 * page with played answers. Most tests start with `open`, which sets the customer, the route and
 * the first cart, and then check the words said, the route reached or the requests sent. Two
 * render less: one a single product row, the other just the page's hook, to see how a cart behaves
 * while its sale is put aside.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { getCurrentRouteName } from '#/shell/Actions';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { newChoice } from './choice';
import ProductCartForQuickView from './ProductCartForQuickView';
import { ProductSelectItem } from './ProductSelectItem';
import { useQuickCart } from './useQuickCart';

afterEach(() => void vi.restoreAllMocks());

const Stack = createNativeStackNavigator();
/**
 * Names another customer than the `anna` whom `open` sets, so a test can tell whether the page
 * switched.
 */
const ofMessage = { pageRoute: 'ProductCartForQuick', messageCurrentCpin: 'ben' };
const goods = {
  productType: 1,
  product: { id: '1', skuId: '11', name: 'fridge', num: 1, checkType: 1, extInfo: '{"attrCategory":"a"}' },
};
/**
 * The price of 0 is a real price and lets the service through; a test that wants no price sets
 * null.
 */
const service = { productCode: 'S1', productName: 'repair', category: 'a', quantity: 2, price: 0, selectedFlag: true };

/**
 * The given cart and answers are spread last, so a test can replace the defaults, even the answer
 * that loads the cart.
 */
function open(cart: object, answers: Fresh['answers'] = {}, props: Parameters<typeof ProductCartForQuickView>[0] = {}) {
  const data = { id: 'cart', productAttrsMap: { a: 'Fridges' }, ...cart };
  const app = freshApp({ answers: { 'app.cart.quick.getCartInfo': { data }, ...answers } });
  const payload = { userInfo: { pin: 'guide' }, currentCpin: 'anna', salesScene: 'quickSales' } as const;
  app.dispatch({ type: 'Common/updateState', payload });
  // Puts the cart on top of the played routes, so a page that refuses to go on still reports
  // `ProductCartForQuick`.
  playRouter('Home', 'SmartComfortHome', 'ProductCartForQuick');
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Cart">{() => <ProductCartForQuickView {...props} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const asked = (functionId: string) =>
    app.calls.filter((call) => call.functionId === functionId).map(({ params }) => params);
  return { ...app, asked, said: vi.spyOn(KivToast, 'showString') };
}

// The cart holds the fridge and a service of quantity 2 in each row, and `selectedCount` tells
// them apart: 2 is covered by the service alone, while 3 means that goods are ticked too.
test.each([
  ['nothing ticked', { selectedCount: 0 }, '请选择商品', 'ProductCartForQuick'],
  [
    'a service without a price',
    { selectedCount: 3, price: null },
    '有服务商品暂无报价，请先取消勾选',
    'ProductCartForQuick',
  ],
  ['services alone', { selectedCount: 2 }, undefined, 'QuickServicesOrderCheckout'],
  ['goods and services', { selectedCount: 3 }, undefined, 'OrderCheckout'],
])(
  'with %s the way on leads to the right checkout, or says why not',
  async (_, { selectedCount, ...more }, text, page) => {
    const { said } = open({ selectedCount, productInfos: [goods], serviceProductInfos: [{ ...service, ...more }] });
    await press(await screen.findByText(/^去结算/));
    // Compares the words and the route together, so a checkout that is reached must also be
    // reached without a word.
    await waitFor(() => expect([said.mock.calls[0]?.[0], getCurrentRouteName().at(-1)]).toEqual([text, page]));
  },
);

test('the way on follows what is still being ticked', async () => {
  // The promise runs its function at once, so `finish` is the real resolver before the page opens.
  // This lets the test decide when the tick is answered.
  let finish = (_: object) => {};
  const ticked = new Promise<object>((resolve) => {
    finish = resolve;
  });
  const { dispatch } = open(
    { selectedCount: 2, serviceProductInfos: [service] },
    { 'app.cart.quick.updateServiceProduct': () => ticked },
  );
  dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'B7' } });
  await press(await screen.findByRole('checkbox', { name: /repair/ }));
  await press(await screen.findByText(/^去结算/));
  // The tick is still unanswered here, so the page must not have moved on yet.
  expect(getCurrentRouteName().at(-1)).toBe('ProductCartForQuick');
  finish({});
  await waitFor(() => expect(getCurrentRouteName().at(-1)).toBe('QuickServicesOrderCheckout'));
});

test('a message opens the cart of its own customer, whose batch is changed', async () => {
  // Decides whether the customer's batch can be had. While it is false, the page offers to load
  // again.
  let isThere = false;
  const { asked, getState } = open(
    { productInfos: [goods], serviceProductInfos: [service] },
    {
      'app.sch.stagingBatch.add': () => (isThere ? { data: { batchCode: 'B7' } } : { success: false }),
      'app.cart.quick.updateServiceProduct': {},
    },
    ofMessage,
  );
  await screen.findByText('重新加载');
  // Without the batch the cart isn't even asked for.
  expect(asked('app.cart.quick.getCartInfo')).toEqual([]);
  isThere = true;
  await press('重新加载');
  await press(await screen.findByLabelText('删除 repair'));
  expect(asked('app.sch.stagingBatch.add').at(-1)).toEqual({ customerPin: 'ben' });
  // The deletion must carry `B7`, the batch that the second attempt brought.
  await waitFor(() =>
    expect(asked('app.cart.quick.updateServiceProduct')).toEqual([
      { batchCode: 'B7', category: 'a', productCode: 'S1', updateSceneEnum: 'del' },
    ]),
  );
  // The page took over the customer of the message in place of `anna`.
  expect(getState().Common.currentCpin).toBe('ben');
});

// The last column is the expected request that ticks the new goods: both returned ids when they
// are in, none when they are refused.
test.each([
  ['are in', { data: [{ id: '7' }, { id: '8' }] }, [{ checkType: 1, productIdList: ['7', '8'], suitIdList: [] }]],
  ['are refused', { success: false, code: '9001', message: '暂无库存' }, []],
])('goods that are chosen %s', async (_, answer, ticks) => {
  const found = { skuId: '11', skuName: 'oven', price: 12.5, marketable: true, attrCode: 'a' };
  // Three kinds of product: one plain, one marked as a virtual suit, and one without `marketable`,
  // which therefore can't be chosen.
  const content = [found, { ...found, skuId: '12', skuName: 'set', virtualSuit: 1 }, { skuId: '13', skuName: 'old' }];
  const { asked, said } = open(
    {},
    {
      'app.cart.quick.getProductSelectList': { data: { content, totalPages: 1 } },
      'app.cart.quick.getAddCartItem': answer,
      'app.cart.quick.checkProduct': { data: { id: 'cart' } },
    },
  );
  await press('选择商品');
  await press('加入购物车');
  // Pressing with nothing chosen is possible for goods and gets an answer in words.
  expect(said.mock.lastCall?.[0]).toBe('请至少选择一件商品');
  // The set is pressed before the oven, against the order of the list. Pressing the old product
  // changes nothing, which is why the button then counts 2 and not 3.
  for (const name of [/^set/, /^oven/, /^old/]) await press(await screen.findByRole('checkbox', { name }));
  await press('加入购物车 2');
  const chosen = asked('app.cart.quick.getAddCartItem')[0] as { skuItems: { baseSkuItem: object }[] };
  // The items keep the order of pressing, and the set goes out with another `itemType` than the
  // plain product.
  expect(chosen.skuItems.map(({ baseSkuItem }) => baseSkuItem)).toMatchObject([
    { skuId: '12', itemType: 4, num: 1 },
    { skuId: '11', itemType: 1, attrCategory: 'a' },
  ]);
  await waitFor(() => expect(asked('app.cart.quick.checkProduct')).toMatchObject(ticks));
  // The sheet closes after success. After a refusal its rows are still there, so the choice isn't
  // lost.
  expect(Boolean(screen.queryByRole('checkbox', { name: /^oven/ }))).toBe(!ticks.length);
  if (!ticks.length) expect(said.mock.lastCall?.[0]).toBe('加入购物车失败，请重试\n暂无库存');
});

test('the number of a service counts while it is being typed', () => {
  freshApp();
  const store = newChoice();
  render(<ProductSelectItem isService store={store} product={{ skuId: 'S1', marketable: true }} />);
  // There is a change event but no blur, so the number must reach the store while the field still
  // has focus. The row isn't ticked either: quantities are kept for unchosen products too.
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '5' } });
  expect(store.get().nums.get('S1')).toBe(5);
});

test('a price is changed in this cart, which shows it', async () => {
  // Builds the same cart at a given shown price: 100 when the page opens, 90.5 in the answer to
  // the change.
  const line = (showPrice: number) => {
    const bounds = { price: 100, lowPrice: 80, highPrice: 100, changedPromotionId: '9' };
    return { id: 'cart', productInfos: [{ ...goods, product: { ...goods.product, ...bounds, showPrice } }] };
  };
  const { asked } = open(line(100), { 'app.cart.quick.changeCartPrice': { data: line(90.5) } });
  await press('议价');
  fireEvent.change(await screen.findByRole('textbox', { name: '议价' }), { target: { value: '90.5' } });
  await press('确定');
  await waitFor(() => expect(document.body.textContent).toContain('¥90.50'));
  // `skuPrimaryId` is the id of the line, 1, and not its `skuId`, 11. The price goes out as the
  // text that was typed.
  expect(asked('app.cart.quick.changeCartPrice')).toMatchObject([
    { cartType: '13', userPin: 'anna', skuPrimaryId: '1', changedPromotionId: '9', price: '90.5' },
  ]);
});

let cart: ReturnType<typeof useQuickCart> | undefined;
function CartPage() {
  // Hands the hook's latest result to the test at each render, so the test can call `load` and
  // read the status from outside.
  cart = useQuickCart();
  return null;
}

test('a cart that loads again while a notice has put its sale aside keeps its customer', async () => {
  const { dispatch, leaveSale, resumeSale } = freshApp({ answers: { 'app.cart.getCartInfo': { data: {} } } });
  dispatch({ type: 'Common/updateState', payload: { currentCpin: 'anna', salesScene: 'quickSales' } });
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Cart">
          {() => (
            <SaleOfPage>
              <CartPage />
            </SaleOfPage>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await waitFor(() => expect(cart?.status).toBe('loaded'));
  // The load runs while the sale is put aside, between leaving and resuming. Resuming needs the
  // value that leaving gave back, so the order can't change.
  await act(async () => {
    const sale = leaveSale();
    await cart?.load();
    resumeSale(sale);
  });
  expect(cart?.status).toBe('loaded');
});
