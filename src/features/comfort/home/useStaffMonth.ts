/*
 * Asks the store for the month's sales when mounted and whenever `ask` is called, and keeps the
 * newest answer in local state.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { thisMonth } from '#/features/results/performance/months';
import type { SalesMonth } from '#/features/results/performance/salesService';
import type { Loaded } from '#/features/results/performance/useSalesMonth';
import { newestOnly } from '#/shell/newest';
import { dispatch, useSelect } from '#/shell/store';

/** What the staff member has sold this month under one of their roles. It stays until the next answer is there. */
export function useStaffMonth() {
  const staffCode = useSelect((state) => state.Common.userInfo.pin) ?? '';
  const [requests] = useState(newestOnly);
  const [summary, setSummary] = useState<Loaded<SalesMonth>>();

  // Without an argument the role of the present summary is asked for again; before the first
  // answer no role is sent at all.
  function ask(tagPerson = summary?.tagPerson): void {
    const isNewest = requests.begin();
    void dispatch({
      type: 'SalesPerformance/getStaffMonthGroup',
      payload: { staffCode, month: thisMonth(), ...(tagPerson && { tagPerson }) },
      successCallback: (month) => isNewest() && setSummary(month),
      // Only a missing summary becomes null; figures already there outlive a failed refresh.
      failCallback: () => isNewest() && setSummary((now) => now ?? null),
    });
  }
  const begin = useEffectEvent(() => ask());
  // On unmounting `drop` is called for the requests still under way.
  useEffect(() => {
    begin();
    return requests.drop;
  }, [requests]);
  return { summary, ask };
}
