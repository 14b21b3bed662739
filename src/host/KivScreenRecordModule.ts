import { addHostListener } from './hostEvents';
import { hostService, patience } from './hostService';

export interface BroadcastEnd {
  success?: boolean;
  filePaths?: readonly string[];
  message?: string;
}

export interface ScreenRecordStatus {
  status: 'started' | 'stopped' | 'error';
  /** The video, once it has stopped. */
  outputPath?: string;
  code?: string;
  message?: string;
}

export interface ScreenRecording {
  /** Names the file. */
  sessionKey: string;
  videoQuality?: number;
  frameRate?: number;
}

/** Records the whole screen: iOS by a broadcast of the system, which only the system's own control ends. */
export interface KivScreenRecordModule {
  /** iOS: asks the user. Answers once the question shows. */
  startBroadcast(extension: string, sessionKey: string): Promise<unknown>;
  /** iOS: "recording", "starting" or something else. */
  getBroadcastStatus(): Promise<{ status: string }>;
  /** Android: asks the user. Answers once it records, and rejects with the code "denied" when they refuse. */
  startRecording(recording: ScreenRecording): Promise<unknown>;
  /** Android. */
  stopRecording(): Promise<unknown>;
  /** Android. */
  isRecording(): Promise<boolean>;
  /** Deletes recordings that are older. */
  cleanupExpiredRecordFiles(options: { expireDays?: number }): Promise<object>;
}

const NAME = 'KivScreenRecordModule';

/** Nothing where the device can't record its screen. */
export const screenRecordHost = (): Partial<KivScreenRecordModule> | undefined =>
  hostService<KivScreenRecordModule>(NAME, {
    startBroadcast: patience.long,
    startRecording: patience.long,
    stopRecording: patience.work,
    cleanupExpiredRecordFiles: patience.work,
  });

/** iOS: a broadcast has ended, whoever ended it. */
export const onBroadcastFinished = (listener: (end: BroadcastEnd) => void): (() => void) =>
  addHostListener(NAME, 'onBroadcastFinished', listener);

/** Android: how a recording goes on. */
export const onScreenRecordStatus = (listener: (status: ScreenRecordStatus) => void): (() => void) =>
  addHostListener(NAME, 'KivScreenRecorder_onStatus', listener);
