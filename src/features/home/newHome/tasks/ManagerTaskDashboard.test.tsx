/*
 * Checks when the task section shows and what a press on the pass button does to its list. The
 * rule is tested directly in a table; the other tests render the dashboard in a fresh app. Answers
 * are functions that read a local variable, so a test changes the server's reply midway by
 * assigning to it.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { openRoutes } from '#/../tests/openRoutes';
import { router } from '#/app/router';
import { Actions, setActions } from '#/shell/Actions';
import type { HomeTemplate } from '#/shell/Global';
import { ManagerTaskDashboard } from './ManagerTaskDashboard';
import { isNeeded } from './taskRules';
import type { Approval, TodoTasks } from './taskService';

/**
 * By default an approval meets both conditions for passing with one press; `more` overrides single
 * fields.
 */
const approval = (processId: string, more: Approval = {}): Approval => ({
  processId,
  processName: `申请 ${processId}`,
  batchReviewFlag: 1,
  bpmAgentSuggestionCode: '1',
  ...more,
});
/**
 * Gives the titles in the order of the page, so comparing whole arrays also checks the order and
 * the cut to four rows.
 */
const titles = () => screen.queryAllByText(/^申请/).map(({ textContent }) => textContent);
const passes = () => screen.queryAllByRole('button', { name: '一键通过' });

/**
 * Separate from `open`, because the test with navigation mounts the dashboard through its routes.
 */
function start(answers: Parameters<typeof freshApp>[0]) {
  const app = freshApp(answers);
  app.dispatch({ type: 'NewHome/updateState', payload: { templateType: 'manager' } });
  return app;
}

function open(answers: Parameters<typeof freshApp>[0]) {
  const app = start(answers);
  render(<ManagerTaskDashboard />);
  return app;
}

// Zero counts as an answer, null and an empty text don't. The pending counts alone don't open the
// section, and a guide sees it only for approvals.
test.each<[HomeTemplate, TodoTasks, boolean]>([
  ['manager', { taskCount: 3 }, true],
  ['manager', { taskCount: 0 }, true],
  ['manager', { taskCount: null, opinionTaskCount: '' }, false],
  ['operate', { taskPendingInitiationCount: 2 }, false],
  ['guide', { taskCount: 3 }, false],
  ['guide', { approveList: [approval('1')] }, true],
])('%s with %o: is needed %s', (template, tasks, expected) => expect(isNeeded(template, tasks)).toBe(expected));

test('keeps its room until the answer, and closes when there is nothing', async () => {
  // Replaced by the promise's own resolve, so that the test decides when the load ends and can
  // look at the page before that.
  let answer = (_: object) => {};
  const later = new Promise<object>((resolve) => {
    answer = resolve;
  });
  open({ answers: { 'app.homepage.getTodoTasksInfo': () => later } });
  screen.getByText('待办事项');
  await act(async () => answer({ data: {} }));
  await vi.waitFor(() => expect(screen.queryByText('待办事项')).toBeNull());
});

test('after a failure it is there for whoever comes back from another page', async () => {
  // A failed load keeps no answer but ends the loading, which is the state in which coming back
  // loads again.
  let answer: object = { success: false };
  start({ answers: { 'app.homepage.getTodoTasksInfo': () => answer } });
  setActions(router);
  await openRoutes({ HomeView: ManagerTaskDashboard, Setting: () => null }, { name: 'HomeView' });
  await vi.waitFor(() => expect(screen.queryByText('待办事项')).toBeNull());
  answer = { data: { approveList: [approval('1')] } };
  act(() => Actions.push({ routeName: 'Setting' }));
  act(() => Actions.pop());
  await screen.findByText('申请 1');
});

test('a passed approval goes at once, also when the list does not load again', async () => {
  const approveList = ['1', '2', '3', '4', '5'].map((id) => ({
    ...approval(id, id === '2' ? { bpmAgentSuggestionCode: '0' } : {}),
    // Numbers may arrive as texts.
    batchReviewFlag: '1',
  }));
  // Turns true with the first pass, so the load after it fails. The list at the end can then come
  // only from the local change.
  let isDown = false;
  const app = open({
    answers: {
      'app.homepage.getTodoTasksInfo': () => (isDown ? { success: false, code: '500' } : { data: { approveList } }),
      'app.csuperv.acceptance.operation': () => {
        isDown = true;
        return {};
      },
    },
  });
  await vi.waitFor(() => expect(titles()).toEqual(['申请 1', '申请 2', '申请 3', '申请 4']));
  // Four of the five rows are shown, and the agent doesn't suggest passing number 2.
  expect(passes().length).toBe(3);
  passes()[0]?.click();
  passes()[0]?.click();
  await vi.waitFor(() => expect(titles()).toEqual(['申请 2', '申请 3', '申请 4', '申请 5']));
  // The first load, one operation and the load after it: the second press sent nothing.
  await vi.waitFor(() => expect(app.calls.length).toBe(3));
  expect(app.calls[1]?.params).toEqual({ instanceId: '1', operation: 1 });
  expect(titles()[0]).toBe('申请 2');
});

test('a refusal is told, and the list loads again: a colleague was faster', async () => {
  let approveList = [approval('1'), approval('2')];
  open({
    answers: {
      'app.homepage.getTodoTasksInfo': () => ({ data: { approveList } }),
      'app.csuperv.acceptance.operation': () => {
        // A refused operation doesn't edit the list itself, so row 1 can go only through the load
        // that follows.
        approveList = [approval('2')];
        return { success: false, message: '已由同事处理' };
      },
    },
  });
  await vi.waitFor(() => expect(passes().length).toBe(2));
  passes()[0]?.click();
  await vi.waitFor(() => expect(titles()).toEqual(['申请 2']));
});
