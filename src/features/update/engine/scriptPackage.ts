import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { wait } from '#/shell/clock';
import type { HotUpdateInfo } from './updateRecords';

/** The host finds the package of a module by these fields of its address. */
function ensureVexaBundleResourceUrl(url: string, moduleCode: string): string {
  if (/vexabundle(?:module|key|app)=/i.test(url)) return url;
  const fields = ['vexabundlekey', 'vexabundlemodule', 'vexabundleapp'].map((name) => `${name}=${moduleCode}`);
  return `${url}${url.includes('?') ? '&' : '?'}${fields.join('&')}`;
}

/** An offer as the host takes it. */
export function buildHotUpdateInfoForNative<T extends HotUpdateInfo | null | undefined>(
  info: T,
  moduleKey?: string,
): T {
  const moduleCode = info?.moduleCode || moduleKey;
  if (!info || !moduleCode) return info;
  const { resourceUrl } = info;
  return {
    ...info,
    moduleCode,
    ...(resourceUrl && { resourceUrl: ensureVexaBundleResourceUrl(resourceUrl, moduleCode) }),
  };
}

/** Letters of Base64 that are read at a time, a multiple of four. */
const PIECE = 2 ** 18;

/** Whether a file holds what its maker has published. The application goes on while a large one is read. */
export async function hasDigest(path: string, digest: string): Promise<boolean> {
  const { data = '' } = await KivMaNativeApi.fileToBase64(path);
  const hash = sha256.create();
  for (let at = 0; at < data.length; at += PIECE) {
    hash.update(Uint8Array.from(atob(data.slice(at, at + PIECE)), (letter) => letter.charCodeAt(0)));
    await wait(0);
  }
  return bytesToHex(hash.digest()) === digest.toLowerCase();
}
