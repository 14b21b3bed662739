import type { TarnRequest } from './exchange';
import { requestTarn } from './requestTarn';
import type { ServiceResult } from './result';
import { type OtherBackEnd, requestOther } from './uploads';

/** The same gateway call as by `functionId`, with other names for its fields. */
export interface TarnGwRequest extends Omit<TarnRequest, 'functionId' | 'params'> {
  sys: 'tarnGW';
  /** The gateway function id. */
  url: string;
  data?: object;
}

type FunctionCall = TarnRequest & { sys?: undefined };
type SystemCall = TarnGwRequest | OtherBackEnd;

/**
 * Calls the gateway by function id, or the back end that `sys` names. Never rejects:
 * a failure is a result with `success` false and, as a rule, a text for the user in `resCodeToMessage`.
 */
export function request<T = unknown>(args: SystemCall): Promise<ServiceResult<T>>;
// Apart from the other, so that no call gets away with an option that only the other kind has.
export function request<T = unknown>(args: FunctionCall): Promise<ServiceResult<T>>;
export function request<T = unknown>(args: FunctionCall | SystemCall): Promise<ServiceResult<T>> {
  if (!args.sys) return requestTarn<T>(args);
  if (args.sys !== 'tarnGW') return requestOther<T>(args);
  const { sys: _, url, data, ...rest } = args;
  return requestTarn<T>({ ...rest, functionId: url, params: data });
}
