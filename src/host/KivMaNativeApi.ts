import { hostModule } from '#/shell/hostModule';
import { isANDROID } from '#/shell/platform';
import type { NativeResult } from './resCode';

export interface FileExistence {
  exists: boolean;
  isDirectory: boolean;
}

export interface KivMaNativeApiModule {
  /** Home directory of the application. */
  rootPath: string;
  /** Android answers a result record, iOS the record itself. */
  fileExistsAtPath(path: string): Promise<FileExistence | NativeResult<FileExistence>>;
  /** `data` holds the names. */
  contentsOfDirectoryAtPath(path: string): Promise<NativeResult<string[]>>;
  /** Code 4: nothing is there. */
  removeItemAtPath(path: string): Promise<NativeResult>;
}

const host = () => hostModule<KivMaNativeApiModule>('KivMaNativeApi') as KivMaNativeApiModule;
const nothing: FileExistence = { exists: false, isDirectory: false };
const wrongPath = { code: -2, message: '参数异常' };

/** Files and folders of the application. */
export const KivMaNativeApi = {
  getRootPath: (): string => host().rootPath,
  async fileExistsAtPath(path: string): Promise<FileExistence> {
    if (!path) return nothing;
    const answer = await host().fileExistsAtPath(path);
    if (!isANDROID) return answer as FileExistence;
    const { code, data, message } = answer as NativeResult<FileExistence>;
    if (code === 0 && data) return data;
    console.warn('fileExistsAtPath失败', message);
    return nothing;
  },
  async contentsOfDirectoryAtPath(path: string): Promise<NativeResult<string[]>> {
    return path ? host().contentsOfDirectoryAtPath(path) : wrongPath;
  },
  async removeItemAtPath(path: string): Promise<NativeResult> {
    return path ? host().removeItemAtPath(path) : wrongPath;
  },
};
