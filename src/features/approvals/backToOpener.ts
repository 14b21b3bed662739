import { Actions, isRoute } from '#/shell/Actions';

/** Leaves a decided approval for the list that it was opened from, which loads again; tells whether there is one. */
export function backToOpener(fromPage: string | undefined): boolean {
  const needReloadId = Date.now();
  const [name, props] =
    fromPage === 'orderList'
      ? ['OrderList', { needReloadId, refreshOrderTyeFlag: 1 }]
      : [fromPage === 'approvalList' ? 'FlowApprovalListPage' : '', { needReloadId }];
  if (!isRoute(name) || !Actions.has(name)) return false;
  Actions.popToWithRefresh(name, props);
  return true;
}
