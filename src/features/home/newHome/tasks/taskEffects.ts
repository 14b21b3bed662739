/*
 * Runs the requests behind the task section and turns their results into plain values for the
 * caller. Deciding on an approval also shows a toast for its outcome, while a failed load is
 * reported only through its return value.
 */
import { KivToast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { hasNoAnswer } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { Global } from '#/shell/Global';
import { getTodoTasksInfo, operateAcceptance as operate, type TodoTasks } from './taskService';

/** Null when they could not be loaded. */
export async function fetchTodoTasksInfo({
  payload,
}: {
  payload: { homeTemplateCode: string };
}): Promise<TodoTasks | null> {
  const { success, data } = await getTodoTasksInfo(payload);
  // A success without data becomes an empty object, which differs from null: it is an answer that
  // says nothing waits.
  return success ? (data ?? {}) : null;
}

/** Decides on an approval and says what came of it. */
export async function operateAcceptance({
  payload,
}: {
  payload: { instanceId?: string; operation: number };
}): Promise<boolean> {
  const { instanceId } = payload;
  const result = await writeOnce({
    place: `approval ${instanceId}`,
    content: payload,
    write: () => operate(payload),
    look: () => getTodoTasksInfo({ homeTemplateCode: Global.homeTemplateCode || '' }),
    // An approval counts as done once a successful look at the list no longer finds it; a failed
    // look proves nothing.
    isDone: ({ success, data }) => success && !data?.approveList?.some(({ processId }) => processId === instanceId),
  });
  if (result.success) KivToast.show(t('operationSuccess'));
  else if (hasNoAnswer(result)) KivToast.show(t('networkErrorPleaseRetry'));
  else KivToast.show(result.message || t('operationFailed'));
  return result.success;
}
