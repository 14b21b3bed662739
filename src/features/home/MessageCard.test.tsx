/*
 * Draws the message card with a notice that is given, null or left out, and compares its texts.
 * The store says unread throughout, so only the row without the prop may follow it.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { NewMessages } from './MessageCard';

test.each([
  [{ unreadMessageNotice: true }, ['最新消息', '新消息', '有新消息，请查看']],
  [{ unreadMessageNotice: false }, ['最新消息', '暂无未读消息']],
  [{ unreadMessageNotice: null }, []],
  [{}, ['最新消息', '新消息', '有新消息，请查看']],
])('with %o it says %j', (props, texts) => {
  const app = freshApp();
  app.dispatch({ type: 'NewHome/updateState', payload: { unreadMessageNotice: true } });
  render(<NewMessages {...props} />);
  // The query gives an empty list when nothing matches, which the null row needs.
  expect(screen.queryAllByText(/消息/).map(({ textContent }) => textContent)).toEqual(texts);
});
