/*
 * Listens to the application's state and, on scenarization clients, checks two rights: drawing
 * over other applications and using the network. Both checks run once at the start, because the
 * listener reports only later changes, and again on each return to the foreground as far as the
 * module's flags let them. Results go to the store as `loading/…` actions; a missing network or
 * permission puts up a question whose button leads on.
 */
import { AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';
import { KivDialog2 } from '#/components/dialog/KivDialog2';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivPermission } from '#/host/KivPermission';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { buildSpm, SPM_B } from '#/shell/spm';
import { dispatch } from '#/shell/store';
import { spmTrackClick } from '#/shell/track';

const AppStateEnum = {
  active: { key: 'active' },
  background: { key: 'background' },
  inactive: { key: 'inactive' },
} as const;

const AppStateEventEnum = {
  blur: { key: 'blur' },
  change: { key: 'change' },
  focus: { key: 'focus' },
  memoryWarning: { key: 'memoryWarning' },
} as const;

let listener: NativeEventSubscription | undefined;
let lastState: AppStateStatus | null = null;
let isOverlayRequested = false;
/**
 * True while the network is still to be confirmed; `ask` sets it again, so a return from the
 * settings repeats the check.
 */
let needsNetworkCheck = true;

/** @public */
export const getAppState = (): AppStateStatus | null => lastState;

/** Follows the application to the background and back, once for the whole run. */
export function onAppState(): void {
  if (listener) return;
  listener = AppState.addEventListener(AppStateEventEnum.change.key, change);
  void checkAndRequestAutoStartPermission('start');
  void checkAndRequestNetworkPermission();
}

function change(state: AppStateStatus): void {
  const previous = lastState;
  lastState = state;
  // A repeated state does nothing. The first `active` counts, as the state before it is null, and
  // so does coming back from `inactive`.
  if (state === previous) return;
  if (state === AppStateEnum.active.key) becomeActive();
  else if (state === AppStateEnum.background.key && Global.pin) trackAppState('Background', '应用处于后台');
}

function becomeActive(): void {
  if (!Global.isScenarizationClient) dispatch({ type: 'messageCenter/appActive' });
  if (Global.pin) trackAppState('Active', '应用处于前台');
  void checkAndRequestAutoStartPermission('return');
  void checkAndRequestNetworkPermission();
}

export const trackAppState = (state: 'Active' | 'Background', label: string) =>
  spmTrackClick(buildSpm(SPM_B.Monitor, 'c00016867', `appState${state}`), `W_Selvo_APPState${state}`, label, {});

/** Asks once for the right to draw over other applications, and looks once whether it was given. */
async function checkAndRequestAutoStartPermission(mode: 'start' | 'return'): Promise<void> {
  // With the right missing, the start asks and sets the flag, the first return clears it and
  // looks, and the second return stops here.
  if (!Global.isScenarizationClient || (mode === 'return' && !isOverlayRequested)) return;
  isOverlayRequested = false;
  const tag = 'checkAndRequestAutoStartPermission';
  // A failed look counts as granted, so it leads to no request.
  if (await KivPermission.isGrantedDrawOverlays().catch(() => true)) {
    dispatch({ type: 'loading/grantDrawOverlays' });
  } else if (mode === 'return') {
    KivLog.w(tag, '用户未授予悬浮窗权限');
  } else {
    isOverlayRequested = true;
    KivLog.i(tag, '请求悬浮窗权限');
    void KivPermission.requestDrawOverlaysPermission();
  }
}

/** Large screens run on the network alone: they wait here until it is there. */
async function checkAndRequestNetworkPermission(): Promise<void> {
  if (!Global.isScenarizationClient || !needsNetworkCheck) return;
  // A failed look counts as granted, but a failed request as refused. The request is made only
  // when the look says no.
  const isGranted =
    (await KivPermission.isGrantedNetwork().catch(() => true)) ||
    (await KivPermission.requestNetworkPermission().catch(() => false));
  if (!isGranted) {
    ask(t('noNetworkPermission'), t('goToSettings'), () => KivNativeUtil.openAppSetting());
    return;
  }
  dispatch({ type: 'loading/grantNetwork' });
  // Cleared before the next wait, so that a return during it starts no second check.
  needsNetworkCheck = false;
  if (await KivPermission.isNetworkAvailable().catch(() => false)) {
    // The question of an earlier check may still be up.
    KivDialog2.hide();
    dispatch({ type: 'loading/networkAvailable' });
    return;
  }
  // Retrying runs the whole check again, permission included.
  ask(t('networkConnectionError'), t('retry'), checkAndRequestNetworkPermission);
}

function ask(content: string, confirm: string, next: () => void): void {
  needsNetworkCheck = true;
  const onConfirm = () => {
    KivDialog2.hide();
    next();
  };
  KivDialog2.showCommonOnlyConfirm({ content, confirm, onConfirm });
  // It would cover the question.
  void KivNativeUtil.hideSplash();
}
