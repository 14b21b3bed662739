/*
 * Asks for the filters of a tab and for its pages of leads, turning a `LeadSearch` into request
 * parameters and the answer into the shape of a `PageAnswer`. Both requests name the fields to be
 * read as numbers.
 */
import type { PageAnswer } from '#/components/list/recordPages';
import { request } from '#/net/request';
import { type Lead, TrackingListStatusEnum, TrackingPackageStatusEnum } from '../followUpRecords';
import { LEAD_IDS, LEAD_NUMBERS, readLead } from '../readLead';
import type { BaseData, LeadSearch, LeadTab } from './leadSearch';

const { waiting, complete, overdue } = TrackingPackageStatusEnum;

export const getTrackingFilterList = (tab: LeadTab) =>
  request<BaseData | null>({
    functionId: 'app.leads.basedata',
    method: 'GET',
    numKeys: ['baseDataItemType', 'docTypeCodes', 'statusTypeCodes', 'defaultStatusTypeCodes'],
    params: { status: TrackingListStatusEnum[tab === waiting ? 'waiting' : 'complete'] },
  });

/**
 * Compares with undefined because 0 is a valid code: `listOf(0)` gives [0], where a test for truth
 * would drop the filter.
 */
const listOf = (code: number | undefined) => (code === undefined ? null : [code]);

/** A page of leads; pages count from 0. */
export async function getTrackingList(search: LeadSearch, page: number): Promise<PageAnswer<Lead>> {
  // The server counts pages from 1, so page 0 is asked for as 1. A null `data` leaves `content`
  // undefined, while success and the other fields pass through.
  const { data, ...answer } = await request<{ list?: readonly Lead[] | null; totalPage?: number } | null>({
    functionId: 'app.leads.queryTrackForPage',
    method: 'GET',
    numKeys: [...LEAD_NUMBERS, 'totalPage'],
    bigNumKeys: LEAD_IDS,
    params: {
      pageNum: page + 1,
      pageSize: 10,
      sourceTypeList: listOf(search.sourceType) ?? [],
      documentTypeList: listOf(search.documentType),
      intentionTag: listOf(search.intention),
      statusList: search.tab === waiting ? [waiting] : [complete, overdue],
      trackReturnTimeStart: search.start,
      trackReturnTimeEnd: search.end,
      customerPhone: search.phone,
    },
  });
  return { ...answer, data: { content: data?.list?.map(readLead), totalPages: data?.totalPage } };
}
