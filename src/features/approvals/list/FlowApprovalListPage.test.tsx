/*
 * Runs the approval list against played answers, first as a narrow list and then with the approval
 * beside it. The tests count questions to the service, follow the routes that a press opens, and
 * read which card is marked as current. Much of it guards one rule: what is being read changes
 * only when the user asks for something else. The last test checks the table from flow keys to
 * routes.
 */
import { StackActions } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { openRoutes } from '#/../tests/openRoutes';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { sizeWindow } from '#/../tests/windowSize';
import { navigation } from '#/app/router';
import { KivDialog } from '#/components/dialog/KivDialog';
import { flowKeyRouteTable } from '../flowKeyRouteTable';
import FlowApprovalListPage from './FlowApprovalListPage';

const flowOf = (instanceId: string, flowKey: string) => ({ instanceId, flowKey, instanceName: `申请 ${instanceId}` });
const list = (...flows: object[]) => ({ data: { list: flows, pages: 1 } });
/**
 * `storeDirectDiscountFlow` has a screen of its own and `overtime` has none, so one list covers
 * both ways of opening.
 */
const lists = {
  'app.workFlow.findByMyApproves': () => list(flowOf('1', 'storeDirectDiscountFlow'), flowOf('2', 'overtime')),
  'app.workFlow.findByMyEndApproves': () => list({ ...flowOf('3', 'overtime'), flowStatusName: '已通过' }),
};

beforeEach(cleanup);

test('each opening begins with what waits, and only another question is asked', async () => {
  const { calls, getState } = freshApp({ answers: lists });
  playRouter('home', 'FlowApprovalListPage');
  // Counts questions for lists only; the page also asks for the kinds of flows.
  const asked = () => calls.filter(({ functionId }) => functionId.startsWith('app.workFlow.findBy')).length;
  const { unmount } = render(<FlowApprovalListPage />);
  await screen.findByText('申请 1');
  // This tab is chosen already, and the box below ends on the word last asked for, so neither adds
  // a question to the first one.
  await press(screen.getByRole('tab', { name: '待审批' }));
  const box = screen.getByRole('searchbox');
  fireEvent.change(box, { target: { value: 'x' } });
  fireEvent.change(box, { target: { value: '' } });
  expect(asked()).toBe(1);
  await press(screen.getByRole('tab', { name: '已审批' }));
  await screen.findByText('已通过');
  // The blanks around the word must be gone from the question.
  fireEvent.change(box, { target: { value: ' x ' } });
  fireEvent.submit(box);
  fireEvent.keyDown(box, { key: 'Enter' });
  await vi.waitFor(() => expect(calls.at(-1)?.params).toMatchObject({ keyWord: 'x', flowKey: '', pageNum: 1 }));
  unmount();
  // Leaving resets the shared state; otherwise the next opening would start on the approved tab
  // with `x`.
  expect(getState().FlowApproval).toMatchObject({
    flowListInfo: [],
    searchRequest: { flowType: 'pending', keyWord: '' },
  });
});

test('an approval opens on its own screen, one without a screen in the mini-app', async () => {
  freshApp({ answers: lists });
  const routes = playRouter('home', 'FlowApprovalListPage');
  render(<FlowApprovalListPage />);
  await press('申请 1');
  await press('申请 2');
  await vi.waitFor(() => expect(routes.slice(2)).toEqual(['ApprovalStraightDown', 'CommonMiniApp']));
});

test('on a tablet what is being read stays beside the list, until another word is looked for', async () => {
  let flows = ['1', '2'];
  const rows = () => list(...flows.map((id) => flowOf(id, 'storeDirectDiscountFlow')));
  freshApp({
    answers: {
      'app.workFlow.findByMyApproves': ({ keyWord }: { keyWord: string }) =>
        keyWord ? list(flowOf('9', 'storeDirectDiscountFlow')) : rows(),
    },
  });
  sizeWindow({ width: 1280, height: 800 });
  await openRoutes({ FlowApprovalListPage, Notice: () => null }, { name: 'FlowApprovalListPage' });
  // The number of the flow on the card marked as current; undefined when the flow being read isn't
  // in the list.
  const read = () => document.querySelector('[aria-current=true]')?.textContent?.match(/申请 \d/)?.[0];
  await vi.waitFor(() => expect(read()).toBe('申请 1'));
  await act(async () => navigation.dispatch(StackActions.push('Notice')));
  // Flow 3 now comes first. Without a fixed choice the pane would jump to it on return.
  flows = ['3', '1', '2'];
  await act(async () => navigation.goBack());
  await screen.findByText('申请 3');
  expect(read()).toBe('申请 1');

  const search = (value: string) => {
    const box = screen.getByRole('searchbox');
    fireEvent.change(box, { target: { value } });
    // An empty value needs no Enter, as clearing the box asks by itself.
    if (value) fireEvent.keyDown(box, { key: 'Enter' });
  };
  // Types a word without submitting it, presses something, and only then leaves the box, in the
  // order of a real press.
  const leaveBoxFor = (press: () => void) => {
    fireEvent.change(screen.getByRole('searchbox'), { target: { value: '立减' } });
    press();
    fireEvent.blur(screen.getByRole('searchbox'));
  };
  // A button of what is being read stays under the finger, though it isn't in the list any more.
  const button = await screen.findByText('重新加载');
  // Pressing in the pane searches but keeps flow 1, which the new list doesn't hold, so no card is
  // current.
  leaveBoxFor(() => fireEvent.mouseDown(button));
  await screen.findByText('申请 9');
  expect(read()).toBeUndefined();
  search('立减');
  await vi.waitFor(() => expect(read()).toBe('申请 9'));
  search('');
  await screen.findByText('申请 3');
  // The same word, but left without a press in the pane: the old choice is dropped and flow 9,
  // first in the new list, takes its place.
  leaveBoxFor(() => {});
  await vi.waitFor(() => expect(read()).toBe('申请 9'));
  search('');
  await screen.findByText('申请 3');
  // It isn't in this list.
  expect(read()).toBeUndefined();
});

test('an approval stays beside the list when the device is turned under its dialog', async () => {
  freshApp({ answers: lists });
  playRouter('home', 'FlowApprovalListPage');
  sizeWindow({ width: 1280, height: 800 });
  render(<FlowApprovalListPage />);
  await screen.findByText('申请 1');
  const isBeside = () => document.querySelector('[aria-current=true]') !== null;
  // A dialog rendered outside the page is enough, since the page only asks whether one is up.
  const { unmount } = render(<KivDialog show titleText="驳回" />);
  act(() => sizeWindow({ width: 800, height: 1280 }));
  expect(isBeside()).toBe(true);
  unmount();
  expect(isBeside()).toBe(false);
});

// Two near misses of listed keys must lead nowhere. The size is checked with each case, so whoever
// adds or removes a key has to change 46 here.
test.each([
  ['CreditSalesOrder-PRE', 'ApprovalSellOnCredit'],
  ['maxelReplDeptWorkFlow', 'TransferApplicationFlow'],
  ['flow_pre_appleEducationOfferFlowTest', 'AppleEduDiscountsApprovalDetails'],
  ['flow_pre_appleEducationOfferFlow', undefined],
  ['CreditSalesOrder-PRD', undefined],
])('%s leads to %s', (key, route) => {
  expect([flowKeyRouteTable.get(key), flowKeyRouteTable.size]).toEqual([route, 46]);
});
