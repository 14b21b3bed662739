import type { NativeSyntheticEvent } from 'react-native';
import type { RecorderEvent } from '#/host/cameraRecorder';

/** When a sentence was spoken: as times of the recording ("00:01:05"), and in seconds. */
export interface SentenceTimes {
  beginTime: string;
  endTime: string;
  beginSec: number;
  endSec: number;
}

export interface RecorderError {
  code?: string;
  message?: string;
}

export interface RecorderOptions {
  /** Each finished sentence. */
  onEndpointResult?: (text: string, times: SentenceTimes) => void;
  onCameraError?: (error: RecorderError) => void;
}

/** How filming and listening stand. */
export interface RecorderState {
  isCameraReady: boolean;
  isRecording: boolean;
  /** Empty from the start of a recording until it has stopped. */
  videoPath: string;
  durationSec: number;
  durationText: string;
  /** The same in words. */
  statusText: string;
  isAsrReady: boolean;
  isAsrActive: boolean;
  isAsrListening: boolean;
  /** The sentence as far as it was heard. */
  partialText: string;
}

/**
 * The camera that films a talk and hears what is said in it. It is one record for as long as its page lives, and always
 * tells how things stand: also to work that began long before.
 */
export interface Recorder extends Readonly<RecorderState> {
  /** False: the host has no such camera. */
  isModuleAvailable: boolean;
  /** The `onChange` of the camera's view. */
  handleCameraChange: (event: NativeSyntheticEvent<RecorderEvent>) => void;
  isCameraReadySync: () => boolean;
  markCameraNotReady: () => void;
  waitForCameraReady: (timeoutMs?: number) => Promise<boolean>;

  startRecordFlow: (talk?: { sessionKey?: string }) => Promise<boolean>;
  stopRecordFlow: () => Promise<boolean>;
  /** The video of the last recording; empty when it hasn't come by then. */
  waitForVideoPath: (timeoutMs: number) => Promise<string>;
  /** Forgets the last video and how long it was. */
  resetRecordState: () => void;

  initAsr: () => Promise<boolean>;
  startAsr: () => Promise<boolean>;
  stopAsr: () => Promise<boolean>;
  /** Nothing that is said until `resumeAsr` counts, as while the AI speaks. */
  pauseAsr: () => Promise<boolean>;
  resumeAsr: () => Promise<boolean>;
  /** Forgets what was begun of a sentence. */
  resetConversation: () => void;
  /** Gives the microphone back, once the talk is over. */
  releaseAudio: () => Promise<void>;
}
