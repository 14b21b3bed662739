import type { KivMaNativeApiModule } from '#/host/KivMaNativeApi';
import { isLogFile, namesIn } from '../logFile';

export default {
  rootPath: '/selvo',
  async fileExistsAtPath(path) {
    const isDirectory = Boolean(namesIn(path));
    const existence = { exists: isDirectory || isLogFile(path), isDirectory };
    return { code: 0, data: existence, ...existence };
  },
  async contentsOfDirectoryAtPath(path) {
    const data = namesIn(path);
    return data ? { code: 0, data } : { code: 4, message: '目录不存在' };
  },
  removeItemAtPath: async () => ({ code: 4, message: '文件不存在' }),
} satisfies KivMaNativeApiModule;
