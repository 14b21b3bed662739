import type { PageAnswer } from '#/components/list/recordPages';
import { request } from '#/net/request';
import type { Opportunity } from './comfortOpportunity';

export interface OpportunitySearch {
  /** Name or phone number of the customer. */
  searchKeyWord: string;
}

const SIZE = 10;

/** `page` counts from 0, the gateway's from 1. */
export const queryOpportunityOrderList = (
  { searchKeyWord }: OpportunitySearch,
  page: number,
): Promise<PageAnswer<Opportunity>> =>
  request({
    sys: 'tarnGW',
    url: 'app.sch.opportunity.page',
    method: 'GET',
    numKeys: ['status', 'totalPages'],
    data: { page: page + 1, size: SIZE, searchKeyWord },
  });
