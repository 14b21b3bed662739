/*
 * Downloads files into the file store and keeps a JSON record for each, at a path made of its
 * group and full address. That path is also the key in `running`, through which a repeated request
 * joins the one under way and `deleteGroup` finds what to stop. Listing and deleting go by the
 * records, not by the files themselves.
 */
import type { DownloadTask } from '#/host/KivDownloadUtil';
import { parseRecord } from '#/shell/utils/records';
import { fileStore } from './fileStore';
import { isKept } from './fileTree';

export interface DownloadedFile {
  url: string;
  group: string;
  savePath: string;
  size: number;
}

/** Beside each file lies a record of where it came from; both come and go together. */
const RECORDS = '/selvo/downloads';
const folderOf = (group: string) => `${RECORDS}/${encodeURIComponent(group)}`;
/**
 * Encoding turns the slashes of an address into %2F, so that it makes a single file name within
 * the group's folder.
 */
const recordOf = ({ group, url }: { group: string; url: string }) => `${folderOf(group)}/${encodeURIComponent(url)}`;

const running = new Map<string, { group: string; stop: AbortController; end: Promise<void> }>();

async function readRecord(path: string): Promise<DownloadedFile | undefined> {
  const content = await (await fileStore()).read(path);
  return content ? parseRecord<DownloadedFile>(new TextDecoder().decode(content)) : undefined;
}

async function fetchFile(file: Omit<DownloadedFile, 'size'>, signal: AbortSignal): Promise<void> {
  const { url, savePath } = file;
  if (!isKept(savePath) || /\/\.{1,2}(\/|$)/.test(savePath)) throw new Error(`No place for downloads: ${savePath}`);
  const response = await fetch(url, { signal });
  if (!response.ok) throw new Error(`${url}: ${response.status}`);
  const content = new Uint8Array(await response.arrayBuffer());
  const before = await readRecord(recordOf(file));
  // An abort after this check no longer prevents the write. That is why `deleteGroup` waits for
  // `end` before it lists the records.
  signal.throwIfAborted();
  const record = new TextEncoder().encode(JSON.stringify({ ...file, size: content.length }));
  await (await fileStore()).change({
    remove: before ? [before.savePath] : [],
    write: [
      [savePath, content],
      [recordOf(file), record],
    ],
  });
}

/** Downloads a file in place of the one that came from there before. Asked for twice at once, it comes once. */
export function download({ url: address, savePath, group }: DownloadTask): Promise<void> {
  const file = { url: new URL(address, location.href).href, savePath, group };
  const key = recordOf(file);
  // The later caller shares the first one's promise, and its own `savePath` is not used.
  const begun = running.get(key);
  if (begun) return begun.end;
  const stop = new AbortController();
  // Runs after failures too, so the same address can be tried again.
  const end = fetchFile(file, stop.signal).finally(() => running.delete(key));
  running.set(key, { group, stop, end });
  return end;
}

export async function downloadedFiles(folder = RECORDS): Promise<DownloadedFile[]> {
  const records = await (await fileStore()).pathsIn(folder);
  return (await Promise.all(records.map(readRecord))).filter((file) => file !== undefined);
}

const removeFiles = async (files: readonly DownloadedFile[]): Promise<void> =>
  (await fileStore()).change({ remove: files.flatMap((file) => [file.savePath, recordOf(file)]) });

/** Removes a group as a whole, with what is still on its way. */
export async function deleteGroup(group: string): Promise<boolean> {
  const begun = [...running.values()].filter((one) => one.group === group);
  for (const { stop } of begun) stop.abort();
  // Stopped downloads reject, which must not keep the group from being removed. Those that
  // finished in spite of the abort have their records by now.
  await Promise.allSettled(begun.map(({ end }) => end));
  try {
    await removeFiles(await downloadedFiles(folderOf(group)));
    return true;
  } catch {
    return false;
  }
}

export const deleteFile = (file: DownloadedFile): Promise<void> => removeFiles([file]);
