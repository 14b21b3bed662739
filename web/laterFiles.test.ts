/*
 * Checks when bringLaterFiles asks for its list and the scripts in it. A move to a tab screen sets
 * it off, so each test plays the home route, emits the move and then lets the fake clock run.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { playRouter } from '#/../tests/playedRouter';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { bringLaterFiles } from './laterFiles';

// The clock of a test makes the quiet moment come.
vi.unmock('#/shell/whenIdle');

const ask = vi.hoisted(() => vi.spyOn(globalThis, 'fetch'));

beforeEach(() => {
  // An earlier file may have spied on it, too.
  ask.mockClear();
  vi.useFakeTimers();
  playRouter('HomeView');
});

// The device is still offline when the starting delay is over, so the load hangs on the online
// event and then starts without a further 10 s. The list is empty, which leaves one request.
it('asks for the scripts as soon as a device is online that was not when the home stood', async () => {
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  ask.mockImplementation(async () => Response.json([]));
  bringLaterFiles();
  EventEmitter.emit(eventNameList.moved, undefined);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).not.toHaveBeenCalled();
  isOnline.mockReturnValue(true);
  dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(ask).toHaveBeenCalledExactlyOnceWith('/laterFiles.json');
});

// Each address fails once, the list included. With 40 files at a time and the failed ones put at
// the end, rounds one and two fail whole, round three brings 20, and rounds four and five bring 40
// each.
it('asks again for what a line has dropped that seems to be there', async () => {
  const files = Array.from({ length: 100 }, (_, at) => `assets/${at}.js`);
  const [asked, came] = [new Set<unknown>(), new Set<unknown>()];
  ask.mockImplementation(async (path) => {
    if (!asked.has(path)) {
      asked.add(path);
      throw new TypeError('Failed to fetch');
    }
    came.add(path);
    return Response.json(files);
  });
  bringLaterFiles();
  EventEmitter.emit(eventNameList.moved, undefined);
  await vi.advanceTimersByTimeAsync(300_000);
  expect(came).toEqual(new Set(['/laterFiles.json', ...files.map((file) => `/${file}`)]));
});
