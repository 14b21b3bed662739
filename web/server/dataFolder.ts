import { createHash } from 'node:crypto';
import { mkdirSync, realpathSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

export const FOLDER_TAKEN = 'FOLDER_TAKEN';

/** Where a server shows that it uses a folder: unlike a file, this ends with the server, however it ends. */
function signOf(folder: string): string {
  const name = `selvo-${createHash('sha256').update(realpathSync(folder)).digest('hex').slice(0, 16)}`;
  return process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : join(tmpdir(), `${name}.sock`);
}

/** The process that answers there. */
const userOf = (sign: string) =>
  new Promise<string>((resolve) => {
    let user = '';
    const call = connect(sign);
    call.on('data', (text) => {
      user += text;
    });
    call.on('error', () => resolve(''));
    call.on('end', () => resolve(user));
  });

/** Takes the folder for this process alone, until it ends: two would overwrite each other's data. */
export async function takeDataFolder(folder: string): Promise<void> {
  mkdirSync(folder, { recursive: true });
  const sign = signOf(folder);
  const user = await userOf(sign);
  // A server that restarts itself opens the new one first.
  if (user === String(process.pid)) return;
  if (user) {
    const advice = 'Stop it, or start this one in a second copy of the project: npm start -- --port 8081';
    throw Object.assign(new Error(`Another Selvo server uses the data in ${folder}. ${advice}`), {
      code: FOLDER_TAKEN,
    });
  }
  if (process.platform !== 'win32') rmSync(sign, { force: true });
  const server = createServer((call) => call.end(String(process.pid)));
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(sign, resolve));
  server.unref();
}
