import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { flowStatusEnum } from '#/shell/enums';
import { getStore } from '#/shell/store';
import { type Decision, type FlowDetail, opinionEnum } from './flowRecords';
import { approveFlow, queryFlowDetail } from './workflowService';

/** Whether the last thing that happened is this very decision, and not that of a colleague who was faster. */
function isTaken({ flowInstanceInfo: flow }: FlowDetail, { opinion, comments }: Decision): boolean {
  const last = flow?.nodeChangeResults?.findLast(({ result }) => result && result !== flowStatusEnum.checking);
  const { userName } = getStore().getState().Common.userInfo;
  return (
    flow?.auth === false &&
    last?.result === (opinion === opinionEnum.AGREE ? flowStatusEnum.accept : flowStatusEnum.reject) &&
    last.operateName === userName &&
    (last.remark ?? '') === comments
  );
}

/** Agrees or refuses, once. `send` is the caller's own way to say so. */
export const decideFlow = (decision: Decision, send = approveFlow): Promise<ServiceResult> =>
  writeOnce({
    place: `approval ${decision.instanceId}`,
    content: decision,
    write: () => send(decision),
    look: () => queryFlowDetail({ keyWord: decision.instanceId }),
    isDone: ({ data }) => isTaken(data ?? {}, decision),
  });
