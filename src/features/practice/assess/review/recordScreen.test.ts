/*
 * Follows one task through the store: recordScreen puts it there, a merge adds the video, and
 * recordedFor finds it only for a task that agrees in every key.
 */
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { dispatch } from '#/shell/store';
import { recordedFor, recordScreen } from './recordScreen';

const item = { mode: 'exam', paperCode: 'PA', itemCode: '1', scenarioCode: 'SC' } as const;

it('keeps a recording that was not handed in for its own task alone', () => {
  freshApp();
  const routes = playRouter('ProductCart', 'CommonMiniApp', 'ScreenRecordExam');
  recordScreen({ ...item, sessionKey: 'S1' }, () => {});
  expect(routes).toHaveLength(1);
  // The task is stored with an empty path at first, so there is nothing to find before the merge.
  expect(recordedFor(item)).toBeUndefined();
  dispatch({ type: 'AISimulationAssess/mergeScreenRecordResume', payload: { videoPath: '/a.mp4', durationSec: 9 } });
  expect(recordedFor(item)).toMatchObject({ sessionKey: 'S1', videoPath: '/a.mp4', durationSec: 9 });
  // Each entry changes a single key, so each is shown to tell tasks apart by itself.
  for (const other of [{ itemCode: '2' }, { paperCode: 'PB' }, { mode: 'practice' as const }]) {
    expect(recordedFor({ ...item, ...other })).toBeUndefined();
  }
});
