import { findRecord } from '#/net/findRecord';
import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { getStore } from '#/shell/store';

/** How an appointment stands; when it is over nobody is called any more. */
export const appointmentEnum = { waiting: 1, called: 2, over: 4 } as const;

/** A customer who wants to see a product in the store. */
export interface Appointment {
  id: string;
  userName?: string;
  phone?: string;
  phoneEncrypt?: string;
  /** When it was made; where the list goes by it, only the day. */
  subscribeTime?: string;
  /** When they want to come. */
  arrivedTime?: string;
  /** One of `appointmentEnum`. */
  subscribeStatus?: number;
  skuImg?: string;
  skuName?: string;
  remark?: string;
}

/** What a list of appointments goes by. */
export const orderEnum = { arrival: 1, making: 2 } as const;

export interface AppointmentSearch {
  /** One of `orderEnum`. */
  order: number;
  /** Only those whom nobody has called. */
  isWaiting: boolean;
}

export const PAGE_SIZE = 10;
const { waiting, called, over } = appointmentEnum;

/** The store that somebody works in, where there is one. */
function ofStore() {
  const { shopId } = getStore().getState().Common.userInfo;
  return shopId ? { shopId } : {};
}

/** A page of appointments; pages count from 0. */
export async function getAppointments({ order, isWaiting }: AppointmentSearch, page: number) {
  const { data, ...answer } = await request<{ rows?: readonly Appointment[] | null; pages?: number } | null>({
    functionId: 'app.goodsSub.recordList',
    method: 'POST',
    numKeys: ['pages', 'subscribeStatus'],
    bigNumKeys: ['id'],
    params: {
      page: page + 1,
      pageSize: PAGE_SIZE,
      order,
      subscribeStatusList: isWaiting ? [waiting] : [waiting, called, over],
      ...ofStore(),
    },
  });
  const content = data?.rows?.map((row) =>
    order === orderEnum.making ? { ...row, subscribeTime: row.subscribeTime?.slice(0, 10) } : row,
  );
  return { ...answer, data: { content, totalPages: data?.pages } };
}

/** What staff change of an appointment. */
export type AppointmentChange = Pick<Appointment, 'subscribeStatus' | 'remark'>;

const findAppointment = (id: string) =>
  findRecord(
    (page) => getAppointments({ order: orderEnum.arrival, isWaiting: false }, page),
    (one) => one.id === id,
  );

export const updateAppointment = (id: string, change: AppointmentChange): Promise<ServiceResult> =>
  writeOnce({
    place: `appointment ${id}`,
    content: change,
    write: () =>
      request({
        functionId: 'app.goodsSub.updateGoodsSub',
        method: 'POST',
        params: { subId: id, ...change, ...ofStore() },
      }),
    look: () => findAppointment(id),
    isDone: ({ data }) =>
      data?.subscribeStatus === change.subscribeStatus &&
      (change.remark === undefined || (data?.remark ?? '') === change.remark),
  });

/** Changes an appointment, and tells what it has become. */
const change = async ({ id }: Appointment, to: AppointmentChange): Promise<ServiceResult<AppointmentChange>> => ({
  ...(await updateAppointment(id, to)),
  data: to,
});

export const markCalled = (appointment: Appointment) => change(appointment, { subscribeStatus: called });

/** The refusal of a remark that comes with another status than the appointment has by now. */
const OTHER_STATUS = '1001';

/** Saves a remark; a mark that a colleague has set meanwhile stays. */
export async function saveRemark(appointment: Appointment, remark: string): Promise<ServiceResult<AppointmentChange>> {
  const { id, subscribeStatus } = appointment;
  const answer = await change(appointment, { subscribeStatus, remark });
  if (String(answer.code) !== OTHER_STATUS) return answer;
  const status = (await findAppointment(id)).data?.subscribeStatus;
  const isOpen = status === waiting || status === called;
  return isOpen && status !== subscribeStatus ? change(appointment, { subscribeStatus: status, remark }) : answer;
}
