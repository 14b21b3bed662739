/*
 * Drags and presses the icon with mouse events on a screen of 400 by 800 and reads its place from
 * the transform. The icon is 78 by 66, so it docks at x = 400 - 78 = 322, or 10 on the left, and
 * starts at y = 0.53 × 800 = 424.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { MirekFloatingIcon } from './MirekFloatingIcon';

const WIDTH = 400;
const HEIGHT = 800;
const onClick = vi.fn();
let app: App;

const icon = () => screen.getByRole('button');
const place = () => (icon().style.transform.match(/-?[\d.]+(?=px)/g) ?? []).map((value) => Math.round(Number(value)));
const measure = (metrics: object) =>
  app.dispatch({
    type: 'commonModelStyles/updateState',
    payload: { width: WIDTH, height: HEIGHT, statusBarHeight: 20, ...metrics },
  });
/**
 * Starts inside the docked icon. Without a distance no move is sent, as with a plain tap. The 3000
 * ms let the slide or spring come to rest before the place is read.
 */
async function drag(x: number, y: number, by = { x: 360, y: 450 }): Promise<void> {
  fireEvent.mouseDown(icon(), { clientX: by.x, clientY: by.y });
  if (x || y) fireEvent.mouseMove(icon(), { clientX: by.x + x, clientY: by.y + y });
  fireEvent.mouseUp(icon(), { clientX: by.x + x, clientY: by.y + y });
  await act(() => vi.advanceTimersByTimeAsync(3000));
}

beforeEach(() => {
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'requestAnimationFrame', 'cancelAnimationFrame', 'Date', 'performance'],
  });
  onClick.mockClear();
  app = freshApp();
  // Before the render, since the icon works out its first place only once, from the measures it
  // finds.
  measure({});
  render(<MirekFloatingIcon isNeedHidden onClick={onClick} />);
});

// The finger's last x picks the side: 360 - 200 = 160 is left of 200, 260 is right. Heights are
// held between 20 and 800 - 66 - 20 = 714, so 424 + 340 = 764 ends at 714.
test.each([
  ['the left half', -200, 0, [10, 424]],
  ['the right half', -100, 100, [322, 524]],
  ['the status bar', -300, -440, [10, 20]],
  ['the foot', 0, 340, [322, 714]],
])('dropped on %s it stays in the screen, at a side', async (_, x, y, there) => {
  await drag(x, y);
  expect([place(), onClick.mock.calls.length]).toEqual([there, 0]);
});

// Tucked away means x = 400 - 78 / 2 = 361. The last drag, 9 each way, stays under the slop of 10
// and so still presses.
test('left alone it tucks itself away; the first press brings it back, the next opens', async () => {
  await drag(-200, 0);
  await act(() => vi.advanceTimersByTimeAsync(31_000));
  expect(place()).toEqual([361, 424]);
  await drag(0, 0);
  expect([place(), onClick.mock.calls.length]).toEqual([[322, 424], 0]);
  await drag(-9, 9);
  expect(onClick).toHaveBeenCalledOnce();
});

// Docked right, it keeps its distance from that edge: 322 + 400 = 722. The height is now 400,
// which allows at most 400 - 66 - 20 = 314.
test('a turned screen takes it along', async () => {
  await act(async () => measure({ width: HEIGHT, height: WIDTH }));
  expect(place()).toEqual([722, 314]);
});
