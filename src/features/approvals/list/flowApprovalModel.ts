import { ListLoadingStateEnum } from '#/shell/enums';
import { defineModel, later, mergeState } from '#/shell/store';
import type { FlowInstance } from '../flow/flowRecords';
import type { FlowKind, FlowSearch } from '../flow/workflowService';

/** Which approvals: those that wait for the user, those they have decided, those they asked for. */
export type FlowType = 'pending' | 'approved' | 'my';

export interface FlowListSearch extends FlowSearch {
  flowType: FlowType;
}

interface FlowApprovalState {
  searchRequest: FlowListSearch;
  flowListInfo: readonly FlowInstance[];
  loadingState: ListLoadingStateEnum;
  totalPages: number;
  refreshing: boolean;
  /** The kinds that the list can be narrowed to. */
  flowTypeFilterList: readonly FlowKind[];
}

const state: FlowApprovalState = {
  searchRequest: { flowType: 'pending', keyWord: '', flowKey: '', pageNum: 1, pageSize: 10 },
  flowListInfo: [],
  loadingState: ListLoadingStateEnum.end,
  totalPages: 0,
  refreshing: false,
  flowTypeFilterList: [],
};

/** The list of approvals. */
export const flowApproval = defineModel({
  namespace: 'FlowApproval',
  state,
  effects: later(() => import('./flowApprovalEffects')),
  reducers: {
    updateState: mergeState<FlowApprovalState>,
    setStateInit: (): FlowApprovalState => state,
  },
});

declare module '#/shell/store' {
  interface Models {
    FlowApproval: typeof flowApproval;
  }
}
