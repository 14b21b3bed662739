/*
 * Runs the daily deposit's payment, form, details, refund customer and basket against a fresh app
 * whose gateway and cashier are scripted. The answers sit in variables that are read at each call,
 * so a test can change them midway, and `beforeEach` sets them back. Tests then judge by what went
 * out (`sent`), what the user was told (`said`) and which pages are left (`routes`).
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { Global } from '#/shell/Global';
import { BasketFoot } from '../documents/BasketFoot';
import { customerOfRefund } from '../documents/customers';
import DepositDetails from './list/DepositDetails';
import { payDaily } from './payDaily';
import { ProductQuantity } from './search/ProductQuantity';
import { newDraft } from './submit/draft';
import SubmitDeposit from './submit/SubmitDeposit';

const SAVE = 'app.dailyDeposite.saveDeposit';
const OPEN = 'app.pay.queryPayAmount';
const RECEIPT = 'app.sales.receipt.query';
const DECRYPT = 'app.tde.decrypt';

let app: App;
let said: string[];
let routes: readonly string[];
/** What is still open, in fen. */
let open: number | undefined;
/** How the terminal's cashier ends. */
let cashier: () => object;
let save: () => object;
let decrypt: () => object;
/**
 * It may return a promise, so that a test can hold the customer's record back while somebody
 * types.
 */
let receipt: () => object | Promise<object>;

const sent = (functionId: string) => app.calls.filter((call) => call.functionId === functionId);
/**
 * The texts are masked as the form shows them. The tokens are kept apart from them and open the
 * plain texts through DECRYPT.
 */
const known = { name: '陳**', phone: '61****03', areaCode: '0852', email: 'c***@mail.example', code: 'SR1' };
const tokens = { nameEncrypt: 'n', phoneEncrypt: 'p', emailEncrypt: 'e' };

beforeEach(() => {
  said = [];
  // 30,000 fen are the 300 yuan that `openForm` types as the amount.
  open = 30_000;
  cashier = () => ({ code: 0 });
  save = () => ({ data: { depositNum: '51' } });
  decrypt = () => ({ data: { customerName: '陳詠詩', customerPhone: '61230103', email: 'chan@mail.example' } });
  receipt = () => ({ data: { ...known, ...tokens } });
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  for (const channel of ['info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
  app = freshApp({
    host: { KivVexaPayModule: { doVexaPay: async () => cashier() } },
    answers: {
      'app.dailyDeposite.getDepositDetail': { data: { depositNum: '51', customerPin: 'anna' } },
      // Wrapped in functions, these answers follow later assignments; passing `save` itself would
      // fix the one from `beforeEach`.
      [OPEN]: () => (open === undefined ? { success: false } : { data: { payAmount: open, orderAmount: open } }),
      [SAVE]: () => save(),
      [RECEIPT]: () => receipt(),
      [DECRYPT]: () => decrypt(),
    },
  });
  Global.isPosDevice = true;
  app.dispatch({
    type: 'Common/updateState',
    payload: { userInfo: { userName: '林夏', shopId: 1001 }, shopInfo: { id: 1001, name: '滨江路店' } as never },
  });
  routes = playRouter('DepositDepositList');
});

/** The cashier takes the money, and says so or not. */
const takes = (answer: () => object) => () => {
  // The money is gone before the answer is made, so with `takes(breaks)` the cashier throws
  // although nothing is open any more.
  open = 0;
  return answer();
};
const breaks = () => {
  throw new Error('closed');
};

// Each row gives the open amount in fen, the cashier's ending, the code handed to the callback and
// how often the open amount is asked for. A plain success needs one question. After a break or a
// cancellation a second one decides: 0 left means paid (code 0), 100 left means cancelled (code
// 1). With nothing open or no known amount the first question ends it, without a code.
test.each<[string, number | undefined, () => object, unknown, number]>([
  ['is paid', 100, takes(() => ({ code: '0' })), 0, 1],
  ['is paid at a cashier that breaks', 100, takes(breaks), 0, 2],
  ['is paid by phone while the cashier is cancelled', 100, takes(() => ({ code: 1 })), 0, 2],
  ['is cancelled', 100, () => ({ code: 1 }), 1, 2],
  ['was paid by a colleague', 0, breaks, undefined, 1],
  ['has no amount that anybody knows', undefined, breaks, undefined, 1],
])('a deposit that %s ends its payment once', async (_, amount, ending, code, questions) => {
  open = amount;
  cashier = ending;
  const callback = vi.fn();
  payDaily({ id: 1, depositNum: '51', customerPin: 'chan' }, callback);
  await vi.waitFor(() => expect(callback).toHaveBeenCalled());
  // The list has an entry for each call, so a second callback fails here just as a wrong code
  // does.
  expect(callback.mock.calls.map(([result]) => result?.code)).toEqual([code]);
  expect(sent(OPEN)).toHaveLength(questions);
  // Where the payment ends without a code, the user must be told why, exactly once.
  if (amount !== 100) expect(said).toHaveLength(1);
});

/** The form of a customer who has chosen a kettle. */
async function openForm(currTenant: string) {
  Global.identityInfo.currTenant = currTenant;
  app.dispatch({ type: 'DepositSearchView/begin', customerPin: 'chan' });
  const payload = { skuId: '7', skuName: '水壶', skuImage: '/kettle.svg', selectNum: 2 };
  app.dispatch({ type: 'DepositSearchView/setProductBasket', payload });
  // The form lies on top of the list, so a finished form leaves the list as the only route.
  routes = playRouter('DepositDepositList', 'DepositSubmitDeposit');
  // The draft is made once and both renders share it; the typed texts, the known customer and the
  // form's number can outlive the unmounting only there.
  const form = <SubmitDeposit draft={newDraft()} />;
  const { unmount } = render(form);
  type('订金金额', '300');
  /** They go back for more goods, and come again. */
  return () => {
    unmount();
    render(form);
  };
}
const field = (name: string) => screen.getByRole('textbox', { name }) as HTMLInputElement;
const type = (name: string, value: string) => fireEvent.change(field(name), { target: { value } });

/** Sooner, another press would count as the same one. */
async function submit(): Promise<void> {
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  await press(screen.getByRole('button', { name: '提交订金' }));
}

it('sends the plain data behind untouched fields, and keeps what was typed while the record loaded', async () => {
  // The promise's executor runs at once, so `arrive` is already the real resolver when the test
  // calls it below.
  let arrive = (_: object) => {};
  const promise = new Promise<object>((resolve) => {
    arrive = resolve;
  });
  receipt = () => promise;
  await openForm('T4');
  // Typed before the record arrives, this address differs from the form's first value and is kept.
  // The phone number is still empty then and takes the mask.
  type('邮箱', 'own@mail.example');
  type('备注', ' 2 kettles, 12 25 ');
  await vi.waitFor(() => expect(sent(RECEIPT)).toHaveLength(1));
  await act(async () => arrive({ data: { ...known, ...tokens } }));
  await vi.waitFor(() => expect(field('手机号').value).toBe('61****03'));

  // Without plain texts the form must not fall back on the masks: it warns and saves nothing.
  decrypt = () => ({ data: {} });
  await submit();
  await vi.waitFor(() => expect(said).toEqual(['无法读取顾客资料，请重新输入']));
  expect(sent(SAVE)).toEqual([]);

  // No e-mail is needed in this answer, because the typed one is not hidden and is sent as it
  // stands.
  decrypt = () => ({ data: { customerName: '陳詠詩', customerPhone: '61230103' } });
  await submit();
  await vi.waitFor(() => expect(sent(SAVE)).toHaveLength(1));
  // The basket's `skuId` and `selectNum` leave as `skuCode` and `skuQuantity`, and the remark
  // loses its outer spaces.
  expect(sent(SAVE)[0]?.params).toMatchObject({
    customerPin: 'chan',
    customerName: '陳詠詩',
    customerPhone: '61230103',
    areaCode: '0852',
    email: 'own@mail.example',
    totalAmount: '300',
    remark: '2 kettles, 12 25',
    customerTitleCode: 'SR1',
    productList: [{ skuCode: '7', skuName: '水壶', skuImage: '/kettle.svg', skuQuantity: 2 }],
  });
});

it('sends the plain data of a form that opens again before its customer has loaded', async () => {
  const comeAgain = await openForm('T4');
  // The record has to be in the form before it closes; otherwise there would be no tokens to carry
  // over.
  await vi.waitFor(() => expect(field('邮箱').value).toBe(known.email));
  // This request never ends, so the reopened form has only the record kept with the draft. Without
  // it the masks would count as typed text and be sent.
  receipt = () => new Promise(() => {});
  comeAgain();
  await submit();
  await vi.waitFor(() => expect(sent(SAVE)).toHaveLength(1));
  expect(sent(SAVE)[0]?.params).toMatchObject({ customerPhone: '61230103', email: 'chan@mail.example' });
});

it('takes one deposit with one form, though its answer gets lost', async () => {
  const comeAgain = await openForm('F0');
  type('订金金额', '12.50');
  // Only whole yuan are taken: 12.50 is turned down and the field keeps 300. `pop` also empties
  // `said` for the next check.
  expect([field('订金金额').value, said.pop()]).toEqual(['300', '仅支持整数金额']);
  type('顾客姓名', ' ');
  await submit();
  expect(said.pop()).toBe('请输入顾客姓名');
  type('顾客姓名', '林岚');
  type('手机号', '1390000010');
  await submit();
  expect(said.pop()).toBe('手机号格式不正确，请重新输入');
  type('手机号', '13900000101');
  // The request goes out but its answer is lost, so the form can't know whether the deposit was
  // kept.
  save = breaks;
  await submit();
  await vi.waitFor(() => expect(said).toEqual(['未收到保存结果，请到订金列表核对']));
  type('订金金额', '400');
  await submit();
  await vi.waitFor(() => expect(said).toHaveLength(2));
  save = () => ({ data: { depositNum: '51' } });
  cashier = () => ({ code: 1 });
  comeAgain();
  await submit();
  // Nobody has paid: it waits in the list.
  await vi.waitFor(() => expect(routes).toEqual(['DepositDepositList']));
  const forms = sent(SAVE).map(({ params }) => `${params.totalAmount} ${params.formNum}`);
  // Only three presses get past the checks: one with 300 and two with 400. More than three
  // requests mean that a lost answer makes the form send again by itself.
  expect(forms.length).toBeGreaterThan(3);
  // With another amount it is another deposit.
  expect([...new Set(forms)].map((form) => form.split(' ')[0])).toEqual(['300', '400']);
  // Two numbers for two amounts: repeats and the reopened form keep theirs, while the change from
  // 300 to 400 brings a new one.
  expect(new Set(sent(SAVE).map(({ params }) => params.formNum)).size).toBe(2);
});

// In the first row the token, not the look of the text, tells that the name is hidden.
it.each([
  ['decrypts what the gateway hid in a way of its own', { name: '〇〇詩' }, '陳詠詩'],
  ['sends a name that nobody hid', { name: '陳詠詩', nameEncrypt: '' }, '陳詠詩'],
])('%s, and shows the list when the deposit is kept without a number', async (_, change, customerName) => {
  receipt = () => ({ data: { ...known, ...tokens, ...change } });
  // Without a number there is nothing to open a payment for, so the form goes to the list without
  // complaint.
  save = () => ({});
  await openForm('T4');
  await vi.waitFor(() => expect(field('顾客姓名').value).toBe(change.name));
  await submit();
  await vi.waitFor(() => expect(routes).toEqual(['DepositDepositList']));
  expect(sent(SAVE).map(({ params }) => params.customerName)).toEqual([customerName]);
  expect(said).toEqual([]);
});

it('takes money for a deposit whose state and amount only the list has told', async () => {
  // The scripted details bring only the number and `anna`. State 10 must survive from the list's
  // record for the button to appear, while the payer comes from the details.
  const deposit = { id: '1', depositNum: '51', statusCode: 10, statusName: '待支付', totalAmount: '300.00' };
  render(<DepositDetails depositNum="51" deposit={deposit} />);
  await screen.findByText('待支付');
  await press('去支付');
  await vi.waitFor(() => expect(sent(OPEN)[0]?.params).toMatchObject({ orderNo: '51', userOrderPin: 'anna' }));
});

it('follows up who gets money back, wherever the refund names them', () => {
  const names = { customerName: '陳**', customerPhone: '61****03' };
  const keys = { customerPin: 'chan', customerNameEncrypt: 'n', customerPhoneEncrypt: 'p' };
  const refund = { id: 1, refundNum: '6', depositNum: '51' };
  // The customer may be split between refund and deposit, be in the deposit alone, or in the
  // refund alone. The undefined pin in the first case must not hide `chan`.
  const shown = [
    customerOfRefund({ ...refund, ...keys, depositDetail: { ...names, customerPin: undefined } }),
    customerOfRefund({ ...refund, depositDetail: { ...names, ...keys } }),
    customerOfRefund({ ...refund, ...names, ...keys, depositDetail: null }),
  ];
  // The follow-up belongs to the deposit, 51, not to the refund, 6, and its `customerName` carries
  // the encrypted name.
  expect(shown[0]).toMatchObject({
    ...names,
    followUp: {
      params: { businessNo: '51', documentTypeList: [2], sourceTypeList: [4] },
      customOpenBorderInfo: { customerName: 'n', customerPhoneEncrypt: 'p', customerPin: 'chan' },
    },
  });
  expect(shown.slice(1)).toEqual([shown[0], shown[0]]);
});

it('takes a quantity that is still being typed along to the form', async () => {
  const basket = () => app.getState().DepositSearchView.productBasket;
  app.dispatch({ type: 'DepositSearchView/setProductBasket', payload: { skuId: '7', selectNum: 2 } });
  const counted: number[] = [];
  render(
    <>
      <ProductQuantity product={{ skuId: '7' }} />
      <BasketFoot total={2} onShow={() => {}} onNext={() => counted.push(basket().total)} />
    </>,
  );
  const quantity = screen.getByRole('textbox');
  // The field keeps its focus from here on, as fired mouse events don't move it. The 5 must
  // therefore reach the basket on the press itself, not through a blur.
  act(() => quantity.focus());
  await pause();
  fireEvent.change(quantity, { target: { value: '5' } });
  const next = screen.getByRole('button', { name: '下一步' });
  // On devices a touch elsewhere leaves the field as it is.
  fireEvent.mouseDown(next);
  await vi.waitFor(() => expect(basket().total).toBe(5));
  fireEvent.mouseUp(next);
  await press(next);
  // `onNext` reads the basket when it is called; a 2 here would mean the form opened with the old
  // quantity.
  expect(counted).toEqual([5]);
});
