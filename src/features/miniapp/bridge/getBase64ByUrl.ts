/*
 * Fetches a picture and answers with its base64 text. Failures come back as an answer with code 1
 * instead of a rejection, so callers can pass on whatever they get.
 */
import { isWebAddress } from '#/components/webView/pageAddress';
import { send } from '#/shell/http';
import { readBlob } from '#/shell/readBlob';
import { KivMiniAppConsole } from '../sdk/console';

interface Base64Answer {
  /** 0 is success. */
  code: 0 | 1;
  message: string;
  data: string | null;
}

const failed = (message: string): Base64Answer => ({ code: 1, message, data: null });

/** A picture of the web as a data URL that begins as the page wants it. */
export async function getBase64ByUrl(url: string, base64Prefix = 'data:image/jpeg;base64,'): Promise<Base64Answer> {
  try {
    if (!isWebAddress(url)) throw new Error('不是网页地址');
    const { data } = await send({ method: 'GET', url, responseType: 'blob' });
    const dataUrl = await readBlob(data as Blob, 'readAsDataURL');
    if (typeof dataUrl !== 'string') {
      KivMiniAppConsole.warn('getBase64ByUrl  结果类型不是字符串');
      return failed('转换失败');
    }
    const comma = dataUrl.indexOf(',');
    KivMiniAppConsole.log('getBase64ByUrl', '转换前的base64前缀：', dataUrl.slice(0, comma));
    // The prefix is exchanged and the picture isn't converted: 'data:image/jpeg;base64,YQ==' can
    // become 'data:image/png;base64,YQ=='.
    return { code: 0, message: '成功', data: base64Prefix + dataUrl.slice(comma + 1) };
  } catch (error) {
    KivMiniAppConsole.error('getBase64ByUrl异常', error);
    // Taken out by name, since JSON.stringify shows a plain Error as {}.
    const { message } = error as Error;
    return failed(`转换失败：${JSON.stringify({ message })}`);
  }
}
