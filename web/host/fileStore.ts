/** The content of a file; null stands for a folder. */
export type Content = Uint8Array<ArrayBuffer> | null;

export interface Changes<C = Content> {
  /** Files and whole folders. */
  remove?: readonly string[];
  write?: ReadonlyArray<readonly [path: string, content: C]>;
}

/** Files by their full path. What is changed together is changed whole or not at all, and each change waits for the last. */
export interface FileStore<C = Content> {
  read(path: string): Promise<C | undefined>;
  /** Everything in a folder, however deep. */
  pathsIn(folder: string): Promise<string[]>;
  change(changes: Changes<C>): Promise<void>;
  /** Makes the new content of the old, with nobody between. Nothing changes when `edit` throws or answers nothing. */
  update(path: string, edit: (content?: C) => C | undefined): Promise<void>;
}

const STORE = 'files';

function openDatabase(name: string): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(name, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** "0" follows "/" among the characters. */
const inFolder = (folder: string) => IDBKeyRange.bound(`${folder}/`, `${folder}0`, false, true);

function keptByBrowser<C>(database: IDBDatabase): FileStore<C> {
  /** Answers once all is written; a full storage undoes it. */
  const run = <T>(mode: IDBTransactionMode, work: (files: IDBObjectStore) => IDBRequest<T> | undefined): Promise<T> =>
    new Promise((resolve, reject) => {
      const transaction = database.transaction(STORE, mode);
      const request = work(transaction.objectStore(STORE));
      transaction.oncomplete = () => resolve(request?.result as T);
      transaction.onabort = () => reject(transaction.error ?? new Error('Nothing was changed'));
    });
  return {
    read: (path) => run<C | undefined>('readonly', (files) => files.get(path)),
    pathsIn: async (folder) =>
      (await run('readonly', (files) => files.getAllKeys(inFolder(folder)))).map((path) => String(path)),
    async change({ remove = [], write = [] }) {
      await run('readwrite', (files) => {
        for (const path of remove) {
          files.delete(path);
          files.delete(inFolder(path));
        }
        for (const [path, content] of write) files.put(content, path);
        return undefined;
      });
    },
    async update(path, edit) {
      let failure: unknown;
      const change = run('readwrite', (files) => {
        const old = files.get(path);
        old.onsuccess = () => {
          try {
            const content = edit(old.result);
            if (content !== undefined) files.put(content, path);
          } catch (error) {
            failure = error;
            files.transaction.abort();
          }
        };
        return undefined;
      });
      await change.catch((error) => {
        throw failure ?? error;
      });
    },
  };
}

export function keptByPage<C>(): FileStore<C> {
  const files = new Map<string, C>();
  const pathsIn = (folder: string) => [...files.keys()].filter((path) => path.startsWith(`${folder}/`)).sort();
  return {
    read: async (path) => files.get(path),
    pathsIn: async (folder) => pathsIn(folder),
    async change({ remove = [], write = [] }) {
      for (const path of remove) for (const gone of [path, ...pathsIn(path)]) files.delete(gone);
      for (const [path, content] of write) files.set(path, content);
    },
    async update(path, edit) {
      const content = edit(files.get(path));
      if (content !== undefined) files.set(path, content);
    },
  };
}

/** A store of the browser's own; where that is closed, files live as long as the page. */
export function storeNamed<C>(name: string): () => Promise<FileStore<C>> {
  let opened: Promise<FileStore<C>> | undefined;
  return () => {
    opened ??= openDatabase(name).then(
      (database) => {
        // The browser may close it at any time, as when the user clears the site's data.
        database.onclose = () => {
          opened = undefined;
        };
        return keptByBrowser<C>(database);
      },
      () => keptByPage<C>(),
    );
    return opened;
  };
}

export const fileStore = storeNamed<Content>('selvo-files');
