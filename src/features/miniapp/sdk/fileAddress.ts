import { fileUri } from '#/components/video/fileUri';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';

/** Where a file can be read that a page names by its path. On iOS paths may begin in the application's own folder. */
export const fileAddress = async (path: string): Promise<string> =>
  fileUri(path.startsWith('Library/') ? `${KivMaNativeApi.getRootPath()}/${path}` : path);
