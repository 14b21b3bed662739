import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';
import { ownKey } from './keys';

const CIPHER = 'aes-256-gcm';
/** In ms. Whoever shows a sealed text for longer loads it again. */
const LIFE = 24 * 60 * 60 * 1000;

/** What a text was sealed for. It opens for nothing else. */
type Purpose = 'contact' | 'coupon' | 'verification' | 'affiliateAsked' | 'affiliateAgreed' | 'warranty' | 'cashier';

const keyOf = (purpose: Purpose) => ownKey(`sealed ${purpose}`);

/** A text that only the gateway can open again, for a day. */
export function seal(purpose: Purpose, text: string): string {
  const start = randomBytes(12);
  const cipher = createCipheriv(CIPHER, keyOf(purpose), start);
  const hidden = Buffer.concat([cipher.update(`${Date.now() + LIFE} ${text}`, 'utf8'), cipher.final()]);
  return Buffer.concat([start, cipher.getAuthTag(), hidden]).toString('base64url');
}

/** What was sealed for this purpose, or nothing: for another text, and after its end. */
export function unseal(purpose: Purpose, sealed?: string | null): string | undefined {
  try {
    const bytes = Buffer.from(sealed ?? '', 'base64url');
    const decipher = createDecipheriv(CIPHER, keyOf(purpose), bytes.subarray(0, 12), { authTagLength: 16 });
    decipher.setAuthTag(bytes.subarray(12, 28));
    const shown = Buffer.concat([decipher.update(bytes.subarray(28)), decipher.final()]).toString('utf8');
    const end = shown.indexOf(' ');
    return Number(shown.slice(0, end)) > Date.now() ? shown.slice(end + 1) : undefined;
  } catch {
    return undefined;
  }
}
