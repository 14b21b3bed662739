import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useRecords } from '#/components/list/useRecords';
import { ListLoadingStateEnum } from '#/shell/enums';
import {
  type Appointment,
  type AppointmentChange,
  type AppointmentSearch,
  appointmentEnum,
  getAppointments,
  orderEnum,
  PAGE_SIZE,
} from './appointmentService';

/** Appointments that go by the same time. */
export interface AppointmentGroup {
  time: string;
  recordList: readonly Appointment[];
}

/** Those without the time that the list goes by belong to the other list. */
export function groupsOf(appointments: readonly Appointment[], order: number): AppointmentGroup[] {
  const groups = new Map<string, Appointment[]>();
  for (const appointment of appointments) {
    const time = order === orderEnum.arrival ? appointment.arrivedTime : appointment.subscribeTime;
    if (time) groups.set(time, [...(groups.get(time) ?? []), appointment]);
  }
  return [...groups].map(([time, recordList]) => ({ time, recordList }));
}

const keyOf = ({ id }: Appointment) => id;

/** The appointments of the store, page by page. */
export function useAppointments() {
  // Whoever was called drops out of the gateway's list of people to call, though not out of ours.
  const dropped = useRef(new Set<string>());

  async function load(search: AppointmentSearch, page: number) {
    if (page === 0) dropped.current.clear();
    // Those behind them have moved up, maybe to a page that is here already. Colleagues call people, too.
    const moved = search.isWaiting ? 1 + Math.floor(dropped.current.size / PAGE_SIZE) : 0;
    const first = Math.max(0, page - moved);
    const answers = await Promise.all(
      Array.from({ length: page - first + 1 }, (_, at) => getAppointments(search, first + at)),
    );
    const content = answers.flatMap(({ data }) => data.content ?? []);
    const failed = answers.find(({ success }) => !success);
    return failed ?? { success: true, data: { content, totalPages: answers.at(-1)?.data.totalPages } };
  }
  const list = useRecords<Appointment, AppointmentSearch>({
    load,
    first: { order: orderEnum.arrival, isWaiting: false },
    keyOf,
  });

  const { records, query, loadingState } = list;
  const groups = useMemo(() => groupsOf(records, query.order), [records, query.order]);
  const isNobodyShown = records.length > 0 && groups.length === 0 && loadingState === ListLoadingStateEnum.end;
  const loadMore = useEffectEvent(list.onLoadMore);
  useEffect(() => {
    if (isNobodyShown) loadMore();
  }, [isNobodyShown]);

  return {
    ...list,
    groups,
    /** Shows what an appointment has become. */
    change(appointment: Appointment, change: AppointmentChange): void {
      if (query.isWaiting && change.subscribeStatus !== appointmentEnum.waiting) dropped.current.add(appointment.id);
      list.change(appointment, change);
    },
  };
}
