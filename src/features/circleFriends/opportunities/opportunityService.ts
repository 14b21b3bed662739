/*
 * Reads opportunities page by page and marks a customer as contacted. Both calls are limited to
 * the circle of whoever is logged in, and the write uses the list to find out whether it went
 * through.
 */
import type { RecordsPage } from '#/components/list/recordPages';
import { findRecord } from '#/net/findRecord';
import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { ownCircle } from '../servicer';
import { type Opportunity, type OpportunityFilter, statusEnum } from './opportunityRecords';

/** A page of opportunities; pages count from 0. */
export const getCircleSolveList = (filter: OpportunityFilter, page: number) =>
  request<RecordsPage<Opportunity>>({
    functionId: 'app.qlf.queryBusinessOpportunity',
    method: 'GET',
    numKeys: ['totalPages', 'leftEffectDays'],
    bigNumKeys: ['id', 'status', 'consumeStatus'],
    params: { page: page + 1, size: 10, ...filter, ...ownCircle() },
  });

/** Notes that the customer was called, once. */
export const updateBusinessStatus = ({ id, qyName }: Opportunity): Promise<ServiceResult> =>
  writeOnce({
    place: `opportunity ${id}`,
    write: () => request({ functionId: 'app.qlf.updateBusinessOpportunityStatus', params: { id, ...ownCircle() } }),
    // Searches the contacted ones only, so finding the id there proves the mark. The friend's name
    // narrows the search.
    look: () =>
      findRecord(
        (page) => getCircleSolveList({ status: statusEnum.contacted, qyName }, page),
        (one) => one.id === id,
      ),
    // No record found means that the mark is not there.
    isDone: ({ data }) => data !== undefined,
  });
