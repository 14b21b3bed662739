import { useEffect, useEffectEvent, useState } from 'react';
import { newestOnly } from '#/shell/newest';
import { dispatch, useSelect } from '#/shell/store';
import { listOf } from '#/shell/utils/records';
import { thisMonth } from './months';
import type { SalesDay, SalesMonth, TagPerson } from './salesService';

/** What was asked for: nothing while it is on its way, `null` when it couldn't be had. */
export type Loaded<T> = T | null | undefined;

interface Period {
  /** "YYYY-MM". */
  month: string;
  /** Code of the role; without it the gateway picks one. */
  tagPerson?: string;
}

/** The staff member's sales of a month under a role. The newest choice wins. */
export function useSalesMonth(tagPerson?: string) {
  const staffCode = useSelect((state) => state.Common.userInfo.pin) ?? '';
  const [requests] = useState(newestOnly);
  const [period, setPeriod] = useState<Period>(() => ({ month: thisMonth(), ...(tagPerson && { tagPerson }) }));
  const [summary, setSummary] = useState<Loaded<SalesMonth>>();
  const [days, setDays] = useState<Loaded<readonly SalesDay[]>>();
  /** They stay while another month loads. */
  const [roles, setRoles] = useState<readonly TagPerson[]>([]);

  function ask(change: Partial<Period> = {}): void {
    const next = { ...period, ...change };
    const isNewest = requests.begin();
    const payload = { staffCode, ...next };
    setPeriod(next);
    setSummary(undefined);
    setDays(undefined);
    void dispatch({
      type: 'SalesPerformance/getStaffMonthGroup',
      payload,
      successCallback(month) {
        if (!isNewest()) return;
        setSummary(month);
        setRoles(listOf(month.tagPersonList));
        setPeriod({ ...next, tagPerson: month.tagPerson ?? next.tagPerson });
      },
      failCallback: () => isNewest() && setSummary(null),
    });
    void dispatch({
      type: 'SalesPerformance/getStaffDayGroup',
      payload,
      successCallback: (all) => isNewest() && setDays(all),
      failCallback: () => isNewest() && setDays(null),
    });
  }
  const begin = useEffectEvent(() => ask());
  useEffect(() => {
    begin();
    return requests.drop;
  }, [requests]);
  return { ...period, summary, days, roles, ask };
}
