import { sayFailure } from '#/components/dialog/sayFailure';
import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import { forgetHistory } from './chat/history';

/** What a staff member thinks of an answer: 1 for the mark they set, 0 for the others. */
export interface AiFeedBack {
  traceId?: string;
  reqId?: string;
  up: 0 | 1;
  down: 0 | 1;
}

const searchAiBaseInfo = (params?: object) => request<object>({ functionId: 'app.mirek.info', method: 'GET', params });
const feedBack = (params: AiFeedBack) => request({ functionId: 'app.mirek.feedback', method: 'POST', params });

/** The answer's data; without them the user reads why. */
function dataOf<T>(answer: ServiceResult<T>): T | undefined {
  if (answer.success && answer.data) return answer.data;
  sayFailure(answer, 'callFailed');
  return undefined;
}

/** What the agent says of itself. */
export async function getAIBaseInfo({
  params,
  callBack,
}: {
  params?: object;
  callBack?: (data: object) => void;
}): Promise<object | undefined> {
  const data = dataOf(await searchAiBaseInfo(params));
  if (data) callBack?.(data);
  return data;
}

export async function aiFeedBack({
  params,
  callBack,
}: {
  params: AiFeedBack;
  callBack?: (isTaken: true) => void;
}): Promise<void> {
  if (dataOf(await feedBack(params))) callBack?.(true);
}

/** At the end of a login: what staff have asked names their customers. */
export async function forgetStaff({ pin }: { pin: string }, { put }: Effects): Promise<void> {
  put({ type: 'MirekMiniApp/setIsVisible', isVisible: false });
  put({ type: 'MirekMiniApp/setIsNewMirekVisible', isNewMirekVisible: false });
  await forgetHistory(pin);
}
