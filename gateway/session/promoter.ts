/*
 * Has promoters prove daily who they are, and records the days on which they couldn't check in.
 * Staff count as promoters when they have a `brand`. The status call asks for proof until the
 * stored day equals today; a successful submit stores today, so the question returns with the next
 * date. Reports of missed days are a separate list, filtered by pin and shown latest first.
 */
import dayjs from 'dayjs';
import { stored } from '../core/store';
import type { GatewayFunctions } from '../core/types';
import { TIME } from '../order/data/orderBook';
import { staffByPin } from './data/staff';

/** Days on which promoters have last shown who they are, by pin. */
const verified = stored<Record<string, string>>('verifiedPromoters', () => ({}));

interface Anomaly {
  pin: string;
  date: string;
  reason: string;
  createTime: string;
}

/** Days on which promoters could not check in. */
const anomalies = stored<Anomaly[]>('promoterAnomalies', () => []);

/**
 * The day in the server's local time, as text, so that two days can be compared with `===`.
 */
const today = () => dayjs().format('YYYY-MM-DD');

/** Promoters sell for a manufacturer; each day they show anew who they are. */
export const promoterFunctions: GatewayFunctions = {
  'app.promoter.status.query': (_, { pin = '' }) => ({
    data: { needVerify: Boolean(staffByPin(pin)?.brand) && verified.value[pin] !== today() },
  }),
  'app.promoter.verify.detail'(_, { pin }) {
    const { name, brand, phone = '' } = staffByPin(pin) ?? {};
    return { data: { name, brand, phone: phone.replace(/^(\d{3})\d{4}/, '$1****') } };
  },
  'app.promoter.verify.submit'({ digits }: { digits: string }, { pin = '' }) {
    // Characters 3 to 6 of the phone are the four that the detail call shows as asterisks.
    if (staffByPin(pin)?.phone.slice(3, 7) !== digits) return { success: false, message: '手机号不一致，请重新输入' };
    verified.change((all) => {
      all[pin] = today();
    });
    return {};
  },
  'app.promoter.anomaly.list': (_, { pin }) => ({
    data: anomalies.value.filter((one) => one.pin === pin).toReversed(),
  }),
  'app.promoter.anomaly.apply'({ date, reason }: { date: string; reason: string }, { pin = '' }) {
    if (!reason?.trim() || !dayjs(date).isValid()) return { success: false, message: '请选择日期并填写原因' };
    // Dates are compared as text, so one person can report each date once.
    if (anomalies.value.some((one) => one.pin === pin && one.date === date))
      return { success: false, message: '这一天已提交过申请' };
    // `void` drops the new length that `push` returns, so the callback returns nothing.
    anomalies.change((all) => void all.push({ pin, date, reason, createTime: dayjs().format(TIME) }));
    return {};
  },
};
