import { KivLoading } from '#/components/dialog/KivLoading';
import { t } from '#/i18n/i18n';
import { AppLog } from '#/shell/log';
import { handleRequestCode, messageOf } from './answer';
import { currentTicket, disposalUnderWay, verifyRisk } from './disposal';
import { recordRequestError } from './errors';
import { exchange, type TarnAnswer, type TarnRequest } from './exchange';
import { expiryTeller, LOGIN_STATUS_HEADER, TENANRIDEXP } from './expiry';
import { logText } from './logText';
import type { ServiceResult } from './result';
import { offerWorkOrder } from './workOrder';

/** Calls a gateway function. Never rejects: a failure is a result with `success` false. */
export async function requestTarn<T = unknown>(args: TarnRequest): Promise<ServiceResult<T>> {
  const disposal = disposalUnderWay();
  if (disposal) return afterDisposal(disposal, args);
  const tellExpired = expiryTeller();
  try {
    return (await examine(args, await exchange(args), tellExpired)) as ServiceResult<T>;
  } catch (error) {
    return failure('requestTarn', error);
  }
}

/** Calls made during a risk verification wait for its end and share its fate. */
async function afterDisposal<T>(disposal: Promise<boolean>, args: TarnRequest): Promise<ServiceResult<T>> {
  AppLog.i('处置相关', `处置队列接口:${args.functionId}`);
  const ticket = currentTicket();
  // What somebody has asked for who has signed out since doesn't go out in the name of the next.
  if (!(await disposal) || ticket !== currentTicket()) return { success: false, message: '处置失败,中断请求' };
  AppLog.i('处置相关', `清空定时器:${args.functionId}`);
  return requestTarn(args);
}

/** The result of a call that got no usable answer. */
export function failure(caller: string, error: unknown): ServiceResult<never> {
  KivLoading.hide();
  recordRequestError(caller, error);
  return { success: false, message: '请求出错了.', resCodeToMessage: t('requestError'), error };
}

/** The order in which an answer is looked at: the first finding decides the result. */
async function examine(
  args: TarnRequest,
  answer: TarnAnswer,
  tellExpired: (message?: string) => void,
): Promise<object> {
  const { status, headers, data, bytes } = answer;
  const code = String(data.code);

  const loginStatus = headers[LOGIN_STATUS_HEADER] || '0';
  if (loginStatus !== '0' && !args.disableTarnLoginCheck) {
    AppLog.w('网关异常', logText({ functionId: args.functionId, answer }));
    tellExpired();
    throw refusal(t('loginStatusExpired'));
  }
  void offerWorkOrder(answer);
  if (status !== 200) return handleRequestCode(answer);
  if (bytes && (args.rawResponse || args.method?.toLowerCase() === 'download')) {
    return { success: true, code: '200', data: bytes, headers, responseType: args.responseType ?? 'blob' };
  }
  if (code === '605') {
    const { evToken, refused } = await verifyRisk(data);
    if (refused) return refuse(refused, answer);
    return requestTarn({ ...args, riskData: { evToken, xRpExt: { evToken, rpId: data.disposal?.rpId } } });
  }
  if (data.echo) {
    const message = `${t('serverErrorDes')}WG${code}）`;
    // What lies behind the gateway may have done its work all the same.
    return { ...refuse(message, answer), error: new Error(message) };
  }
  if (code === '401') {
    AppLog.w('code401', logText({ args, answer }));
    tellExpired();
    throw refusal(t('loginExpReloginError'));
  }
  if (data.resCode === TENANRIDEXP) {
    AppLog.w('codeRA0306', logText({ args, answer }));
    const message = messageOf(data);
    tellExpired(message);
    throw refusal(message);
  }
  return handleRequestCode(answer);
}

const refusal = (message: string) => ({ success: false, message });

function refuse(message: string, answer: TarnAnswer) {
  AppLog.w('请求失败', logText(answer));
  return refusal(message);
}
