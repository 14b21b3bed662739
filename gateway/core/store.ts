import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseRecord } from '#/shell/utils/records';

/** A record that outlives the gateway. */
export interface Stored<T> {
  /** To read. What is changed here is not kept. */
  readonly value: T;
  /** Changes the record and keeps it. */
  change<R>(edit: (value: T) => R): R;
}

let folder: string | undefined;
let kept: Record<string, unknown> = {};
const begun = new Map<string, unknown>();
let changed = false;

const dataFile = () => join(folder ?? '', 'gateway.json');

/** Opens the data in a folder, or in memory only. `fresh` begins again with the demo data. */
export function openStore(dataFolder?: string, fresh = false): void {
  folder = dataFolder;
  kept = {};
  begun.clear();
  changed = false;
  if (!folder) return;
  mkdirSync(folder, { recursive: true });
  if (fresh) for (const name of ['gateway.json', 'files']) rmSync(join(folder, name), { recursive: true, force: true });
  if (existsSync(dataFile())) kept = parseRecord(readFileSync(dataFile(), 'utf8')) ?? setAside();
}

/** The demo data begins anew; what could not be read stays for whoever wants to mend it. */
function setAside(): Record<string, unknown> {
  const damaged = join(folder ?? '', `gateway.damaged-${Date.now()}.json`);
  renameSync(dataFile(), damaged);
  console.warn(`The local gateway's data can't be read. It begins anew; the old file is now ${damaged}`);
  return {};
}

/** A named record. Until it is first changed it is what `begin` gives, so that changed demo data shows at once. */
export function stored<T>(name: string, begin: () => T): Stored<T> {
  const read = (): T => {
    if (name in kept) return kept[name] as T;
    if (!begun.has(name)) begun.set(name, begin());
    return begun.get(name) as T;
  };
  return {
    get value() {
      return read();
    },
    change(edit) {
      const value = read();
      const result = edit(value);
      kept[name] = value;
      changed = true;
      return result;
    },
  };
}

/** Writes what has changed, whole or not at all. */
export function saveStore(): void {
  if (!changed || !folder) return;
  mkdirSync(folder, { recursive: true });
  const next = `${dataFile()}.next`;
  writeFileSync(next, JSON.stringify(kept), { mode: 0o600 });
  renameSync(next, dataFile());
  changed = false;
}

/** The folder of uploaded files, or undefined when all is kept in memory. */
export function filesFolder(): string | undefined {
  return folder && join(folder, 'files');
}
