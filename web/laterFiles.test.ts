import { expect, it, vi } from 'vitest';
import { playRouter } from '#/../tests/playedRouter';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { bringLaterFiles } from './laterFiles';

it('asks for the scripts as soon as a device is online that was not when the home stood', async () => {
  vi.useFakeTimers();
  playRouter('HomeView');
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const ask = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json([]));
  bringLaterFiles();
  EventEmitter.emit(eventNameList.moved, undefined);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).not.toHaveBeenCalled();
  isOnline.mockReturnValue(true);
  dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(ask).toHaveBeenCalledExactlyOnceWith('/laterFiles.json');
});
