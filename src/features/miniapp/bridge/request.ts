/*
 * Sends a page's call and turns the outcome into a result with either success or error. A call
 * first waits for a verification that is under way, then goes through fetchRequest, is told to the
 * listener and is examined. A risky answer opens the verification, and when that is passed the
 * call starts again from the top with the risk data. The one disposal object is what makes calls
 * of different pages wait for each other.
 */
import { createDisposal, isPassed } from '#/net/disposal';
import type { HttpError } from '#/shell/http';
import { isRecord } from '#/shell/utils/records';
import { KivMiniAppConsole } from '../sdk/console';
import { TarnExceptionCodeEnum } from '../sdk/enums';
import { Global } from '../sdk/Global';
import { KivMiniAppApi } from '../sdk/KivMiniAppApi';
import { fetchRequest, forPage, type H5Response } from './fetchRequest';
import type { H5Request, RiskData } from './h5Request';

/** What a page gets for its call: an answer, or what went wrong. */
type H5Result = { success: object; error?: undefined } | { success?: undefined; error: object };

/** While one page's verification is open, the calls of all pages wait; those of the application itself don't. */
const disposal = createDisposal();

const INTERRUPTED = '处置失败,中断请求';

/**
 * Params given as a text yield an empty id; it serves the log only.
 */
const functionIdOf = ({ httpParams }: H5Request) =>
  isRecord(httpParams?.params) ? String(httpParams.params.functionId ?? '') : '';

/** Sends a call for a page. Never rejects. */
export async function request(asked: H5Request): Promise<H5Result> {
  const functionId = functionIdOf(asked);
  const underWay = Global.ilkoConfig && disposal.underWay();
  if (underWay) {
    KivMiniAppConsole.log('处置相关', `处置队列接口:${functionId}`);
    // Starting over, and not just going on, makes the call wait again if another verification has
    // opened meanwhile.
    if (await underWay) return request(asked);
    KivMiniAppConsole.warn('处置相关', INTERRUPTED);
    return { error: { statusText: INTERRUPTED, data: { success: false, message: INTERRUPTED } } };
  }
  const startTime = Date.now();
  // The page's own options alone: those that were sent hold the login.
  const configNow = () => {
    const { isTarn: _, ...config } = asked.httpParams?.config ?? {};
    return { ...config, startTime, endTime: Date.now() };
  };
  try {
    const response = { ...(await fetchRequest(asked)), config: configNow() };
    tellListener(response);
    // The await keeps a failure of examine inside this try; without it the promise would reject
    // past the catch.
    return await examine(asked, response);
  } catch (error) {
    tellListener(undefined, error);
    KivMiniAppConsole.warn('请求出错:', functionId, error);
    return { error: { ...describe(error as HttpError), config: configNow() } };
  }
}

/**
 * A listener that throws is only logged, so it can't turn a good answer into an error.
 */
function tellListener(response?: H5Response, error?: unknown): void {
  try {
    KivMiniAppApi.h5RequestListen?.(response, error);
  } catch (failure) {
    KivMiniAppConsole.error('h5RequestListen', failure);
  }
}

/**
 * The answer's fields are spread last, so status and data lie at the top as they do in a success.
 * Of the remaining fields only errorMsg is passed on.
 */
function describe({ message, request: sent, response, ...more }: HttpError & { errorMsg?: string }): object {
  const answer = response && forPage(response);
  const { errorMsg } = more;
  return { message, request: sent, response: answer, ...answer, ...(errorMsg && { errorMsg }) };
}

async function examine(asked: H5Request, response: H5Response): Promise<H5Result> {
  const { status, headers } = response;
  const body = isRecord(response.data) ? response.data : {};
  const { code, echo, message } = body;
  const facts = { functionId: functionIdOf(asked), status, code, message };
  // Without ilkoConfig no status or code is judged, and what fetchRequest returns counts as a
  // success.
  if (Global.ilkoConfig) {
    if ((headers['x-api-wl-message'] || '0') !== '0') KivMiniAppConsole.warn('网关异常', facts);
    const isRisky = status === 200 && String(code) === String(TarnExceptionCodeEnum.riskHandle);
    const riskData = isRisky ? await verifyRisk(body) : undefined;
    if (riskData) return request({ ...asked, riskData });
    // A risky answer gets here only when the verification gave nothing, and the page then receives
    // the gateway's answer unchanged.
    if (isRisky || status !== 200 || echo) {
      KivMiniAppConsole.warn(isRisky ? '处置失败:' : echo ? '网关报错:' : '请求失败:', facts);
      return { error: response };
    }
  }
  // A handler that returns nothing leaves the response as it was.
  return { success: (await Global.handleSuccessResponse?.(response)) ?? response };
}

/** Lets the user show that a risky call is theirs. Gives nothing when they don't. */
async function verifyRisk(body: Record<string, unknown>): Promise<RiskData | undefined> {
  const answer = await disposal.verify(body, Global.ilkoConfig?.verifyRiskRequest);
  if (!isPassed(answer)) return undefined;
  const { data: evToken } = answer;
  const { rpId } = (body.disposal ?? {}) as { rpId?: string };
  return { evToken, xRpExt: { evToken, rpId } };
}
