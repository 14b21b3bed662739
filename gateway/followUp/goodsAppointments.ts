/*
 * Lists the appointments of a shop and lets staff change their status or remark. Both functions
 * first take the shop from the caller's workplace, so a query can't name another one. `shown`
 * turns a stored appointment into what the page gets, with the name masked and the phone sealed.
 */
import type { Appointment } from '#/features/followUp/appointments/appointmentService';
import { pageFrom1 } from '../core/pageFrom';
import { seal } from '../core/sealed';
import type { GatewayFunctions } from '../core/types';
import { customerOf, maskedName } from '../customer/data/customers';
import { workplaceOf } from '../session/data/workplaces';
import { APPOINTMENT, appointmentsIn, changeAppointment, type GoodsAppointment } from './data/goodsAppointments';

/**
 * Taking the four fields out by name keeps the pin, the shop and the sku out of the answer. The
 * phone is sent only if the appointment itself has one noted.
 */
function shown({ customerPin, hasPhone, shopId, skuId, ...appointment }: GoodsAppointment): Appointment {
  const { name = '', phone } = customerOf(customerPin) ?? {};
  return {
    ...appointment,
    userName: maskedName(name),
    phoneEncrypt: hasPhone && phone ? seal('contact', phone) : undefined,
  };
}

interface ListQuery {
  page: number;
  pageSize: number;
  /** 1 by the day on which they come, 2 by when they said so. */
  order: number;
  subscribeStatusList: readonly unknown[];
}

interface Update {
  subId: string;
  subscribeStatus: number;
  remark?: string;
}

/** Customers who want to see something in the store. */
export const goodsAppointmentsFunctions: GatewayFunctions = {
  'app.goodsSub.recordList'({ page, pageSize, order, subscribeStatusList }: ListQuery, { pin, tenant }) {
    const { shopId } = workplaceOf(pin, tenant);
    const states = subscribeStatusList.map(Number);
    // Missing times count as empty text and so come last in the falling order.
    const timeOf = (one: GoodsAppointment) => (Number(order) === 1 ? one.arrivedTime : one.subscribeTime) ?? '';
    // `filter` makes a new array, so sorting in place leaves the list it came from alone. The id
    // settles equal times and keeps pages stable.
    const found = appointmentsIn(shopId)
      .filter(({ subscribeStatus }) => states.includes(subscribeStatus))
      .sort((one, other) => timeOf(other).localeCompare(timeOf(one)) || other.id.localeCompare(one.id));
    const { content, totalPages } = pageFrom1(found, page, pageSize);
    return { data: { rows: content.map(shown), pages: totalPages } };
  },
  'app.goodsSub.updateGoodsSub'({ subId, subscribeStatus, remark }: Update, { pin, tenant }) {
    const appointment = appointmentsIn(workplaceOf(pin, tenant).shopId).find(({ id }) => id === subId);
    // An id from another shop is not found above and gets the same answer as one that is over.
    if (!appointment || appointment.subscribeStatus === APPOINTMENT.over)
      return { success: false, code: '1001', message: '预约已结束' };
    // A remark may not change the status along with it; if the two differ, the page was showing an
    // old one.
    if (remark !== undefined && Number(subscribeStatus) !== appointment.subscribeStatus)
      return { success: false, code: '1001', message: '预约状态已变化，请刷新后重试' };
    // An empty remark is still passed on; only a missing one is left out.
    changeAppointment(subId, { subscribeStatus: Number(subscribeStatus), ...(remark !== undefined && { remark }) });
    return {};
  },
};
