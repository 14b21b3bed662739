/*
 * Answers whether the signed-in staff member has an affiliate account, and fetches the address for
 * binding one. queryPidBind answers from the store as long as the pid there isn't null, and
 * otherwise asks the service and stores what it learns. getAuthEncryptUrl has the service seal the
 * channel data, keeps the sealed text in the store and builds the address from it. Callers get a
 * service failure as a result or as undefined.
 */
import { sayFailure } from '#/components/dialog/sayFailure';
import type { ServiceResult } from '#/net/result';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { type Promoter, queryUnionPid, unionEncrypt } from './cpsAuthService';
import { type CpsChannel, getVexaAuthenticationUrl } from './programme';

const TAG = 'CpsAuthorize';
/**
 * An empty pid becomes an empty object, so a known lack of an account is still a success.
 */
const found = (pid: string): ServiceResult<Promoter> => ({ success: true, data: pid ? { pid } : {} });

interface Question {
  payload: CpsChannel;
  /** Asks although the answer is known. */
  force?: boolean;
  silent?: boolean;
}

/** Whether the staff member has an affiliate account, and which. */
export async function queryPidBind(
  { payload, force = false, silent = true }: Question,
  { put, select }: Effects,
): Promise<ServiceResult<Promoter>> {
  const known = select((s) => s.CpsAuthorize.pid);
  // An empty string counts as known too: only null or `force` leads to a request.
  if (!force && known !== null) return found(known);
  // Compared by identity after the request, so that one person's pid isn't stored for the next who
  // signs in.
  const login = Global.vexaLoginInfo;
  const answer = await queryUnionPid(payload);
  if (login !== Global.vexaLoginInfo) return { success: false, message: 'the login is over' };
  // Read again because the store may have changed during the request. With `force` and a known
  // "A", an unchanged "A" gives way to the answer.
  const now = select((s) => s.CpsAuthorize.pid);
  // Bound while the question was on its way, which knows nothing of it.
  if (now && now !== known) return found(now);
  if (!answer.success) {
    AppLog.w(TAG, `PID query failed: ${answer.message}`);
    if (!silent) sayFailure(answer, 'cpsPidQueryFailed', 3000);
    return answer;
  }
  // A success without a pid is stored as an empty string, which later calls take as known.
  const pid = answer.data?.pid ?? '';
  AppLog.i(TAG, pid ? `PID bind found: ${pid}` : 'PID not bound');
  put({ type: 'CpsAuthorize/updateState', payload: { pid } });
  return answer;
}

interface AddressRequest {
  payload: CpsChannel;
  resolve?: (address: string) => void;
  reject?: (reason?: string) => void;
}

/** The address at which the staff member can bind an account, or nothing. */
export async function getAuthEncryptUrl(
  { payload, resolve, reject }: AddressRequest,
  { put }: Effects,
): Promise<string | undefined> {
  const { success, data, message } = await unionEncrypt(payload);
  if (!success || !data) {
    AppLog.w(TAG, `Auth encrypt failed: ${message}`);
    // The promise itself resolves with undefined: only this callback, if given, hears the reason.
    reject?.(message);
    return undefined;
  }
  const address = getVexaAuthenticationUrl(data);
  AppLog.i(TAG, 'Auth URL generated');
  put({ type: 'CpsAuthorize/updateState', payload: { encryptedAuthParams: data } });
  resolve?.(address);
  return address;
}
