/*
 * Checks which message the detail page shows while the model has a single selectedMessage slot
 * that may belong to another one. freshApp answers the requests and records them; the slot is
 * filled by hand or by the page's own load. The last test stacks two detail pages, so both depend
 * on the same slot.
 */
import { StackActions } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { openRoutes } from '#/../tests/openRoutes';
import { press } from '#/../tests/press';
import { navigation } from '#/app/router';
import OtherMessageDeyail from './OtherMessageDeyail';

test('shows the message that was opened, never the one before it', async () => {
  let isDown = true;
  const app = freshApp({
    answers: {
      'app.messageNotice.message.detail': () =>
        isDown ? { success: false } : { data: { title: '盘点通知', content: '今晚八点', createTime: 0 } },
    },
  });
  // The slot holds message 1 while the page is opened for 2 and its load fails, so the ids differ
  // and the old content must stay hidden.
  const before = { id: 1, title: '排班表', content: '下周一早班' };
  app.dispatch({ type: 'messageCenter/updateState', payload: { selectedMessage: before } });
  render(<OtherMessageDeyail source="push" messageId={2} />);
  await screen.findByText('重新加载');
  expect(screen.queryByText('下周一早班')).toBeNull();
  isDown = false;
  await press('重新加载');
  await screen.findByText('今晚八点');
});

test('shows the selected message without asking for it', () => {
  const app = freshApp();
  app.dispatch({ type: 'messageCenter/updateState', payload: { selectedMessage: { id: 1, content: '下周一早班' } } });
  render(<OtherMessageDeyail />);
  screen.getByText('下周一早班');
  expect(app.calls).toEqual([]);
});

test.each([
  ['was there', false],
  ['was still on its way', true],
])('a message that %s when another one opened above it shows after the way back', async (_, isSlow) => {
  // In the slow case the first request for message 1 is held here. A second request for it is
  // answered at once, because the list is no longer empty.
  const late: Array<(answer: object) => void> = [];
  const app = freshApp({
    answers: {
      'app.messageNotice.message.detail': ({ id }: { id: number }) =>
        isSlow && id === 1 && !late.length
          ? new Promise<object>((done) => late.push(done))
          : { data: { content: `text ${id}` } },
    },
  });
  const opened = (messageId: number) => ({ source: 'push', messageId });
  await openRoutes({ Message: OtherMessageDeyail }, { name: 'Message', params: opened(1) });
  await vi.waitFor(() => expect(app.calls).toHaveLength(1));
  if (!isSlow) await screen.findByText('text 1');
  await act(async () => navigation.dispatch(StackActions.push('Message', opened(2))));
  await screen.findByText('text 2');
  // Answers message 1 while message 2 lies on top. In the quick case nothing was held, and this
  // does nothing.
  late[0]?.({ data: { content: 'text 1' } });
  await act(async () => navigation.dispatch(StackActions.pop()));
  await screen.findByText('text 1');
  expect(screen.queryByText('text 2')).toBeNull();
});
