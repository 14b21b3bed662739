import { request, type TarnGwRequest } from '#/net/request';
import type { ServiceResult } from '#/net/result';

export interface ListPage<R> {
  list?: readonly R[] | null;
  /** How many pages there are. */
  pages?: number;
}

/** Pages count from 1. */
export interface PageWanted {
  pageNum: number;
  pageSize: number;
}

/** A page of a service in the words of lists. */
export const inPages = <R>({ data, ...answer }: ServiceResult<ListPage<R>>) => ({
  ...answer,
  data: { content: data?.list, totalPages: data?.pages },
});

/** Functions of one service, whose answers hold the same numbers: for one record, and for pages of a list. */
export function callsOf(keys: Pick<TarnGwRequest, 'bigNumKeys' | 'numKeys'>) {
  const call =
    <T, P extends object>(functionId: string) =>
    (params: P) =>
      request<T>({ ...keys, functionId, params });
  const pages =
    <R, P extends object>(functionId: string) =>
    async (params: P & PageWanted) =>
      inPages(await call<ListPage<R>, P>(functionId)(params));
  return { call, pages };
}
