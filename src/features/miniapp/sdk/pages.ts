import { send } from '#/shell/http';
import { WEBVIEW_BLANK_URL } from './constants';
import { fileAddress } from './fileAddress';

const DATA_PAGE = 'data:text/html;charset=utf-8;base64,';

/** Whether a web view shows nothing yet. While it does, some systems name the page in place of its title. */
export function isBlankPage(url?: string | null, title?: string | null): boolean {
  if (url === WEBVIEW_BLANK_URL) return !title || title === WEBVIEW_BLANK_URL || title.startsWith(DATA_PAGE);
  return title === WEBVIEW_BLANK_URL && Boolean(url?.startsWith(DATA_PAGE));
}

export const isEmptyObject = (value: unknown): boolean =>
  value === undefined || value === null || Object.keys(value).length === 0;

/** The bytes of a file, by its path or a local address. */
export async function uriToBlob(uri: string): Promise<Blob> {
  try {
    return (await send({ method: 'GET', url: await fileAddress(uri), responseType: 'blob' })).data as Blob;
  } catch (error) {
    // A local file has no status of its own: whatever came is the file.
    const { response } = error as { response?: { status: number; data: unknown } };
    if (response?.status === 0 && response.data) return response.data as Blob;
    throw new Error('uriToBlob failed');
  }
}
