/*
 * Plays the two pages on which an application is decided, `ApprovalCircleFriend` for leaders and
 * `ApproveDetail` for recommenders, against prepared server answers. `open` sets up those answers
 * and returns a function that lists the writes sent so far, in their order. Buttons are found by
 * their Chinese labels, so the tests also depend on the wording.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import type { FlowInstance } from '#/features/approvals/flow/flowRecords';
import ApprovalCircleFriend from './ApprovalCircleFriend';
import ApproveDetail from './ApproveDetail';
import type { UpgradeApplication } from './upgradeRecords';

const assignment = 'app.qlf.managerApprove';
const decision = 'app.workFlow.flowPassOrReject';
const recommendation = 'app.qlf.recommenderApprove';
/**
 * An approval under way that the user may decide: the first step is accepted, and the second has
 * no result yet.
 */
const toDecide: Partial<FlowInstance> = {
  auth: true,
  flowStatus: 'CHECKING',
  nodeChangeResults: [{ result: 'ACCEPT' }, {}],
};
const failed = { success: false, message: '查不到' };

interface Play {
  /** By the friend's id, or that of the approval. */
  applications: Record<string, Partial<UpgradeApplication>>;
  /**
   * A function, so that a test can change the approval between two requests.
   */
  flow?: () => Partial<FlowInstance>;
  /**
   * Answers the leaders' decision and the recommender's agreement alike. It is asked anew for each
   * call, so two tries can end differently.
   */
  decide?: () => object;
}

/**
 * By default the approval is open and a decision succeeds, for which an empty answer is enough.
 */
function open({ applications, flow = () => toDecide, decide = () => ({}) }: Play) {
  // Recommenders ask by `qyId` and leaders by `processCd`. Falling back from the second to the
  // first lets one key in `applications` serve both, and an id that isn't among them, such as
  // `lost`, fails.
  const { calls } = freshApp({
    answers: {
      'app.qlf.upgradeApplyInfo': ({ qyId = '', processCd = qyId }: Record<string, string>) =>
        processCd in applications ? { data: applications[processCd] } : failed,
      'app.workFlow.queryWorkFlowInfo': ({ keyWord: instanceId }: { keyWord: string }) => ({
        data: { flowInstanceInfo: { instanceId, instanceName: `申请 ${instanceId}`, ...flow() } },
      }),
      'app.userInfo.queryUserDetail': ({ vexaErp }: { vexaErp: string }) =>
        vexaErp === 'tang_li' ? { data: { vexaErp, userName: '唐莉' } } : failed,
      'app.qlf.queryAllIndustryInfo': { data: [{ id: '2', industryName: '室内设计' }] },
      'app.qlf.enterprise.page': { data: { content: [], last: true } },
      [assignment]: {},
      [decision]: decide,
      [recommendation]: decide,
    },
  });
  // Keeps the three writes only, so a test needn't expect the reads. It filters when called, and
  // thus sees what was sent up to then.
  return () => calls.filter(({ functionId }) => [assignment, decision, recommendation].includes(functionId));
}
/** A button takes the next press only after a while. */
const rest = () => act(() => new Promise((resolve) => setTimeout(resolve, 500)));
/**
 * 2 while a decision is offered, 0 when it isn't; the pattern is anchored, so longer labels don't
 * count.
 */
const buttons = () => screen.queryAllByRole('button', { name: /^(同意|驳回)$/ }).length;
/**
 * The page's own button has the same name as the one in the dialog, which comes later in the
 * document.
 */
const confirm = async () => press(screen.getAllByRole('button', { name: '同意' }).at(-1) as HTMLElement);

beforeEach(() => {
  cleanup();
  playRouter('FlowApprovalListPage', 'CircleFriendApprove');
});

test.each([
  ['leaders', (id: string) => <ApprovalCircleFriend key={id} instanceId={id} />],
  ['recommenders', (id: string) => <ApproveDetail key={id} qyId={id} qyPin="" />],
])('%s decide on nothing that has not come, and see nothing of the friend before', async (_, page) => {
  open({ applications: { 1: { qyName: '安晓彤', applyStatus: 20 } } });
  const { rerender } = render(page('1'));
  await screen.findByText('安晓彤');
  expect(buttons()).toBe(2);
  // The key changes with the id, so React mounts a new page and no state of the first friend can
  // carry over.
  rerender(page('lost'));
  await screen.findByText('重新加载');
  // Checked after the reload button has appeared, that is, once the request for the unknown id has
  // failed.
  expect([screen.queryByText('安晓彤'), buttons()]).toEqual([null, 0]);
});

test('the first leader names who looks after the friend, who stays named when the decision fails', async () => {
  const application: Partial<UpgradeApplication> = { qyName: '安晓彤', qyPin: 'q' };
  // Each decision takes one off: the first try fails, the second succeeds.
  const answers = [{ success: false, message: '系统繁忙' }, {}];
  const sent = open({ applications: { 1: application }, decide: () => answers.shift() ?? {} });
  render(<ApprovalCircleFriend instanceId="1" />);
  await screen.findByText('安晓彤');
  await press('同意');
  // Nobody looks after the friend yet, so agreeing must not get as far as the dialog.
  expect(screen.queryByRole('dialog')).toBeNull();
  await press('指定');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'tang_li' } });
  await press('确定');
  await screen.findByText('唐莉（tang_li）');
  await rest();
  await press('同意');
  await confirm();
  await press('取消');
  await rest();
  await press('同意');
  await confirm();
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  // Each try assigns before it decides. The failed decision therefore brings a second assignment
  // and not just a second decision.
  expect(sent().map(({ functionId }) => functionId)).toEqual([assignment, decision, assignment, decision]);
  expect(sent()[0]?.params).toMatchObject({ processCd: '1', qyPin: 'q', servicerErp: 'tang_li' });
});

test('a colleague has decided first: nobody else is named any more, and their choice shows', async () => {
  const application: Partial<UpgradeApplication> = { qyName: '安晓彤', servicerErp: 'tang_li', servicerName: '唐莉' };
  // Replaced inside `decide`; the arrow handed to `open` reads the variable at each request and so
  // returns the new state.
  let flow = toDecide;
  open({
    applications: { 1: application },
    flow: () => flow,
    // Plays the colleague: when this decision is turned down, the approval and the application
    // have already changed on the server.
    decide() {
      flow = {
        ...toDecide,
        auth: false,
        nodeChangeResults: [{ result: 'ACCEPT' }, { result: 'ACCEPT', operateName: '许诺' }],
      };
      // Changed in place, because the prepared answers hold this very object.
      Object.assign(application, { servicerErp: 'lin_xia', servicerName: '林夏' });
      return { success: false, message: '已由同事处理' };
    },
  });
  render(<ApprovalCircleFriend instanceId="1" />);
  await press('同意');
  await confirm();
  await screen.findByText('林夏（lin_xia）');
  // With the decision taken, both the decision buttons and the one to change the person are gone.
  expect([buttons(), screen.queryByText('更换')]).toEqual([0, null]);
});

test.each([
  ['application', { qyName: '安晓彤', applyStatus: 20 }, {}],
  ['list', {}, { qyName: '安晓彤', applyStatus: 20 }],
])(
  'a recommender to whom the %s names the friend says what they do for a living, then agrees',
  async (_, told, row) => {
    // In the second run this is empty, and the name and state reach the page through its props
    // instead.
    const application: Partial<UpgradeApplication> = told;
    const sent = open({ applications: { 1: application } });
    render(<ApproveDetail {...row} qyId="1" qyPin="q" />);
    await screen.findByText('安晓彤');
    await press('同意');
    // No category has been chosen yet, so the first press opens nothing.
    expect(screen.queryByRole('dialog')).toBeNull();
    await press('圈友分类');
    await press('确定');
    await rest();
    await press('同意');
    // From here on the application reads as decided. In the run where it never had a state, it
    // stays without one.
    if (application.applyStatus) application.applyStatus = 40;
    await confirm();
    await vi.waitFor(() => expect(buttons()).toBe(0));
    // One write is expected. `toEqual` passes over undefined keys, so the company that nobody
    // chose needn't be listed.
    expect(sent().map(({ params }) => params)).toEqual([
      { qyId: '1', qyPin: 'q', industryId: '2', industryName: '室内设计', recommenderRemark: '' },
    ]);
  },
);

test('what a recommender has written stays for the next try', async () => {
  // Each decision fails here, so the written reason has to outlast the attempt.
  open({ applications: { 1: { qyName: '安晓彤', applyStatus: 20 } }, decide: () => failed });
  render(<ApproveDetail qyId="1" qyPin="q" />);
  await press('驳回');
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: '资料不全' } });
  await press(screen.getAllByRole('button', { name: '驳回' }).at(-1) as HTMLElement);
  // The dialog closes although the refusal fails, as `closesAtOnce` in the rules asks. The text
  // must therefore be kept outside of it.
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await rest();
  await press('驳回');
  expect((await screen.findByRole<HTMLInputElement>('textbox')).value).toBe('资料不全');
});
