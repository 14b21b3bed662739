/*
 * Runs the carrier document and education application pages against prepared answers and a played
 * list of routes, and checks what is sent, what is shown and where the user ends up. A typical
 * test seeds the pages with playRouter and the answers with freshApp, renders one component,
 * presses its buttons and then reads the recorded calls, routes or toasts. The toasts array is
 * shared: beforeEach empties it and replaces KivToast.showString with a function that pushes each
 * text into it, so no toast carries over to the next test.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions } from '#/shell/Actions';
import CarrierApproval from './carrier/ApprovalDetails';
import CarrierDetails from './carrier/Details';
import { FiledPhotos } from './carrier/FiledPhotos';
import OrderList from './carrier/OrderList';
import Result from './carrier/Result';
import EducationApproval from './education/ApprovalDetails';
import { toggled } from './education/basket';
import { newDraft } from './education/draft';
import { beginApplication, toApplyList } from './education/newApplication';
import SubmitApply from './education/SubmitApply';

let toasts: string[];
beforeEach(() => {
  cleanup();
  toasts = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

/** The button takes no other press for a moment after the last one has ended. */
async function submit(): Promise<void> {
  // This is real time, spent inside act so that state changes in the meantime are applied before
  // the press. The first test submits four times and so waits 2.4 seconds here, which counts
  // towards its time limit.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  await press('提交');
}
const apply = 'app.appleEduDiscountForm.apply';
const lost = { success: false, code: '-1' };
const VOID = 'app.digitalstore.isp.orderRefund';

/**
 * A function, so that each use gets its own draft from newDraft. The order number is already
 * filled in, because the form sends nothing without one.
 */
const W1 = () => ({ ...newDraft(), appleNum: 'W1' });

test('what is sent again is the same application, also corrected', async () => {
  playRouter('AppleEduDiscountsApplyList', 'AppleEduDiscountsSubmitApply');
  const { calls } = freshApp({ answers: { [apply]: { success: false, message: '名额已满' } } });
  // Evaluated anew at each use, since calls grows with every request.
  const sent = () => calls.map(({ params }) => params as { formId: string; requestId?: string; customerPin: string });
  render(<SubmitApply customerPin="su_wan" productList={[{ skuId: '1' }]} draft={newDraft()} />);
  await submit();
  expect(toasts).toEqual(['请输入教育优惠订单编号']);
  // The press before this loop had no order number and only raised the hint. W1 twice is a plain
  // retry after the refusal, W2 is a corrected number.
  for (const number of ['W1', 'W1', 'W2']) {
    fireEvent.change(screen.getByRole('textbox', { name: '订单编号' }), { target: { value: number } });
    await submit();
  }
  const [first] = sent();
  expect([first?.customerPin, first?.requestId, first?.formId]).toEqual(['su_wan', undefined, expect.any(String)]);
  // The array of three also checks the count: the loop sent three requests, and the press with the
  // empty number sent none.
  expect(sent().map(({ formId }) => formId)).toEqual(Array(3).fill(first?.formId));
});

// The first time lies 180,000 ms ahead of the moment this table is built, so it is still later
// than the submit that follows; that row counts as the application just sent and opens the result.
// With the other row the form stays on top. The two rows also cover both forms of createTime, a
// number and a date text.
test.each([
  ['filed', Date.now() + 180_000, 'AppleEduDiscountsResult'],
  ['to be looked for there', '2026-01-01 10:00:00', 'AppleEduDiscountsSubmitApply'],
])('after a lost answer what the list has is %s', async (_, createTime, top) => {
  const routes = playRouter('AppleEduDiscountsApplyProductList', 'AppleEduDiscountsSubmitApply');
  const { calls } = freshApp({
    answers: {
      // A rejected promise, not an answer with success false: the form cannot know whether the
      // application was filed, so it has to ask the list.
      [apply]: () => Promise.reject(new Error('broken')) as object,
      'app.appleEduDiscountForm.page': {
        data: { totalPages: 1, content: [{ formNum: '7', appleNum: 'W1', createTime }] },
      },
    },
  });
  render(<SubmitApply customerPin="su_wan" productList={[{ skuId: '1' }]} draft={W1()} />);
  await submit();
  await vi.waitFor(() => expect(routes.at(-1)).toBe(top));
  // One request only, since sending again after a lost answer could file the application twice.
  // The last call is the question to the list, for W1 and with an empty status.
  expect(calls.filter(({ functionId }) => functionId === apply)).toHaveLength(1);
  expect(calls.at(-1)?.params).toMatchObject({ appleNum: 'W1', status: '' });
});

test('a refusal keeps the form, and an answer after the form was left opens nothing', async () => {
  const routes = playRouter('AppleEduDiscountsSubmitApply');
  // Does nothing until the second request is made; then the promise below puts its own resolver
  // here, and the test decides when the answer comes.
  let give = (_: object) => {};
  const answers = [
    () => ({ success: false, message: '名额已满' }),
    () =>
      new Promise<object>((done) => {
        give = done;
      }),
  ];
  // Each request takes the next answer from the front: first the refusal, then the open promise.
  // Any further request would get the lost answer.
  freshApp({ answers: { [apply]: () => answers.shift()?.() ?? lost } });
  render(<SubmitApply customerPin="su_wan" productList={[]} draft={newDraft()} />);
  fireEvent.change(screen.getByRole('textbox', { name: '订单编号' }), { target: { value: 'W1' } });
  await submit();
  await vi.waitFor(() => expect(toasts).toEqual(['名额已满']));
  await submit();
  // The form is left while its second request is still open. The answer that follows must not put
  // a result page above Login.
  Actions.resetTo({ routeName: 'Login' } as never);
  await act(async () => give({}));
  expect(routes).toEqual(['Login']);
});

test('five products at most, each once; one that is taken out makes room', () => {
  const products = [1, 2, 3, 4, 5].map((skuId) => ({ skuId: String(skuId) }));
  const sixth = { skuId: '6' };
  // toggled gives undefined for a product that finds no room. The fallback to an empty basket
  // would then make the next check fail instead of hiding it.
  const full = products.reduce<readonly { skuId: string }[]>((basket, one) => toggled(basket, one) ?? [], []);
  expect(full).toEqual(products);
  expect(toggled(full, sixth)).toBeUndefined();
  // Products are matched by skuId, not by object, so this new object takes out the second one.
  // Four are left, and the sixth goes to the end.
  const less = toggled(full, { skuId: '2' }) ?? [];
  expect(toggled(less, sixth)?.map(({ skuId }) => skuId)).toEqual(['1', '3', '4', '5', '6']);
});

test('the customer who is served applies at once, but only once, also when a notice comes before the answer', async () => {
  const routes = playRouter('AppleEduDiscountsProductList', 'AppleEduDiscountsApplyList');
  let file = () => {};
  // Stays open until file() is called, which leaves time to interrupt the sale between the request
  // and its answer.
  const filed = new Promise<object>((done) => {
    file = () => done({});
  });
  const { dispatch, calls, getSale, resumeSale } = freshApp({ answers: { [apply]: filed } });
  // With a customer in currentCpin, beginApplication opens the product list directly. The end of
  // this test shows the other way, through CustomerAuth.
  dispatch({ type: 'Common/updateState', payload: { shopInfo: { id: 1001 }, currentCpin: 'su_wan', serving: {} } });
  beginApplication();
  expect(routes).toEqual(['AppleEduDiscountsProductList', 'AppleEduDiscountsApplyProductList']);
  render(<SubmitApply customerPin="su_wan" productList={[]} draft={W1()} />);
  fireEvent.change(screen.getByRole('textbox', { name: '顾客姓名' }), { target: { value: '苏晚' } });
  await submit();
  await vi.waitFor(() => expect(calls.some(({ functionId }) => functionId === apply)).toBe(true));
  // Taken before the interruption, so that resumeSale can bring back this very sale. The answer
  // arrives in between and must still count for it: once resumed, the sale no longer lets its
  // customer apply directly.
  const own = getSale();
  interruptSale();
  await act(async () => file());
  await vi.waitFor(() => expect(routes.at(-1)).toBe('AppleEduDiscountsResult'));
  resumeSale(own);
  beginApplication();
  expect(routes.at(-1)).toBe('CustomerAuth');
});

// A list that is already below is gone back to, not opened a second time. With only Home below,
// the list is put above it. In both cases the three pages of the form disappear.
test.each([
  [
    ['Home', 'AppleEduDiscountsApplyList'],
    ['Home', 'AppleEduDiscountsApplyList'],
  ],
  [['Home'], ['Home', 'AppleEduDiscountsApplyList']],
])('above %s the way back to the applications leaves %s', (below, left) => {
  const form = ['AppleEduDiscountsApplyProductList', 'AppleEduDiscountsSubmitApply', 'AppleEduDiscountsResult'];
  freshApp();
  const routes = playRouter(...below, ...form);
  toApplyList();
  expect(routes).toEqual(left);
});

// The columns are the result, the type, isIssueCoupons, the expected text and the pages left after
// the button. A refused creation keeps OperatorSubmit on top, so the input can be corrected; the
// other rows lead back to the list. A failure without a message gives 无 as its reason.
test.each([
  [{ success: true }, 'create', 1, '审批通过后，系统将发放运营商券', ['OperatorOrderList']],
  [{ success: true }, 'create', 0, '单据已提交，等待审批', ['OperatorOrderList']],
  [{ resCodeToMessage: '号码已办理' }, 'create', 1, '失败原因：号码已办理', ['OperatorOrderList', 'OperatorSubmit']],
  [{}, 'cancel', undefined, '失败原因：无', ['OperatorOrderList']],
] as const)(
  'the result %o of "%s" tells what follows, and leads on',
  async (result, type, isIssueCoupons, text, left) => {
    freshApp();
    const routes = playRouter('OperatorOrderList', 'OperatorSubmit', 'OperatorResult');
    render(<Result result={result} type={type} isIssueCoupons={isIssueCoupons} />);
    expect(screen.getByText(text)).toBeTruthy();
    await press(screen.getByRole('button'));
    expect(routes).toEqual(left);
  },
);

// The voiding is refused in both rows. Whoever has left the details gets the reason as a toast and
// no new page; whoever is still there gets the result page and no toast.
test.each([
  ['is told', true, ['OperatorOrderList'], ['审批中，不能作废']],
  ['sees it', false, ['OperatorOrderList', 'OperatorDetails', 'OperatorResult'], []],
])('whoever has gone back (%s) while a document is not voided', async (_, isGone, pages, texts) => {
  const routes = playRouter('OperatorOrderList', 'OperatorDetails');
  let refuse = () => {};
  const refused = new Promise<object>((done) => {
    refuse = () => done({ success: false, message: '审批中，不能作废' });
  });
  const { calls } = freshApp({
    answers: { 'app.digitalstore.isp.detail': { data: { formNum: '7', status: 1 } }, [VOID]: refused },
  });
  render(<CarrierDetails formNum="7" />);
  await press(await screen.findByText('作废单据'));
  await press('申请');
  // Makes sure the request is out, so that the pop below falls between the request and its answer.
  await vi.waitFor(() => expect(calls.at(-1)?.functionId).toBe(VOID));
  if (isGone) Actions.pop();
  await act(async () => refuse());
  await vi.waitFor(() => expect([routes, toasts]).toEqual([pages, texts]));
});

test('a filed document shows its photos, of which it has only the keys', async () => {
  // Answers from the key it is asked for, so each picture gets its own address and the order of
  // the keys can be checked too.
  const getPicUrl = ({ imageKey }: { imageKey: string }) => ({ data: { imgAccessUrl: `https://x/${imageKey}` } });
  freshApp({ answers: { 'app.digitalstore.hb.getImageUrl': getPicUrl } });
  const { container } = render(<FiledPhotos imageKeys="a,b" />);
  const shown = () => [...container.querySelectorAll('img')].map(({ src }) => src);
  await vi.waitFor(() => expect(shown()).toEqual(['https://x/a', 'https://x/b']));
});

test('a list shows its first tab anew when something was filed, and keeps what is searched for', async () => {
  const { calls } = freshApp({
    answers: {
      'app.digitalstore.isp.query': {
        data: { totalPages: 1, content: [{ id: 1, formNum: '7', ispNum: '178', status: '9', statusName: null }] },
      },
    },
  });
  const asked = () => calls.map(({ params }) => params as { status: unknown; ispNum: string });
  const { rerender } = render(<OrderList />);
  await screen.findByText('运营商号码：178');
  // A row with status 9 and no statusName offers no button for the approval progress.
  expect(screen.queryByRole('button', { name: '审批进度' })).toBeNull();
  const box = screen.getByRole('searchbox');
  fireEvent.change(box, { target: { value: '178' } });
  // Typing alone asks for nothing: this is still the one request of the first render.
  expect(asked()).toHaveLength(1);
  fireEvent.submit(box);
  fireEvent.keyDown(box, { key: 'Enter' });
  fireEvent.click(screen.getByRole('tab', { name: '已作废' }));
  await vi.waitFor(() => expect(asked().at(-1)).toMatchObject({ status: -2 }));
  // Only needReloadId changes here. That has to lead from the tab with status -2 back to the first
  // one, with an empty status and page 0.
  rerender(<OrderList needReloadId={5} />);
  await vi.waitFor(() => expect(asked().at(-1)).toMatchObject({ status: '', page: 0, size: 20 }));
  expect(screen.getByRole('tab', { name: '全部' }).ariaSelected).toBe('true');
});

// The third column is what the first request must carry. The application also sends the pin of the
// signed-in user, which the carrier document leaves out.
test.each([
  ['carrier document', CarrierApproval, { keyWord: '81' }],
  ['application', EducationApproval, { keyWord: '81', pin: 'xu_nuo' }],
])('the approval of a %s is asked for with POST, and shows what it is about', async (_, Approval, question) => {
  playRouter('FlowApprovalListPage', 'OperatorApprovalDetails');
  const filed = { data: { customerName: '苏晚' } };
  const { calls, dispatch } = freshApp({
    answers: {
      'app.workFlow.queryWorkFlowInfo': { data: { flowInstanceInfo: { instanceId: '81', flowKeyUniqueId: '7' } } },
      'app.digitalstore.isp.detail': filed,
      'app.appleEduDiscountForm.detail': filed,
    },
  });
  dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'xu_nuo' } } });
  // The spy lets the requests through and records their methods.
  const open = vi.spyOn(XMLHttpRequest.prototype, 'open');
  render(<Approval instanceId="81" />);
  // The name is part of the document, which is fetched second, so once it is shown both requests
  // have been made.
  await screen.findByText('苏晚');
  expect(calls[0]?.params).toEqual(question);
  // The order counts: POST asks for the workflow, whose flowKeyUniqueId 7 then becomes the formNum
  // of the GET for the document.
  expect(open.mock.calls.map(([method]) => method.toUpperCase())).toEqual(['POST', 'GET']);
  expect(calls[1]?.params).toMatchObject({ formNum: '7' });
});
