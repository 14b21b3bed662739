/*
 * Reads opportunities in pages of ten and marks one as contacted, with a way to look up whether
 * the mark was made.
 */
import { findRecord } from '#/net/findRecord';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { getCircleSolveList, updateBusinessStatus } from '../contacts/circleService';
import { type Opportunity, type OpportunityFilter, statusEnum } from './records';

/** A page of opportunities; pages count from 0. */
export const getOpportunities = (filter: OpportunityFilter, page: number) =>
  getCircleSolveList({ page: page + 1, size: 10, ...filter });

/** Notes that the customer was called, once. */
export const markContacted = ({ id, qyName }: Opportunity): Promise<ServiceResult> =>
  writeOnce({
    place: `opportunity ${id}`,
    write: () => updateBusinessStatus({ id }),
    // Searches the contacted list, narrowed to the same friend's name, for the record with this
    // id.
    look: () =>
      findRecord(
        (page) => getOpportunities({ status: statusEnum.contacted, qyName }, page),
        (one) => one.id === id,
      ),
    // Undefined data means that the record was not found among the contacted ones, so the mark
    // does not count as made.
    isDone: ({ data }) => data !== undefined,
  });
