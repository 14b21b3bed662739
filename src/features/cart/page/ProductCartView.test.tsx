/*
 * Plays the cart page inside a navigation stack, with the answers of the server given by each
 * test. open() puts the customer anna in the state, lays the cart over a Home page and returns the
 * app together with asked, which reads back what was sent, and go, which navigates. Goods are
 * named after their customer and cart type by default, so a text such as "goods of anna-0" tells
 * whose cart is on screen. Several tests leave a sale and resume it later, to check that late
 * answers and typed input end up where they belong.
 */
import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions, getCurrentRouteName, type RouteTarget } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { SaleOfPage } from '#/shell/SaleOfPage';
import type { CartInfo, CartLine, CartOwner } from '../cartRecords';
import ProductCartView from './ProductCartView';
import type { ProductCartProps } from './useCartScreen';

// Spies on Actions and KivToast are shared by the whole module, so one left in place would swallow
// the pushes or messages of the next test.
afterEach(() => void vi.restoreAllMocks());

const Stack = createNativeStackNavigator();

/**
 * The sku id is the line id with a 1 in front: line '2' has sku '12'. Tests rely on that to tell
 * the two apart. Whatever is in more overrides the defaults.
 */
const lineOf = (id: string, more: object = {}): CartLine => ({
  productType: 1,
  product: { id, skuId: `1${id}`, name: `goods ${id}`, num: 1, checkType: 1, showPrice: 100, ...more },
});
/** Each customer has a cart of their own. */
const cartOf = ({ userPin, cartType }: CartOwner, more: Partial<CartInfo> = {}) => ({
  data: {
    id: `${userPin}-${cartType}`,
    selectedCount: 1,
    productInfos: [lineOf(`of ${userPin}-${cartType}`)],
    ...more,
  },
});

/**
 * The answers of a test are spread last, so it can replace the default cart. A function gets the
 * params of the request, a plain object is the same answer for each call.
 */
function open(props: ProductCartProps = {}, answers: Fresh['answers'] = {}) {
  const app = freshApp({ answers: { 'app.cart.getCartInfo': (owner: CartOwner) => cartOf(owner), ...answers } });
  const payload = {
    userInfo: { pin: 'guide' },
    businessType: 'normal',
    currentCpin: 'anna',
    customerInfo: { pin: 'anna', mobile: '139****0001', nickname: 'Anna' },
  };
  // The customer has to be known before the page renders, as a page without one asks for
  // authorization instead of showing a cart.
  app.dispatch({ type: 'Common/updateState', payload });
  playRouter('Home', 'ProductCart');
  const navigation = createNavigationContainerRef<ParamListBase>();
  // Home lies below the cart, so that going back really closes the cart page and runs what it does
  // on leaving.
  const routes = [{ name: 'Home' }, { name: 'Cart', params: props }];
  render(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Cart">
          {({ route }) => (
            <SaleOfPage>
              <ProductCartView {...(route.params as ProductCartProps)} />
            </SaleOfPage>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Takes the name without its "app.cart." prefix and gives the params of the matching calls in
  // the order they were recorded.
  const asked = (functionId: string) =>
    app.calls.filter((call) => call.functionId === `app.cart.${functionId}`).map(({ params }) => params);
  const go = (action: Parameters<typeof navigation.dispatch>[0]) => act(() => navigation.dispatch(action));
  return { ...app, asked, go };
}

it('shows the prices that a message is about, and leaves the sale below its customer and cart', async () => {
  const { go, getState, leaveSale, resumeSale } = open(
    {},
    { 'app.cart.getQueryCartNum': { data: { quantity: 1, cartId: '1' } } },
  );
  await screen.findByText('goods of anna-0');
  const sale = leaveSale();
  // The message is about another customer than the one being served, and its page loads that
  // customer's cart of type 9.
  const props = { pageRoute: 'ProductCart', messageCurrentCpin: 'ben' };
  // PUSH adds a second Cart route over the first, so both pages are mounted at once and share the
  // state.
  go({ type: 'PUSH', payload: { name: 'Cart', params: props } } as never);
  // The page below is there as well, out of sight, with its own goods.
  await screen.findByText('goods of ben-9');
  await screen.findByText('goods of anna-0');
  expect(getState().Common).toMatchObject({ currentCpin: 'ben', isPublicPin: false });

  go(CommonActions.goBack());
  // Going back alone isn't the whole way: the sale that was left for the message is resumed too,
  // and then anna must be the customer again.
  act(() => resumeSale(sale));
  await screen.findByText('goods of anna-0');
  expect(getState().Common).toMatchObject({ currentCpin: 'anna', customerInfo: { pin: 'anna' } });
  // This closes the last cart page, which must leave no cart behind in the state.
  go(CommonActions.goBack());
  expect(getState().ProductCart.cartInfos).toEqual({});
});

it('takes goods with the education discount from their own cart to their own checkout', async () => {
  const { go, asked } = open({ pageFrom: 'appleEduProductList' });
  await screen.findByText('goods of anna-4');
  // The push is replaced so that the checkout doesn't open and the cart remains the top page,
  // which goBack can then close.
  const push = vi.spyOn(Actions, 'push').mockImplementation(() => {});
  await press('去结算 1');
  await vi.waitFor(() => expect(push).toHaveBeenCalled());
  expect(push.mock.lastCall?.[0]).toMatchObject({
    routeName: 'OrderCheckout',
    props: { from: 'AppleEduDiscountsProductDetail' },
  });
  go(CommonActions.goBack());
  // The count after closing must be asked for the same cart type 4 that the page showed, not for
  // the normal cart.
  await vi.waitFor(() => expect(asked('getQueryCartNum')).toMatchObject([{ cartType: 4 }]));
});

it('shows nothing of a customer who was forgotten above it, and asks for the next one', async () => {
  const { dispatch, go, asked } = open();
  await screen.findByText('goods of anna-0');
  // Pushing Home keeps the cart mounted underneath, so the customer is forgotten while the page is
  // out of sight.
  go({ type: 'PUSH', payload: { name: 'Home' } } as never);
  act(() => void dispatch({ type: 'Common/setClearCustomerInfo' }));
  go(CommonActions.goBack());
  await screen.findByText('请先让顾客授权，再查看购物车');
  // Still the one request from the start: without a customer there is no cart to ask for.
  expect(asked('getCartInfo')).toHaveLength(1);
  letSell();
  await press('顾客授权');
  expect(getCurrentRouteName().at(-1)).toBe('CustomerAuth');
});

it('keeps a price that was typed while a notice has put the sale aside', async () => {
  // The price typed below, 80, lies between the low and the high price of this line.
  const line = lineOf('a', { changedPromotionId: 1, lowPrice: 50, highPrice: 100, showBargain: true });
  const { dispatch, go, leaveSale, resumeSale } = open(
    {},
    { 'app.cart.getCartInfo': (owner: CartOwner) => cartOf(owner, { productInfos: [line] }) },
  );
  await press('议价');
  // A function, so that the field is looked up afresh after the page was covered and uncovered.
  const field = () => screen.getByRole('textbox', { name: '议价' });
  fireEvent.change(field(), { target: { value: '80' } });
  const sale = leaveSale();
  go({ type: 'PUSH', payload: { name: 'Home' } } as never);
  // The cart state is initialized while the sale is aside. The bargain dialog is mounted only as
  // long as its line is found, so a line lost on the way back would take the typed price with it.
  act(() => dispatch({ type: 'ProductCart/initProductCart' }));
  await pause();
  go(CommonActions.goBack());
  act(() => resumeSale(sale));
  await pause();
  expect(field()).toHaveProperty('value', '80');
});

it('notes at its own sale that it is parked when another one has begun meanwhile', async () => {
  // Does nothing until the request is made, which puts its resolve function here. The test thus
  // decides when the answer arrives.
  let answer = (_: object) => {};
  const { asked, getState, leaveSale, resumeSale } = open(
    {},
    {
      'app.cart.addCartIntent': () =>
        new Promise<object>((resolve) => {
          answer = resolve;
        }),
    },
  );
  await screen.findByText('goods of anna-0');
  await press('挂单');
  fireEvent.change(screen.getByLabelText('顾客姓名'), { target: { value: 'Anna' } });
  fireEvent.change(screen.getByLabelText('手机号'), { target: { value: '13900000001' } });
  await press('确定');
  // Without this wait, answer could still be the empty function and the request would never be
  // settled.
  await vi.waitFor(() => expect(asked('addCartIntent')).toHaveLength(1));
  const isParked = () => Boolean(getState().ProductCart.manuallyHandingOrder);
  const sale = leaveSale();
  // The answer comes in while the first sale is left, so it must not mark the sale that is current
  // now.
  await act(async () => answer({}));
  await pause();
  // Read before resuming, since afterwards the state is that of the first sale again.
  const isOtherParked = isParked();
  act(() => resumeSale(sale));
  expect([isOtherParked, isParked()]).toEqual([false, true]);
});

it('says why a parked cart is empty', async () => {
  // The answer succeeds but holds no goods. Together with fromHandingOrder that calls for an
  // explanation rather than a plain empty cart.
  open({ fromHandingOrder: true }, { 'app.cart.getCartInfo': { data: {} } });
  await screen.findByText('此挂单已下单或已删除');
});

// Each row gives a name and a way to get the cart loaded again: by the button, or by leaving and
// resuming the sale without any press.
test.each<[string, (app: ReturnType<typeof open>) => Promise<void>]>([
  ['at one press', () => press('重新加载')],
  [
    'once its sale goes on after another one',
    async ({ leaveSale, resumeSale }) => {
      const sale = leaveSale();
      await pause();
      await act(async () => resumeSale(sale));
    },
  ],
])('a cart that could not be had is loaded again %s', async (_, goOn) => {
  // Read at each request, so the first load fails and any load after the flag is turned succeeds.
  let isDown = true;
  const app = open({}, { 'app.cart.getCartInfo': (owner: CartOwner) => (isDown ? { success: false } : cartOf(owner)) });
  await screen.findByText('重新加载');
  isDown = false;
  await goOn(app);
  await screen.findByText('goods of anna-0');
});

it('leaves a count to the page below that knows the last change', async () => {
  // Plays the server's memory: a change of number sets it, and a later count returns it.
  let quantity = 1;
  const { go, getState } = open(
    {},
    {
      'app.cart.changeSkuNum': (line: CartOwner & { num: number }) => {
        quantity = line.num;
        return cartOf(line);
      },
      'app.cart.getQueryCartNum': () => ({ data: { quantity, cartId: '1' } }),
    },
  );
  await screen.findByText('goods of anna-0');
  fireEvent.click(screen.getByLabelText('增加数量'));
  // The page closes right after the press on plus. A count asked before the change is sent would
  // give 1, and only one asked after it gives 1 + 1 = 2.
  go(CommonActions.goBack());
  await vi.waitFor(() => expect(getState().ProductCart.queryCartNum).toBe(2));
});

test.each([true, false])(
  'a quantity that is typed right before the way on is settled, or stays in the cart: %s',
  async (success) => {
    open(
      {},
      {
        'app.cart.changeSkuNum': ({ num, ...owner }: CartOwner & { num: number }) =>
          success ? cartOf(owner, { productInfos: [lineOf('1', { num })] }) : { success, message: '库存不足' },
      },
    );
    await screen.findByText('goods of anna-0');
    const said = vi.spyOn(KivToast, 'showString');
    const push = vi.spyOn(Actions, 'push').mockImplementation(() => {});
    // The change from this press may still be waiting when the checkout is pressed, so the way on
    // depends on how the server answers it.
    fireEvent.click(screen.getByLabelText('增加数量'));
    await press('去结算 1');
    // Either outcome brings the sum to 1. The pause after it gives a wrong second one time to
    // appear, such as a push that follows the message.
    await vi.waitFor(() => expect(push.mock.calls.length + said.mock.calls.length).toBe(1));
    await pause();
    expect([push.mock.calls.length, said.mock.calls.length]).toEqual(success ? [1, 0] : [0, 1]);
  },
);

test.each(['去结算 1', '挂单', '返回'])('counts what is still being typed when %s is pressed', async (name) => {
  const { asked } = open({}, { 'app.cart.changeSkuNum': (owner: CartOwner) => cartOf(owner) });
  await screen.findByText('goods of anna-0');
  // The field is searched for with hidden elements included, as it needn't be exposed as a textbox
  // before it has the focus.
  const quantity = screen.getByRole('textbox', { hidden: true });
  act(() => quantity.focus());
  await pause();
  fireEvent.change(quantity, { target: { value: '5' } });
  // On devices a touch elsewhere leaves the field as it is.
  fireEvent.mouseDown(screen.getByRole('button', { name }));
  // No blur and no click was fired, so the touch going down must be enough to send the 5. The
  // match also demands that there is exactly one request.
  await vi.waitFor(() => expect(asked('changeSkuNum')).toMatchObject([{ num: 5 }]));
});

it('parks no cart that the next walk-in customer needs', async () => {
  const { dispatch } = open();
  // Waits for the button first; otherwise its absence below could just mean that the cart hasn't
  // loaded.
  await screen.findByText('挂单');
  act(() => void dispatch({ type: 'Common/setIsPublicPin', isPublicPin: true }));
  expect(screen.queryByText('挂单')).toBeNull();
});

it('hands the region of the cart on when it closes', async () => {
  // Three levels only, without a town. The ids are split at the dashes into province 1, city 2 and
  // county 3, and the missing town must become an empty string.
  const region = { locationId: '1-2-3', locationName: 'p-c-d' };
  const { go, getState } = open({}, { 'app.cart.getCartInfo': (owner: CartOwner) => cartOf(owner, region) });
  await screen.findByText('p c d');
  go(CommonActions.goBack());
  expect(getState().Common.regionalAddress).toMatchObject({ provinceId: '1', countyId: '3', townId: '', townName: '' });
});

const address = { addressId: '5', provinceId: 1, cityId: 2, countyId: 3, townId: 4, fullAddress: 'Lake Street 5' };

test.each([
  [true, 'Lake Street 5'],
  [false, 'p c d'],
])('an address that the cart takes (%s) is the one that shows and goes to the checkout', async (success, shown) => {
  const region = { locationId: '1-2-3-4', locationName: 'p-c-d' };
  // The refused change still carries a cart in its answer, so the page has to go by success and
  // not by the presence of data.
  const { asked, getState } = open(
    {},
    {
      'app.cart.getCartInfo': (owner: CartOwner) => cartOf(owner, region),
      'app.cart.changeAddress': (owner: CartOwner) => ({ ...cartOf(owner, region), success }),
    },
  );
  await screen.findByText('goods of anna-0');
  const opened: RouteTarget[] = [];
  vi.spyOn(Actions, 'push').mockImplementation((target) => void opened.push(target));
  await press('p c d');
  // The first push is the address list. Its callback is called by hand, as if an address had been
  // chosen there.
  const [list] = opened as unknown as Array<{ props: { changeCallBack: (chosen: typeof address) => Promise<void> } }>;
  await act(async () => list?.props.changeCallBack(address));
  expect(asked('changeAddress')).toMatchObject([{ userPin: 'anna', addressId: '5', locationId: '1-2-3-4' }]);
  await screen.findByText(shown);
  // A refused address must not stay behind for the checkout.
  expect(getState().ProductCart.checkAddress?.addressId).toBe(success ? '5' : undefined);
});

it('closes what is open for a line that sells out meanwhile', async () => {
  const goods = { availableDeliveryTypes: [0, 1], deliveryType: 0 };
  const cart = { productInfos: [lineOf('1', goods)] };
  const { dispatch } = open({}, { 'app.cart.getCartInfo': (owner: CartOwner) => cartOf(owner, cart) });
  await press('到店自提');
  await screen.findByText('切换配送方式');
  // Sku '11' belongs to line '1', so this marks the very line whose delivery sheet is open.
  const cartInfos = { ...cart, unusableProducts: [{ skuId: '11', type: 0 }] };
  await act(async () => void (await dispatch({ type: 'ProductCart/SortCartInfos', cartInfos })));
  // The sheet closes without a press, because its line no longer counts as one that can be sold.
  expect(screen.queryByText('切换配送方式')).toBeNull();
  await screen.findByText('暂不可售');
});

it('keeps the sheet that opened while the services of another were still on their way', async () => {
  const goods = { attribute: 'white', availableDeliveryTypes: [0, 1], deliveryType: 0 };
  // Holds back the answer about services until the test calls it, which is after another sheet has
  // opened.
  let answerServices = (_: object) => {};
  open(
    {},
    {
      'app.cart.getCartInfo': (owner: CartOwner) => cartOf(owner, { productInfos: [lineOf('1', goods)] }),
      'app.production.product.queryBySkuId': { data: { skuId: '11', skuName: 'goods 1' } },
      'app.production.warranty.getFuwuSkuIds': () => new Promise<object>((done) => (answerServices = done)),
    },
  );
  await press('white');
  // More than one element may carry this label; the last one is taken as the button of the sheet
  // on top.
  await press((await screen.findAllByLabelText('关闭')).at(-1) as HTMLElement);
  await press('到店自提');
  await screen.findByText('切换配送方式');
  // The late answer is a failure and belongs to the sheet that was closed. It must not close the
  // delivery sheet that is open now.
  await act(async () => answerServices({ success: false }));
  expect(screen.queryByText('切换配送方式')).not.toBeNull();
});

it('begins each line with its own delivery', async () => {
  const goods = (deliveryType: number) => ({ availableDeliveryTypes: [0, 1], deliveryType });
  // Line '1' starts with the mode 0 and line '2' with 1, so a choice carried over from one to the
  // other would show.
  const productInfos = [lineOf('1', goods(0)), lineOf('2', goods(1))];
  const { asked } = open(
    {},
    {
      'app.cart.getCartInfo': (owner: CartOwner) => cartOf(owner, { productInfos }),
      'app.cart.changeSkuDelivery': (owner: CartOwner) => cartOf(owner, { productInfos }),
    },
  );
  const chosen = () => screen.getByRole('radio', { checked: true }).textContent;
  await press('到店自提');
  fireEvent.click(screen.getByRole('radio', { name: '送货上门' }));
  expect(chosen()).toBe('送货上门');
  // Closing without confirming drops the pick, so the next opening must show the stored mode
  // again.
  await press(screen.getByLabelText('关闭'));
  await press('到店自提');
  expect(chosen()).toBe('到店自提');
  await press(screen.getByLabelText('关闭'));
  await press('送货上门');
  expect(chosen()).toBe('送货上门');
  await press('确定');
  // One request in all, for sku '12' of the second line: the pick that was dropped on the first
  // line was never sent.
  expect(asked('changeSkuDelivery')).toMatchObject([{ skuDeliveryList: { skuId: '12', deliveryType: 1 } }]);
});

it('lists what comes with goods, and the gifts that were chosen for them', async () => {
  // The type decides the tag in front of the name: 2 is shown as a gift and 1 as an accessory. The
  // chosen gift below has no type and is shown as a gift as well.
  const giftList = [
    { skuId: 'g1', name: '保温杯', num: 1, type: 2 },
    { skuId: 'g2', name: '延长线', num: 1, type: 1 },
  ];
  const selectedNewManGiftList = [{ skuId: 'g3', name: '雨伞', num: 1 }];
  open({}, { 'app.cart.getCartInfo': { data: { productInfos: [lineOf('1', { giftList, selectedNewManGiftList })] } } });
  // The name and its tag share a parent, so the text of that row begins with the tag.
  const rowOf = async (name: string) => (await screen.findByText(name)).parentElement?.textContent;
  expect(await rowOf('保温杯')).toMatch(/^赠品/);
  expect(await rowOf('延长线')).toMatch(/^附件/);
  expect(await rowOf('雨伞')).toMatch(/^赠品/);
});

it('names the chosen one of several discounts on a sku', async () => {
  const offer = { promotionType: 26, promotionSelectState: false };
  const selectPromotionList = [
    { ...offer, promotionId: '7', promotionShortInfo: 'second half price', promotionSelectState: true },
    { ...offer, promotionId: '8', promotionShortInfo: 'three for two' },
    { ...offer, promotionId: -300, promotionShortInfo: 'none' },
    // The same id stands for no part in the sum promotions, too.
    { ...offer, promotionId: -300, promotionType: 10, promotionSelectState: true },
  ];
  const productInfos = [lineOf('1', { selectPromotionList })];
  // Both requests return the same cart, so the second opening starts from the first offer again
  // and not from the one just picked.
  const answer = (owner: CartOwner) => cartOf(owner, { productInfos });
  const { asked } = open({}, { 'app.cart.getCartInfo': answer, 'app.cart.changePromotion': answer });
  await press('单品');
  fireEvent.click(await screen.findByText('three for two'));
  await press('确定');
  await press('单品');
  fireEvent.click(screen.getByRole('checkbox', { name: '不参加活动' }));
  await press('确定');
  const sent = asked('changePromotion').flatMap((params) => params.cartChangePromotionProductRequestData);
  // Picking an offer sends its promotionId. Picking none sends the line without one, and the
  // negative number in unitPromotion instead.
  expect(sent).toEqual([
    { id: '1', productType: 1, unitPromotion: [800], promotionId: '8' },
    { id: '1', productType: 1, unitPromotion: [-800] },
  ]);
});

it('deletes what is ticked for it, and sends no ticks meanwhile', async () => {
  const productInfos = [lineOf('1'), lineOf('2')];
  const { asked } = open(
    {},
    {
      'app.cart.getCartInfo': (owner: CartOwner) => cartOf(owner, { productInfos }),
      'app.cart.deleteCart': (owner: CartOwner) => cartOf(owner, { productInfos: [lineOf('1')] }),
    },
  );
  await screen.findByText('goods 2');
  await press('编辑');
  // In edit mode a tick only collects lines for deletion and stays on the page, which is why no
  // checkProduct request is expected at the end.
  await press(screen.getByLabelText('goods 2'));
  await press('删除 1');
  await screen.findByText('删除已选的 1 件商品？');
  // The same word can be on screen more than once; the last match is the button that confirms.
  await press(screen.getAllByText('删除').at(-1) as HTMLElement);
  await vi.waitFor(() => expect(screen.queryByText('goods 2')).toBeNull());
  const cartDeleteRequestData = { productIdList: ['2'], suitIdList: [], serveIdList: [], promotionRequestData: [] };
  // Only the ticked line is named, and the lists for the other kinds are sent empty rather than
  // left out.
  expect([asked('deleteCart'), asked('checkProduct')]).toMatchObject([[{ cartDeleteRequestData }], []]);
});

// The last column is either the message that stops the parking or the area code that is sent. A
// masked number is accepted when its visible digits fit, as with 139****0001, but 139**** has too
// few.
test.each([
  ['F0', '', '139****0001', '请输入顾客姓名'],
  ['F0', 'Anna 😀', '139****0001', '不支持表情和特殊字符，请修改'],
  ['F0', 'Anna', '139****', '手机号不正确，请重新输入'],
  ['F0', 'Anna', '139****0001', '0086'],
  ['F0', 'Anna', '61****01', '0852'],
  ['T4', undefined, '139****0001', '0086'],
])('on tenant %s a cart parked for "%s" with the number %s: %s', async (tenant, name, mobile, outcome) => {
  const said = vi.spyOn(KivToast, 'showString');
  const { asked, getState, dispatch } = open({}, { 'app.cart.addCartIntent': {} });
  dispatch({ type: 'Common/setCustomerInfo', customerInfo: { pin: 'anna', nickname: 'Anna', mobile } });
  Global.identityInfo.currTenant = tenant;
  await screen.findByText('goods of anna-0');
  await press('挂单');
  const field = screen.getByLabelText('顾客姓名');
  // An undefined name means that nothing is typed: the field must already hold the nickname, and
  // that is what gets sent.
  if (name !== undefined) fireEvent.change(field, { target: { value: name } });
  else expect(field).toHaveProperty('value', 'Anna');
  await press('确定');
  // An outcome made of digits alone is an area code, so anything else must be the first message
  // shown, with no request made.
  if (!/^\d+$/.test(outcome)) {
    expect([said.mock.calls[0]?.[0], asked('addCartIntent')]).toEqual([outcome, []]);
    return;
  }
  await vi.waitFor(() => expect(getState().ProductCart.manuallyHandingOrder).toBe(true));
  // The phone number goes out masked, just as the customer info holds it, and the cart id is the
  // one cartOf builds from customer and type.
  const known = { customerPhone: mobile, customerPin: 'anna', cartId: 'anna-0', areaCode: outcome };
  expect(asked('addCartIntent')).toMatchObject([{ customerName: 'Anna', ...known }]);
});
