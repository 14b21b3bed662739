import { sayFailure } from '#/components/dialog/sayFailure';
import { type ModelList, modelPages } from '#/components/list/modelPages';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { FlowInstance } from '../flow/flowRecords';
import * as service from '../flow/workflowService';
import type { FlowListSearch, FlowType } from './flowApprovalModel';

const loadFlows = modelPages<FlowInstance, FlowListSearch>(({ instanceId }) => instanceId);

const lists: Readonly<Record<FlowType, (search: service.FlowSearch) => Promise<ServiceResult<service.FlowPage>>>> = {
  pending: service.queryPendingList,
  approved: service.queryApprovedList,
  my: service.queryMyApprovalList,
};

/** The list as it lies in the model, and how it is asked for. */
const listIn = ({ put, select }: Effects) => ({
  async load({ flowType, ...search }: FlowListSearch) {
    const { data, ...answer } = await lists[flowType](search);
    return { ...answer, data: { content: data?.list, totalPages: data?.pages } };
  },
  now() {
    const { flowListInfo: records, ...list } = select((state) => state.FlowApproval);
    return { ...list, records };
  },
  show: ({ records: flowListInfo, ...list }: ModelList<FlowInstance, FlowListSearch>) =>
    put({ type: 'FlowApproval/updateState', payload: { ...list, flowListInfo } }),
});

/** Loads a page of approvals; the first one begins the list anew. */
export const queryFlowList = ({ searchRequest }: { searchRequest: FlowListSearch }, tools: Effects): Promise<void> =>
  loadFlows({ searchRequest, page: searchRequest.pageNum - 1, ...listIn(tools) });

/** Shows what has become of the approvals, as after a decision. */
export async function refreshFlowList(_: object, tools: Effects): Promise<void> {
  const { searchRequest } = tools.select((state) => state.FlowApproval);
  const questions = Array.from({ length: searchRequest.pageNum }, (_, page) => ({
    ...searchRequest,
    pageNum: page + 1,
  }));
  await loadFlows.renew({ questions, ...listIn(tools) });
}

/** Somebody who waits for the kinds hears why there are none. */
export async function getFlowKinds({ isAwaited }: { isAwaited?: boolean }, { put }: Effects): Promise<void> {
  const answer = await service.queryWorkFlowConfig({});
  if (answer.success) put({ type: 'FlowApproval/updateState', payload: { flowTypeFilterList: answer.data ?? [] } });
  else if (isAwaited) sayFailure(answer, 'queryFailed');
}
