import type { NativeResult } from '#/host/resCode';

/** What the host has answered in place of a picture. */
export class PictureFailed extends Error {}

export function dataOf<T>({ code, message, data }: NativeResult<T>): T {
  if (Number(code) !== 0 || !data) throw new PictureFailed(message);
  return data;
}
