import type { Ref } from 'react';
import type { NativeSyntheticEvent, ViewProps } from 'react-native';
import { addHostListener } from './hostEvents';
import { hostService, patience } from './hostService';

/** What the camera's view reports. */
export interface RecorderEvent {
  type: 'onCameraReady' | 'onRecordingStarted' | 'onRecordingStopped' | 'onError';
  /** Of the video, when a recording has stopped. */
  filePath?: string;
  code?: string;
  message?: string;
}

export interface RecordingConfig {
  videoQuality: number;
  frameRate: number;
  /** Names the file. */
  sessionKey: string;
}

export type RecorderCommand = 'startRecordWithConfig' | 'startRecord' | 'stopRecord';

/** The mounted view. */
export interface CameraRecorderHandle {
  /** Older hosts lack some. */
  knows(command: RecorderCommand): boolean;
  send(command: RecorderCommand, config?: RecordingConfig): void;
}

export interface CameraRecorderProps extends ViewProps {
  onChange: (event: NativeSyntheticEvent<RecorderEvent>) => void;
  ref?: Ref<CameraRecorderHandle>;
}

/** What was said, or what went wrong with hearing it. */
export interface AsrResult {
  text?: string;
  /** The sentence is over. */
  isEndpoint?: boolean;
  /** Absent or "result"; anything else is an error. */
  type?: string;
  code?: string;
  message?: string;
  /** In ms. */
  ts?: number;
}

export interface AsrAnswer {
  code: number | string;
  message?: string;
  /** The host had lost the microphone and has it again. */
  tapRestarted?: boolean;
}

/** Hears what is said before the camera, and keeps the recordings. */
export interface CameraRecorderModule {
  resumeASR(): Promise<AsrAnswer>;
  stopASR(): Promise<unknown>;
  /** Deletes recordings that are older. */
  cleanupExpiredRecordFiles(options: { expireDays: number }): Promise<unknown>;
}

export const CAMERA_RECORDER_MODULE = 'KivCameraRecorderModule';

export const cameraRecorderHost = (): Partial<CameraRecorderModule> | undefined =>
  hostService<CameraRecorderModule>(CAMERA_RECORDER_MODULE, { cleanupExpiredRecordFiles: patience.work });

export const onAsrResult = (listener: (result: AsrResult) => void): (() => void) =>
  addHostListener(CAMERA_RECORDER_MODULE, 'KivAsrResult', listener);
