/*
 * Runs the marquee without a real layout or clock: box sizes are made up, and each pass ends when
 * the test calls its callback.
 */
import { render } from '@testing-library/react';
import { Animated } from 'react-native';
import { expect, test, vi } from 'vitest';
import { VexaMarquee } from './VexaMarquee';

const news = '今日 18:00 起盘点';

/** Tells how large a box is as soon as it is there. */
class Measured {
  constructor(private readonly tell: (entries: object[]) => void) {}
  observe(target: HTMLElement) {
    queueMicrotask(() => this.tell([{ target }]));
  }
  unobserve() {}
  disconnect() {}
}

test('a text leaves to the left, then runs from edge to edge, at the speed of the moment', async () => {
  vi.stubGlobal('ResizeObserver', Measured);
  const width = vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get');
  // The text has no child elements and measures 300; the boxes around it measure 150.
  width.mockImplementation(function (this: HTMLElement) {
    return this.childElementCount === 0 ? 300 : 150;
  });
  const ends: Array<(result: { finished: boolean }) => void> = [];
  const timing = vi.spyOn(Animated, 'timing').mockReturnValue({
    start: (end) => void (end && ends.push(end)),
    stop() {},
    reset() {},
  });
  const { rerender } = render(<VexaMarquee>{news}</VexaMarquee>);
  await vi.waitFor(() => expect(ends).toHaveLength(1));
  ends[0]?.({ finished: true });
  rerender(<VexaMarquee speed={60}>{news}</VexaMarquee>);
  ends[1]?.({ finished: true });
  // The first pass covers the text alone, 300 / 30 = 10 s. Later ones start at the right edge,
  // (150 + 300) / 30 = 15 s, and the new speed counts from the next pass, 450 / 60 = 7.5 s.
  expect(timing.mock.calls.map(([, { toValue, duration }]) => [toValue, duration])).toEqual([
    [-300, 10_000],
    [-300, 15_000],
    [-300, 7500],
  ]);
  timing.mockRestore();
  width.mockRestore();
  vi.unstubAllGlobals();
});
