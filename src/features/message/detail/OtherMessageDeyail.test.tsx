import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import OtherMessageDeyail from './OtherMessageDeyail';

test('shows the message that was opened, never the one before it', async () => {
  let isDown = true;
  const app = freshApp({
    answers: {
      'app.messageNotice.message.detail': () =>
        isDown ? { success: false } : { data: { title: '盘点通知', content: '今晚八点', createTime: 0 } },
    },
  });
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
