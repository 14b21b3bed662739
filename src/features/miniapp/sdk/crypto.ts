import { cbc } from '@noble/ciphers/aes.js';
import { hmac } from '@noble/hashes/hmac.js';
import { md5 as md5Of } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { uuid } from '#/shell/utils/records';
import { isNullStr } from '#/shell/utils/texts';

const VECTOR_LENGTH = 16;

const toBase64 = (bytes: Uint8Array) => btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
/** `TextDecoder` is missing on some host engines. */
const textOf = (bytes: Uint8Array) => decodeURIComponent(bytesToHex(bytes).replace(/../g, '%$&'));

/** Base64 with the signs that an address carries as they are. */
const forAddress = (base64: string) => base64.replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');

function lacks(text: string, key: string): boolean {
  const isMissing = isNullStr(key) || isNullStr(text);
  if (isMissing) console.warn('加密key或者加密数据为空');
  return isMissing;
}

/** AES-CBC: Base64 of a new vector and what is hidden. Empty when it fails. */
export function aesEncrypt(text: string, key: string, urlSafe = false): string {
  if (lacks(text, key)) return '';
  try {
    // Host engines have no cryptography of their own; through the key, what they take for chance can't be foreseen.
    const vector = hmac(sha256, utf8ToBytes(key), utf8ToBytes(uuid() + text)).slice(0, VECTOR_LENGTH);
    const hidden = cbc(utf8ToBytes(key), vector).encrypt(utf8ToBytes(text));
    const base64 = toBase64(Uint8Array.of(...vector, ...hidden));
    return urlSafe ? forAddress(base64) : base64;
  } catch (error) {
    console.error('加密失败', error);
    return '';
  }
}

/** Reads what `aesEncrypt` gives, in either form. Empty when it fails. @public */
export function aesDecrypt(data: string, key: string): string {
  if (lacks(data, key)) return '';
  try {
    const base64 = data
      .replace(/[\r\n]/g, '')
      .replace(/-/g, '+')
      .replace(/_/g, '/');
    const bytes = fromBase64(base64.padEnd(Math.ceil(base64.length / 4) * 4, '='));
    const [vector, hidden] = [bytes.slice(0, VECTOR_LENGTH), bytes.slice(VECTOR_LENGTH)];
    return textOf(cbc(utf8ToBytes(key), vector).decrypt(hidden));
  } catch (error) {
    console.error('解密失败:', error instanceof Error ? error.message : String(error));
    return '';
  }
}

export const md5 = (text: string): string => bytesToHex(md5Of(utf8ToBytes(text)));

/** @public */
export const base64String = (text: string): string => toBase64(utf8ToBytes(text));

/** Signs the texts of a record, in the order of their names; other values travel unsigned. */
export function signHMAC256(record: Readonly<Record<string, unknown>>, secret: string): string {
  const texts = Object.keys(record)
    .sort()
    .map((name) => record[name])
    .filter((value) => typeof value === 'string' && value !== '');
  return bytesToHex(hmac(sha256, utf8ToBytes(secret), utf8ToBytes(texts.join('&'))));
}
