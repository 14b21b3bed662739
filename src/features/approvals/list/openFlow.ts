/*
 * Decides where an approval opens: on a screen of this app if its flow key leads to a known route,
 * otherwise in the mini-app.
 */
import { toMobileApprovalDetail } from '#/features/miniapp/toMobileApprovalDetail';
import { Actions, type CheckedRoute, isRoute } from '#/shell/Actions';
import type { FlowInstance } from '../flow/flowRecords';
import { flowKeyRouteTable } from '../flowKeyRouteTable';

/** The screen that shows an approval; none for kinds that only the mini-app knows. */
export function screenFor({ flowKey = '' }: FlowInstance): CheckedRoute | undefined {
  const name = flowKeyRouteTable.get(flowKey);
  return name && isRoute(name) ? name : undefined;
}

/**
 * FlowPane and the pushed page both take their props from here, so a screen gets the same ones
 * either way.
 */
export const propsFor = ({ instanceId, flowKey }: FlowInstance) => ({ instanceId, flowKey, fromPage: 'approvalList' });

export function toFlowDetailPage(flow: FlowInstance): void {
  const routeName = screenFor(flow);
  if (routeName) {
    Actions.push({ routeName, props: propsFor(flow) });
    return;
  }
  const { instanceId, flowKey } = flow;
  // The current time makes this value differ from one opening to the next.
  const params = { needReloadId: Date.now() };
  toMobileApprovalDetail({ instanceId, flowKey, backInfo: { routeName: 'FlowApprovalListPage', params } });
}
