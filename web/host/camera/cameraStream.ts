import { showPicture } from './shownPicture';

const wanted: MediaStreamConstraints = {
  video: { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } },
};

/** Opening takes up to a second: whoever goes on with the camera finds it open. */
const LINGER = 1500;
/** The same for a picture held before the camera: a busy computer takes longer until somebody looks again. */
const HOLD = 5000;

let opening: Promise<MediaStream> | undefined;
let users = 0;
let closing: ReturnType<typeof setTimeout> | undefined;
/** Stands before the camera in place of what is really there. */
let shown: ImageBitmap | undefined;
let isRead = false;

async function stop(): Promise<void> {
  const stream = await opening?.catch(() => undefined);
  opening = undefined;
  for (const track of stream?.getTracks() ?? []) track.stop();
}

/** What the camera sees. A camera that was unplugged is opened anew, or fails. */
async function currentStream(): Promise<MediaStream> {
  opening ??= shown ? showPicture(shown) : navigator.mediaDevices.getUserMedia(wanted);
  try {
    const stream = await opening;
    if (stream.active) return stream;
  } catch (error) {
    opening = undefined;
    throw error;
  }
  opening = undefined;
  return currentStream();
}

/** Keeps the camera open for some work. */
export async function withCamera<T>(work: (stream: () => Promise<MediaStream>) => Promise<T>): Promise<T> {
  users += 1;
  clearTimeout(closing);
  try {
    return await work(currentStream);
  } finally {
    users -= 1;
    if (!users) {
      const close = () => {
        shown = undefined;
        void stop();
      };
      closing = setTimeout(close, shown ? HOLD : LINGER);
    }
  }
}

/** Lets the camera see a picture until it is closed. */
export async function showToCamera(picture: ImageBitmap): Promise<void> {
  shown = picture;
  isRead = false;
  await stop();
}

/** Codes were found in what this stream shows. */
export function noteRead(stream: MediaStream): void {
  // One that has ended showed the picture before.
  if (stream.active) isRead = true;
}

/** Takes a picture away that was read: who looks for a camera next waits for another one. */
export async function clearRead(): Promise<void> {
  if (!shown || !isRead) return;
  shown = undefined;
  await stop();
}
