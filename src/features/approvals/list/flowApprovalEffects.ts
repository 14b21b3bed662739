import { modelPages } from '#/components/common/modelPages';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { FlowInstance } from '../flow/records';
import * as service from '../flow/workflowService';
import type { FlowListSearch, FlowType } from './flowApprovalModel';

const loadFlows = modelPages<FlowInstance, FlowListSearch>(({ instanceId }) => instanceId);

const lists: Readonly<Record<FlowType, (search: service.FlowSearch) => Promise<ServiceResult<service.FlowPage>>>> = {
  pending: service.queryPendingList,
  approved: service.queryApprovedList,
  my: service.queryMyApprovalList,
};

/** Loads a page of approvals; the first one begins the list anew. */
export async function queryFlowList(
  { searchRequest }: { searchRequest: FlowListSearch },
  { put, select }: Effects,
): Promise<void> {
  await loadFlows({
    searchRequest,
    page: searchRequest.pageNum - 1,
    async load({ flowType, ...search }) {
      const { data, ...answer } = await lists[flowType](search);
      return { ...answer, data: { content: data?.list, totalPages: data?.pages } };
    },
    now() {
      const { flowListInfo: records, ...list } = select((state) => state.FlowApproval);
      return { ...list, records };
    },
    show: ({ records: flowListInfo, ...list }) =>
      put({ type: 'FlowApproval/updateState', payload: { ...list, flowListInfo } }),
  });
}

/** Loads the list as it is from its first page, after a decision. */
export async function refreshFlowList(_: object, { put, select }: Effects): Promise<void> {
  const { searchRequest } = select((state) => state.FlowApproval);
  await put({ type: 'FlowApproval/queryFlowList', searchRequest: { ...searchRequest, pageNum: 1 } });
}

export async function getFlowKinds(_: object, { put }: Effects): Promise<void> {
  const { success, data } = await service.queryWorkFlowConfig({});
  if (success) put({ type: 'FlowApproval/updateState', payload: { flowTypeFilterList: data ?? [] } });
}
