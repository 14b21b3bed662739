/*
 * Loads an approval's flow and the application it decides on, and puts both into the
 * `TransferApplication` model.
 */
import { sayFailure } from '#/components/dialog/sayFailure';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { type FlowLoad, flowLoader } from '../flow/loadFlow';
import { getApploveDetail as askForTransfer } from './transferService';

const loadFlow = flowLoader();

export const queryFlowDetail = (query: FlowLoad, { put }: Effects): Promise<void> =>
  loadFlow(query, (flowDetail) => put({ type: 'TransferApplication/setFlowDetail', flowDetail }));

/**
 * Shared by all calls: if B is asked for while A is still under way, A's late answer is dropped.
 */
const transfers = newestOnly();

/** Loads the application that an approval is about; `whId` is the store that asks. */
export async function getApploveDetail(
  { flowId, whId }: { flowId: string; whId?: string | number },
  { put, select }: Effects,
): Promise<void> {
  // Has to begin before the first `await`, so that requests count in the order they were made.
  const isNewest = transfers.begin();
  const { tenantId } = select((state) => state.Common.userInfo);
  const answer = await askForTransfer({ flowId, whId, tenantId });
  // Stands before the check for failure, so an outdated request that fails says nothing either.
  if (!isNewest()) return;
  // Nobody can decide on an application that hasn't come.
  if (!answer.success || !answer.data) return sayFailure(answer, 'requestFailed', 2000);
  // The gateway's `replNo` and `detailList` take the names used elsewhere for applications, and a
  // null list becomes an empty one.
  const { replNo: moveNo, detailList, ...transfer } = answer.data;
  const stkMoveDetailDtsDtoRsList = detailList ?? [];
  const apploveDetail = { ...transfer, success: true, moveNo, stkMoveDetailDtsDtoRsList } as const;
  put({ type: 'TransferApplication/setApploveDetail', apploveDetail });
}
