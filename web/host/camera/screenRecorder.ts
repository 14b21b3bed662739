import type { ScreenRecording } from '#/host/KivScreenRecordModule';
import { keepVideo } from '../videos';
import { write } from './recorder';

/** A failure as the host reports it, by its code. */
const failure = (code: string, message: string) => Object.assign(new Error(message), { code });

/** The browser asks which screen; it offers this page first. */
async function chooseScreen(frameRate?: number): Promise<MediaStream> {
  const { mediaDevices } = navigator;
  // Browsers of phones can't.
  if (!mediaDevices?.getDisplayMedia) throw failure('unsupported', '当前环境不支持屏幕录制');
  const choice = { video: { frameRate: frameRate || 15 }, preferCurrentTab: true, selfBrowserSurface: 'include' };
  try {
    return await mediaDevices.getDisplayMedia(choice as DisplayMediaStreamOptions);
  } catch (error) {
    const { name, message } = error as DOMException;
    throw failure(name === 'NotAllowedError' ? 'denied' : 'unsupported', message);
  }
}

export interface RunningRecording {
  stop: () => void;
  /** The path of the video, whoever has ended it. */
  video: Promise<string>;
}

/** Records the screen that the user chooses. Rejects when they choose none. */
export async function recordScreen({ sessionKey, frameRate }: ScreenRecording): Promise<RunningRecording> {
  const picture = await chooseScreen(frameRate);
  const tracks = picture.getTracks();
  return new Promise((resolve, reject) => {
    let stop = () => {};
    const stopped = new Promise<void>((end) => {
      stop = end;
    });
    for (const track of tracks) track.onended = stop;
    const video = write({
      picture,
      stopped,
      videoBitsPerSecond: 1_200_000,
      onStart: () => resolve({ stop, video }),
    })
      .then((file) => keepVideo('screen_record', sessionKey, file))
      .finally(() => {
        for (const track of tracks) track.stop();
      });
    video.catch(reject);
  });
}
