import { getTermByResCode } from '#/i18n/resCode';
import { isANDROID } from '#/shell/platform';
import { type DenialHandler, KivPermission } from './KivPermission';
import { AndroidPermissionEnum } from './permission';
import { findResCode, type NativeResult, type ResCodeTable } from './resCode';

/** Applications that pictures and texts are shared to. */
export const ShareAppEnum = { wechat: 'weiXin', workWx: 'workWeiXin' } as const;
export type ShareApp = (typeof ShareAppEnum)[keyof typeof ShareAppEnum];

export interface ShareAnswer extends NativeResult {
  /** 0 is success. */
  errorCode?: number;
  errorMsg?: string;
}

interface ShareRequest {
  type: string;
  /** The permission has been asked for here: the host doesn't do it again. */
  disableRequestPermission?: boolean;
}

/** How the application's SDK numbers what went wrong: adds the result code and what to tell the user. */
export const resCodesOf =
  (table: ResCodeTable, fallback: string) =>
  (answer: unknown, codeField = 'errorCode'): ShareAnswer => {
    const result = (
      answer && typeof answer === 'object' ? answer : { [codeField]: -100, errorMsg: '返回值为空' }
    ) as ShareAnswer;
    result.resCode = findResCode(table, result[codeField], fallback);
    result.resCodeToMessage = getTermByResCode(result);
    return result;
  };

/** Hands a request to the application. Android lets a picture out only with the storage permission. */
export async function shareWith<R extends ShareRequest>(
  request: R,
  send: (request: R) => Promise<unknown> | undefined,
  appendResCode: ReturnType<typeof resCodesOf>,
  onDenied: DenialHandler,
): Promise<ShareAnswer> {
  request.disableRequestPermission = true;
  const share = async () => appendResCode(await send(request));
  if (!isANDROID || request.type !== 'image') return share();
  return new Promise((resolve, reject) => {
    const giveUp = () => resolve(appendResCode({ errorCode: -1, errorMsg: '应用缺少文件读写权限' }));
    const onGranted = () => void share().then(resolve, reject);
    KivPermission.requestPermission(AndroidPermissionEnum.STORAGE, onDenied, onGranted, giveUp).catch(reject);
  });
}
