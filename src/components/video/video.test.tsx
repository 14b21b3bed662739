/*
 * Checks the placing of a preview, the shared list of hosts that open and close calls go to, and
 * the phases of the player. Playback is stubbed, so the player tests move it on by firing media
 * events such as loadedData or error. A host counts only while it is mounted, so a preview needs
 * one rendered first.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { AiSimulationVideoPreviewHost } from './AiSimulationVideoPreviewHost';
import { KivVideo } from './KivVideo';
import { previewBox } from './previewBox';
import { closeAiSimulationVideoPreview, openAiSimulationVideoPreview } from './videoPreview';

const player = () => document.querySelector('video') as HTMLVideoElement;
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(() => {
  freshApp();
  const play = vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  const pause = vi.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  // Unmounting comes first, while the stubs still stand in for the media methods that components
  // may call as they go.
  return () => {
    cleanup();
    play.mockRestore();
    pause.mockRestore();
  };
});

// Page units are scaled to the window: 400 / 200 and 800 / 400 both give 2, so left 10 becomes 20
// and height 50 becomes 100. In the second row left -5 is cut to 0 and width 900 to the window's
// 400.
it.each([
  [{}, { left: 20, top: 40, width: 200, height: 100 }],
  [
    { left: -5, width: 900 },
    { left: 0, top: 40, width: 400, height: 100 },
  ],
  [{ viewportWidth: 0 }, undefined],
  [{ top: 'far' }, undefined],
  [{ height: 0 }, undefined],
])('a page that keeps a place free (%j) gets the player at %j', (change, box) => {
  const rect = { left: 10, top: 20, width: 100, height: 50, viewportWidth: 200, viewportHeight: 400, ...change };
  expect(previewBox(rect, { width: 400, height: 800 })).toEqual(box);
  expect(previewBox(rect, { width: 0, height: 0 })).toBeUndefined();
});

test('a preview opens on the whole screen where a host is there, until it is closed', () => {
  expect([openAiSimulationVideoPreview('/a.mp4'), closeAiSimulationVideoPreview()]).toEqual([false, false]);
  const { unmount } = render(<AiSimulationVideoPreviewHost />);
  const acting = (work: () => boolean) => {
    let answer = false;
    act(() => {
      answer = work();
    });
    return answer;
  };
  const open = (path: string, rect?: object) => acting(() => openAiSimulationVideoPreview(path, rect));
  expect(open('  ')).toBe(false);
  // True tells only that a host took the call: this rectangle can't be used, and no player
  // appears.
  expect(open('/a.mp4', { viewportWidth: 0 })).toBe(true);
  expect(player()).toBeNull();
  expect(open(' /a.mp4 ')).toBe(true);
  expect(player().src).toMatch(/\/a\.mp4$/);
  expect(acting(closeAiSimulationVideoPreview)).toBe(true);
  // Once this second host is gone, the first is last in the list again and gets the next call.
  render(<AiSimulationVideoPreviewHost />).unmount();
  expect(open('/below.mp4')).toBe(true);
  unmount();
  expect(openAiSimulationVideoPreview('/a.mp4')).toBe(false);
});

test('the first picture is shown without sound, and the video then starts from its beginning', () => {
  vi.useFakeTimers();
  render(<KivVideo source={{ uri: 'file:///a.mp4' }} prepareFirstFrame />);
  fireEvent.loadedData(player());
  expect([player().muted, vi.mocked(player().play).mock.calls.length]).toEqual([true, 1]);
  player().currentTime = 0.1;
  act(() => vi.advanceTimersByTime(150));
  expect(player().muted).toBe(false);
  press('播放视频');
  // The silent run had reached 0.1, so the press has to rewind before the second play.
  expect([player().currentTime, vi.mocked(player().play).mock.calls.length]).toEqual([0, 2]);
  fireEvent.ended(player());
  screen.getByRole('button', { name: '播放视频' });
});

test('after a failure the first press loads the video again, and the second plays it', () => {
  render(<KivVideo source={{ uri: '/a.mp4' }} />);
  fireEvent.loadedData(player());
  press('播放视频');
  const broken = player();
  fireEvent.error(broken);
  press('播放视频');
  expect(player()).not.toBe(broken);
  fireEvent.loadedData(player());
  press('播放视频');
  screen.getByRole('button', { name: '全屏播放' });
});
