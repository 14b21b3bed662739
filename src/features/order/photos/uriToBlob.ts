/*
 * Turns a file address into a blob through an `XMLHttpRequest`, whose load and error events settle
 * the promise.
 */
import type { PhotoBlob } from './photoRecords';

/** Reads a file of the device. */
export function uriToBlob(uri: string): Promise<PhotoBlob> {
  return new Promise((resolve, reject) => {
    const xhr = new XMLHttpRequest();
    xhr.onload = () => resolve(xhr.response);
    xhr.onerror = () => reject(new Error('uriToBlob failed'));
    // Without this, `response` would be text.
    xhr.responseType = 'blob';
    xhr.open('GET', uri);
    xhr.send();
  });
}
