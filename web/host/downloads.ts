import type { DownloadTask } from '#/host/KivDownloadUtil';

const PREFIX = 'selvo-download-';
const PATH = 'x-save-path';

/** Downloaded files lie in the browser's own file cache, one cache a group; pages from an unsafe address have none. */
export async function download({ url, savePath, group }: DownloadTask): Promise<void> {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`${url}: ${response.status}`);
  const cache = await caches.open(PREFIX + group);
  await cache.put(url, new Response(await response.blob(), { headers: { [PATH]: encodeURIComponent(savePath) } }));
}

export interface DownloadedFile {
  url: string;
  group: string;
  savePath: string;
  size: number;
}

export async function downloadedFiles(): Promise<DownloadedFile[]> {
  const names = 'caches' in globalThis ? await caches.keys() : [];
  const groups = names.filter((name) => name.startsWith(PREFIX)).map((name) => name.slice(PREFIX.length));
  return (await Promise.all(groups.map(filesOf))).flat();
}

async function filesOf(group: string): Promise<DownloadedFile[]> {
  const cache = await caches.open(PREFIX + group);
  const files = (await cache.keys()).map(async (request) => {
    const file = await cache.match(request);
    const savePath = decodeURIComponent(file?.headers.get(PATH) ?? '');
    return { url: request.url, group, savePath, size: (await file?.blob())?.size ?? 0 };
  });
  return Promise.all(files);
}

export const deleteGroup = async (group: string): Promise<boolean> =>
  'caches' in globalThis && caches.delete(PREFIX + group);

export async function deleteFile({ url, group }: DownloadedFile): Promise<void> {
  await (await caches.open(PREFIX + group)).delete(url);
}
