/*
 * Holds what the personal centers do on a tap or on opening, apart from drawing. Values reach the
 * screens through the PersonalCenter state: useMenuValues asks for them once on mount, and
 * cleanCache asks for the size again after clearing.
 */
import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { KivMiniAppApi } from '#/features/miniapp/sdk/KivMiniAppApi';
import { t } from '#/i18n/i18n';
import { Actions, type RouteTarget } from '#/shell/Actions';
import { AppLog } from '#/shell/log';
import { kiv_workOrder_m_uuid } from '#/shell/miniApps';
import { dispatch } from '#/shell/store';
import { clearAllCache } from './appCache';
import type { PersonalCenterState } from './personalCenterModel';

export const updateState = (payload: Partial<PersonalCenterState>) =>
  dispatch({ type: 'PersonalCenter/updateState', payload });

/** Opens a page with a light head from one with a dark head. */
export function jumpPage(target: RouteTarget): void {
  StatusBar.setBarStyle('dark-content');
  Actions.push(target);
}

export const goVersionLogPage = (): void => Actions.push({ routeName: 'VersionLogPage' });

export function openFeedback(): void {
  StatusBar.setBarStyle('dark-content');
  jumpToMiniAppFunc({ uuid: kiv_workOrder_m_uuid }, null, false);
}

export async function cleanCache(): Promise<void> {
  updateState({ showCleanCacheDialog: false });
  // Logs and returns undefined, so a rejected first step does not keep the second from running,
  // and counts as a failure in the check below.
  const refused = (error: unknown) => AppLog.e('清除缓存', error);
  const clearAllCacheResult = await clearAllCache().catch(refused);
  const removeAllMaFileResult = await KivMiniAppApi.removeAllMaFile().catch(refused);
  AppLog.i('清除缓存结果', JSON.stringify({ clearAllCacheResult, removeAllMaFileResult }));
  // Both steps must confirm: true and code 0 give cleanSuccess, while true and undefined give
  // cleanFailed.
  const isClean = clearAllCacheResult === true && removeAllMaFileResult?.code === 0;
  toast(t(isClean ? 'cleanSuccess' : 'cleanFailed'));
  // Measured after a failure too, since one of the two steps may have cleared its part.
  dispatch({ type: 'PersonalCenter/getCacheSize' });
}

/** Loads what the menus show beside their names. */
export function useMenuValues(): void {
  useEffect(() => {
    dispatch({ type: 'PersonalCenter/getCacheSize' });
    // Sent without a limit, so within the check interval the stored answer is given back.
    dispatch({ type: 'PersonalCenter/hasNewVersion' });
  }, []);
}
