/*
 * Asks the gateway for a lead with its customers and for a number to call one of them, and names
 * the fields that need converting in each answer.
 */
import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import type { Lead, PrivateNumber, PrivateNumberQuery } from '../followUpRecords';
import { LEAD_IDS, LEAD_NUMBERS, readLead } from '../readLead';

/** What a lead's customers are narrowed to. */
export const QueryConditionEnum = { all: 0, hasIntention: 1, untracked: 2, waitingProcess: 3 } as const;
export type QueryCondition = (typeof QueryConditionEnum)[keyof typeof QueryConditionEnum];

export interface LeadQuery {
  trackCode: string;
  queryCondition: QueryCondition;
}

export async function getTrackingDetail(params: LeadQuery): Promise<ServiceResult<Lead | null>> {
  const { data, ...answer } = await request<Lead | null>({
    functionId: 'app.leads.queryTrackDetail',
    method: 'GET',
    numKeys: LEAD_NUMBERS,
    bigNumKeys: LEAD_IDS,
    params,
  });
  // Missing data stays as it is, because readLead runs only on a lead that is there; success and
  // message pass through unchanged.
  return { ...answer, data: data && readLead(data) };
}

export const getPrivateNumber = (params: PrivateNumberQuery & { newVersionFlag: 1 }) =>
  request<PrivateNumber | null>({
    functionId: 'app.leads.getPrivacyNum',
    method: 'GET',
    numKeys: ['dataType', 'bizType'],
    params,
  });
