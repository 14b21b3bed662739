/*
 * Drives the warrantyBinding model through a real store whose gateway answers are set by each
 * test. A dispatched effect asks the gateway under one of five function ids, and the tests then
 * check the state, the toasts and the value given to the callback. The answers and toasts are
 * shared by the whole file and begin afresh before each test. The last test needs no store: it
 * checks the request that is built from the chosen goods.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import type { MainOrderPage, MainOrderSearch, SelectedLine } from './bindingRecords';
import { bindRequestOf } from './bindRequest';

const PHONE = 'app.ordering.order.queryStarOrderForPage';
const AUTH = 'app.ordering.order.queryOrderForPage';
const BIND = 'app.ordering.ew.createBind';
const UNBIND = 'app.ordering.ew.unbind';
const DETAIL = 'app.ordering.order.queryOrderDetail';

let app: App;
let toasts: string[];
/**
 * By function id: a fixed answer, or a function that makes one from the parameters and may also
 * throw or give a promise.
 */
let answers: Record<string, object | ((params: never) => object | Promise<object>)>;

beforeEach(() => {
  answers = {};
  // Looks into the answers only when a call comes in, so a test can set or change them after the
  // app has been made. An id without an entry is answered with an empty object.
  const answer = (id: string) => (params: never) => {
    const given = answers[id] ?? {};
    return typeof given === 'function' ? given(params) : given;
  };
  app = freshApp({ answers: Object.fromEntries([PHONE, AUTH, BIND, UNBIND, DETAIL].map((id) => [id, answer(id)])) });
  toasts = [];
  // Collects the texts in order instead of showing them, so a test can also prove that nothing
  // else was said.
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

const state = () => app.getState().warrantyBinding;
/**
 * The total is 25 at 10 a page, whatever numbers are passed: pages 1 and 2 leave more to come (10
 * and 20 are below 25), page 3 doesn't (30).
 */
const page = (pageNum: number, ...numbers: string[]): { data: MainOrderPage } => ({
  data: { orderList: numbers.map((orderIdStr) => ({ orderIdStr })), totalItem: 25, pageNum, pageSize: 10 },
});
const search = (payload: MainOrderSearch) => app.dispatch({ type: 'warrantyBinding/searchProducts', payload });
const found = () => state().productList.map(({ orderIdStr }) => orderIdStr);

test('pages follow each other until the last, and a failed search leaves nothing of them', async () => {
  answers[AUTH] = ({ pageNum }: { pageNum: number }) => page(pageNum, `p${pageNum}`);
  const has: boolean[] = [];
  for (const pageNum of [1, 2, 3]) {
    await search({ bindMethod: 'auth', customerPin: 'c', pageNum });
    has.push(state().hasMore);
  }
  expect([found(), has, app.calls[0]?.params]).toEqual([
    ['p1', 'p2', 'p3'],
    [true, true, false],
    { customerPin: 'c', pageNum: 1 },
  ]);
  // A search without a bindMethod goes to the phone channel. As it fails, the method of the last
  // search that found an answer stays in the state, which is why 'auth' is expected below.
  answers[PHONE] = { success: false, message: '查询过于频繁' };
  await search({ mobile: '1' });
  expect([state(), toasts]).toMatchObject([
    { productList: [], totalCount: 0, hasMore: false, bindMethod: 'auth', searchParams: { mobile: '1' } },
    ['查询过于频繁'],
  ]);
});

test('an answer to an older search changes nothing', async () => {
  // Holds the resolver of the first search, so that the test decides when the old answer arrives.
  let answerOld = (_: object) => {};
  answers[PHONE] = ({ mobile }: { mobile: string }) =>
    mobile === 'old' ? new Promise<object>((resolve) => (answerOld = resolve)) : page(1, 'new');
  const old = search({ bindMethod: 'phone', mobile: 'old' });
  // The effects are imported only when needed, so the request goes out a little later. Until it
  // has, there is no resolver to call.
  await vi.waitFor(() => expect(app.calls).toHaveLength(1));
  await search({ bindMethod: 'phone', mobile: 'new' });
  // The old answer comes last, when the newer search has already filled the list.
  answerOld(page(1, 'old'));
  await old;
  expect(found()).toEqual(['new']);
});

const binding = { docId: 'w', mainSku: [{ mainSkuOrderNo: '11', mainSkuCode: 's' }] };
const refusal = { success: false, message: '该延保已绑定商品' };
/**
 * Stands for a call that breaks off: whether the gateway has done its work remains unknown to the
 * caller.
 */
const lost = () => {
  throw new Error('broken off');
};
/**
 * The order detail of a warranty bound to these orders, each with the SKU 's' that the binding
 * below sends. Without arguments the list is empty: the warranty is bound to nothing.
 */
const boundTo = (...orderNos: string[]) => ({
  data: {
    orderId: 'w',
    orderRelatedInfo: { relatedList: orderNos.map((relatedOrderCode) => ({ relatedOrderCode, relatedSkuId: 's' })) },
  },
});

// Each row gives the answer to the binding, the order detail that is read when it didn't succeed,
// the value for the callback and the toast. Only a detail that names order 11 turns a failure into
// a success.
test.each([
  ['bound', {}, {}, true, '绑定成功'],
  ['refused', refusal, boundTo('12'), false, '该延保已绑定商品'],
  ['refused, as a try before has bound it', refusal, boundTo('11'), true, '绑定成功'],
  ['bound, but the answer is lost', lost, boundTo('11'), true, '绑定成功'],
  ['lost, and a colleague has bound it to other goods', lost, boundTo('12'), false, '网络异常，请稍后重试'],
])('a binding that is %s', async (_, answer, detail, isBound, said) => {
  Object.assign(answers, { [BIND]: answer, [DETAIL]: detail });
  // Must be chosen beforehand, as the test also checks that the choice is emptied after a success
  // and kept after a failure.
  const selected: SelectedLine[] = [{ orderNo: '11' }];
  app.dispatch({ type: 'warrantyBinding/updateSelectedProducts', payload: selected });
  const callback = vi.fn();
  await app.dispatch({ type: 'warrantyBinding/submitBind', payload: { ...binding, ...noImages }, callback });
  expect([callback.mock.calls, toasts, state().selectedProducts]).toEqual([
    [[isBound]],
    [said],
    isBound ? [] : selected,
  ]);
});
/**
 * Stands below its use, which works because the test bodies run only after the whole module has
 * been evaluated.
 */
const noImages = { invoiceImage: [], mainSkuImage: [], otherImage: [] };

// The unbinding is refused in both rows; the detail alone decides. An empty list means that the
// goal is reached, a list with order 11 lets the refusal stand.
test.each([
  ['that a colleague has unbound', boundTo(), true, '已解绑'],
  ['that has to stay', boundTo('11'), false, '只能在绑定当天解绑'],
])('a refused unbinding of goods %s', async (_, detail, isDone, said) => {
  Object.assign(answers, { [UNBIND]: { success: false, message: '只能在绑定当天解绑' }, [DETAIL]: detail });
  const callback = vi.fn();
  await app.dispatch({ type: 'warrantyBinding/executeUnbindAll', payload: binding, callback });
  expect([callback.mock.calls, toasts]).toEqual([[[isDone]], [said]]);
});

test('each channel names the goods in its own way', () => {
  const image = { fileName: 'a', ossUrl: '/a', uri: '/a', id: 1 };
  const chosen = {
    warrantyOrder: { orderId: 'w', pin: 'c', payTime: 'paid' },
    invoiceImage: [image, { ...image, ossUrl: '' }],
    productImage: [],
    otherImage: [],
  };
  // Shared by both lines, so that they differ only in price and bizCode. A realPrice of 0 gives
  // way to the vexaPrice of 9, while a realPrice of 8 is taken as it is.
  const own = { orderNo: '11', payTime: 'then', skuId: 's', skuUuid: 'u', skuName: 'n', imgUrl: 'i', itemCount: 2 };
  const lines = [
    { ...own, realPrice: 0, vexaPrice: 9, bizCode: 'B4' },
    { ...own, realPrice: 8, bizCode: 'B7' },
  ];
  expect(bindRequestOf({ ...chosen, selectedProducts: lines }, 'auth')).toEqual({
    docId: 'w',
    mainSku: [{ mainSkuSaleAmount: 9, mainSkuOrderType: 2 }, { mainSkuSaleAmount: 8 }].map((sku) => ({
      mainSkuName: 'n',
      mainSkuImgUrl: 'i',
      mainSkuPin: 'c',
      mainSkuOrderNo: '11',
      mainSkuCode: 's',
      mainSkuSaleQuantity: 2,
      mainSkuUuid: 'u',
      mainSkuPayTime: 'then',
      ...sku,
    })),
    invoiceImage: ['/a'],
    mainSkuImage: [],
    otherImage: [],
  });
  // Here the payment time comes from the warranty order ('paid') and not from the line ('then');
  // in the other channel it is the reverse.
  const other = { orderNo: 'B1', payTime: 'then', dispatcherOrderSN: 'B1', skuCode: 's', quantity: 1, totalAmount: 5 };
  expect(bindRequestOf({ ...chosen, selectedProducts: [other] }, 'phone').mainSku).toEqual([
    {
      mainSkuPin: 'c',
      mainSkuOrderNo: 'B1',
      mainSkuCode: 's',
      mainSkuSaleQuantity: 1,
      mainSkuSaleAmount: 5,
      mainSkuOrderType: 1,
      mainSkuPayTime: 'paid',
    },
  ]);
});
