/** The content of a file; null stands for a folder. */
export type Content = Uint8Array<ArrayBuffer> | null;

export interface Changes {
  /** Files and whole folders. */
  remove?: readonly string[];
  write?: ReadonlyArray<readonly [path: string, content: Content]>;
}

/** Files by their full path. What is changed together is changed whole or not at all, and each change waits for the last. */
export interface FileStore {
  read(path: string): Promise<Content | undefined>;
  /** Everything in a folder, however deep. */
  pathsIn(folder: string): Promise<string[]>;
  change(changes: Changes): Promise<void>;
  /** Makes the new content of the old, with nobody between. Nothing changes when `edit` throws or answers nothing. */
  update(path: string, edit: (content?: Content) => Content | undefined): Promise<void>;
}

const STORE = 'files';

function openDatabase(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open('selvo-files', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** "0" follows "/" among the characters. */
const inFolder = (folder: string) => IDBKeyRange.bound(`${folder}/`, `${folder}0`, false, true);

function keptByBrowser(database: IDBDatabase): FileStore {
  /** Answers once all is written; a full storage undoes it. */
  const run = <T>(mode: IDBTransactionMode, work: (files: IDBObjectStore) => IDBRequest<T> | undefined): Promise<T> =>
    new Promise((resolve, reject) => {
      const transaction = database.transaction(STORE, mode);
      const request = work(transaction.objectStore(STORE));
      transaction.oncomplete = () => resolve(request?.result as T);
      transaction.onabort = () => reject(transaction.error ?? new Error('Nothing was changed'));
    });
  return {
    read: (path) => run<Content | undefined>('readonly', (files) => files.get(path)),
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

function keptByPage(): FileStore {
  const files = new Map<string, Content>();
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

let opened: Promise<FileStore> | undefined;

/** The browser's own store; where it is closed, files live as long as the page. */
export function fileStore(): Promise<FileStore> {
  opened ??= openDatabase().then(
    (database) => {
      // The browser may close it at any time, as when the user clears the site's data.
      database.onclose = () => {
        opened = undefined;
      };
      return keptByBrowser(database);
    },
    () => keptByPage(),
  );
  return opened;
}
