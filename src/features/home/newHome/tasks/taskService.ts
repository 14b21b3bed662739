import { request } from '#/net/request';

/** A request that waits for the staff member's approval. */
export interface Approval {
  /** Of the approval itself. */
  processId?: string;
  /** Of the kind of flow. */
  processKey?: string;
  processName?: string;
  /** 1: may be passed without being opened. */
  batchReviewFlag?: number;
  /** "1": the approval agent suggests passing. */
  bpmAgentSuggestionCode?: string;
  bpmAgentSuggestionDesc?: string;
  bpmAgentResult?: string;
}

type Count = number | string | null;

export interface TodoTasks {
  taskCount?: Count;
  opinionTaskCount?: Count;
  taskPendingInitiationCount?: Count;
  taskPendingCorrectionCount?: Count;
  approveList?: readonly Approval[] | null;
}

export const getTodoTasksInfo = (params: { homeTemplateCode: string }) =>
  request<TodoTasks>({
    functionId: 'app.homepage.getTodoTasksInfo',
    method: 'GET',
    numKeys: ['batchReviewFlag'],
    bigNumKeys: ['processId', 'bpmAgentSuggestionCode'],
    params,
  });

export const operateAcceptance = (params: { instanceId?: string; operation: number }) =>
  request({ functionId: 'app.csuperv.acceptance.operation', method: 'POST', params });
