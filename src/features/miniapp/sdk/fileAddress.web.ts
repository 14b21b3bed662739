import { KivMaNativeApi } from '#/host/KivMaNativeApi';

/** The host keeps files of its own, which have no address in a browser. */
export async function fileAddress(path: string): Promise<string> {
  if (!/^(file:|\/|Library\/)/.test(path)) return path;
  const { code, message, data } = await KivMaNativeApi.fileToBase64(path);
  if (code !== 0) throw new Error(message);
  return `data:application/octet-stream;base64,${data}`;
}
