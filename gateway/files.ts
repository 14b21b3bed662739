/*
 * Gives out addresses for files, takes uploads and shows them again. `uploadAddress` makes a name
 * and a ticket for it, a PUT to `serveFile` stores the bytes, and other requests read them. Files
 * lie in a folder if there is one and otherwise in memory, where they last as long as the process.
 * Whether a file is private is told by its name alone, so the prefix must survive wherever names
 * are kept.
 */
import { randomUUID } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { issueTicket, isTicket } from './keys';
import { filesFolder } from './store';

const inMemory = new Map<string, Uint8Array>();

const PRIVATE = 'private-';

/** Where a file may be put with an HTTP PUT, and where it is shown afterwards: a private one with a ticket alone. */
export function uploadAddress(extension = 'jpg', isPrivate = false): { name: string; uploadUrl: string; url: string } {
  // Characters such as dots are dropped from the extension, so ".jpg" becomes "jpg" and the name
  // has the single dot that `serveFile` asks for.
  const name = `${isPrivate ? PRIVATE : ''}${randomUUID()}.${extension.replace(/\W/g, '')}`;
  const url = `/gateway/files/${name}`;
  return { name, uploadUrl: `${url}?ticket=${issueTicket('upload', name)}`, url };
}

const hour = () => Math.floor(Date.now() / 3_600_000);

/** Where a file can be seen; a private one for an hour or two. */
export const viewAddress = (name: string): string =>
  `/gateway/files/${name}${name.startsWith(PRIVATE) ? `?ticket=${issueTicket('view', `${name} ${hour()}`)}` : ''}`;

/**
 * A ticket holds for the clock hour of its making and the next: one from 10:59 UTC works until
 * 12:00, and so does one from 10:00.
 */
const maySee = (name: string, ticket: string): boolean =>
  !name.startsWith(PRIVATE) || [hour(), hour() - 1].some((time) => isTicket('view', `${name} ${time}`, ticket));

export function keepFile(name: string, bytes: Uint8Array): void {
  const folder = filesFolder();
  if (!folder) {
    inMemory.set(name, bytes);
    return;
  }
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, name), bytes);
}

const types: Record<string, string> = { jpg: 'image/jpeg', png: 'image/png', mp4: 'video/mp4', pdf: 'application/pdf' };

/** Takes a file that was given an address, and shows it. */
export async function serveFile(request: Request, name: string): Promise<Response> {
  // Allows no slash and just one dot, so the joined path can't lead out of the folder.
  if (!/^[\w-]+\.\w+$/.test(name)) return new Response('', { status: 404 });
  const ticket = new URL(request.url).searchParams.get('ticket') ?? '';
  if (request.method === 'PUT') {
    if (!isTicket('upload', name, ticket)) return new Response('', { status: 403 });
    keepFile(name, new Uint8Array(await request.arrayBuffer()));
    return new Response('', { headers: { etag: `"${name.split('.')[0]}"` } });
  }
  if (!maySee(name, ticket)) return new Response('', { status: 403 });
  const bytes = readFile(name);
  // An empty file is still an array and is shown; only a missing one gives 404.
  if (!bytes) return new Response('', { status: 404 });
  const type = types[name.split('.')[1] ?? ''] ?? 'application/octet-stream';
  return new Response(bytes as Uint8Array<ArrayBuffer>, {
    headers: { 'content-type': type, 'x-content-type-options': 'nosniff' },
  });
}

export const isKept = (name: string): boolean => readFile(name) !== undefined;

function readFile(name: string): Uint8Array | undefined {
  const folder = filesFolder();
  if (!folder) return inMemory.get(name);
  try {
    return readFileSync(join(folder, name));
  } catch {
    return undefined;
  }
}
