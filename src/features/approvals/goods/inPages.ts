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
