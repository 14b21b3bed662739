/*
 * Answers the gateway's calls about money paid ahead under an activity: finding an activity,
 * making and cancelling a prepayment, and asking for a refund of a single item. The records and
 * their states live in the data modules; here calls are checked against them and rows are built
 * for display, with states worked out at each reading. A refund only begins here, because asking
 * for one also files an application that has to be decided elsewhere. Records of another tenant
 * are answered as if they didn't exist, and the two document pages are further limited to the
 * caller's own store.
 */
import dayjs from 'dayjs';
import type {
  PrestoreActivity as ActivityRow,
  PrestoreActivityDetail,
  PrestoreToMake,
  Prestore as ShownPrestore,
  PrestoreRefund as ShownRefund,
} from '#/features/deposit/prestore/prestoreRecords';
import { fileApplication } from '../approvals/data/approvals';
import { isCount } from '../core/amounts';
import { pageFrom0 } from '../core/pageFrom';
import { seal } from '../core/sealed';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { customerOf, isWalkIn, maskedName, maskedPhone } from '../customer/data/customers';
import { groups } from '../product/data/goodsKinds';
import { staffByPin } from '../session/data/staff';
import { workplaceOf } from '../session/data/workplaces';
import { REFUND, refundStateOf } from './data/deposits';
import { type PrestoreActivity, type PrestoreGrade, prestoreActivities, storesOf } from './data/prestoreActivities';
import {
  allPrestores,
  askForRefund,
  cancelPrestore,
  filePrestore,
  ITEM,
  itemStateOf,
  PRESTORE,
  prestoreByNumber,
  prestoreStateOf,
  sumOf,
} from './data/prestores';
import { applicationForPrestore, type Prestore, refundReasons } from './data/prestoresBegun';
import { pageOfDocuments, refundStateNames } from './deposit';

const stateNames: Readonly<Record<number, string>> = {
  [PRESTORE.cancelled]: '已取消',
  [PRESTORE.unpaid]: '待支付',
  [PRESTORE.unused]: '未使用',
  [PRESTORE.partlyUsed]: '部分使用',
  [PRESTORE.used]: '已用完',
  [PRESTORE.refunded]: '全部退款',
};
const itemStateNames: Readonly<Record<number, string>> = {
  [ITEM.unused]: '未使用',
  [ITEM.used]: '已使用',
  [ITEM.refundAsked]: '退款待审批',
  [ITEM.refundGranted]: '待退款',
  [ITEM.refunded]: '已退款',
};

/**
 * The spread comes first, so the name given here for a refusal wins over the shared one.
 */
const refundNames: Readonly<Record<number, string>> = { ...refundStateNames, [REFUND.refused]: '已驳回' };

/**
 * The position is the rank, and obstacleOf compares positions, so reordering this list changes who
 * may take which grade.
 */
const levels = ['plain', 'silver', 'gold'];
const levelNames = { plain: '注册', silver: '银卡', gold: '金卡', company: '企业' };

/** Why the customer can't take a grade, or nothing. */
function obstacleOf({ level }: PrestoreGrade, customerCode?: string): string | undefined {
  // Without a customer there is nothing to check, which lets an activity be shown before anyone is
  // chosen. Whoever must have a customer can't pass an empty code here.
  if (!customerCode) return undefined;
  const customer = customerOf(customerCode);
  if (!customer || isWalkIn(customerCode)) return '没有这位顾客';
  // A grade without a level is open to every known customer except walk-ins. Otherwise ranks
  // decide: silver is 1 and gold is 2, so a silver customer can't take a gold grade, while a gold
  // one may take a silver grade.
  const isEnough = !level || levels.indexOf(customer.level) >= levels.indexOf(level);
  return isEnough ? undefined : `该档位仅限${levelNames[level]}会员`;
}

/**
 * Amounts leave as text with two decimals, so a pay of 100 is shown as 100.00. These are the
 * amounts of one item, not of the whole prepayment.
 */
const amountsOf = ({ pay, worth, quota }: PrestoreGrade) => ({
  depositAmount: pay.toFixed(2),
  couponAmount: worth.toFixed(2),
  quota: quota.toFixed(2),
});

const rowOf = ({ code, name, startDate, endDate }: PrestoreActivity): ActivityRow => ({
  id: code,
  code,
  name,
  startDate,
  endDate,
});

function activityFor(activity: PrestoreActivity, customerCode?: string): PrestoreActivityDetail {
  // An activity without kinds covers all groups, so each group's name is listed; with kinds, only
  // groups whose id is among them are.
  const { grades, kinds, sources } = activity;
  return {
    ...rowOf(activity),
    gradeList: grades.map((grade) => {
      // The message is also the flag: no message means that the customer may take the grade.
      const resultMsg = obstacleOf(grade, customerCode);
      return { id: grade.id, ...amountsOf(grade), singleLimit: grade.limit, checkFlag: !resultMsg, resultMsg };
    }),
    activitySourceList: sources,
    storeNameList: storesOf(activity),
    categoryNameList: Object.entries(groups).flatMap(([id, { name }]) => (!kinds || kinds.includes(id) ? name : [])),
  };
}

/**
 * Name and phone each go out in two forms, one masked and one through seal; the strings as stored
 * are not among the fields.
 */
const customerFieldsOf = ({ customerPin, customerName, customerPhone }: Prestore) => ({
  customerCode: customerPin,
  customerName: maskedName(customerName),
  customerPhone: maskedPhone(customerPhone),
  customerNameEncrypt: seal('contact', customerName),
  customerPhoneEncrypt: seal('contact', customerPhone),
});

/**
 * The list of items stays empty until there is a payTime, although the total quantity is already
 * given for an unpaid prepayment.
 */
function shown(prestore: Prestore): ShownPrestore {
  const { depositNum, grade, items, activity, createTime, payTime, source } = prestore;
  const statusCode = prestoreStateOf(prestore);
  return {
    ...customerFieldsOf(prestore),
    ...amountsOf(grade),
    depositNum,
    createTime,
    payTime,
    statusCode,
    activitySource: source,
    activityName: activity.name,
    totalQuantity: items.length,
    totalAmount: sumOf(prestore).toFixed(2),
    statusName: stateNames[statusCode],
    salesmanName: staffByPin(prestore.staffPin)?.name,
    depositDetailList: payTime
      ? items.map((item) => {
          const state = itemStateOf(item);
          const refundFlag = state === ITEM.unused;
          // A refund number is shown only while the item's state is about a refund, and then it is
          // the last one. An item that is unused or used shows none, even if earlier refunds are
          // on record.
          const refundNum = refundFlag || state === ITEM.used ? undefined : item.refunds?.at(-1)?.refundNum;
          const { detailNum: depositDetailNum } = item;
          return { depositDetailNum, ...amountsOf(grade), statusName: itemStateNames[state], refundFlag, refundNum };
        })
      : [],
  };
}

function shownRefunds(prestore: Prestore): ShownRefund[] {
  const { depositNum, items, grade, activity } = prestore;
  // One row for each refund, not for each item: an item refused once and asked for again gives two
  // rows, the last filed first. Reversing makes a copy, so the stored list keeps its order, on
  // which the lookup of the last refund depends.
  return items.flatMap(({ detailNum, refunds = [] }) =>
    refunds.toReversed().map((refund) => {
      const statusCode = refundStateOf({ refund });
      return {
        ...customerFieldsOf(prestore),
        ...amountsOf(grade),
        depositNum,
        depositDetailNum: detailNum,
        activityName: activity.name,
        statusCode,
        refundNum: refund.refundNum,
        statusName: refundNames[statusCode ?? 0],
        refundAmount: grade.pay.toFixed(2),
        refundReason: refund.reason,
        createTime: refund.askedAt,
      };
    }),
  );
}

interface Query {
  page?: number;
  size?: number;
  searchKeyWord?: string;
  orderStatus?: readonly number[];
  activityCode?: string;
  createTimeStart?: string;
  createTimeEnd?: string;
  customerPhone?: string;
}

/** A page of what fits, out of the prepayments of somebody's store. */
function pageOfStore<T extends { statusCode?: number }>(
  { orderStatus, activityCode, createTimeStart, createTimeEnd, ...query }: Query,
  call: Call,
  rowsOf: (prestore: Prestore) => readonly T[],
): Answer {
  // The store comes from the caller's workplace. As storeIds stands after the spread, nothing in
  // the query can replace it; a caller without a store searches under id 0.
  const { shopId } = workplaceOf(call.pin, call.tenant);
  return pageOfDocuments(
    {
      ...query,
      status: orderStatus,
      createStartDate: createTimeStart,
      createEndDate: createTimeEnd,
      storeIds: [shopId ?? 0],
    },
    call,
    allPrestores().filter(({ activity }) => !activityCode || activity.code === activityCode),
    rowsOf,
  );
}

const unknown: Answer = { success: false, code: '404', message: '没有找到该预存单' };
const isOf =
  ({ tenant }: Call) =>
  (one: { tenant: string }) =>
    one.tenant === tenant;

/** Money that customers pay ahead under an activity. */
export const prestoreFunctions: GatewayFunctions = {
  'app.prestore.activity.page'(search: { page?: number; size?: number; name?: string; startDateType?: number }, call) {
    const { page, size = 20, name = '', startDateType } = search;
    const found = prestoreActivities().filter((activity) => {
      // Type 2 is an activity still to begin, type 1 one that has begun. Without a type, or with
      // 0, both are found, and Number lets the type arrive as text.
      const type = dayjs(activity.startDate).isAfter() ? 2 : 1;
      return isOf(call)(activity) && activity.name.includes(name) && (!startDateType || type === Number(startDateType));
    });
    const { content, totalPages } = pageFrom0(found, page, size);
    return { data: { content: content.map(rowOf), totalPages } };
  },
  'app.prestore.activity.detail'({ code, customerCode }: { code: string; customerCode?: string }, call) {
    const activity = prestoreActivities().find((one) => one.code === code && isOf(call)(one));
    return activity ? { data: activityFor(activity, customerCode) } : { success: false, message: '活动已结束' };
  },

  'app.prestore.deposit.create'(form: PrestoreToMake, call) {
    const { formNum, customerCode, customerName, customerPhone, areaCode, email, activitySource } = form;
    const { pin = '', tenant } = call;
    const { shopId } = workplaceOf(pin, tenant);
    const activity = prestoreActivities().find((one) => one.code === form.activityCode && isOf(call)(one));
    const grade = activity?.grades.find(({ id }) => id === form.gradeId);
    // An activity still to begin can be listed and opened, but not paid into, so its start is
    // checked again here.
    if (!activity || !grade || dayjs(activity.startDate).isAfter()) return { success: false, message: '活动已结束' };
    // An empty customer code would make obstacleOf skip its checks, so a code that should match
    // nobody takes its place and a form without a customer is turned down.
    const obstacle = shopId ? obstacleOf(grade, customerCode || 'nobody') : '没有找到该门店';
    if (obstacle || !shopId) return { success: false, message: obstacle };
    const count = Number(form.totalQuantity);
    // The quantity may arrive as text, hence the conversion above. A grade's own limit is the
    // ceiling, or 200 where it has none.
    if (!isCount(count) || count > (grade.limit ?? 200)) return { success: false, message: '请核对预存数量' };
    // The prepayment keeps the activity's code, name and kinds itself, so its rows and the filter
    // by activity don't need to look the activity up.
    const { code, name, kinds } = activity;
    const { depositNum } = filePrestore(
      {
        formNum,
        tenant,
        shopId,
        staffPin: pin,
        customerPin: customerCode,
        customerName,
        customerPhone,
        email,
        grade,
        areaCode: areaCode || (customerOf(customerCode)?.areaCode ?? ''),
        source: activitySource,
        activity: { code, name, kinds },
      },
      Math.floor(count),
    );
    return { data: { depositNum } };
  },
  'app.prestore.deposit.page': (query: Query, call) => pageOfStore(query, call, (prestore) => [shown(prestore)]),
  'app.prestore.deposit.detail'({ depositNum }: { depositNum: string }, call) {
    const prestore = prestoreByNumber(depositNum);
    return prestore && isOf(call)(prestore) ? { data: shown(prestore) } : unknown;
  },
  'app.prestore.deposit.cancel'({ depositNum }: { depositNum: string }, call) {
    const prestore = prestoreByNumber(depositNum);
    if (!prestore || !isOf(call)(prestore)) return unknown;
    // A refusal to cancel means that the state no longer allows it, for which the caller is told
    // to refresh.
    return cancelPrestore(prestore) ? {} : { success: false, message: '订单状态已变化，请刷新' };
  },

  'app.prestore.refundReason.list': () => ({ data: refundReasons }),
  'app.prestore.depositRefund.create'(
    { depositDetailNum, reasonCode }: { depositDetailNum: string; reasonCode: string },
    call,
  ) {
    // The code must be one of the listed reasons. An unknown one gives no name, and then no refund
    // is asked for and the item stays as it was.
    const reason = refundReasons.find(({ code }) => code === reasonCode)?.name;
    const asked = reason ? askForRefund(depositDetailNum, reason, call.tenant) : undefined;
    if (!asked) return { success: false, message: '该笔预存不能申请退款，请刷新' };
    // The application comes second because it is built from the refund just made; a request that
    // was turned down never reaches the approvers.
    fileApplication(applicationForPrestore(asked.prestore, asked.refund, call.pin));
    return { data: { refundNum: asked.refund.refundNum } };
  },
  'app.prestore.depositRefund.page': (query: Query, call) => pageOfStore(query, call, shownRefunds),
  'app.prestore.depositRefund.detail'({ refundNum }: { refundNum: string }, call) {
    // Refunds are kept inside the items of their prepayment, so the search goes through the rows
    // of the tenant's prepayments, whichever store they belong to.
    const refund = allPrestores()
      .filter(isOf(call))
      .flatMap(shownRefunds)
      .find((one) => one.refundNum === refundNum);
    return refund ? { data: refund } : unknown;
  },
};
