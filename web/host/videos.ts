import { dayBefore } from './day';
import { keptByPage, storeNamed } from './fileStore';

/** The browser keeps them on its disk: the files of the other store are read as a whole. */
const videoStore = storeNamed<Blob>('selvo-videos');
/** Those that the browser had no room for. They can be seen and sent until the page goes. */
const inPage = keptByPage<Blob>();

const ROOT = '/selvo';
const isVideo = (path: string) => /^\/selvo\/(camera|screen)_record\//.test(path);

/** Keeps a recording under its day and session, and answers its path. */
export async function keepVideo(folder: 'camera_record' | 'screen_record', name: string, video: Blob): Promise<string> {
  const path = `${ROOT}/${folder}/${dayBefore()}/${name.replaceAll('/', '_') || `selvo-${Date.now()}`}.mp4`;
  const change = { write: [[path, video]] } as const;
  await (await videoStore()).change(change).catch(() => inPage.change(change));
  return path;
}

export async function readVideo(path: string): Promise<Blob | undefined> {
  if (!isVideo(path)) return undefined;
  return (await inPage.read(path)) ?? (await videoStore()).read(path);
}

export async function removeVideos(remove: readonly string[]): Promise<void> {
  await inPage.change({ remove });
  await (await videoStore()).change({ remove });
}

/** Deletes the recordings of a folder that are older than so many days. */
export async function removeOldVideos(folder: 'camera_record' | 'screen_record', days: number): Promise<void> {
  const first = `${ROOT}/${folder}/${dayBefore(days)}`;
  const paths = await (await videoStore()).pathsIn(`${ROOT}/${folder}`);
  await removeVideos(paths.filter((path) => path < first));
}
