import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { openRoutes } from '#/../tests/openRoutes';
import { playRouter } from '#/../tests/playedRouter';
import { navigation } from '#/app/router';
import MessageCenterView from './MessageCenterView';

const SUMMARY = 'app.message.groupSummary';

test('loads again with the application, also after another one was opened above it', async () => {
  playRouter('MessageCenter');
  const app = freshApp({ answers: { [SUMMARY]: { data: [] } } });
  await openRoutes({ Messages: MessageCenterView }, { name: 'Messages' });
  const loads = () => app.calls.filter(({ functionId }) => functionId === SUMMARY).length;
  await vi.waitFor(() => expect(loads()).toBe(1));
  await act(async () => navigation.dispatch(StackActions.push('Messages')));
  await vi.waitFor(() => expect(loads()).toBe(2));
  await act(async () => navigation.dispatch(StackActions.pop()));
  await act(async () => app.dispatch({ type: 'messageCenter/appActive' }));
  await vi.waitFor(() => expect(loads()).toBe(3));
});
