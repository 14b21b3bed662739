import { sayFailure } from '#/components/dialog/sayFailure';
import { keptWithWorkplace } from '#/features/home/workplace';
import { newestOnly } from '#/shell/newest';
import { dispatch, type Effects, type RootState } from '#/shell/store';
import { listOf } from '#/shell/utils/records';
import type { PageRequest, queryCommisProfi } from '../commissionService';

/** How long the lists of commission show why they failed, in ms. */
export const SHOWN = 1500;

/** Where a list of commission is. */
export interface Paging {
  pageNum: number;
  pageSize: number;
  total: number;
  pages: number;
  lastFlag: boolean;
}
export const firstPage: Paging = { pageNum: 1, pageSize: 10, total: 0, pages: 0, lastFlag: true };

const namespaces = [
  'PersonnelCommision',
  'CommisionDetail',
  'DailyCommisionDetail',
  'SiXDailyAbnormalityCommisionDetail',
  'HandOutDetail',
] as const;

/** Whose commission it is: nobody else finds it here. */
const keepOwn = keptWithWorkplace(() => {
  for (const namespace of namespaces) dispatch({ type: `${namespace}/resetState` });
});

/** Tells of each answer whether it is still for whoever asked, and none newer was asked for. */
export function askingAlone(): () => () => boolean {
  const requests = newestOnly();
  return () => {
    const [isOwn, isNewest] = [keepOwn(), requests.begin()];
    return () => isOwn() && isNewest();
  };
}

export type Rows = readonly object[];
export type PageQuery = { payload: PageRequest };
export type PageEffect = (query: PageQuery, tools: Effects) => Promise<void>;
type ShowRows = (rows: Rows, paging: Paging) => void;

/** Loads a page behind the rows that are there; the first one begins them anew. */
export function pageEffect(
  load: typeof queryCommisProfi,
  rowsIn: (state: RootState) => Rows,
  show: ShowRows,
): PageEffect {
  const ask = askingAlone();
  return async ({ payload }, { select }) => {
    const { page } = payload;
    const isWanted = ask();
    const answer = await load(payload);
    if (!isWanted()) return;
    if (!answer.success) return sayFailure(answer, undefined, SHOWN);
    const { data } = answer;
    if (!data) return;
    const { number: pageNum = page, size: pageSize = 0, totalElements: total = 0, totalPages: pages = 0 } = data;
    const paging = { pageNum, pageSize, total, pages, lastFlag: data.last ?? true };
    const rows = listOf(data.content);
    show(page === 1 ? rows : [...select(rowsIn), ...rows], paging);
  };
}
