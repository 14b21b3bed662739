/*
 * Records the screen, either as a plain recording or as a broadcast with its own display. Both go
 * through record, which allows one at a time and shares running and isStarting with the status
 * calls. The start calls resolve once recording has begun; the finished video, or its failure, is
 * told later by events.
 */
import type {
  BroadcastEnd,
  KivScreenRecordModule,
  ScreenRecording,
  ScreenRecordStatus,
} from '#/host/KivScreenRecordModule';
import type { RunningRecording } from '../camera/screenRecorder';
import { emit } from '../events';
import { removeOldVideos } from '../videos';

const tell = (status: ScreenRecordStatus) => emit('KivScreenRecorder_onStatus', status);
const tellEnd = (end: BroadcastEnd) => emit('onBroadcastFinished', end);

let running: RunningRecording | undefined;
/**
 * Covers the time between the call and the recorder's start, when running is still empty and a
 * second call would otherwise slip through.
 */
let isStarting = false;

async function record(recording: ScreenRecording): Promise<RunningRecording> {
  if (running || isStarting) throw new Error('The screen is recorded already');
  isStarting = true;
  try {
    const { recordScreen } = await import('../camera/screenRecorder');
    const begun = await recordScreen(recording);
    running = begun;
    const end = () => {
      running = undefined;
    };
    // The same handler serves success and failure, so a broken recording doesn't block the next.
    // It is attached before the callers' handlers, so running is already cleared when they tell
    // the end.
    begun.video.then(end, end);
    return begun;
  } finally {
    // Also reached when the recorder fails to start, which lets the user try again.
    isStarting = false;
  }
}

export default {
  async startRecording(recording) {
    // If starting fails, this rejects before 'started' is told, and no status event follows.
    const { video } = await record(recording);
    tell({ status: 'started', outputPath: '' });
    video.then(
      (outputPath) => tell({ status: 'stopped', outputPath }),
      (error) => tell({ status: 'error', code: 'RECORD_FAILED', message: String(error) }),
    );
  },
  async stopRecording() {
    running?.stop();
    // Waits until the video is finished. A recording that fails makes this call reject too,
    // besides the 'error' event.
    await running?.video;
  },
  isRecording: async () => Boolean(running),

  async startBroadcast(_extension, sessionKey) {
    const { stop, video } = await record({ sessionKey });
    const { showBroadcast } = await import('../broadcast');
    // The display gets stop for its own use, and is hidden however the video ends, after the end
    // has been told.
    const hide = showBroadcast(stop);
    void video
      .then(
        (path) => tellEnd({ success: true, filePaths: [path] }),
        (error) => tellEnd({ success: false, filePaths: [], message: String(error) }),
      )
      .finally(hide);
  },
  // running is asked first, as both can be set for a moment at the start.
  getBroadcastStatus: async () => ({ status: running ? 'recording' : isStarting ? 'starting' : 'idle' }),

  async cleanupExpiredRecordFiles({ expireDays = 7 }) {
    await removeOldVideos('screen_record', expireDays);
    return { success: true };
  },
} satisfies KivScreenRecordModule;
