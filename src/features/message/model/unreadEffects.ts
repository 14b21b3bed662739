/*
 * Keeps the unread total, marks messages read and clears the message state at logout. The total
 * isn't asked for by itself: it is summed from the groups, and both are stored in one step.
 * Marking messages read leaves the stored counts as they are, so a caller that wants new ones has
 * to ask again. Logout drops the guards of this and the two list modules before it resets the
 * state they write to.
 */
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { AccountTypeEnum } from '#/shell/enums';
import { MESSAGE_ROUTE } from '#/shell/footerMenu';
import { Global } from '#/shell/Global';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { initialMessages } from '../messageCenterModel';
import * as service from '../messageService';
import { dropGroups } from './groupEffects';
import { dropSingleGroup } from './singleGroupEffects';

const counts = newestOnly();

export async function queryMessageCountAndGroupList(
  _: { payload?: { showLoading?: boolean } },
  { put }: Effects,
): Promise<void> {
  const isNewest = counts.begin();
  const answer = await service.queryMessageGroup({});
  if (!isNewest()) return;
  if (!answer.success) return sayFailure(answer);
  const messageGroupList = answer.data ?? [];
  // A missing or unreadable count adds 0: counts of 3, none and 2 give 5. Without that, a single
  // NaN would spoil the whole sum.
  const unreadMessageCountAll = messageGroupList.reduce(
    (sum, { messageCount }) => sum + (Number(messageCount) || 0),
    0,
  );
  put({ type: 'messageCenter/updateState', payload: { messageGroupList, unreadMessageCountAll } });
}

/** Asks how many messages are unread. A guide's terminal shows none. */
export async function jumpToHomeHandle(_: object, { put, select }: Effects): Promise<void> {
  const { accountType } = select((s) => s.Common.userInfo);
  // Returns before the request, so the stored count stays as it is.
  if (Global.isPosDevice && accountType === AccountTypeEnum.guide) return;
  await put({ type: 'messageCenter/queryMessageCountAndGroupList', payload: { showLoading: false } });
}

/** Marks one message read; without `ids` all of them. It ends normally even when that fails. */
export async function reportRead({ payload }: { payload?: { ids?: string } }): Promise<void> {
  const { ids } = payload ?? {};
  // An empty `ids` counts as missing and so marks everything read. Only that case is confirmed
  // with a toast.
  const answer = await service.reportRead(ids ? { ids } : {});
  if (!answer.success) sayFailure(answer);
  else if (!ids) toast(t('clearUnreadMsgSuccess'));
}

export async function queryDisplayDays(_: object, { put }: Effects): Promise<void> {
  const answer = await service.getDisplayDays();
  if (!answer.success) return sayFailure(answer);
  put({ type: 'messageCenter/updateState', payload: { displayDayStr: answer.data ?? '' } });
}

export async function appActive(_: object, { select }: Effects): Promise<void> {
  // Only the topmost route counts: with another screen above the message center, the callback
  // doesn't run.
  if (Actions.getCurrentRoutes().at(-1)?.routeName === MESSAGE_ROUTE) {
    select((s) => s.messageCenter.onAppActiveCallback)?.();
  }
}

/** Leaves nothing of the account: neither its messages nor its notices, nor answers that are still on their way. */
export async function messageLogout(
  { payload }: { payload?: { pin?: string } },
  { put, select }: Effects,
): Promise<void> {
  // A given payload counts as a whole: if it has no `pin`, the stored login isn't asked and
  // nothing is unbound.
  const { pin } = payload ?? select((s) => s.login.loginInfo);
  // Must come before the reset, or a late count or detail could write the old account's data into
  // the fresh state.
  for (const drop of [counts.drop, dropGroups, dropSingleGroup]) drop();
  // This also takes back `loginCompleteFlag`, the waiting notice and the foreground callback.
  put({ type: 'messageCenter/updateState', payload: initialMessages() });
  void KivNativeUtil.clearNotificationData();
  if (pin) await put({ type: 'PersonalCenter/unbindPush', payload: { pin } });
}
