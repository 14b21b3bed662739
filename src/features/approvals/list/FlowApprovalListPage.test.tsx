import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { flowKeyRouteTable } from '../flowKeyRouteTable';
import FlowApprovalListPage from './FlowApprovalListPage';

const flowOf = (instanceId: string, flowKey: string) => ({ instanceId, flowKey, instanceName: `申请 ${instanceId}` });
const list = (...flows: object[]) => ({ data: { list: flows, pages: 1 } });
const lists = {
  'app.workFlow.findByMyApproves': () => list(flowOf('1', 'storeDirectDiscountFlow'), flowOf('2', 'overtime')),
  'app.workFlow.findByMyEndApproves': () => list({ ...flowOf('3', 'overtime'), flowStatusName: '已通过' }),
};

beforeEach(cleanup);

test('each opening begins with what waits, and only another question is asked', async () => {
  const { calls, getState } = freshApp({ answers: lists });
  playRouter('home', 'FlowApprovalListPage');
  const asked = () => calls.filter(({ functionId }) => functionId.startsWith('app.workFlow.findBy')).length;
  const { unmount } = render(<FlowApprovalListPage />);
  await screen.findByText('申请 1');
  await press(screen.getByRole('tab', { name: '待审批' }));
  const box = screen.getByRole('searchbox');
  fireEvent.change(box, { target: { value: 'x' } });
  fireEvent.change(box, { target: { value: '' } });
  expect(asked()).toBe(1);
  await press(screen.getByRole('tab', { name: '已审批' }));
  await screen.findByText('已通过');
  fireEvent.change(box, { target: { value: ' x ' } });
  fireEvent.submit(box);
  fireEvent.keyDown(box, { key: 'Enter' });
  await vi.waitFor(() => expect(calls.at(-1)?.params).toMatchObject({ keyWord: 'x', flowKey: '', pageNum: 1 }));
  unmount();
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

test.each([
  ['CreditSalesOrder-PRE', 'ApprovalSellOnCredit'],
  ['maxelReplDeptWorkFlow', 'TransferApplicationFlow'],
  ['flow_pre_appleEducationOfferFlowTest', 'AppleEduDiscountsApprovalDetails'],
  ['flow_pre_appleEducationOfferFlow', undefined],
  ['CreditSalesOrder-PRD', undefined],
])('%s leads to %s', (key, route) => {
  expect([flowKeyRouteTable.get(key), flowKeyRouteTable.size]).toEqual([route, 46]);
});
