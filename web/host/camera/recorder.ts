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

function write(camera: MediaStream, sound: MediaStreamTrack[], stopped: Promise<void>): Promise<Blob> {
  const mimeType = types.find((type) => MediaRecorder.isTypeSupported(type));
  const recorder = new MediaRecorder(new MediaStream([...camera.getVideoTracks(), ...sound]), { mimeType });
  const parts: Blob[] = [];
  const end = () => {
    if (recorder.state !== 'inactive') recorder.stop();
  };
  return new Promise((resolve, reject) => {
    recorder.ondataavailable = ({ data }) => {
      if (data.size) parts.push(data);
      // What was recorded before the camera was taken away is still a video.
      if (!camera.active) end();
    };
    recorder.onerror = () => reject(new Error('The recording broke off'));
    recorder.onstop = () => {
      if (parts.length) resolve(new Blob(parts, { type: recorder.mimeType.replace(/;.*$/, '') }));
      else reject(new Error('Nothing was recorded'));
    };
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
    return await withCamera(async (stream) => write(await stream(), sound, stopped));
  } finally {
    for (const track of sound) track.stop();
  }
}

export const stopRecording = (): void => stop?.();
