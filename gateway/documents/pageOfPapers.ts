/*
 * Turns a list of papers into one page of rows for the store where the caller works, in the order
 * given. Both tenant and store must match, whatever else is searched for.
 */
import { pageFrom0 } from '../core/pageFrom';
import type { Answer, Call } from '../core/types';
import { workplaceOf } from '../session/data/workplaces';
import type { Paper } from './data/papersBegun';

export interface PaperQuery {
  page?: number;
  size?: number;
  /** Empty for all. */
  status?: number | string;
}

/** A page of the papers of somebody's store. */
export function pageOfPapers<P extends Paper, R extends { status?: number }>(
  { page, size = 20, status = '' }: PaperQuery,
  { pin, tenant }: Call,
  papers: readonly P[],
  rowOf: (paper: P) => R,
  isWanted: (paper: P) => boolean,
): Answer {
  const { shopId } = workplaceOf(pin, tenant);
  // Status is compared after `rowOf`, because papers hold a state and only rows have the number
  // that a search sends.
  const found = papers
    .filter((paper) => paper.tenant === tenant && paper.shopId === shopId && isWanted(paper))
    .map(rowOf)
    .filter((row) => status === '' || row.status === Number(status));
  const { content, totalPages } = pageFrom0(found, page, size);
  return { data: { content, totalPages } };
}
