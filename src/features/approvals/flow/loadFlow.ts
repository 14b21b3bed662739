import { sayFailure } from '#/components/dialog/sayFailure';
import type { ServiceResult } from '#/net/result';
import { newestOnly } from '#/shell/newest';
import type { FlowDetail } from './flowRecords';
import { withTimeline } from './history';
import { queryFlowDetail } from './workflowService';

export interface FlowLoad {
  instanceId: string;
  /** Gets the whole answer, also that of a failure, before the model has it. */
  callBack?: (answer: ServiceResult<FlowDetail>) => void;
}

/** Loads approvals for one model: `keep` gets each with its history. The newest one asked for wins. */
export function flowLoader(ask = queryFlowDetail, failureTime = 3000) {
  const requests = newestOnly();
  return async ({ instanceId, callBack }: FlowLoad, keep: (flowDetail: FlowDetail) => void): Promise<void> => {
    const isNewest = requests.begin();
    const answer = await ask({ keyWord: instanceId });
    if (!isNewest()) return;
    callBack?.(answer);
    if (answer.success) keep(withTimeline(answer.data ?? {}));
    else sayFailure(answer, 'requestFailed', failureTime);
  };
}
