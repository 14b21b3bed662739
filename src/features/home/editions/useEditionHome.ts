import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { dispatch, useSelect } from '#/shell/store';
import { loadLocalWeather } from '../classic/localWeather';
import { loadSkin } from '../classic/skin';
import { loadStore, loadTools } from '../classic/useClassicHome';
import { useUpgradeCheck } from '../useUpgradeCheck';
import { useHomeLoad } from './useHomeLoad';

/** Where the figures of a home stand. */
export type FigureModel = 'HomeView' | 'IndustrialHomeView' | 'OperateHomeView' | 'ShopkeeperHomeView';
type Part = 'tools' | 'figures' | 'weather';

/** Loads the parts that the home of an edition shows, and tells what is known of its figures. */
export function useEditionHome(model: FigureModel, parts: readonly Part[]) {
  const unreadMessageNotice = useSelect((state) => state[model].unreadMessageNotice);
  const shopId = useSelect((state) => state.Common.userInfo.shopId);
  /** The store whose figures were last asked for and answered. */
  const [answeredFor, setAnsweredFor] = useState<number | null | undefined>(null);

  async function loadFigures(): Promise<void> {
    await dispatch({ type: `${model}/getHomeDataInfo` });
    setAnsweredFor(shopId);
  }

  async function load(): Promise<void> {
    // Where the device is may stay an open question.
    if (parts.includes('weather')) void loadLocalWeather('获取定位失败');
    await Promise.all([
      loadStore(),
      parts.includes('tools') && loadTools(),
      parts.includes('figures') && loadFigures(),
    ]);
  }

  useFocusEffect(useCallback(() => void dispatch({ type: 'Common/clearSmartComfortInfo' }), []));
  const { refreshing, refresh } = useHomeLoad(load);
  useUpgradeCheck();
  useEffect(() => loadSkin(), []);

  return {
    refreshing,
    loadTools,
    unreadMessageNotice,
    isWaiting: parts.includes('figures') && answeredFor !== shopId && unreadMessageNotice === null,
    refresh(): Promise<void> {
      loadSkin();
      return refresh();
    },
  };
}
