import { androidOnly } from './androidOnly';
import { hostService, patience } from './hostService';

export interface KivStorageModule {
  getAppPath(): Promise<{ externalRootDir: string }>;
  getDirsSize(folders: readonly string[]): Promise<unknown[]>;
  deleteDirs(folders: readonly string[]): Promise<unknown[]>;
  getRealStorageSize(): Promise<string>;
}

const slow = { getDirsSize: patience.work, deleteDirs: patience.work, getRealStorageSize: patience.work };
const host = () => androidOnly(hostService<KivStorageModule>('KivStorageModule', slow) as KivStorageModule | undefined);

/** The application's folders. Only Android has them; elsewhere they are empty. */
export const KivStorageUtil = {
  getAppPath: async () => host()?.getAppPath() ?? null,
  // The `??` looks at the promise, not at what it resolves to, so an answer of null reaches the
  // caller as null.
  getDirsSize: async (folders: readonly string[] = []) => host()?.getDirsSize(folders) ?? [],
  deleteDirs: async (folders: readonly string[] = []) => host()?.deleteDirs(folders) ?? [],
  getRealStorageSize: async () => host()?.getRealStorageSize() ?? '0',
};
