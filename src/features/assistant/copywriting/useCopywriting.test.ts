/*
 * Runs useCopywriting against a stream service whose two methods are replaced: questions gather in
 * a list, and the tests answer them by calling their callbacks. Closing the connection answers the
 * last question with a finished record, at once. Timers are fake, so the wait for a silent stream
 * takes no real time.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { t } from '#/i18n/i18n';
import { type AnswerRecord, type Question, StreamRequestService } from '../answers/StreamRequestService';
import { buildKeyword, useCopywriting } from './useCopywriting';

/**
 * A piece of a real answer. The reqId matters: the hook takes content without one for an error
 * message.
 */
const text = (content: string): AnswerRecord => ({
  isFinished: false,
  content,
  reqId: 'r',
  traceId: 't',
  finished: false,
});
/**
 * Has content but no reqId, so it is shown, yet never handed over as a text for customers.
 */
const failure: AnswerRecord = { isFinished: false, content: 'no network' };

/** The questions that are being answered. */
let open: Question[];

beforeEach(() => {
  freshApp();
  vi.useFakeTimers();
  open = [];
  vi.spyOn(StreamRequestService.prototype, 'questionMirek').mockImplementation((question) => void open.push(question));
  vi.spyOn(StreamRequestService.prototype, 'closeConnection').mockImplementation(() => {
    open.pop()?.callback?.({ isFinished: true });
  });
});
afterEach(() => void vi.useRealTimers());

/**
 * Answers the oldest open question. All records go into one act, so a test sees only the state
 * after the last of them.
 */
const hear = (...records: AnswerRecord[]) =>
  act(() => {
    for (const record of records) open[0]?.callback?.(record);
  });

// The second row guards the default of skuId: JSON.stringify would drop an undefined value and its
// key with it.
it.each([
  [7, '请生成小红书风格的常规推广文案;context:[{"data":{"skuId":7},"dataKeyDesc":{"skuId":"商品编码"}}]'],
  [undefined, '请生成小红书风格的常规推广文案;context:[{"data":{"skuId":""},"dataKeyDesc":{"skuId":"商品编码"}}]'],
])('asks for a text about the product %s', (skuId, keyword) =>
  expect(buildKeyword('xiaohongshu', 'normal', skuId)).toBe(keyword),
);

// Each record carries the whole text so far: 'a' and then 'ab' show 'ab', not 'aab'. In the silent
// case 20,000 ms is exactly the hook's patience; its timer closes the connection, and the finished
// record that follows finds no text and puts the error tip there.
it.each<[string, () => void, string, string]>([
  ['a whole text', () => hear(text('a'), text('ab'), { isFinished: true }), 'ab', 'ab'],
  ['a text that broke off', () => hear(text('a'), failure, { isFinished: true }), 'no network', ''],
  ['no text', () => hear({ isFinished: true }), t('aiNetWorkErrorTip'), ''],
  ['silence', () => act(() => vi.advanceTimersByTime(20_000)), t('aiNetWorkErrorTip'), ''],
])('after %s it can be edited, and hands over only what is for customers', (_, answer, shown, handedOver) => {
  const { result } = renderHook(() => useCopywriting(7));
  answer();
  expect(result.current).toMatchObject({ displayText: shown, isGenerating: false });
  expect(result.current.getCopywriting()).toBe(handedOver);
  // Typing clears the failure, so even what began as an error message counts as a text from here
  // on.
  act(() => result.current.onTextChange('mine'));
  expect(result.current.getCopywriting()).toBe('mine');
});

test('another choice begins anew, and leaving ends it', () => {
  const { result, unmount } = renderHook(() => useCopywriting(7));
  hear(text('a'));
  // Closes the first question before it asks the second, so just one stays open; unmounting closes
  // that one as well.
  act(() => result.current.fetchCopywriting({ styleType: 'wechat' }));
  expect(result.current).toMatchObject({ displayText: '', isGenerating: true, styleType: 'wechat' });
  expect(open.map(({ keyword }) => keyword.slice(0, 5))).toEqual(['请生成微信']);
  unmount();
  expect(open).toEqual([]);
});
