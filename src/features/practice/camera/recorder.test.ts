/*
 * Runs a recorder against a fake camera view, a fake host module and a fake clock. `played` wires
 * them up: `tell` sends camera events in, `say` sends speech results in, and `sent` collects the
 * commands that come out. Time moves only when a test advances it, so a promise that waits for a
 * timer or an event must be begun first, then given its time or event, and awaited last.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { emit } from '#/../web/host/events';
import type { AsrResult, RecorderEvent } from '#/host/cameraRecorder';
import { isVideoOf } from '../talk/recordings';
import { createRecorder } from './useRecorderAsr';

beforeEach(() => {
  // Written without a zone, so it is read as local time and the day is the same on every machine.
  vi.useFakeTimers({ now: new Date('2026-12-24T10:00:00') });
  for (const channel of ['info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

/** A recorder whose camera does only what the test says. */
function played({ resumeASR = async (): Promise<unknown> => ({ code: 0 }), commands = true } = {}) {
  const stopASR = vi.fn(async () => ({}));
  freshApp({ host: { KivCameraRecorderModule: { openView() {}, resumeASR, stopASR } } });
  const sent: unknown[] = [];
  // `knows` gives one answer for every command. With false the recorder falls back from
  // `startRecordWithConfig` to the plain `startRecord`, as on an older host.
  const view = { knows: () => commands, send: (...command: unknown[]) => sent.push(command) };
  const onEndpointResult = vi.fn();
  const onCameraError = vi.fn();
  const { recorder, close } = createRecorder(() => view, { onEndpointResult, onCameraError });
  const tell = (type: RecorderEvent['type'], event: Partial<RecorderEvent> = {}) =>
    recorder.handleCameraChange({ nativeEvent: { type, ...event } } as never);
  const say = (result: AsrResult) => emit('KivAsrResult', result);
  // Each test begins with a ready camera, so a start sends its command at once instead of waiting.
  tell('onCameraReady');
  return { recorder, close, tell, say, sent, stopASR, onEndpointResult, onCameraError };
}

const path = '/selvo/camera_record/2026-12-24/talk.mp4';

it('records until it is stopped, and gives the video with its length', async () => {
  const { recorder, tell, sent } = played();
  const start = recorder.startRecordFlow({ sessionKey: ' talk ' });
  // Checked before any await: the command leaves synchronously, with the spaces around the key
  // trimmed.
  expect(sent).toEqual([['startRecordWithConfig', { videoQuality: 1, frameRate: 15, sessionKey: 'talk' }]]);
  tell('onRecordingStarted');
  // The entries are evaluated in order, so the second start is tried while the first recording
  // runs, and is refused.
  expect([await start, recorder.isRecording, await recorder.startRecordFlow()]).toEqual([true, true, false]);
  await vi.advanceTimersByTimeAsync(65_400);
  expect(recorder.durationText).toBe('01:05');
  const stop = recorder.stopRecordFlow();
  // Asked for before the video exists; the one stop event below answers both this and `stop`.
  const video = recorder.waitForVideoPath(12_000);
  tell('onRecordingStopped', { filePath: path });
  expect([await stop, await video]).toEqual([true, path]);
  // 65.4 seconds filmed count as 65 whole ones.
  expect(recorder).toMatchObject({ isRecording: false, videoPath: path, durationSec: 65 });
});

it('stops a camera that starts too late, and takes nothing of its video', async () => {
  const { recorder, tell, sent } = played({ commands: false });
  const start = recorder.startRecordFlow();
  // As long as `RECORDING_STARTED_WAIT_MS`, so the start has given up by the time the camera
  // reports back.
  await vi.advanceTimersByTimeAsync(8000);
  expect([await start, recorder.statusText]).toEqual([false, '启动录制失败']);
  tell('onRecordingStarted');
  tell('onRecordingStopped', { filePath: path });
  // The late start is answered with a stop, or the camera would go on filming for nobody.
  expect(sent).toEqual([['startRecord', undefined], ['stopRecord']]);
  expect(recorder).toMatchObject({ isRecording: false, videoPath: '' });
});

it('knows the video of an older host, which names it as it likes', async () => {
  const { recorder, tell } = played({ commands: false });
  void recorder.startRecordFlow({ sessionKey: 'talk' });
  tell('onRecordingStarted');
  tell('onRecordingStopped', { filePath: '/dcim/VID_7.mp4' });
  // The file name holds no session key, so only the recording itself can have tied it to `talk`.
  // An empty key matches no video.
  expect(['talk', 'other', ''].map((key) => isVideoOf(key, '/dcim/VID_7.mp4'))).toEqual([true, false, false]);
});

it('ends a recording whose camera was taken away, and keeps what was filmed', async () => {
  const { recorder, tell, sent, onCameraError } = played();
  void recorder.startRecordFlow({ sessionKey: 'talk' });
  tell('onRecordingStarted');
  await vi.advanceTimersByTimeAsync(3000);
  tell('onError', { code: 'CAMERA_ERROR', message: 'gone' });
  // The recording ends with the error itself, without waiting for the camera to confirm the stop.
  expect([recorder.isRecording, sent.at(-1)]).toEqual([false, ['stopRecord']]);
  expect(onCameraError).toHaveBeenCalledExactlyOnceWith({ code: 'CAMERA_ERROR', message: 'gone' });
  // Unlike the video of a start that came too late, this one belongs to a recording that really
  // ran, so its path is still taken.
  tell('onRecordingStopped', { filePath: path });
  expect(recorder).toMatchObject({ videoPath: path, durationSec: 3 });
});

it.each([
  ['a refusal', 'CAMERA_ERROR', false],
  ['an error that concerns no start', 'OTHER', undefined],
])('%s while it starts', async (_, code, expected) => {
  const { recorder, tell } = played();
  let outcome: boolean | undefined;
  void recorder.startRecordFlow().then((isStarted) => {
    outcome = isStarted;
  });
  tell('onError', { code });
  // Far below the 8000 ms limit: an outcome that is still undefined means the start goes on
  // waiting, not that it timed out.
  await vi.advanceTimersByTimeAsync(100);
  expect(outcome).toBe(expected);
});

it('ends with its page, also while the camera starts', async () => {
  const { recorder, close, sent } = played();
  const start = recorder.startRecordFlow();
  // Withdrawn only after the start was sent, so that `waitForCameraReady` has something to wait
  // for.
  recorder.markCameraNotReady();
  const ready = recorder.waitForCameraReady();
  close();
  // Closing settles both promises without the clock moving, and stops the camera because its start
  // command was already out.
  expect([await start, await ready, sent.at(-1)]).toEqual([false, false, ['stopRecord']]);
});

it('hears sentences with their place in the recording', async () => {
  const { recorder, tell, say, onEndpointResult } = played();
  void recorder.startRecordFlow();
  tell('onRecordingStarted');
  await recorder.startAsr();
  await vi.advanceTimersByTimeAsync(61_000);
  // The first words fix the beginning of the sentence: 61 s into the recording.
  say({ text: '我们今天' });
  await vi.advanceTimersByTimeAsync(2500);
  say({ text: '今天的活动' });
  // The second result repeats 今天, the end of the first; the overlap is joined, not doubled.
  expect(recorder.partialText).toBe('我们今天的活动');
  // An endpoint without text finishes the sentence with what was heard before it.
  say({ text: '', isEndpoint: true });
  // 61 + 2.5 gives 63.5 s. The seconds keep the fraction, while the written time is cut down to
  // 00:01:03.
  const times = { beginTime: '00:01:01', endTime: '00:01:03', beginSec: 61, endSec: 63.5 };
  expect(onEndpointResult).toHaveBeenCalledExactlyOnceWith('我们今天的活动', times);
  expect(recorder.partialText).toBe('');
});

it('listens no longer than it films', async () => {
  const { recorder, tell, stopASR } = played();
  void recorder.startRecordFlow();
  tell('onRecordingStarted');
  await recorder.startAsr();
  // The camera stops by itself here, and that alone has to end the listening.
  tell('onRecordingStopped', { filePath: path });
  expect([recorder.isAsrListening, stopASR.mock.calls.length]).toEqual([false, 1]);
});

it('hears nothing while the AI speaks, whatever the host still tells', async () => {
  const { recorder, say, onEndpointResult } = played();
  await recorder.startAsr();
  await recorder.pauseAsr();
  // Both kinds of result are tried, a finished sentence and a partial one, since either could slip
  // through a pause.
  say({ text: '您好，我想买空调', isEndpoint: true });
  say({ text: '您好' });
  expect([onEndpointResult.mock.calls, recorder.partialText, recorder.isAsrListening]).toEqual([[], '', false]);
  expect(await recorder.resumeAsr()).toBe(true);
  say({ text: '您好', isEndpoint: true });
  expect(onEndpointResult).toHaveBeenCalledTimes(1);
});

it('starts to listen anew when the host has lost the microphone', async () => {
  // One answer for each call. The first refuses; the second accepts with the text '0', which must
  // count like the number. Between them the recorder calls `stopASR` once.
  const answers: unknown[] = [{ code: 1 }, { code: '0', tapRestarted: true }];
  const { recorder, stopASR } = played({ resumeASR: async () => answers.shift() });
  expect([await recorder.resumeAsr(), recorder.isAsrListening, stopASR.mock.calls.length]).toEqual([true, true, 1]);
});

it('stays paused when the host answers an earlier start', async () => {
  let answer = (_: unknown) => {};
  const resumeASR = () =>
    new Promise((resolve) => {
      // Keeps the resolver, so that the test decides when the host answers.
      answer = resolve;
    });
  const { recorder } = played({ resumeASR });
  const resumed = recorder.resumeAsr();
  // Lets the call reach the host; until then `answer` is still the empty function and answering
  // would do nothing.
  await vi.advanceTimersByTimeAsync(10);
  await recorder.pauseAsr();
  answer({ code: 0 });
  // The host did say yes, but the pause came later and wins.
  expect([await resumed, recorder.isAsrListening]).toEqual([false, false]);
});
