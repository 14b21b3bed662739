import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

let key = randomBytes(32).toString('hex');

/** The gateway's own key: made at the first start, kept beside its data, readable by its owner only. */
export function openKey(folder?: string): void {
  if (!folder) return;
  const file = join(folder, 'key');
  const kept = existsSync(file) ? readFileSync(file, 'utf8') : '';
  // A key that was cut off could be guessed.
  if (/^[\da-f]{64}$/.test(kept)) key = kept;
  else writeFileSync(file, key, { mode: 0o600 });
}

const mac = (secret: string, text: string) => createHmac('sha256', secret).update(text).digest('hex');

function same(a: string, b: string): boolean {
  const [left, right] = [Buffer.from(a), Buffer.from(b)];
  return left.length === right.length && timingSafeEqual(left, right);
}

/** A key of its own for each page that plays the host. */
export const hostKey = (session: string): string => mac(key, `host ${session}`);

export const isSignedBy = (session: string, text: string, sign: string): boolean =>
  same(mac(hostKey(session), text), sign);

export const signFor = (session: string, text: string): string => mac(hostKey(session), text);

/** A key for what only the gateway may read. */
export const ownKey = (use: string): Buffer => Buffer.from(mac(key, `own ${use}`), 'hex');

/** Tickets prove something about a name: `wskey` and `token` that a pin has signed in, `upload` that a file may be stored, `view` that it may be seen. */
type TicketKind = 'wskey' | 'token' | 'upload' | 'view';

export function issueTicket(kind: TicketKind, name: string): string {
  const serial = randomBytes(12).toString('hex');
  return `${serial}.${mac(key, `${kind} ${serial} ${name}`)}`;
}

export function isTicket(kind: TicketKind, name: string, ticket = ''): boolean {
  const [serial = '', proof = ''] = ticket.split('.');
  return same(mac(key, `${kind} ${serial} ${name}`), proof);
}
