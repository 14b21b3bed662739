import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';
import { ownKey } from './keys';

const CIPHER = 'aes-256-gcm';

/** A text that only the gateway can open again. */
export function seal(text: string): string {
  const start = randomBytes(12);
  const cipher = createCipheriv(CIPHER, ownKey('sealed'), start);
  const hidden = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]);
  return Buffer.concat([start, cipher.getAuthTag(), hidden]).toString('base64url');
}

/** What was sealed, or nothing for a text that wasn't. */
export function unseal(sealed: string): string | undefined {
  try {
    const bytes = Buffer.from(sealed, 'base64url');
    const cipher = createDecipheriv(CIPHER, ownKey('sealed'), bytes.subarray(0, 12), { authTagLength: 16 });
    cipher.setAuthTag(bytes.subarray(12, 28));
    return Buffer.concat([cipher.update(bytes.subarray(28)), cipher.final()]).toString('utf8');
  } catch {
    return undefined;
  }
}
