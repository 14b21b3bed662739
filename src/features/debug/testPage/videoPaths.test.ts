/*
 * Pins down how captured paths become URIs on each system, where a marked video is written, and
 * which lines the mark holds. The first group reloads the module for each case, because the system
 * is fixed when the platform module loads.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { buildDefaultWatermarkLines, toWatermarkPaths } from './videoPaths';

// Keeps the mocked platform from reaching imports made by later tests.
afterEach(() => vi.doUnmock('#/shell/platform'));

it.each([
  ['ios', 'Documents/a.mp4', 'file:///root/Documents/a.mp4'],
  ['ios', '/var/a.mp4', 'file:///var/a.mp4'],
  ['android', '/var/a.mp4', '/var/a.mp4'],
  ['android', ' content://a ', 'content://a'],
  ['android', '', ''],
])('finds on %s the capture "%s"', async (os, path, uri) => {
  // The order matters: the registry is emptied and the platform mocked before the imports.
  // `KivNativeFileUtil` is then loaded afresh, so the spy sits on the same object that
  // `videoPaths` uses.
  vi.resetModules();
  vi.doMock('#/shell/platform', () => ({ isIOS: os === 'ios', isANDROID: os === 'android' }));
  const { KivNativeFileUtil } = await import('#/host/KivNativeFileUtil');
  vi.spyOn(KivNativeFileUtil, 'getRootPath').mockReturnValue('/root');
  const { videoPathFromCaptureResult } = await import('./videoPaths');
  expect(videoPathFromCaptureResult(path)).toBe(uri);
});

it.each([
  ['content://media/1', { inputPath: 'content://media/1' }],
  ['file:///a.b/clip.mp4', { inputPath: '/a.b/clip.mp4', outputPath: '/a.b/clip_watermark.mp4' }],
  ['file://', undefined],
])('writes the marked video of "%s" beside it', (uri, paths) => expect(toWatermarkPaths(uri)).toEqual(paths));

// The empty object matches the line with the time, whose text changes with each run; the number of
// lines is still checked.
it('marks a video with what was typed, or with who tries it', () => {
  expect(buildDefaultWatermarkLines({}, ' mine ')).toEqual([{ water: 'mine', fontSize: 40 }]);
  expect(buildDefaultWatermarkLines({ accountName: 'lin' }, '')).toMatchObject([{ water: '测试水印-lin' }, {}]);
});
