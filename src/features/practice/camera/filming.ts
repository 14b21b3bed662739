/*
 * Sends start and stop commands to the camera view and learns from its events what became of them.
 * A command only asks: startRecordFlow and stopRecordFlow wait until hear passes on the matching
 * event, the time runs out or close ends the wait. The phase decides what an event means, so a
 * start that comes too late is stopped again and the end of an unwanted recording is ignored.
 * Results such as the path and the duration go into the shared state through show.
 */
import type { CameraRecorderHandle, RecorderCommand, RecorderEvent } from '#/host/cameraRecorder';
import { patience } from '#/host/hostService';
import { t } from '#/i18n/i18n';
import { currentTimestamp } from '#/shell/clock';
import { formatElapsed } from '../../scan/media/contract';
import { noteFilmed } from '../talk/recordings';
import type { Recorder, RecorderError, RecorderState } from './recorderRecords';
import { CAMERA_READY_WAIT_MS, logRecorder, RECORD_START_FAIL_CODES, RECORDING_STARTED_WAIT_MS } from './recording';
import { getRecordFrameRate, getRecordVideoQuality } from './recordingSettings';
import { waitingLine } from './waitingLine';

export interface RecorderTools {
  /** How things stand at this moment. */
  state: Readonly<RecorderState>;
  show: (change: Partial<RecorderState>) => void;
}

interface Camera extends RecorderTools {
  view: () => CameraRecorderHandle | null;
  onError: (error: RecorderError) => void;
  /** A recording is over, whoever has ended it. */
  onEnd: () => void;
}

type Filming = Pick<
  Recorder,
  | 'isCameraReadySync'
  | 'markCameraNotReady'
  | 'waitForCameraReady'
  | 'startRecordFlow'
  | 'stopRecordFlow'
  | 'waitForVideoPath'
  | 'resetRecordState'
> & {
  hear: (event: RecorderEvent) => void;
  /** When the recording under way began, in ms; 0 without one. */
  startedAt: () => number;
  /** Ends whatever the camera does. */
  close: () => void;
};

/** Starts and stops recordings, and follows what the camera makes of it. */
export function filming({ state, show, view, onError, onEnd }: Camera): Filming {
  // Callers wait in these three lines until an event settles them or their time runs out.
  const ready = waitingLine<boolean>();
  const started = waitingLine<boolean>();
  const stopped = waitingLine<string | undefined>();
  // A normal recording goes from idle through starting, recording and ending back to idle. In
  // 'abandoned' a start was given up that the camera may still carry out; in 'ending' filming is
  // over but the path hasn't come.
  let phase: 'idle' | 'starting' | 'abandoned' | 'recording' | 'ending' = 'idle';
  let startedAt = 0;
  let session = '';
  let clock: ReturnType<typeof setInterval> | undefined;

  // Whole seconds, rounded down: begun at 10,000 ms, it gives 2 at 12,900 ms. It is 0 without a
  // start, or if the clock was set back.
  const seconds = () => (startedAt ? Math.max(0, Math.floor((currentTimestamp() - startedAt) / 1000)) : 0);
  const lasting = (durationSec: number) => ({ durationSec, durationText: formatElapsed(durationSec) });

  // A command that fails is only logged, so the steps after it, such as settling those who wait,
  // still run.
  function command(name: RecorderCommand): void {
    try {
      view()?.send(name);
    } catch (error) {
      logRecorder('e', `${name}_fail`, { message: String(error) });
    }
  }

  /** The camera may still start. It is stopped then: nobody knows that it films. */
  function abandon(): void {
    phase = 'abandoned';
    started.settle(false);
  }

  /** Filming is over; the video is still on its way. */
  function endClock(): void {
    clearInterval(clock);
    // Reached twice if an error ends the recording and the stop event follows. The second time the
    // phase is 'ending', so onEnd is told once for each recording.
    if (phase !== 'recording') return;
    phase = 'ending';
    show({ isRecording: false });
    onEnd();
  }

  // Answers true only when the camera has reported the start, not when the command has gone out.
  async function startRecordFlow({ sessionKey = '' }: { sessionKey?: string } = {}): Promise<boolean> {
    if (phase === 'starting' || phase === 'recording') {
      logRecorder('w', 'start_fail', { reason: 'already_recording' });
      return false;
    }
    const camera = view();
    if (!state.isCameraReady || !camera) {
      logRecorder('e', 'start_fail', { reason: camera ? 'camera_not_ready' : 'camera_view_unavailable' });
      show({ statusText: t(camera ? 'recorderCameraStarting' : 'recorderNoView') });
      return false;
    }
    phase = 'starting';
    startedAt = 0;
    session = sessionKey.trim();
    show({ videoPath: '', ...lasting(0), statusText: t('recorderStarting') });

    // A view that doesn't know the command with settings gets the plain one, without quality,
    // frame rate or session key.
    const name = camera.knows('startRecordWithConfig') ? 'startRecordWithConfig' : 'startRecord';
    const config = name === 'startRecordWithConfig' && {
      videoQuality: getRecordVideoQuality(),
      frameRate: getRecordFrameRate(),
      sessionKey: session,
    };
    const { videoQuality = '', frameRate = 0 } = config || {};
    const waitMs = RECORDING_STARTED_WAIT_MS;
    logRecorder('i', 'start', { hasSessionKey: !!session, videoQuality, frameRate, command: name, waitMs });

    // The wait begins before the command goes out, so that even an immediate start event finds
    // someone waiting.
    const start = started.wait(waitMs, () => {
      logRecorder('e', 'start_wait_timeout', { waitMs });
      abandon();
      return false;
    });
    try {
      camera.send(name, config || undefined);
    } catch (error) {
      logRecorder('e', 'start_fail', { reason: 'dispatch_error', message: String(error) });
      // Settles the wait above with false at once, instead of letting the caller sit out the whole
      // time.
      abandon();
    }
    const hasStarted = await start;
    if (!hasStarted) show({ statusText: t('recorderStartFailed') });
    return hasStarted;
  }

  // Answers true if nothing is being recorded. A start under way is given up and counts as stopped
  // without waiting for the camera.
  async function stopRecordFlow(): Promise<boolean> {
    if (phase === 'starting') {
      abandon();
      command('stopRecord');
    }
    if (phase !== 'recording') return true;
    const end = stopped.wait(patience.own, () => undefined);
    command('stopRecord');
    // Undefined means that no stop event came in time or that the camera was closed. An empty path
    // still counts as stopped, only without a video.
    return (await end) !== undefined;
  }

  function hearStart(): void {
    if (phase === 'abandoned') {
      logRecorder('w', 'onRecordingStarted_late_discarded');
      command('stopRecord');
    } else if (phase !== 'starting') {
      logRecorder('w', 'onRecordingStarted_ignored', { reason: 'not_waiting' });
    } else {
      phase = 'recording';
      startedAt = currentTimestamp();
      // Counts from the start time on every tick, so late ticks don't add up to a wrong duration.
      clock = setInterval(() => show(lasting(seconds())), 1000);
      show({ isRecording: true, ...lasting(0), statusText: t('recorderStarted') });
      logRecorder('i', 'onRecordingStarted');
      started.settle(true);
    }
  }

  function hearStop(videoPath: string): void {
    // The end of a recording that nobody wanted any more.
    if (phase !== 'recording' && phase !== 'ending') return;
    // After an error the length noted then is kept. If the error came at 7 seconds and the stop
    // event at 9, the video counts as 7 seconds long.
    const durationSec = phase === 'recording' ? seconds() : state.durationSec;
    const level = videoPath ? 'i' : 'e';
    logRecorder(level, 'onRecordingStopped', { hasPath: !!videoPath, pathLen: videoPath.length, durationSec });
    // Must run before the phase becomes idle, as it tells onEnd only while the phase is still
    // 'recording'.
    endClock();
    phase = 'idle';
    noteFilmed(session, videoPath);
    show({ videoPath, ...lasting(durationSec), statusText: t('recorderStopped') });
    // Settled last, so whoever waited finds the path and the duration already in the state.
    stopped.settle(videoPath);
  }

  function hearError({ code, message = '' }: RecorderError): void {
    const error = { code: code || 'UNKNOWN', message };
    if (code === 'CAMERA_NOT_READY') show({ isCameraReady: false });
    logRecorder('e', 'onError', error);
    // Only the listed codes end a start. With any other error it goes on waiting for the start
    // event or the timeout.
    if (phase === 'starting' && RECORD_START_FAIL_CODES.includes(code)) {
      logRecorder('e', 'start_interrupted', error);
      abandon();
    } else if (phase === 'recording') {
      // Notes the length while the phase is still 'recording'; hearStop takes it from the state
      // afterwards.
      show(lasting(seconds()));
      endClock();
      // What was filmed until then is still a video.
      command('stopRecord');
    }
    show({ statusText: t('recorderError', error) });
    onError({ code, message });
  }

  return {
    startedAt: () => startedAt,
    isCameraReadySync: () => state.isCameraReady,
    markCameraNotReady: () => show({ isCameraReady: false }),
    waitForCameraReady: async (timeoutMs = CAMERA_READY_WAIT_MS) =>
      state.isCameraReady ||
      ready.wait(timeoutMs, () => {
        logRecorder('e', 'waitForCameraReady_timeout', { timeoutMs });
        return false;
      }),
    startRecordFlow,
    stopRecordFlow,
    // Takes a path that is already known, otherwise waits for the next stop event. Timeout,
    // closing and a stop without a video all give an empty string.
    waitForVideoPath: async (timeoutMs) => state.videoPath || (await stopped.wait(timeoutMs, () => '')) || '',
    resetRecordState() {
      // A video that is still on its way is forgotten, too.
      if (phase === 'ending') phase = 'idle';
      show({ videoPath: '', ...lasting(0) });
    },
    hear(event) {
      if (event.type === 'onCameraReady') {
        show({ isCameraReady: true, statusText: t('recorderCameraReady') });
        logRecorder('i', 'onCameraReady');
        ready.settle(true);
      } else if (event.type === 'onRecordingStarted') hearStart();
      else if (event.type === 'onRecordingStopped') hearStop(event.filePath ?? '');
      else if (event.type === 'onError') hearError(event);
    },
    close() {
      // The phase must be looked at before abandon changes it, or a running recording would get no
      // stop command.
      if (phase === 'starting' || phase === 'recording') command('stopRecord');
      clearInterval(clock);
      abandon();
      // Nobody may be left waiting for a camera that is gone.
      ready.settle(false);
      stopped.settle(undefined);
    },
  };
}
