import type { RecorderEvent, RecordingConfig } from '#/host/cameraRecorder';
import type { BrowserRecorderView } from '#/host/KivCameraRecorder.web';
import { IOSVideoQuality } from '#/host/recordingQuality';
import { element } from '../element';
import { keepVideo } from '../videos';
import { write } from './recorder';

/** In bits a second. */
const qualities: Record<number, number> = {
  [IOSVideoQuality.CIF]: 400_000,
  [IOSVideoQuality.MEDIUM_540]: 1_200_000,
  [IOSVideoQuality.HIGH]: 2_500_000,
};

/** Who practises looks at the screen. Small pictures keep ten minutes of them small, too. */
const picture = { facingMode: 'user', width: { ideal: 640 }, height: { ideal: 480 }, frameRate: { ideal: 15 } };

async function openCamera(): Promise<MediaStream> {
  const { mediaDevices } = navigator;
  try {
    return await mediaDevices.getUserMedia({ video: picture, audio: true });
  } catch (error) {
    if ((error as DOMException).name !== 'NotFoundError') throw error;
    // A computer without a microphone films in silence.
    return mediaDevices.getUserMedia({ video: picture });
  }
}

/** Shows the front camera in a box of the page and records it. Ends with the box, whatever is under way. */
export function openRecorderView(box: HTMLElement, tell: (event: RecorderEvent) => void): BrowserRecorderView {
  const video = element('video', { muted: true, playsInline: true });
  // As in a mirror.
  Object.assign(video.style, { width: '100%', height: '100%', objectFit: 'cover', transform: 'scaleX(-1)' });
  box.append(video);
  let stream: MediaStream | undefined;
  let isClosed = false;
  /** Ends the recording under way. */
  let stop: (() => void) | undefined;

  const fail = (code: string, error: unknown) => {
    if (!isClosed) tell({ type: 'onError', code, message: error instanceof Error ? error.message : String(error) });
  };

  /** Camera or microphone were taken away. Another view may get them again. */
  function lose(): void {
    for (const track of stream?.getTracks() ?? []) track.onended = null;
    fail('CAMERA_NOT_READY', 'The camera was taken away');
  }

  async function open(): Promise<void> {
    const opened = await openCamera();
    stream = opened;
    if (isClosed) {
      close();
      return;
    }
    for (const track of opened.getTracks()) track.onended = lose;
    video.srcObject = opened;
    await video.play();
    if (!isClosed) tell({ type: 'onCameraReady' });
  }

  async function record({ videoQuality, sessionKey }: RecordingConfig): Promise<void> {
    if (!stream?.active) throw new Error('The camera shows nothing');
    const stopped = new Promise<void>((resolve) => {
      stop = resolve;
    });
    try {
      const file = await write({
        picture: stream,
        sound: stream.getAudioTracks(),
        stopped,
        videoBitsPerSecond: qualities[videoQuality],
        onStart: () => tell({ type: 'onRecordingStarted' }),
      });
      // Nobody waits for the video of a page that was left.
      if (!isClosed) tell({ type: 'onRecordingStopped', filePath: await keepVideo('camera_record', sessionKey, file) });
    } finally {
      stop = undefined;
    }
  }

  function close(): void {
    isClosed = true;
    stop?.();
    for (const track of stream?.getTracks() ?? []) track.stop();
    video.remove();
  }

  open().catch((error) => fail('CAMERA_NOT_READY', error));
  return {
    knows: () => true,
    send(command, config = { videoQuality: IOSVideoQuality.CIF, frameRate: 0, sessionKey: '' }) {
      if (command === 'stopRecord') stop?.();
      else if (stop) fail('RECORD_START_ERROR', 'The camera records already');
      else record(config).catch((error) => fail('RECORD_START_ERROR', error));
    },
    close,
  };
}
