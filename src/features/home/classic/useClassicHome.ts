import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { dispatch, getStore } from '#/shell/store';
import { useHomeLoad } from '../editions/useHomeLoad';
import { getPersonPositionInfo } from '../homeService';
import { accountOf } from '../owner';
import { offerDailyQuestion } from './dailyQuestion';
import { loadLocalWeather } from './localWeather';
import { loadSkin } from './skin';

export const loadTools = () => dispatch({ type: 'PowerInfo/queryUsualPower' });

/** The head names the store. */
export async function loadStore(): Promise<void> {
  const { userInfo, shopInfo } = getStore().getState().Common;
  if (userInfo.shopId && userInfo.shopId !== shopInfo.id) await dispatch({ type: 'Common/getShopInfo' });
}

/** Loads what the classic homes show, each time they come to the front and by a pull. */
export function useClassicHome() {
  const isOnTop = useRef(false);
  /** Undefined until it is known; null for who has none. */
  const position = useRef<string | null>(undefined);

  async function findPosition(): Promise<void> {
    const { pin } = getStore().getState().Common.userInfo;
    if (!pin || position.current !== undefined) return;
    const { success, data, message } = await getPersonPositionInfo({ pin });
    if (success) position.current = data?.positionCode || null;
    else AppLog.w('HomeView 岗位查询失败', message);
  }

  async function loadFigures(): Promise<void> {
    const account = accountOf(getStore().getState());
    await findPosition();
    // The next colleague's home asks with a post of its own.
    if (accountOf(getStore().getState()) !== account) return;
    await dispatch({ type: 'HomeView/getHomeDataInfo', positionCode: position.current ?? null });
  }

  /** Done when tools and figures are there: where the device is may stay an open question. */
  async function load(): Promise<void> {
    const store = loadStore();
    if (Global.isPosDevice) {
      await Promise.all([store, loadTools()]);
      return;
    }
    void dispatch({ type: 'Common/clearSmartComfortInfo' });
    void offerDailyQuestion(() => isOnTop.current);
    void loadLocalWeather('获取定位失败');
    await Promise.all([store, loadTools(), loadFigures()]);
  }

  useFocusEffect(
    useCallback(() => {
      isOnTop.current = true;
      return () => {
        isOnTop.current = false;
      };
    }, []),
  );

  const { refreshing, refresh } = useHomeLoad(load);

  return {
    refreshing,
    loadTools,
    loadFigures,
    refresh(): Promise<void> {
      if (!Global.isPosDevice) loadSkin();
      return refresh();
    },
  };
}
