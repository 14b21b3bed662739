/*
 * Reports what the calling staff member has sold, in two groups of calls. The `app.ep` calls split
 * sales by kind, all or handed out in the store, while the `app.epf` calls split them by role,
 * seller or bringer. Apart from the order list, which reads orders directly, they work on
 * bookings, where a cancelled order appears once above and once below zero. Times are strings that
 * begin with the date, so a month or day is picked out by prefix.
 */
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import type {
  MonthRecord,
  OrderPage,
  PerformanceOrder,
  RankedStaff,
} from '#/features/results/performance/performanceService';
import type { OrderLine, SalesDay, SalesMonth } from '#/features/results/performance/salesService';
import { pageFrom0 } from '../core/pageFrom';
import type { Call, GatewayFunctions } from '../core/types';
import { type Order, paidFor, SHIPPED } from '../order/data/orderRecords';
import { goodsBySku, PICTURES } from '../product/data/goods';
import { storeById } from '../session/data/company';
import { staff } from '../session/data/staff';
import { workplaceOf } from '../session/data/workplaces';
import {
  type Booking,
  bookings,
  countsForStaff,
  isOfKind,
  type Kind,
  monthOf,
  ownOrders,
  type RoleCode,
  rolesOf,
  type Seller,
  sumsOf,
} from './data/performance';

/**
 * Number(null) is 0, so null counts as gmv, whereas undefined becomes NaN and falls to pos.
 */
const kindOf = (type: unknown): Kind => (Number(type) === 0 ? 'gmv' : 'pos');

/** Everybody gets their own figures, whomever the call names. */
const sellerOf = ({ pin = '', tenant }: Call): Seller => ({ pin, shopId: workplaceOf(pin, tenant).shopId });

/**
 * States missing from this table are shown as paid by orderRow.
 */
const states: Readonly<Partial<Record<number, string>>> = {
  [STATE.PENDING_PAYMENT]: '待支付',
  [STATE.CANCELLING]: '取消中',
  [STATE.CANCELLED]: '已取消',
  [SHIPPED]: '已发货',
  [STATE.COMPLETED]: '已完成',
};

function orderRow(order: Order): PerformanceOrder {
  // The first line stands for the whole order in picture, name and quantity, while the amount
  // covers the order. Without lines the product fields stay undefined.
  const [line] = order.lines;
  return {
    orderNum: order.id,
    orderStatus: states[order.state] ?? '已支付',
    orderTime: order.createTime,
    orderAmount: paidFor(order),
    skuImages: line?.picture && PICTURES + line.picture,
    skuId: line?.skuId,
    skuName: line?.name,
    skuQuantity: line?.num,
    orderChannelName: order.kind === 'sample' ? '样机销售' : '门店开单',
    performanceFlag: countsForStaff(order),
  };
}

const PAGE = 10;

function lineRow({ order, line, amount, at }: Booking): OrderLine {
  // The sign is what tells the two bookings of a cancelled line apart. They share order and line,
  // so the id needs the " back" suffix to stay unique.
  const isBack = amount < 0;
  return {
    id: `${order.id} ${line.uuid}${isBack ? ' back' : ''}`,
    orderId: order.id,
    orderType: isBack ? 1 : 0,
    orderTypeDesc: isBack ? '逆向单' : '正向单',
    businessSelfFlagDesc: line.merchant ? '第三方' : '自营',
    shopTypeName: order.bStoreId ? '专卖店' : '直营店',
    skuId: line.skuId,
    skuName: line.name,
    saleNum: line.num,
    brandName: goodsBySku(line.skuId)?.brand,
    amount,
    ...(isBack && { cancelTime: at }),
  };
}

interface RolePeriod {
  month: string;
  tagPerson?: string;
}
function inRole(call: Call, tagPerson?: string) {
  const seller = sellerOf(call);
  const roles = rolesOf(seller);
  // A missing role, or one this person doesn't hold, falls back to '01'. Asking for '02' without
  // being a bringer thus shows own sales, and the returned role says so.
  const role: RoleCode = roles.find((one) => one.tagPerson === tagPerson)?.tagPerson ?? '01';
  return { roles, role, all: bookings(seller, role) };
}

/** Colleagues of the same department, the best first. */
function ranking(call: Call, kind: Kind, month: string): RankedStaff[] {
  const own = storeById(sellerOf(call).shopId)?.divisionCode;
  // Rank is the position after sorting, so equal amounts don't share one: 500, 500 and 300 rank 1,
  // 2 and 3.
  return staff
    .flatMap(({ pin, name, sex, posts }) => {
      // Takes the first matching post only, so nobody is listed twice. Those without a store in
      // the caller's division drop out below.
      const post = posts.find(({ tenantId, role }) => tenantId === call.tenant && role !== 'operations');
      const store = storeById(post?.shopId);
      if (!store || store.divisionCode !== own) return [];
      const { saleAmount, completionRate } = monthOf(bookings({ pin, shopId: store.id }), kind, month);
      return { staffCode: pin, staffName: name, sex, storeName: store.name.split(' ')[1], saleAmount, completionRate };
    })
    .sort((a, b) => b.saleAmount - a.saleAmount)
    .map((one, at) => ({ ranking: at + 1, ...one }));
}

/** What staff have sold, by month, day and order. */
export const performanceFunctions: GatewayFunctions = {
  'app.ep.performance.month'({ type, month }, call) {
    const data: MonthRecord = monthOf(bookings(sellerOf(call)), kindOf(type), month);
    return { data };
  },
  'app.ep.performance.day'({ type, day }, call) {
    // The sum is net: money returned on this day lowers it, even if the sale was on an earlier
    // day.
    const all = bookings(sellerOf(call)).filter(({ order, at }) => at.startsWith(day) && isOfKind(order, kindOf(type)));
    return { data: { saleAmount: sumsOf(all).performance } };
  },
  'app.ep.performance.orders'({ type, startDate, endDate, page }, call) {
    const isAsked = (order: Order) => {
      // Unpaid orders go by their creation day. The time is cut off because "… 09:00:00" sorts
      // after the bare date, which would lose the orders of endDate itself.
      const day = (order.payTime ?? order.createTime).slice(0, 10);
      return day >= startDate && day <= endDate && (type === null || isOfKind(order, kindOf(type)));
    };
    // Reads orders rather than bookings, so unpaid and company orders are listed too;
    // performanceFlag tells whether each one counts.
    const all = ownOrders(sellerOf(call)).filter(isAsked);
    const { content, last } = pageFrom0(all, page, PAGE);
    return { data: { content: content.map(orderRow), last } satisfies OrderPage };
  },
  'app.ep.performance.rank': ({ type, month }, call) => ({ data: ranking(call, kindOf(type), month) }),

  'app.epf.getStaffMonthGroupHttp'({ month, tagPerson }: RolePeriod, call) {
    const { roles, role, all } = inRole(call, tagPerson);
    const inMonth = all.filter(({ at }) => at.startsWith(month));
    const sold = inMonth.filter(({ amount }) => amount > 0);
    // There is a booking for each paid line, so an order with three lines must be reduced to one
    // id here.
    const orderCount = new Set(sold.map(({ order }) => order.id)).size;
    const sums = sumsOf(inMonth);
    // The average uses sales before returns, rounded to cents: 1000 over 3 orders gives 333.33.
    // With no orders it is 0 instead of NaN.
    const data: SalesMonth = {
      tagPersonList: roles,
      tagPerson: role,
      ...sums,
      orderCount,
      goodsCount: sold.reduce((sum, { line }) => sum + line.num, 0),
      averageAmount: orderCount ? Math.round((sums.normalAmount * 100) / orderCount) / 100 : 0,
    };
    return { data };
  },
  'app.epf.getStaffDayGroupHttp'({ month, tagPerson }: RolePeriod, call) {
    const all = inRole(call, tagPerson).all.filter(({ at }) => at.startsWith(month));
    // Bookings arrive newest first and a Set keeps insertion order, so the days come out newest
    // first as well. Days without bookings are absent.
    const days = new Set(all.map(({ at }) => at.slice(0, 10)));
    const data: SalesDay[] = [...days].map((businessDate) => ({
      businessDate,
      ...sumsOf(all.filter(({ at }) => at.startsWith(businessDate))),
    }));
    return { data };
  },
  'app.epf.getStaffDayGroupDetailHttp'({ businessDate, tagPerson }, call) {
    const { all } = inRole(call, tagPerson);
    return { data: all.filter(({ at }) => at.startsWith(businessDate)).map(lineRow) };
  },
};
