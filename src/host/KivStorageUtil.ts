import { hostModule } from '#/shell/hostModule';
import { androidOnly } from './androidOnly';

export interface KivStorageModule {
  getAppPath(): Promise<{ externalRootDir: string }>;
  getDirsSize(folders: readonly string[]): Promise<unknown[]>;
  deleteDirs(folders: readonly string[]): Promise<unknown[]>;
  getRealStorageSize(): Promise<string>;
}

const host = () => androidOnly(hostModule<KivStorageModule>('KivStorageModule') as KivStorageModule | undefined);

/** The application's folders. Only Android has them; elsewhere they are empty. */
export const KivStorageUtil = {
  getAppPath: async () => host()?.getAppPath() ?? null,
  getDirsSize: async (folders: readonly string[] = []) => host()?.getDirsSize(folders) ?? [],
  deleteDirs: async (folders: readonly string[] = []) => host()?.deleteDirs(folders) ?? [],
  getRealStorageSize: async () => host()?.getRealStorageSize() ?? '0',
};
