import { requestTarn } from '#/net/requestTarn';
import type { CpsChannel } from './programme';

/** The id under which someone earns as an affiliate; none when no account is bound. */
export interface Promoter {
  pid?: string | null;
}

export const queryUnionPid = (params: CpsChannel) =>
  requestTarn<Promoter>({ functionId: 'kiv.cps.user.queryUnionPid', method: 'post', params });

export const unionEncrypt = (params: CpsChannel) =>
  requestTarn<string>({ functionId: 'kiv.cps.common.unionEncrypt', method: 'post', params });

/** Reads what the platform answers once someone has bound their account. */
export const unionDecrypt = (params: CpsChannel & { encryptBody: string }) =>
  requestTarn<Promoter>({ functionId: 'kiv.cps.common.unionDecrypt', method: 'post', params });
