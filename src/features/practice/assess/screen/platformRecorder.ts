import type { ScreenRecording, ScreenRecordStatus } from '#/host/KivScreenRecordModule';

export type Tell = (status: ScreenRecordStatus) => void;

/** Records the whole screen, whatever is done on it. */
export interface ScreenRecorder {
  isAvailable: () => boolean;
  /** Asks the user. Rejects when nothing will be recorded. */
  start: (recording: ScreenRecording) => Promise<void>;
  /** Answers whether the application can end a recording itself. */
  stop: () => Promise<boolean>;
  isRecording: () => Promise<boolean>;
}
