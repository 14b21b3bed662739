import { element } from './element';
import { isKept, plainPath, readKept } from './fileTree';
import { isLogFile, readLogFile } from './logFile';
import { readVideo } from './videos';

/**
 * The address of a file that the host has made. It lives as long as the page, and ends like a path,
 * with the file's name.
 */
export const addressOf = (file: Blob, name: string): string =>
  `${URL.createObjectURL(file)}#/${encodeURIComponent(name)}`;

/** Frees what a file takes up; its address leads nowhere from then on. */
export const forget = (address: string): void => URL.revokeObjectURL(address.replace(/#.*$/, ''));

/** Reads a file by its path, by the address that the host gave, or by one of the web. */
export async function readFile(path: string): Promise<Blob> {
  if (isLogFile(path)) return readLogFile();
  const video = await readVideo(plainPath(path));
  if (video) return video;
  if (isKept(path))
    return new Blob([await readKept(plainPath(path))], { type: /\.jpe?g$/.test(path) ? 'image/jpeg' : '' });
  const response = await fetch(path.replace(/^file:\/\//, ''));
  if (!response.ok) throw new Error(`${response.status}`);
  return response.blob();
}

export function base64Of(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).replace(/^.*?,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

export function fromBase64(base64: string, type: string): Blob {
  return new Blob([Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))], { type });
}

/** A picture without a prefix says by its first bytes what it is. */
export const pictureOf = (base64: string): Blob =>
  fromBase64(base64, base64.startsWith('iVBOR') ? 'image/png' : 'image/jpeg');

/** Puts a file into the browser's folder of downloads. */
export function saveFile(file: Blob, name: string): void {
  const href = URL.createObjectURL(file);
  element('a', { href, download: name }).click();
  // The browser reads the file only after the click.
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}

/** The name at the end of an address, or a new one. */
export function nameOf(address: string, type: string): string {
  const name = decodeURIComponent(/([^/?#]+\.\w+)(?:[?#][^/]*)?$/.exec(address)?.[1] ?? '');
  return name || `selvo-${Date.now()}.${type.replace(/^.*\/|[+;].*$/g, '')}`;
}
