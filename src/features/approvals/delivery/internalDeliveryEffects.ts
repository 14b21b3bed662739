import { sayFailure } from '#/components/dialog/sayFailure';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { type FlowLoad, flowLoader } from '../flow/loadFlow';
import { getPoPlanDetail as askForPlan } from './deliveryService';

const loadFlow = flowLoader();

export const queryFlowDetail = (query: FlowLoad, { put }: Effects): Promise<void> =>
  loadFlow(query, (flowDetail) => put({ type: 'InternalDelivery/setFlowDetail', flowDetail }));

const plans = newestOnly();

/** Loads an order of the own store, or for an approval (`pageType` "flow") that of the store which asks. */
export async function getPoPlanDetail(
  { poPlanNo, shopId, pageType }: { poPlanNo: string; shopId?: string | number; pageType?: 'flow' },
  { put, select }: Effects,
): Promise<void> {
  const isNewest = plans.begin();
  const ownShopId = select((state) => state.Common.shopInfo.id);
  const answer = await askForPlan({ poPlanNo, shopId: pageType === 'flow' ? shopId : ownShopId });
  if (!isNewest()) return;
  // Nobody can decide on an order that hasn't come.
  if (answer.success && answer.data) put({ type: 'InternalDelivery/setPoPlanDetail', poPlanDetail: answer.data });
  else sayFailure(answer, 'requestFailed', 2000);
}
