import { useEffect, useRef, useState } from 'react';
import type { DataDashboard } from '#/features/home/homeService';
import { dispatch, useSelect } from '#/shell/store';
import { useRegisterRefresh } from '../refresh';

/** The figures of the boards, loaded under a board's own key. `isLoading` until the first ones are there or have failed. */
export function useDashboard(
  key: string,
  payload?: { needPositionCode: boolean },
): { dashboard: DataDashboard | null; isLoading: boolean } {
  const dashboard = useSelect((state) => state.NewHome.dataDashboardRes);
  const [isAsking, setAsking] = useState(true);
  const newest = useRef(0);
  const load = async () => {
    const request = ++newest.current;
    setAsking(true);
    try {
      await dispatch({ type: 'NewHome/fetchDataDashboard', ...(payload && { payload }) });
    } finally {
      if (request === newest.current) setAsking(false);
    }
  };
  useRegisterRefresh(key, { onInit: load, onRefresh: load });
  // A board that only changed its place in the home is not asked to load again.
  useEffect(() => {
    if (newest.current === 0) setAsking(false);
  }, []);
  return { dashboard, isLoading: isAsking && !dashboard };
}
