/*
 * Hands out addresses for uploads, keeps what is put there and shows it again. A name and a ticket
 * bound to it come first; `serveFile` checks that ticket on a PUT, and on other requests asks
 * `maySee` before it reads. Whether a file is private shows in its name alone, so no list of
 * private files is kept. Writing, reading and looking up each ask `filesFolder` anew whether to
 * use the disk or the map.
 */
import { randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { issueTicket, isTicket } from './keys';
import { filesFolder } from './store';
import { hasLogin, type Tab, tabOf } from './tabs';

const inMemory = new Map<string, Uint8Array>();

const PRIVATE = 'private-';
const isPrivateFile = (name: string) => name.startsWith(PRIVATE);

/** Where a file may be put with an HTTP PUT, and where it is shown afterwards: a private one by `viewAddress` alone. */
export function uploadAddress(extension = 'jpg', isPrivate = false): { name: string; uploadUrl: string; url: string } {
  // Dropping other characters keeps the name within `isFileName`, which allows a single dot:
  // "tar.gz" becomes "targz".
  const name = `${isPrivate ? PRIVATE : ''}${randomUUID()}.${extension.replace(/\W/g, '')}`;
  const url = `/gateway/files/${name}`;
  return { name, uploadUrl: `${url}?ticket=${issueTicket('upload', name)}`, url };
}

const hour = () => Math.floor(Date.now() / 3_600_000);

/** Where a file can be seen; a private one for an hour or two, and where browsers send the host's login along. */
export const viewAddress = (name: string): string =>
  isPrivateFile(name)
    ? `/host/files/${name}?ticket=${issueTicket('view', `${name} ${hour()}`)}`
    : `/gateway/files/${name}`;

/**
 * The ticket names the hour it was issued in, and the hour before is accepted too. One from 10:59
 * works until 12:00, just as one from 10:00 does.
 */
const maySee = (name: string, ticket: string, tab: Tab): boolean =>
  !isPrivateFile(name) ||
  (hasLogin(tab) && [hour(), hour() - 1].some((time) => isTicket('view', `${name} ${time}`, ticket)));

export function keepFile(name: string, bytes: Uint8Array): void {
  const folder = filesFolder();
  if (!folder) {
    inMemory.set(name, bytes);
    return;
  }
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  writeFileSync(join(folder, name), bytes, { mode: 0o600 });
}

/**
 * No slash and only one dot can match, so `join(folder, name)` can't lead out of the folder:
 * "../key" is refused.
 */
const isFileName = (name: string) => /^[\w-]+\.\w+$/.test(name);

const types: Record<string, string> = { jpg: 'image/jpeg', png: 'image/png', mp4: 'video/mp4', pdf: 'application/pdf' };

/** Takes a file that was given an address, and shows it. */
export async function serveFile(request: Request, name: string): Promise<Response> {
  if (!isFileName(name)) return new Response('', { status: 404 });
  const ticket = new URL(request.url).searchParams.get('ticket') ?? '';
  if (request.method === 'PUT') {
    if (!isTicket('upload', name, ticket)) return new Response('', { status: 403 });
    keepFile(name, new Uint8Array(await request.arrayBuffer()));
    return new Response('', { headers: { etag: `"${name.split('.')[0]}"` } });
  }
  if (!maySee(name, ticket, tabOf(request))) return new Response('', { status: 403 });
  const bytes = readFile(name);
  if (!bytes) return new Response('', { status: 404 });
  // An ending that isn't listed goes out as plain bytes, and `nosniff` keeps browsers from
  // guessing another type.
  const type = types[name.split('.')[1] ?? ''] ?? 'application/octet-stream';
  return new Response(bytes as Uint8Array<ArrayBuffer>, {
    headers: { 'content-type': type, 'x-content-type-options': 'nosniff' },
  });
}

export function isKept(name: string): boolean {
  const folder = filesFolder();
  return isFileName(name) && (folder ? existsSync(join(folder, name)) : inMemory.has(name));
}

/**
 * Any failure to read, not just a missing file, becomes undefined and so a 404.
 */
function readFile(name: string): Uint8Array | undefined {
  const folder = filesFolder();
  if (!folder) return inMemory.get(name);
  try {
    return readFileSync(join(folder, name));
  } catch {
    return undefined;
  }
}
