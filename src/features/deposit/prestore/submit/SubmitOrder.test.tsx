/*
 * Drives the rendered order form through its labels and buttons, with the network replaced by
 * canned answers. Each test sets up what this customer may take, opens the form, presses submit,
 * and then checks three records: the toasts said, the routes left in the stack and the create
 * calls sent. Those records are module variables that are renewed before each test, so a test must
 * change the answers before it calls the helper that opens the form.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { Global } from '#/shell/Global';
import type { PrestoreGrade } from '../prestoreRecords';
import SubmitOrder from './SubmitOrder';

const CREATE = 'app.prestore.deposit.create';
const activity = { id: '1', code: 'A', name: '岁末焕新预存' };
/**
 * The limit of 3 leaves room for one press of the stepper, from 1 to 2, and checkFlag is what
 * enables the submit button.
 */
const grade: PrestoreGrade = { id: 'g2', depositAmount: '100.00', singleLimit: 3, checkFlag: true };

let app: App;
let said: string[];
let routes: readonly string[];
/** What this customer may take. */
let gradeList: PrestoreGrade[];
let activitySourceList: string[];

// The activity answer is a function, so it reads gradeList and activitySourceList when the form
// asks. That is why tests can still reassign or mutate them after this has run.
beforeEach(() => {
  said = [];
  gradeList = [grade];
  activitySourceList = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  app = freshApp({
    answers: {
      'app.prestore.activity.detail': () => ({ data: { ...activity, gradeList, activitySourceList } }),
      [CREATE]: { data: { depositNum: '71' } },
      // Somebody has paid meanwhile.
      'app.pay.queryPayAmount': { data: { payAmount: 0 } },
    },
  });
  app.dispatch({
    type: 'Common/updateState',
    payload: { userInfo: { userName: '林夏', shopId: 1001 }, shopInfo: { id: 1001, name: '滨江路店' } as never },
  });
});

const type = (name: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name }), { target: { value } });

/** The form for the second grade. Without an answer for this customer it can't be sent. */
async function openForm(currTenant = 'F0'): Promise<void> {
  // The tenant has to be set before rendering, because the form reads it while it draws.
  Global.identityInfo.currTenant = currTenant;
  routes = playRouter('PrestoreActivityDetails', 'PrestoreSubmitOrder');
  // Index 1 picks g2 here. These grades carry nothing but ids, so limit and permission can come
  // only from the mocked answer.
  const activityDetails = { ...activity, gradeList: [{ id: 'g1' }, { id: 'g2' }] };
  render(<SubmitOrder {...{ activityDetails, selectLevelItemIndex: 1, code: 'A', customerPin: 'ye' }} />);
  // Gives the mocked detail answer time to arrive inside act; until then the submit button is
  // disabled.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
}
const submit = () => press(screen.getByRole('button', { name: '提交订单' }));
const sent = () => app.calls.filter(({ functionId }) => functionId === CREATE).map(({ params }) => params);

// The answer lists g3, g2, g1, so index 1 of the route's own list would be matched wrongly if the
// form went by position in the answer after any reordering; the form goes by id. One press on the
// stepper raises the quantity from 1 to 2.
test('the chosen grade is ordered, wherever it stands among those of this customer', async () => {
  gradeList = [{ id: 'g3', checkFlag: true }, grade, { id: 'g1', checkFlag: true }];
  await openForm();
  await press(screen.getByRole('button', { name: '增加数量' }));
  type('手机号', '13900000103');
  await submit();
  await vi.waitFor(() => expect(routes).toEqual(['PrestoreActivityDetails', 'PrestoreOrderList']));
  expect(sent()).toEqual([
    {
      formNum: expect.any(String),
      channelCode: 1,
      customerCode: 'ye',
      customerName: '顾客',
      customerPhone: '13900000103',
      areaCode: '',
      storeCode: 1001,
      storeName: '滨江路店',
      salesmanName: '林夏',
      activityCode: 'A',
      gradeId: 'g2',
      totalQuantity: 2,
    },
  ]);
});

// The rows follow the order of the form's checks: quantity, source, name, phone. A row without a
// tenant falls back to F0, and one without a name to the default; the empty name is a real value
// and so stays empty. Nothing may be sent in these cases.
test.each<[string, () => void, string, string?, string?]>([
  [
    'a grade without a limit begins with none',
    () => gradeList.splice(0, 1, { ...grade, singleLimit: 0 }),
    '至少预存 1 份',
  ],
  ['the source is asked for', () => activitySourceList.push('海报'), '请选择来源', 'T3'],
  ['a name', () => {}, '请输入顾客姓名', 'F0', ''],
  ['a phone number', () => {}, '请输入顾客手机号'],
])('%s', async (_, prepare, toast, tenant, name = '顾客') => {
  prepare();
  await openForm(tenant);
  type('顾客姓名', name);
  await submit();
  await vi.waitFor(() => expect(said).toEqual([toast]));
  expect(sent()).toEqual([]);
});

// The first row refuses the grade with a reason of its own. The second answers without g2 at all,
// so there is no reason to show and the general failure text appears.
test.each([
  ['该档位仅限金卡会员', [{ ...grade, checkFlag: false, resultMsg: '该档位仅限金卡会员' }]],
  ['请求失败，请稍后重试', [{ id: 'g1', checkFlag: true }]],
])('a customer who may not take the grade is told "%s", and the form closes', async (reason, grades) => {
  gradeList = grades;
  await openForm();
  await screen.findByText(reason);
  await press('我知道了');
  expect(routes).toEqual(['PrestoreActivityDetails']);
});

test('the form asks for the area codes itself where only the one that stands in for them is known', async () => {
  await openForm('T4');
  await press(screen.getByRole('button', { name: /区号/ }));
  expect(app.calls.at(-1)?.functionId).toBe('app.tenant.areaCode.query');
});
