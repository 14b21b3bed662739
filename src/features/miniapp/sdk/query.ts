import { AES_KEY, ENCRYPTED_PARAMS_KEY } from './constants';
import { aesEncrypt } from './crypto';

/** An address with more in its query. */
export const addQuery = (address: string, query: string): string =>
  `${address}${address.includes('?') ? '&' : '?'}${query}`;

/** The query of an address, without its question mark. `encryptedParams` is hidden from all but mini-app pages. */
export function getQueryString(params: Readonly<Record<string, unknown>>, encodeDisabled = false): string {
  const encode = encodeDisabled ? String : encodeURIComponent;
  const pairs = Object.entries(params).map(([name, value]) =>
    name === ENCRYPTED_PARAMS_KEY
      ? `${name}=${aesEncrypt(JSON.stringify(value), AES_KEY, true)}`
      : `${encode(name)}=${encode(String(value))}`,
  );
  return pairs.join('&');
}
