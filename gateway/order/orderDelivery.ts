/*
 * Answers calls about the delivery of an order: which days are offered, the delivery of a sample,
 * courier pickups and how far they are. Except for the days of a sample, which need only a place,
 * a handler first looks the order up with orderIn, and a miss becomes one shared refusal. Handlers
 * that change something pass an arrangement to arrangeDelivery, or call cancelArrangement, and
 * turn a returned refusal text into the answer. The reading ones build their data from the order,
 * its arrangement and the clock.
 */
import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import type {
  CourierOffer,
  CourierQuery,
  CourierRequest,
  CourierTimeQuery,
  DeliveryInfo,
  OrderCalendar,
  SampleDays,
  SampleDaysQuery,
  SampleDelivery,
} from '#/features/order/model/orderDeliveryService';
import { refused } from '../cart/cartAdd';
import { unseal } from '../core/sealed';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { addressOf, isReached } from '../customer/data/customerAddresses';
import { maskedPhone } from '../customer/data/customers';
import { storeById } from '../session/data/company';
import { nextNumber, TIME } from './data/orderBook';
import {
  arrangeDelivery,
  arrivalFromFactory,
  cancelArrangement,
  daysOffered,
  deliveryKindIn,
  isFetched,
  isOffered,
} from './data/orderDeliveries';
import type { Order } from './data/orderRecords';
import { orderIn } from './order';
import { trackOf } from './orderTrack';

const isUnknown = refused('没有找到该订单');
/**
 * Turns the outcome of a change into an answer: a text is the reason for refusal, while undefined
 * means that it went through.
 */
const done = (refusal: string | undefined): Answer => (refusal ? refused(refusal) : { data: true });

type Key = { orderId: string; pin?: string };

/** Answers for an order that the user may see. */
const forOrder =
  <P extends Key>(answer: (order: Order, params: P) => Answer) =>
  (params: P, call: Call): Answer => {
    const order = orderIn(params, call);
    return order ? answer(order, params) : isUnknown;
  };
/**
 * Courier calls name the order in orderNum, so it is renamed here for orderIn. The call is passed
 * on as well, since names and wording depend on its tenant.
 */
const forCourier =
  <P extends { orderNum: string }>(answer: (order: Order, params: P, call: Call) => Answer) =>
  (params: P, call: Call): Answer => {
    const order = orderIn({ orderId: params.orderNum }, call);
    return order ? answer(order, params, call) : isUnknown;
  };

/** Each kind of goods has a calendar of its own. */
function calendarOf(order: Order, kivFactoryFlag?: boolean): OrderCalendar {
  // The kind decides both which days are offered and under which key they are returned. Without an
  // address the days are asked for city 0.
  const kind = deliveryKindIn(order);
  const offered = daysOffered(kind, order.address?.cityId ?? 0);
  // Factory goods get the ship calendar only when the flag is set; without it they fall through to
  // the calendar of large goods below. Both dates are sent as milliseconds, not as text.
  if (kind === 'KivFD' && kivFactoryFlag)
    return {
      shipPromiseTimeInfo: {
        shipCalendarList: offered.map(({ dateStr }) => ({
          shipDate: dayjs(dateStr).valueOf(),
          deliveredDate: dayjs(arrivalFromFactory(dateStr)).valueOf(),
          sendPay: '30',
        })),
      },
    };
  // The batch id is the date with the place of the slot, counted from 1: the second slot of
  // 2025-03-01 becomes 2025-03-01-2. All slots of a day share its reservingDate, and a day without
  // a timeList keeps none.
  const days = offered.map(({ dateStr, week, reservingDate, timeList }) => ({
    dateStr,
    week: Number(week),
    timeList: timeList?.map(({ timeRange }, nth) => ({
      timeRange,
      reservingDate: Number(reservingDate),
      sendpay: '10',
      batchId: `${dateStr}-${nth + 1}`,
    })),
  }));
  // Only kind S uses the small calendar; every other kind that gets here is answered as large
  // goods, with its sendpay beside the list.
  return kind === 'S'
    ? { smallPromiseTimeInfo: { calendarList: days } }
    : { largePromiseTimeInfo: { sendpay: '20', reservedCalendarList: days } };
}

function daysForSample({ locationId }: SampleDaysQuery): SampleDays {
  // The first part of the location is skipped: 1-72-2819 gives city 72 and county 2819. The county
  // decides whether delivery is possible at all, the city which days are offered; a part that is
  // missing counts as 0.
  const [, cityId, countyId] = locationId.split('-').map(Number);
  const supportShip = isReached({ countyId: countyId ?? 0 });
  const days = supportShip ? daysOffered('L', cityId ?? 0) : [];
  return { supportShip, reservedCalendarList: days.map((day) => ({ ...day, week: Number(day.week) })) };
}

function deliverSample(request: SampleDelivery, call: Call): Answer {
  const { orderNo, userPin, addressId, locationId, deliveryDate: day, deliveryTime, shippingAddress } = request;
  // The same pin must find both the order and the address, and a miss of either gives the same
  // refusal.
  const order = orderIn({ orderId: orderNo, pin: userPin }, call);
  const address = addressOf(userPin, addressId);
  if (!order || !address) return isUnknown;
  const time = deliveryTime ?? '';
  // The days are worked out again, so that a day no longer on offer is refused even if the user
  // saw it earlier. daysForSample reads only locationId, so the empty skuList has no effect.
  const { reservedCalendarList } = daysForSample({ locationId, skuList: [] });
  if (!isOffered(reservedCalendarList ?? [], day, time)) return refused(`${day} 已约满，请重新选择时间`);
  const { name, mobile: phone } = address;
  const madeAt = dayjs().format(TIME);
  // Name and phone come from the kept address, but the address text from the request. The number
  // is drawn only here, so a request refused by the checks above uses none up.
  return done(
    arrangeDelivery(order, { number: `YP${nextNumber()}`, madeAt, day, time, name, phone, address: shippingAddress }),
  );
}

/**
 * Hours from the end of the pickup slot to the promised arrival. A slot that ends at 12:00 is
 * promised for 16:00 the same day with express, and for 14:00 the next day with standard. The keys
 * are also the codes that requests send as deliveryType.
 */
const products = { standard: 26, express: 4 } as const;
const isProduct = (code: unknown): code is keyof typeof products => typeof code === 'string' && code in products;

/** So many hours after the courier has left the store. */
const promisedFor = (code: keyof typeof products, pickupEnd: string) =>
  dayjs(pickupEnd).add(products[code], 'hour').format(TIME);

const pickupTimes = [
  ['10:00', '12:00'],
  ['14:00', '16:00'],
  ['18:00', '20:00'],
] as const;

/**
 * Offers today and the three days after it, without slots that have already begun. At 15:00 today
 * has only 18:00 to 20:00 left, and after 18:00 today is dropped, as its list would be empty. The
 * later days keep their slots, so there is a first entry for courierOffer to use.
 */
function pickups(): NonNullable<CourierOffer['pickUpSliceTimes']> {
  return [0, 1, 2, 3].flatMap((offset) => {
    const date = dayjs().add(offset, 'day').format('YYYY-MM-DD');
    const timeList = pickupTimes
      .filter(([start]) => dayjs().isBefore(`${date} ${start}`))
      .map(([startTime, endTime]) => ({ startTime, endTime }));
    return timeList.length ? [{ date, timeList }] : [];
  });
}

const productNames = (isHK: boolean) =>
  isHK ? { standard: '標準速遞', express: '即日速遞' } : { standard: '标准速递', express: '当日速递' };

function productsFor(pickupEnd: string, { tenant }: Call) {
  const names = productNames(tenant === 'T4');
  return (['standard', 'express'] as const).map((code) => ({
    code,
    name: names[code],
    deliveryPromiseTime: promisedFor(code, pickupEnd),
  }));
}

function courierOffer({ receiverInfo }: CourierQuery, call: Call): Answer {
  if (!receiverInfo.fullAddress) return refused('收货地址不完整');
  const pickUpSliceTimes = pickups();
  const [first] = pickUpSliceTimes;
  // The first promise is counted from the earliest slot that can still be chosen. When the user
  // picks another, queryTime works the promises out again from its end.
  const end = `${first?.date} ${first?.timeList?.[0]?.endTime}`;
  const data: CourierOffer = {
    pickUpSliceTimes,
    deliveryProductInfoList: productsFor(end, call),
    applianceType: 1,
    applianceTypeName: call.tenant === 'T4' ? '小型電器' : '小家电',
  };
  return { data };
}

function sendCourier(order: Order, request: CourierRequest): Answer {
  const { receiverInfo, pickupStartTime, pickupEndTime, deliveryType } = request;
  if (!pickupStartTime || !pickupEndTime || !isProduct(deliveryType)) return refused('请选择取件时间和配送产品');
  // The start of the slot counts, as in pickups: a slot that began while the form was open is
  // refused.
  if (dayjs().isAfter(pickupStartTime)) return refused('取件时间已过，请重新选择');
  // Start and end arrive as date and time in one text. 2025-03-01 10:00 and 2025-03-01 12:00 are
  // kept as day 2025-03-01 and time 10:00-12:00, a form that courierInfo splits at the hyphen
  // again.
  const [day = '', start = ''] = pickupStartTime.split(' ');
  const [, end = ''] = pickupEndTime.split(' ');
  const { name = '', phone = '', fullAddress } = receiverInfo;
  // The number is padded to eight digits, so 57 becomes SD00000057. The phone may arrive sealed,
  // as masterDetail sends it out; where unseal yields nothing, it is taken as it was sent.
  return done(
    arrangeDelivery(order, {
      number: `SD${String(nextNumber()).padStart(8, '0')}`,
      madeAt: dayjs().format(TIME),
      day,
      time: `${start}-${end}`,
      name,
      phone: unseal('contact', phone) ?? phone,
      address: fullAddress,
      courier: { code: deliveryType, promised: promisedFor(deliveryType, pickupEndTime) },
    }),
  );
}

function courierInfo(order: Order, { tenant }: Call): DeliveryInfo {
  const { arrangement } = order;
  if (!arrangement) return {};
  const isHK = tenant === 'T4';
  // Decides the status, the extra step in the list and the cancel button together, so that the
  // three agree.
  const isGone = isFetched(arrangement);
  const { day, time, madeAt, number, name, phone, address, courier } = arrangement;
  const store = storeById(order.shopId)?.name;
  const made = { desc: isHK ? '已預約，等待速遞員取件' : '已预约，等待速递员取件', operateTime: madeAt };
  // The time of fetching is taken to be the start of the slot: 10:00-12:00 gives 10:00:00 on that
  // day.
  const fetched = {
    desc: isHK ? '速遞員已取件' : '速递员已取件',
    operateTime: `${day} ${time.split('-')[0]}:00`,
    operatorName: isHK ? '陳志明' : '陈志明',
  };
  // The newest step stands first, and the booking itself is always in the list. An arrangement
  // without a courier, such as that of a sample, has no promised time here.
  return {
    logisticsStatusName: !isGone ? '待取件' : isHK ? '運送中' : '配送中',
    deliveryPromiseTime: courier?.promised,
    orderNum: order.id,
    wayBillNum: number,
    receiverName: name,
    receiverPhone: maskedPhone(phone),
    receiverAddress: address,
    logisticsNodeList: [...(isGone ? [fetched] : []), made].map((node) => ({ ...node, operateSiteName: store })),
    cancelBtnShowFlag: !isGone,
  };
}

/** Orders on their way: other days for them, couriers, and where they are. */
export const orderDeliveryFunctions: GatewayFunctions = {
  'app.ordering.order.getEditInfo': forOrder(({ state, address }) => ({
    data: { supportCalendar: state === STATE.PENDING_SHIPMENT && address !== undefined && isReached(address) },
  })),
  'app.ordering.order.getCalendar': forOrder((order, { kivFactoryFlag }: Key & { kivFactoryFlag?: boolean }) => ({
    data: calendarOf(order, kivFactoryFlag),
  })),
  'app.ordering.order.getTrackInfo': ({ orderId, userPin }: { orderId: string; userPin: string }, call) => {
    // This call carries the pin as userPin, so it looks the order up itself instead of going
    // through forOrder.
    const order = orderIn({ orderId, pin: userPin }, call);
    return order ? { data: trackOf(order) } : isUnknown;
  },
  'app.ordering.prototype.getDistribution': (query: SampleDaysQuery) => ({ data: daysForSample(query) }),
  'app.ordering.prototype.createDistribution': deliverSample,
  'app.ordering.delivery.queryCapability': forCourier((_, query: CourierQuery, call) => courierOffer(query, call)),
  'app.ordering.delivery.queryTime': forCourier((_, { pickupEndTime }: CourierTimeQuery, call) => ({
    data: { deliveryProductInfoList: productsFor(pickupEndTime, call) },
  })),
  'app.ordering.delivery.submit': forCourier(sendCourier),
  'app.ordering.delivery.getInfo': forCourier((order, _, call) => ({ data: courierInfo(order, call) })),
  'app.ordering.delivery.cancel': forCourier((order) => done(cancelArrangement(order))),
};
