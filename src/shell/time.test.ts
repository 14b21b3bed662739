/*
 * Checks the time texts against a clock that stands at 09:30 on 18 March 2026. It is set again
 * before every test, so the greetings may move it freely. The dates in the table sit on both sides
 * of the limits: today, yesterday, within a week, within the year, last year and tomorrow.
 */
import dayjs from 'dayjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import * as time from './time';

describe('time', () => {
  // A Wednesday.
  beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 2, 18, 9, 30) }));

  it.each([
    // time, list of chats, list of messages, inside a chat, short, group
    ['2026-03-18 08:05', '08:05', '08:05', '08:05', '08:05', '今天'],
    ['2026-03-17 23:59', '昨天', '昨天 23:59', '昨天 23:59', '昨天', '本月'],
    ['2026-03-15 10:00', '2026/03/15', '2026年03月15日 10:00', '星期日 10:00', '星期日', '本月'],
    ['2026-03-10 10:00', '2026/03/10', '2026年03月10日 10:00', '2026/03/10 10:00', '03/10', '本月'],
    ['2025-12-31 10:00', '2025/12/31', '2025年12月31日 10:00', '2025/12/31 10:00', '2025/12/31', '2025年12月'],
    ['2026-03-19 10:00', '2026/03/19', '2026年03月19日 10:00', undefined, undefined, '本月'],
  ])('tells %s by today', (at, chats, messages, chat, short, group) => {
    // For tomorrow the day count is -1: the two lists fall back to the full date, while
    // `formatChatTime` answers undefined.
    expect(time.chatTimeFormat(at)).toBe(chats);
    expect(time.messageTimeFormat(at)).toBe(messages);
    expect(time.formatChatTime(at)).toBe(chat);
    expect(time.formatChatTime(at, true)).toBe(short);
    expect(time.dependChatTimeToGrouping(at)).toBe(group);
  });

  it('counts from now', () => {
    expect(time.currentTime()).toBe('2026-03-18 09:30:00');
    expect(time.compareTime('2026-03-18 09:29:00')).toBe(-60);
    expect(time.timeDiff('2026-03-18', '2026-03-17')).toBe(86400000);
    expect(time.getTimeStamp('18/03/2026', 'DD/MM/YYYY')).toBe(dayjs('2026-03-18').valueOf());
    expect(time.chatTimeFormat('')).toBe('');
  });

  it.each([
    [3, '凌晨好，'],
    [8, '早上好，'],
    [9, '上午好，'],
    [12, '下午好，'],
    [18, '下午好，'],
    [21, '晚上好，'],
    [23, '深夜好，'],
  ])('greets at %i o’clock', (hour, greeting) => {
    // Minute 59 shows that the hour alone decides: 8:59 still gets the greeting that ends at 9.
    vi.setSystemTime(new Date(2026, 2, 18, hour, 59));
    expect(time.welcomeStr()).toBe(greeting);
  });
});
