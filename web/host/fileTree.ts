import { type Content, fileStore } from './fileStore';
import { readVideo } from './videos';

/** On iOS an application's files lie in a container, and paths may begin in there. */
export const IOS_CONTAINER = '/Containers/Data/Application/selvo';

/** A path as the store has it. */
export const plainPath = (path: string): string =>
  path
    .replace(/^file:\/\//, '')
    .replace(/^Library\//, `${IOS_CONTAINER}/Library/`)
    .replace(/(?<=.)\/+$/, '');

export const isKept = (path: string): boolean => /^(\/selvo|\/Containers)\//.test(plainPath(path));

/** What is at a path. A folder is also there when only something in it is. */
export async function kindOf(path: string): Promise<'file' | 'folder' | undefined> {
  const files = await fileStore();
  const content = await files.read(path);
  if (content || (await readVideo(path))) return 'file';
  return content === null || (await files.pathsIn(path)).length > 0 ? 'folder' : undefined;
}

/** The paths at and below one, with what they hold. */
async function tree(path: string): Promise<(readonly [string, Content])[]> {
  const files = await fileStore();
  const paths = [path, ...(await files.pathsIn(path))];
  const found = await Promise.all(paths.map(async (one) => [one, await files.read(one)] as const));
  return found.filter((entry): entry is readonly [string, Content] => entry[1] !== undefined);
}

/** Copies a file or a folder. A folder that is there already keeps what it has and gets the rest. */
export async function copyTree(from: string, to: string, move = false): Promise<void> {
  const write = (await tree(from)).map(([path, content]) => [to + path.slice(from.length), content] as const);
  if (write.length === 0) throw new Error(`Nothing at ${from}`);
  await (await fileStore()).change({ remove: move ? [from] : [], write });
}

export async function readKept(path: string): Promise<Uint8Array<ArrayBuffer>> {
  const video = await readVideo(path);
  if (video) return new Uint8Array(await video.arrayBuffer());
  const content = await (await fileStore()).read(path);
  if (!content) throw new Error(`No file at ${path}`);
  return content;
}

export const keep = async (path: string, content: Content): Promise<void> =>
  (await fileStore()).change({ write: [[path, content]] });

/** The names directly in a folder. */
export async function namesAt(folder: string): Promise<string[]> {
  const paths = await (await fileStore()).pathsIn(folder);
  return [...new Set(paths.map((path) => path.slice(folder.length + 1).replace(/\/.*$/s, '')))];
}

/** The files in a folder by their names from there on, as a package has them. */
export async function contentsOf(path: string): Promise<Record<string, Uint8Array>> {
  const name = path.replace(/^.*\//s, '');
  const entries = (await tree(path)).map(([one, content]) => [one.slice(path.length + 1) || name, content] as const);
  return Object.fromEntries(entries.filter((entry): entry is readonly [string, Uint8Array<ArrayBuffer>] => !!entry[1]));
}
