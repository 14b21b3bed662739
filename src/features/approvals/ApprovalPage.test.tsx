/*
 * Plays approval pages against a fake server and a fake router, and checks who is offered the two
 * decision buttons, what is sent, and what shows afterwards. Each test sets the answers with
 * `open`, renders a page and waits for the outcome on the screen. The answers read `flows` at the
 * moment of a request, so a test changes what the next reload brings by writing into that same
 * object.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import ApprovalStraightDown from './examine/ApprovalStraightDown';
import type { FlowInstance } from './flow/flowRecords';
import InternalDeliveryFlow from './moves/InternalDeliveryFlow';

/**
 * Serves both as the key of the played answer and as the filter for the calls that were sent, so
 * the two can't drift apart.
 */
const decision = 'app.workFlow.flowPassOrReject';
/**
 * Meets two of the page's three conditions for the buttons; the third is that the document has
 * come.
 */
const waiting: Partial<FlowInstance> = { auth: true, flowStatus: 'CHECKING' };
/**
 * What a reload brings once a decision was made. Both fields rule the buttons out, and the name is
 * what the last test looks for in the history.
 */
const agreed: Partial<FlowInstance> = {
  auth: false,
  flowStatus: 'ACCEPT',
  nodeChangeResults: [{}, { result: 'ACCEPT', operateName: '许诺' }],
};

interface Play {
  /** By instance id. */
  flows: Record<string, Partial<FlowInstance>>;
  /**
   * A function, so that a test can also change `flows` just as the decision arrives.
   */
  decide?: () => object;
}

/**
 * Two kinds of failure can be played apart: an id that isn't in `flows` is refused with the flow
 * itself, while "lost" can have a flow whose document is refused.
 */
function open({ flows, decide = () => ({}) }: Play) {
  const refused = { success: false, message: '查不到' };
  const found = (id: string, data: object) => (id in flows ? { data } : refused);
  // Texts are built from the id, so that "1" shows BJ1 or 原因 1 and can be told from any other
  // approval. The test's own fields are spread last and win over the defaults.
  return freshApp({
    answers: {
      'app.workFlow.queryWorkFlowInfo': ({ keyWord: id }: { keyWord: string }) =>
        found(id, {
          flowInstanceInfo: {
            instanceId: id,
            flowKeyUniqueId: id,
            instanceName: `申请 ${id}`,
            dataMap: JSON.stringify({ tmpOrderCode: `BJ${id}` }),
            ...flows[id],
          },
        }),
      'app.ordering.provisionalOrder.getDetail': ({ processDTO }: { processDTO: { processId: string } }) =>
        processDTO.processId === 'lost' ? refused : { data: { orderCode: `BJ${processDTO.processId}` } },
      'app.commission.approval.discount': { data: { customerName: '白榆' } },
      'app.internalAllo.queryPoPlanDetail': ({ poPlanNo }: { poPlanNo: string }) =>
        poPlanNo === 'lost' ? refused : { data: { poPlanNo, reason: `原因 ${poPlanNo}` } },
      [decision]: decide,
    },
  });
}
/**
 * Gives 0 instead of throwing where there are none. An open dialog has a confirm button of the
 * same name, which would be counted too.
 */
const buttons = () => screen.queryAllByRole('button', { name: /^(同意|驳回)$/ }).length;
let routes: readonly string[];

beforeEach(() => {
  // The page of the test before goes first, so that it isn't still mounted when the router is set
  // up anew.
  cleanup();
  routes = playRouter('FlowApprovalListPage', 'ApprovalStraightDown');
});

// The second and third rows each break just one condition of the first: not asked, or no longer
// being checked.
test.each([
  ['who is asked', waiting, 2],
  ['who is not asked, or has asked themselves', { ...waiting, auth: false }, 0],
  ['who comes too late', { ...waiting, flowStatus: 'CANCEL' }, 0],
])('%s gets so many buttons', async (_, flow, count) => {
  open({ flows: { 1: flow } });
  render(<ApprovalStraightDown instanceId="1" />);
  // This name comes with the document, without which no buttons show. Counting earlier would give
  // 0 for every row, and the last two would pass for the wrong reason.
  await screen.findByText('白榆');
  expect(buttons()).toBe(count);
});

test.each([
  ['a discount', ApprovalStraightDown, 'BJ1'],
  ['an internal order', InternalDeliveryFlow, '原因 1'],
])('%s: nothing of the approval before shows, and nobody decides on what has not come', async (_, Page, content) => {
  open({ flows: { 1: waiting, lost: waiting } });
  const { rerender } = render(<Page key="1" instanceId="1" />);
  await screen.findByText(content);
  // Another key makes React mount a new page, so the old content has to be gone at once; that is
  // why the next check doesn't wait.
  rerender(<Page key="lost" instanceId="lost" />);
  expect(screen.queryByText(content)).toBeNull();
  // The flow came and gives the heading, while its document failed and leaves the reload button in
  // its place.
  await screen.findByText('申请 lost');
  await screen.findByText('重新加载');
  expect([screen.queryByText(content), buttons()]).toEqual([null, 0]);
  // Here the flow itself is refused, so not even a heading remains, only the reload button.
  rerender(<Page key="gone" instanceId="gone" />);
  await vi.waitFor(() => expect(screen.queryByText('申请 lost')).toBeNull());
  await screen.findByText('重新加载');
});

test('a refusal needs a reason, and one decision is sent for two presses', async () => {
  const flows = { 1: waiting };
  const { calls } = open({ flows, decide: () => ({}) });
  // Filters anew at each call, since `calls` grows while the test runs.
  const sent = () => calls.filter(({ functionId }) => functionId === decision).map(({ params }) => params);
  render(<ApprovalStraightDown instanceId="1" fromPage="approvalList" />);
  await press('驳回');
  // The foot and the dialog both have a button of this name; the dialog's comes later in the tree,
  // so the last one is meant.
  const confirm = () => screen.getAllByRole('button', { name: '驳回' }).at(-1) as HTMLElement;
  await press(confirm());
  // The empty remark stopped the refusal before anything was sent.
  expect(sent()).toEqual([]);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '太低😀' } });
  // Has to stand before the decision goes out, as the page reloads right after the answer and must
  // then find the decided flow.
  Object.assign(flows, { 1: agreed });
  await new Promise((resolve) => setTimeout(resolve, 2000));
  // Not awaited, so that the second press comes while the first decision is still under way.
  fireEvent.click(confirm());
  await press(confirm());
  await vi.waitFor(() => expect(buttons()).toBe(0));
  // One entry for two presses, and the emoji is gone from the remark.
  expect(sent()).toEqual([{ instanceId: '1', comments: '太低', opinion: 1 }]);
  await press(screen.getByRole('button', { name: '返回' }));
  // An answer was given and the page was opened from the list, so going back pops to that list and
  // takes the approval off the stack.
  expect(routes).toEqual(['FlowApprovalListPage']);
});

test('the reason for a refusal that fails stays for the next try', async () => {
  open({ flows: { 1: waiting }, decide: () => ({ success: false, message: '系统繁忙' }) });
  render(<ApprovalStraightDown instanceId="1" />);
  await press('驳回');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '价格太低' } });
  await press(screen.getAllByRole('button', { name: '驳回' }).at(-1) as HTMLElement);
  // Gives the dialog time to close, were it to do so; checked at once, the text would be there in
  // any case.
  await pause();
  expect(screen.getByRole('textbox')).toHaveProperty('value', '价格太低');
});

test('a colleague was faster: their decision shows, and no other is offered', async () => {
  const flows = { 1: waiting };
  open({
    flows,
    // The flow changes before the failure is told. The page reloads after failures too, and that
    // is how the colleague's decision comes to show.
    decide() {
      Object.assign(flows, { 1: agreed });
      return { success: false, message: '已由同事处理' };
    },
  });
  render(<InternalDeliveryFlow instanceId="1" />);
  await press('同意');
  await press(screen.getAllByRole('button', { name: '同意' }).at(-1) as HTMLElement);
  await screen.findByText('许诺');
  await pause();
  // The dialog goes although the decision failed: it is mounted inside the foot, which the page
  // drops once the flow is no longer open.
  expect([buttons(), screen.queryByRole('dialog')]).toEqual([0, null]);
});
