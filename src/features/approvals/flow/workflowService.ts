import { request } from '#/net/request';
import type { Decision, FlowDetail, FlowInstance } from './flowRecords';

/** Numbers of approvals and of their documents can be too long for a number. */
const bigNumKeys = ['instanceId', 'flowKeyUniqueId'];

const get =
  <T, P extends object = object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'GET', bigNumKeys, numKeys: ['pages'], params });
const post =
  <T, P extends object = object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'POST', bigNumKeys, params });

export interface FlowSearch {
  keyWord: string;
  /** One kind; empty for all. */
  flowKey: string;
  /** Counted from 1. */
  pageNum: number;
  pageSize: number;
}
export interface FlowPage {
  list?: readonly FlowInstance[] | null;
  pages?: number;
}
export interface FlowKind {
  flowKey: string;
  flowName: string;
}

const DETAIL = 'app.workFlow.queryWorkFlowInfo';
export const queryFlowDetail = get<FlowDetail, { keyWord: string }>(DETAIL);
/** The same for deposits and papers, whose approvals ask with POST. */
export const queryDocumentFlow = post<FlowDetail, { keyWord: string; pin?: string }>(DETAIL);
/** What waits for the user, what they have decided, and what they have asked for. */
export const queryPendingList = get<FlowPage, FlowSearch>('app.workFlow.findByMyApproves');
export const queryApprovedList = get<FlowPage, FlowSearch>('app.workFlow.findByMyEndApproves');
export const queryMyApprovalList = get<FlowPage, FlowSearch>('app.workFlow.findByMyApplys');
export const approveFlow = post<unknown, Decision>('app.workFlow.flowPassOrReject');
/** @public */
export const revokeFlow = post<unknown, { instanceId: string }>('app.workFlow.revocationApprove');
export const queryWorkFlowConfig = get<readonly FlowKind[]>('app.workFlow.queryWorkFlowConfig');
