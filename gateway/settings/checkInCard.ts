/*
 * Lets promoters check in once a day and tells whether they have done so. One time is stored per
 * pin, and it counts only while it falls on the current day, so nothing has to be reset at
 * midnight.
 */
import dayjs from 'dayjs';
import { stored } from '../core/store';
import type { GatewayFunctions } from '../core/types';
import { staffByPin } from '../session/data/staff';

/** When promoters last checked in, by pin. */
const checkIns = stored<Record<string, string>>('promoterCheckIns', () => ({}));

const todaysOf = (pin: string): string | undefined => {
  const time = checkIns.value[pin];
  // An older time counts as none, and so does a pin that has never checked in.
  return time && dayjs(time).isSame(dayjs(), 'day') ? time : undefined;
};

/** Promoters check in once a day, in the store. */
export const checkInCardFunctions: GatewayFunctions = {
  'app.promoter.dailyManage.checkInStatus'(_, { pin = '' }) {
    const checkInTime = todaysOf(pin);
    return { data: { needChecked: Boolean(staffByPin(pin)?.brand), checked: Boolean(checkInTime), checkInTime } };
  },
  'app.promoter.dailyManage.checkIn'({ lon, lat }: { lon?: string; lat?: string }, { pin = '' }) {
    if (!staffByPin(pin)?.brand) return { success: false, message: '您无需签到' };
    if (!lon || !lat) return { success: false, message: '缺少位置信息' };
    // Has to come before the write below, which would otherwise replace the time of the first
    // check-in.
    if (todaysOf(pin)) return { success: false, message: '今天已签到' };
    // Taken once, so that the stored time and the answered one are the same.
    const checkInTime = new Date().toISOString();
    checkIns.change((all) => {
      all[pin] = checkInTime;
    });
    return { data: { success: true, checkInTime } };
  },
};
