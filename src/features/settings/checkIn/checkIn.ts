import dayjs from 'dayjs';
import { KivTencentLbs, type LocationAnswer } from '#/host/KivTencentLbs';
import { t } from '#/i18n/i18n';
import { request } from '#/net/request';
import { wait } from '#/shell/clock';
import { tencentLbsKey } from '#/shell/config';
import { CommonResultCodeEnum } from '#/shell/enums';

export interface CheckIn {
  isNeeded: boolean;
  isDone: boolean;
  /** As "HH:mm:ss"; empty when it isn't known. */
  time: string;
}

/** Room for the user to answer the system's question, in ms. */
const LOCATION_LIMIT = 30_000;

const queryCheckInStatus = (params: object = {}) =>
  request<{ needChecked?: boolean | null; checked?: boolean | null; checkInTime?: string }>({
    functionId: 'app.promoter.dailyManage.checkInStatus',
    method: 'GET',
    params,
  });

/** Checks a promoter in for the day, at the place where they are. */
const promoterCheckIn = (params: { lon: string; lat: string; address: string }) =>
  request<{ success?: boolean; checkInTime?: string }>({
    functionId: 'app.promoter.dailyManage.checkIn',
    method: 'GET',
    params,
  });

const timeOf = (moment?: string) => (moment ? dayjs(moment).format('HH:mm:ss') : '');

/** What the server says of today; nothing when it can't be asked. */
export async function readCheckIn(): Promise<CheckIn | undefined> {
  const { success, data } = await queryCheckInStatus();
  if (!success || !data) return undefined;
  const { needChecked, checked, checkInTime } = data;
  return { isNeeded: needChecked ?? true, isDone: checked ?? false, time: checked ? timeOf(checkInTime) : '' };
}

/** Some devices never answer, as when the system's question is left open. */
const locate = (): Promise<LocationAnswer | undefined> =>
  Promise.race([KivTencentLbs.getLocationInfo(tencentLbsKey), wait(LOCATION_LIMIT).then(() => undefined)]);

/** Checks in where the device is: the time of it, or what went wrong. */
export async function checkIn(): Promise<{ time: string } | { failure: string }> {
  const location = await locate();
  if (location?.code !== CommonResultCodeEnum.success) return { failure: t('promoterCheckInLocationFailed') };
  const { lon, lat, address = '' } = location.data ?? {};
  const { success, data, message } = await promoterCheckIn({ lon: String(lon ?? ''), lat: String(lat ?? ''), address });
  if (success && data?.success) return { time: timeOf(data.checkInTime) || dayjs().format('HH:mm:ss') };
  // It may have counted, and only the answer was lost.
  const now = await readCheckIn();
  return now?.isDone ? { time: now.time } : { failure: message || t('promoterCheckInFailed') };
}
