import { type Unzipped, unzip, type Zippable, zip } from 'fflate';
import { type Content, fileStore } from './fileStore';

/** In bytes, unpacked: no mini-app comes near it, and a page has room for it. */
const LARGEST = 200_000_000;

/** The name of a file inside its package, or nothing when it leads out of it. */
function nameInside(name: string): string | undefined {
  const parts = name.split('/').filter((part) => part && part !== '.');
  return /^\/|\\|\0|^\w:/.test(name) || parts.includes('..') ? undefined : parts.join('/');
}

function unpack(bytes: Uint8Array): Promise<Unzipped> {
  let size = 0;
  return new Promise((resolve, reject) => {
    const filter = ({ originalSize }: { originalSize: number }) => {
      size += originalSize;
      return size <= LARGEST;
    };
    unzip(bytes, { filter }, (error, files) => {
      if (error) reject(error);
      else if (size > LARGEST) reject(new Error('The package is too large'));
      else resolve(files);
    });
  });
}

/** Unpacks a package into a folder: all of its files, or none when one of them is damaged or leads out of the folder. */
export async function unpackInto(bytes: Uint8Array, folder: string): Promise<string[]> {
  const write = Object.entries(await unpack(bytes)).map(([name, content]): readonly [string, Content] => {
    const inside = nameInside(name);
    if (inside === undefined) throw new Error(`"${name}" leads out of the package`);
    return [inside ? `${folder}/${inside}` : folder, name.endsWith('/') ? null : (content as Uint8Array<ArrayBuffer>)];
  });
  if (write.length === 0) throw new Error('The package is empty');
  await (await fileStore()).change({ write });
  return write.map(([path]) => path);
}

export const pack = (files: Zippable): Promise<Uint8Array<ArrayBuffer>> =>
  new Promise((resolve, reject) =>
    zip(files, (error, bytes) => (error ? reject(error) : resolve(bytes as Uint8Array<ArrayBuffer>))),
  );
