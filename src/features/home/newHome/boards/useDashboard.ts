import { useState } from 'react';
import { dispatch, useSelect } from '#/shell/store';
import type { DataDashboard } from '../../homeService';
import { useSection } from '../useSection';

interface Dashboard {
  dashboard: DataDashboard | null;
  /** Until the first figures are there or have failed. */
  isLoading: boolean;
  /** The figures came, or are to come, while the board was already seen: it keeps the height that it had without them. */
  isLate: boolean;
}

/** The figures of the boards, loaded under a board's own key. */
export function useDashboard(key: string, payload?: { needPositionCode: boolean }): Dashboard {
  const dashboard = useSelect((state) => state.NewHome.dataDashboardRes);
  const { isLoading } = useSection(key, async () => {
    await dispatch({ type: 'NewHome/fetchDataDashboard', ...(payload && { payload }) });
    return undefined;
  });
  const [isLate, setLate] = useState(!dashboard);
  if (!dashboard && !isLate) setLate(true);
  return { dashboard, isLoading: isLoading && !dashboard, isLate };
}
