/*
 * Answers the trade-in calls of the app: what can be taken in and for how much, which subsidies
 * there are, and the orders of the member of staff who asks. Lists are filtered first, then cut
 * into pages and shaped into rows. Kept orders hold plain phone numbers, so they pass through a
 * shaping function before they leave. Submissions are checked step by step, and the first check
 * that fails gives the refusal; nothing is stored before all have passed.
 */
import type { RenewOrder, RenewOrderDetail, VIZOrder } from '#/features/tradeIn/tradeInRecords';
import type * as service from '#/features/tradeIn/tradeInService';
import { refused } from '../cart/cartAdd';
import { pageFrom0 } from '../core/pageFrom';
import { seal } from '../core/sealed';
import type { Answer, GatewayFunctions } from '../core/types';
import { isCalled } from '../core/words/isCalled';
import { customerOf, isPhone, isWalkIn, maskedPhone } from '../customer/data/customers';
import { classesIn, sizesIn, visitDays } from './data/tradeInClasses';
import { goodsOfOffer, offersIn, recycleActivities } from './data/tradeInOffers';
import {
  completeVIZOrder,
  type KeptRenewal,
  type KeptVIZOrder,
  keepRenewal,
  renewalsOf,
  stateNames,
  vizOrdersOf,
} from './data/tradeInOrders';

/**
 * Takes the parameters from the app's own service function of that name, so a change there shows
 * up here as a type error. Only types are imported, and nothing of the service runs in the
 * gateway.
 */
type Query<F extends keyof typeof service> = (typeof service)[F] extends (params: infer P) => unknown ? P : never;

function answerWith<T>(rows: readonly T[], { page, size }: { page: number; size: number }): Answer {
  const { content, totalPages } = pageFrom0(rows, page, size);
  return { data: { content, totalPages } };
}

const rowOf = (order: KeptRenewal): RenewOrder => ({
  orderNo: order.orderNo,
  classificationName: order.classificationName,
  standardName: order.standardName,
  orderStatus: order.orderStatus,
  orderStatusName: stateNames[order.orderStatus],
  recycleModeName: order.appointmentDate ? '上门回收' : '寄件回收',
  maxPrice: order.maxPrice,
  createTime: order.createTime,
  appointmentOrderVerification: order.found ?? null,
});

/**
 * The order of the spreads matters. The kept order brings plain numbers, and the masked ones have
 * to come after it to replace them; the sealed forms stand beside them.
 */
function detailOf(order: KeptRenewal): RenewOrderDetail {
  const { customerMobile = '', receiverMobile } = order;
  return {
    ...order,
    ...rowOf(order),
    receiverMobile: maskedPhone(receiverMobile),
    receiverMobileEncrypt: seal('contact', receiverMobile),
    customerMobile: maskedPhone(customerMobile),
    customerMobileEncrypt: seal('contact', customerMobile),
  };
}

/**
 * Takes out the customer's pin and gives the name of the state in place of its number.
 */
const vizRowOf = ({ customerPin: _, orderStatus, ...order }: KeptVIZOrder): VIZOrder => ({
  ...order,
  orderStatusName: stateNames[orderStatus],
});

/** Who trades something in has to be known. */
const knownCustomer = (pin?: string) => (pin && !isWalkIn(pin) ? customerOf(pin) : undefined);
const noCustomer = refused('请先让顾客授权');

/** What the store takes in for a new product. */
export const tradeInFunctions: GatewayFunctions = {
  'app.tradeIn.class.list': ({ regionCodeApp }: Query<'getClassInfo'>) => ({ data: classesIn(regionCodeApp) }),
  'app.tradeIn.size.list': ({ classCode, regionCode }: Query<'getSizeInfo'>) => ({
    data: sizesIn(regionCode, classCode),
  }),
  'app.tradeIn.visit.calendar': ({ standardCode }: service.VisitQuery) => ({ data: visitDays(standardCode) }),
  'app.tradeIn.activity.list': ({ type, regionCode }: Query<'getActivity'>) => ({
    data: offersIn(Number(type), regionCode),
  }),
  'app.tradeIn.recycleActivity.list': () => ({ data: recycleActivities() }),
  'app.tradeIn.activity.products'({ promoId, searchKey, ...page }: Query<'getActivityProductQuery'>) {
    // A sku has to match in full, a name by isCalled. The search sees only the goods that
    // goodsOfOffer returns, at most 36 of them.
    const found = goodsOfOffer(promoId).filter(({ skuId, name }) => skuId === searchKey || isCalled(name, searchKey));
    return answerWith(
      found.map(({ skuId, name, picture }) => ({ skuId, skuName: name, mainImageUrl: picture })),
      page,
    );
  },
  'app.tradeIn.order.page'(query: Query<'getRenewOrderList'>, { pin }) {
    // Part of a number is enough, and an empty one lets every order through. An empty list of
    // states, however, finds nothing.
    const found = renewalsOf(pin).filter(
      ({ orderStatus, receiverMobile }) =>
        query.orderStatusList.includes(orderStatus) && receiverMobile.includes(query.receiverMobile),
    );
    return answerWith(found.map(rowOf), query);
  },
  'app.tradeIn.order.detail'({ orderNo }: Query<'getRenewOrderDetail'>, { pin }) {
    // Looks only among the caller's own orders, so somebody else's number gets the same answer as
    // one that doesn't exist.
    const order = renewalsOf(pin).find((one) => one.orderNo === orderNo);
    return order ? { data: detailOf(order) } : refused('没有找到该订单');
  },
  'app.tradeIn.order.submit'(order: service.RenewOrderRecord, { pin = '' }) {
    const customer = knownCustomer(order.customerPin);
    if (!customer) return noCustomer;
    if (!isPhone('0086', order.receiverMobile)) return refused('手机号格式不正确');
    // Looked up anew for the city of the address. A phone, J07, finds no sizes in 330600, which
    // takes only J01 to J05.
    const size = sizesIn(order.cityRegionCode, order.classificationCode).find(
      ({ code }) => code === order.standardCode,
    );
    // Refuses both a size that wasn't found and a payment type of 0, which marks sizes whose
    // payment isn't settled.
    if (!size?.priceObj?.paymentType) return refused('该地区暂不回收此商品');
    // The names come in the language of whoever asks.
    const { classificationName, name: standardName } = size;
    // The names from the table and the phone of the known customer replace what was sent, so they
    // have to follow the spread.
    keepRenewal(pin, { ...order, classificationName, standardName, customerMobile: customer.phone });
    return {};
  },
  'app.tradeIn.vizOrder.page'(query: Query<'getVIZOrderList'>, { pin }) {
    const found = vizOrdersOf(pin).filter(
      ({ orderStatus, orderNo }) => query.orderStatus.includes(orderStatus) && orderNo.includes(query.orderNo),
    );
    return answerWith(found.map(vizRowOf), query);
  },
  'app.tradeIn.vizOrder.submit'({ orderNo = '', customerPin = '' }: service.VIZOrderRecord, { pin }) {
    const order = vizOrdersOf(pin).find((one) => one.orderNo === orderNo);
    // An order that isn't the caller's and one that already has its customer end here alike.
    if (!order?.customerFlag) return refused('该订单的顾客信息已补全');
    if (!knownCustomer(customerPin)) return noCustomer;
    completeVIZOrder(orderNo, customerPin);
    return {};
  },
};
