/*
 * Shows the day's showroom visits and notes who has received each customer in the caller's store.
 * Receptions are kept by store and day, so the same visits are open again the next morning.
 */
import dayjs from 'dayjs';
import type { GatewayFunctions } from '../core/types';
import { staffByPin } from '../session/data/staff';
import { storeOf } from '../session/storeOf';
import { receive, receptionOf, showroomVisits } from './data/showroomVisits';

/** What the mini-app for customers with large installations asks. */
export const showroomVisitsFunctions: GatewayFunctions = {
  'app.frontCategory.visits'(_, call) {
    const { id = 0 } = storeOf(call) ?? {};
    return { data: showroomVisits.map((visit) => ({ ...visit, done: receptionOf(id, visit.code) })) };
  },
  'app.frontCategory.receive'({ code }: { code: string }, call) {
    const { id = 0 } = storeOf(call) ?? {};
    if (!showroomVisits.some((visit) => visit.code === code)) return { success: false, message: '预约已取消' };
    // Checked before storing, because receive would replace the colleague already noted.
    if (receptionOf(id, code)) return { success: false, message: '已由同事接待' };
    receive(id, code, { by: staffByPin(call.pin)?.name ?? '', at: dayjs().format('HH:mm') });
    return {};
  },
};
