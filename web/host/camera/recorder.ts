import { isPermitted } from '../permissions';
import { withCamera } from './cameraStream';

/** The first that the browser can write. */
const types = ['video/mp4;codecs=avc1.42E01F,mp4a.40.2', 'video/mp4', 'video/webm'];

/** In ms. After each such part a look shows whether the camera is still there. */
const PART = 500;

let stop: (() => void) | undefined;

/** Without the microphone, a video is silent. */
async function openMicrophone(): Promise<MediaStreamTrack[]> {
  if (!(await isPermitted('microphone'))) return [];
  return navigator.mediaDevices.getUserMedia({ audio: true }).then(
    (sound) => sound.getTracks(),
    () => [],
  );
}

interface Writing {
  picture: MediaStream;
  sound?: readonly MediaStreamTrack[];
  stopped: Promise<void>;
  videoBitsPerSecond?: number;
  onStart?: () => void;
}

/** Writes a video until it is stopped, or until its picture is taken away. */
export function write({ picture, sound = [], stopped, videoBitsPerSecond, onStart }: Writing): Promise<Blob> {
  const mimeType = types.find((type) => MediaRecorder.isTypeSupported(type));
  // Parts end where a whole picture begins.
  const options = { mimeType, videoBitsPerSecond, videoKeyFrameIntervalDuration: 2 * PART };
  const recorder = new MediaRecorder(new MediaStream([...picture.getVideoTracks(), ...sound]), options);
  const parts: Blob[] = [];
  const end = () => {
    if (recorder.state !== 'inactive') recorder.stop();
  };
  return new Promise((resolve, reject) => {
    recorder.ondataavailable = ({ data }) => {
      if (data.size) parts.push(data);
      // What was recorded before is still a video.
      if (!picture.active) end();
    };
    recorder.onerror = () => reject(new Error('The recording broke off'));
    recorder.onstop = () => {
      if (parts.length) resolve(new Blob(parts, { type: recorder.mimeType.replace(/;.*$/, '') }));
      else reject(new Error('Nothing was recorded'));
    };
    recorder.onstart = () => onStart?.();
    recorder.start(PART);
    void stopped.then(end);
  });
}

/** Records what the camera sees, until it is stopped. */
export async function record(): Promise<Blob> {
  const stopped = new Promise<void>((resolve) => {
    stop = resolve;
  });
  const sound = await openMicrophone();
  try {
    return await withCamera(async (stream) => write({ picture: await stream(), sound, stopped }));
  } finally {
    for (const track of sound) track.stop();
  }
}

export const stopRecording = (): void => stop?.();
