/*
 * Plays the message center through a mounted route and a faked host, and counts or delays its
 * answers to see how loading again behaves. Both tests use `messageCenter/appActive` to stand for
 * the application coming back to the front.
 */
import { StackActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { openRoutes } from '#/../tests/openRoutes';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { navigation } from '#/app/router';
import MessageCenterView from './MessageCenterView';

const SUMMARY = 'app.message.groupSummary';

test('loads again with the application, also after another one was opened above it', async () => {
  playRouter('MessageCenter');
  const app = freshApp({ answers: { [SUMMARY]: { data: [] } } });
  await openRoutes({ Messages: MessageCenterView }, { name: 'Messages' });
  const loads = () => app.calls.filter(({ functionId }) => functionId === SUMMARY).length;
  await vi.waitFor(() => expect(loads()).toBe(1));
  // The second screen puts its own `load` into the store in place of the first one's.
  await act(async () => navigation.dispatch(StackActions.push('Messages')));
  await vi.waitFor(() => expect(loads()).toBe(2));
  // Closing it must put the first screen's callback back, or the third load below would not come.
  await act(async () => navigation.dispatch(StackActions.pop()));
  await act(async () => app.dispatch({ type: 'messageCenter/appActive' }));
  await vi.waitFor(() => expect(loads()).toBe(3));
});

test('a tab pressed while it has only begun to load again stays', async () => {
  playRouter('MessageCenter');
  const groups = ['订单', '公告'];
  // Each call for the days replaces `answerDays`, so a test decides when the latest request ends
  // and can act while it is pending.
  let answerDays = () => {};
  const days = vi.fn(() => new Promise<object>((done) => (answerDays = () => done({}))));
  const summary = () => ({ data: groups.map((groupCode) => ({ groupCode, groupName: groupCode })) });
  const app = freshApp({ answers: { 'app.messageNotice.getDisplayDays': days, [SUMMARY]: summary } });
  await openRoutes({ Messages: MessageCenterView }, { name: 'Messages' });
  await vi.waitFor(() => expect(days).toHaveBeenCalledOnce());
  answerDays();
  await screen.findByText('公告');
  await act(async () => app.dispatch({ type: 'messageCenter/appActive' }));
  await vi.waitFor(() => expect(days).toHaveBeenCalledTimes(2));
  await press('公告');
  // `summary` reads this array when it is called, so the new group shows up only in an answer made
  // after this point.
  groups.push('审批');
  answerDays();
  await screen.findByText('审批');
  expect(app.getState().messageCenter.selectedFirstLevelCode).toBe('公告');
});
