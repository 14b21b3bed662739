import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivNetInfo } from '#/host/KivNetInfo';
import { KivPosUtil } from '#/host/KivPosUtil';
import { KivUpgrade } from '#/host/KivUpgrade';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { hasNoAnswer } from '#/net/result';
import { sendOnline } from '#/net/sendOnline';
import { pageCloser } from '#/shell/closePage';
import { CHECK_BUNDLE_UPDATE_INTERVAL_TIME } from '#/shell/config';
import { Global } from '#/shell/Global';
import { inTurn } from '#/shell/inTurn';
import { recall, remember } from '#/shell/storage';
import type { Effects } from '#/shell/store';
import { measureCache } from './appCache';
import { type Feedback, getFeedbackTypes, saveFeedback, setPushDevice } from './personalCenterService';

const EXPERT_MODE = 'expertMode';
const PUSH_MODE = 'pushMode';
/** Who has signed out while this device was still bound to their push messages: a text with one account a line. */
const LEFT_BOUND = 'pushLeftBound';

/** What binds this device or lets go of it: a late answer is of the colleague before. */
const bindings = inTurn();
const changesOfLeft = inTurn();

let lastVersionCheck = 0;

async function findNewVersion(): Promise<boolean> {
  if (Global.isPosDevice) return (await KivPosUtil.checkUpdate())?.returnCode === 1;
  return (await KivUpgrade.hasNewVersion()).hasUpgrade === true;
}

export async function getCacheSize(_: object, { put }: Effects): Promise<void> {
  put({ type: 'PersonalCenter/updateState', payload: { cacheSize: await measureCache() } });
}

/** Asks the host for a new package, at most every two minutes unless `limit` is false. */
export async function hasNewVersion(
  { payload }: { payload?: { limit?: boolean } },
  { put, select }: Effects,
): Promise<boolean> {
  const isFresh = Date.now() - lastVersionCheck < CHECK_BUNDLE_UPDATE_INTERVAL_TIME;
  if (payload?.limit !== false && isFresh) return select((state) => state.PersonalCenter.hasNewVersion);
  try {
    const hasNewVersion = await findNewVersion();
    lastVersionCheck = Date.now();
    put({ type: 'PersonalCenter/updateState', payload: { hasNewVersion } });
    return hasNewVersion;
  } catch (error) {
    handleCatchError('PersonalCenter的hasNewVersion方法', error);
    return false;
  }
}

/** Restores what was chosen on this device. */
export async function getLocalMode(_: object, { put }: Effects): Promise<void> {
  const expertMode = (await recall(EXPERT_MODE)) === '1';
  const pushMode = (await recall(PUSH_MODE)) !== '0';
  put({ type: 'PersonalCenter/updateState', payload: { expertMode, pushMode } });
}

/** Lays the home of this terminal out for those who know their way, or for everybody. */
export async function changeExpertMode(
  { payload }: { payload: { expertMode: boolean } },
  { put }: Effects,
): Promise<void> {
  put({ type: 'PersonalCenter/updateState', payload });
  await remember(EXPERT_MODE, payload.expertMode ? '1' : '0');
}

const whoLeft = async (): Promise<string[]> => ((await recall(LEFT_BOUND)) ?? '').split('\n').filter(Boolean);

const changeWhoLeft = (change: (left: string[]) => string[]): Promise<void> =>
  changesOfLeft(async () => remember(LEFT_BOUND, [...new Set(change(await whoLeft()))].join('\n')));

const without = (pin: string) => (left: string[]) => left.filter((one) => one !== pin);

/** Signing out has unbound this device: where push shows as on, it is bound to who has signed in now. */
export async function restorePush(_: object, { put, select }: Effects): Promise<void> {
  await put({ type: 'PersonalCenter/getLocalMode' });
  const isOn = () => Global.pin && select((s) => s.PersonalCenter.pushMode);
  if (isOn()) await changeWhoLeft(without(Global.pin));
  await put({ type: 'PersonalCenter/unbindWhoLeft' });
  await bindings(async () => isOn() && setPushDevice(Global.pin, true));
}

export async function changePushSwitch(
  { payload }: { payload: { oldPushSwitch: boolean } },
  { put }: Effects,
): Promise<void> {
  const pushMode = !payload.oldPushSwitch;
  const result = await bindings(() => setPushDevice(Global.pin, pushMode));
  if (!result.success) return sayFailure(result, 'operationFailed');
  put({ type: 'PersonalCenter/updateState', payload: { pushMode } });
  await remember(PUSH_MODE, pushMode ? '1' : '0');
  const showNoNotificationPermissionDialog = pushMode && !(await KivNativeUtil.checkNotificationOpen());
  put({ type: 'PersonalCenter/updateState', payload: { showNoNotificationPermissionDialog } });
}

let stopWaiting = () => {};

/** Lets go of whoever has signed out without a network, as soon as there is one. */
export async function unbindWhoLeft(_: object, { put }: Effects): Promise<void> {
  await bindings(async () => {
    stopWaiting();
    for (const pin of await whoLeft()) {
      // Before a login nobody has asked yet which device this is.
      if (!Global.deviceId) await put({ type: 'loading/getDeviceID' });
      if ((await setPushDevice(pin, false)).success) await changeWhoLeft(without(pin));
    }
    if (!(await whoLeft()).length) return;
    const again = () => void put({ type: 'PersonalCenter/unbindWhoLeft' });
    stopWaiting = KivNetInfo.onNetInfoChange(({ isConnected }) => isConnected && again());
  });
}

export async function unbindPush({ payload }: { payload: { pin: string } }, { put }: Effects): Promise<void> {
  if (!payload.pin) return;
  await changeWhoLeft((left) => [...left, payload.pin]);
  await put({ type: 'PersonalCenter/unbindWhoLeft' });
}

export async function queryFeedbackTypeEnum(_: object, { put }: Effects): Promise<void> {
  const result = await getFeedbackTypes();
  if (result.success) put({ type: 'PersonalCenter/updateState', payload: { feedbackTypeEnum: result.data ?? [] } });
  else sayFailure(result, 'operationFailed');
}

export async function feedbackSave({ payload }: { payload: Feedback }): Promise<void> {
  const closePage = pageCloser();
  const result = await sendOnline(() => saveFeedback(payload));
  // Nothing tells whether it has arrived: whoever sends it again knows what they do.
  if (hasNoAnswer(result))
    return KivDialog.showCommonOnlyConfirm({ content: t('feedbackUnanswered'), onConfirm: KivDialog.hide });
  if (!result.success) return sayFailure(result, 'operationFailed');
  toast(t('submitSuccess'));
  closePage();
}
