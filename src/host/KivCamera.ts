import type { NativeSyntheticEvent, ViewProps } from 'react-native';
import { hostService, patience } from './hostService';
import type { SizedImage } from './KivNativeImageUtil';
import { appendResCode, type NativeResult } from './resCode';

/** The kinds of codes that a camera reads. */
export type CodeType =
  | ('code-128' | 'code-39' | 'code-93' | 'codabar' | 'ean-13' | 'ean-8' | 'itf' | 'upc-e' | 'upc-a')
  | ('qr' | 'pdf-417' | 'aztec' | 'data-matrix');

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A code in the camera's picture. */
export interface DetectedCode {
  type: CodeType;
  value: string;
  /** Its place, in the measures of the report. */
  frame: Frame;
}

/** What one picture of the camera holds. */
export interface CodeReport {
  codes: readonly DetectedCode[];
  width: number;
  height: number;
}

export interface CameraDevice {
  id: string;
  position: 'back' | 'front' | 'external';
  hasTorch: boolean;
  /** 1 for a camera that can't zoom. */
  maxZoom: number;
}

interface RecordingOptions {
  fileType: 'mov' | 'mp4';
  videoCodec: 'h264';
}

export interface RecordedVideo {
  path: string;
}

export interface KivCameraModule {
  /** The device's cameras, of each position the one for general use first. */
  getDevices(): Promise<CameraDevice[]>;
  /** Takes a photo with the active view's camera: as the view shows it, and what the view cuts off. */
  takePhoto(): Promise<NativeResult<SizedImage>>;
  /** Android, where the camera can: takes what its view shows, which is quicker. `quality` is at most 100. */
  takeSnapshot?(quality: number): Promise<NativeResult<SizedImage>>;
  /** Records with the active view's camera, with sound where the microphone is permitted. Answers when it is over. */
  startRecording(options: RecordingOptions): Promise<NativeResult<RecordedVideo>>;
  /** Ends the recording, whose file `startRecording` answers. */
  stopRecording(): Promise<void>;
  /** Deletes pictures and videos that the host has made. Those of the user's album stay. */
  releasePictures(uris: readonly string[]): void;
}

/** The picture of a camera that reads codes or takes photos; `KivCameraView` draws it. */
export interface CameraViewProps {
  deviceId: string;
  /** Otherwise the last picture stays, and nothing is read. */
  isActive: boolean;
  torch: 'on' | 'off';
  /** None: it reads no codes. */
  codeTypes: readonly CodeType[];
  zoom?: number;
  /** Where to focus, as shares of the view's width and height; by default the camera finds it itself. */
  focus?: { x: number; y: number };
  /** For each picture with codes in it. */
  onCodes: (event: NativeSyntheticEvent<CodeReport>) => void;
  /** How the device is held, in degrees. */
  onRotation?: (event: NativeSyntheticEvent<{ rotation: number }>) => void;
  onFailure?: (event: NativeSyntheticEvent<{ message: string }>) => void;
}

export type KivCameraViewProps = CameraViewProps & ViewProps;

const slow = { takePhoto: patience.work, takeSnapshot: patience.work, startRecording: patience.long };
const host = () => hostService<KivCameraModule>('KivCameraModule', slow);

export const KivCamera = {
  async takePhoto(): Promise<NativeResult<SizedImage>> {
    return appendResCode((await host()?.takePhoto?.()) ?? { code: 1 });
  },
  /** Nothing where the camera has no snapshots. */
  async takeSnapshot(quality: number): Promise<NativeResult<SizedImage> | undefined> {
    const answer = await host()?.takeSnapshot?.(quality);
    return answer && appendResCode(answer);
  },
  async startRecording(options: RecordingOptions): Promise<NativeResult<RecordedVideo>> {
    return appendResCode((await host()?.startRecording?.(options)) ?? { code: 1 });
  },
  async stopRecording(): Promise<void> {
    await host()?.stopRecording?.();
  },
  releasePictures(uris: readonly string[]): void {
    if (uris.length) host()?.releasePictures?.(uris);
  },
};

/** The camera at the back, one with a torch before others. */
export async function findBackCamera(): Promise<CameraDevice | undefined> {
  const devices = (await host()?.getDevices?.()) ?? [];
  const atBack = devices.filter(({ position }) => position === 'back');
  return atBack.find(({ hasTorch }) => hasTorch) ?? atBack[0];
}
