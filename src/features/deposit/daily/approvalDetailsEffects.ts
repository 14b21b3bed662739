/*
 * Passes one approval decision to `decideFlow` behind the loading indicator, shows the user how it
 * ended, and resolves to the answer's success flag.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { decideFlow } from '#/features/approvals/flow/decideFlow';
import type { Decision } from '#/features/approvals/flow/flowRecords';
import { t } from '#/i18n/i18n';
import { getCurrentRouteName } from '#/shell/Actions';
import type { Effects } from '#/shell/store';

/** Agrees to an application or refuses it; tells whether that was done. */
export async function workFlowFunc({ payload }: { payload: Decision }, { put }: Effects): Promise<boolean> {
  const answer = await KivLoading.during(() => decideFlow(payload));
  // The last but one route is the page underneath. The list is refreshed after a refusal by the
  // gateway too, and nobody waits for it.
  if (getCurrentRouteName().at(-2) === 'FlowApprovalListPage') void put({ type: 'FlowApproval/refreshFlowList' });
  if (answer.success) toast(t('operationSuccess'), 2000);
  else sayFailure(answer, 'requestFailed', 2000);
  return answer.success;
}
