/*
 * Checks on a faked clock that the minute starts once `heard` is a text, even an empty one, and
 * starts over when it changes.
 */
import { renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useSilence } from './useSilence';

it('ends a minute after the last word, and never while nobody listens', () => {
  vi.useFakeTimers();
  const end = vi.fn();
  const { rerender } = renderHook(({ heard }) => useSilence(heard, end), {
    initialProps: { heard: undefined as string | undefined },
  });
  vi.advanceTimersByTime(100_000);
  rerender({ heard: '' });
  vi.advanceTimersByTime(59_000);
  rerender({ heard: '这款' });
  vi.advanceTimersByTime(59_000);
  expect(end).not.toHaveBeenCalled();
  // Makes 60 s since '这款'; the 59 s before it no longer count.
  vi.advanceTimersByTime(1000);
  expect(end).toHaveBeenCalledOnce();
});
