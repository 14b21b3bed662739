/*
 * Serves the deposits that customers leave for goods: it files them, lists them and shows them or
 * their refunds one by one. Deposits come from the data module and leave through `shown`, which
 * masks names and phone numbers and words the state. Lists go through one shared search that
 * filters by tenant, turns documents into rows and cuts out a page. A single deposit or refund is
 * checked against the caller's tenant before it is shown.
 */
import type { DepositRefund, DepositToSave, Deposit as ShownDeposit } from '#/features/deposit/daily/depositRecords';
import { isCount, isSum } from '../core/amounts';
import { pageFrom0 } from '../core/pageFrom';
import { seal } from '../core/sealed';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { customerOf, isInName, isWalkIn, maskedName, maskedPhone } from '../customer/data/customers';
import { goodsBySku } from '../product/data/goods';
import { staffByPin } from '../session/data/staff';
import { workplaceOf } from '../session/data/workplaces';
import {
  allDeposits,
  DEPOSIT,
  type Deposit,
  depositByNumber,
  depositByRefund,
  depositStateOf,
  fileDeposit,
  REFUND,
  refundStateOf,
} from './data/deposits';

const stateNames: Readonly<Record<number, string>> = {
  [DEPOSIT.cancelled]: '已取消',
  [DEPOSIT.unpaid]: '待支付',
  [DEPOSIT.unused]: '未使用',
  [DEPOSIT.used]: '已用完',
  [DEPOSIT.partlyUsed]: '部分使用',
  [DEPOSIT.refundAsked]: '退款待审批',
  [DEPOSIT.refundGranted]: '待退款',
  [DEPOSIT.refunded]: '已退款',
};
export const refundStateNames: Readonly<Record<number, string>> = {
  [REFUND.asked]: '待审批',
  [REFUND.refused]: '申请关闭',
  [REFUND.granted]: '待退款',
  [REFUND.done]: '已退款',
};

/**
 * The readable name and phone are masked, while the full ones go along sealed. Sums become text
 * with two decimals.
 */
function shown(deposit: Deposit): ShownDeposit {
  const { depositNum, customerPin, customerName, customerPhone, amount, spent } = deposit;
  const statusCode = depositStateOf(deposit);
  // Only in these states is there a sum left to spend: 1000 with 400 spent shows 600.00. In all
  // others, a waiting refund included, the field stays empty instead of showing a sum that can't
  // be used.
  const isUsable = statusCode === DEPOSIT.unused || statusCode === DEPOSIT.partlyUsed;
  return {
    id: depositNum,
    depositNum,
    customerPin,
    customerName: maskedName(customerName),
    customerPhone: maskedPhone(customerPhone),
    customerNameEncrypt: seal('contact', customerName),
    customerPhoneEncrypt: seal('contact', customerPhone),
    totalAmount: amount.toFixed(2),
    availableAmount: isUsable ? (amount - spent).toFixed(2) : undefined,
    depositProductList: deposit.goods,
    statusCode,
    statusName: stateNames[statusCode],
    createTime: deposit.createTime,
    payTime: deposit.payTime,
    remark: deposit.remark,
    salesmanName: staffByPin(deposit.staffPin)?.name,
  };
}

/**
 * Gives a list of one or none, so that `pageOfDocuments` drops the deposits without a refund by
 * itself.
 */
function shownRefund(deposit: Deposit): DepositRefund[] {
  const { refund, depositNum, amount } = deposit;
  const statusCode = refundStateOf(deposit);
  if (!refund || !statusCode) return [];
  const { refundNum, askedAt: createTime, reason: refundReason } = refund;
  const statusName = refundStateNames[statusCode];
  const refundAmount = amount.toFixed(2);
  // The customer's fields move up to the refund's row, and what remains becomes its detail. The
  // detail keeps the deposit's own `statusCode`, apart from the refund's.
  const { customerPin, customerNameEncrypt, customerPhoneEncrypt, ...depositDetail } = shown(deposit);
  const of = { depositNum, customerPin, customerNameEncrypt, customerPhoneEncrypt, depositDetail };
  return [{ id: refundNum, refundNum, ...of, statusCode, statusName, refundAmount, refundReason, createTime }];
}

/**
 * Every field is optional, and an empty one doesn't narrow the search.
 */
interface DocumentQuery {
  page?: number;
  size?: number;
  storeIds?: ReadonlyArray<number | string>;
  searchKeyWord?: string;
  customerName?: string;
  status?: ReadonlyArray<number | string>;
  createStartDate?: string;
  createEndDate?: string;
  customerPhone?: string;
}

/**
 * The least a document must have to be searched, so that deposits and prepayments can share one
 * search.
 */
type PaidAhead = Pick<Deposit, 'tenant' | 'shopId' | 'customerPin' | 'customerName' | 'customerPhone' | 'createTime'>;

/** A page of what fits, out of the tenant's deposits or prepayments. */
export function pageOfDocuments<D extends PaidAhead, T extends { statusCode?: number }>(
  search: DocumentQuery,
  { tenant }: Call,
  documents: readonly D[],
  rowsOf: (document: D) => readonly T[],
): Answer {
  // Pages count from 0.
  const { page = 0, size = 20, storeIds = [], searchKeyWord, customerName, status = [], customerPhone } = search;
  // The search word wins over the customer's name when both are sent.
  const word = searchKeyWord || customerName || '';
  // Stores and states may come as text, but are compared with numbers.
  const stores = storeIds.map(Number);
  const states = status.map(Number);
  // Dates are compared as text over their first ten characters, both ends included. Without an
  // end, '9' stands above any year that begins with a smaller digit. States are filtered after
  // `rowsOf`, because they are worked out there and a document may give several rows.
  const found = documents
    .filter(
      (one) =>
        one.tenant === tenant &&
        (!stores.length || stores.includes(one.shopId)) &&
        isInName(one, word) &&
        one.customerPhone.includes(customerPhone ?? '') &&
        one.createTime.slice(0, 10) >= (search.createStartDate ?? '') &&
        one.createTime.slice(0, 10) <= (search.createEndDate ?? '9'),
    )
    .flatMap(rowsOf)
    .filter(({ statusCode = 0 }) => !states.length || states.includes(statusCode));
  return { data: pageFrom0(found, page, size) };
}

/**
 * Also the answer for a deposit of another tenant, so the caller can't tell that it exists.
 */
const unknown: Answer = { success: false, code: '404', message: '没有找到该订金单' };

/** Money that customers leave for goods. */
export const depositFunctions: GatewayFunctions = {
  'app.dailyDeposite.saveDeposit'(form: DepositToSave, { pin = '', tenant }) {
    const { customerPin, customerName, customerPhone, totalAmount, productList, remark, formNum, email } = form;
    const customer = customerOf(customerPin);
    const { shopId } = workplaceOf(pin, tenant);
    // A walk-in account is shared by strangers, so a deposit on it would belong to nobody in
    // particular.
    if (!customer || isWalkIn(customerPin) || !shopId) return { success: false, message: '没有这位顾客' };
    const amount = Number(totalAmount);
    // A missing list is caught before its length is read. The length needs its own check, since
    // `every` is true for an empty list. A quantity left out counts as 1.
    if (!isSum(amount) || !productList?.every(({ skuQuantity = 1 }) => isCount(skuQuantity)) || !productList.length)
      return { success: false, message: '请核对订金金额和商品' };
    // Passes the form's number on, by which a form sent twice is recognised. Name and phone are
    // kept as typed in, while the area code falls back to the customer's own.
    const { depositNum } = fileDeposit({
      formNum,
      tenant,
      shopId,
      staffPin: pin,
      customerPin,
      customerName,
      customerPhone,
      email,
      amount,
      remark,
      areaCode: form.areaCode ?? customer.areaCode,
      goods: productList.map(({ skuCode, skuName = '', skuImage = '', skuQuantity = 1 }) => ({
        skuCode,
        // It comes in the language of whoever asks.
        skuName: goodsBySku(skuCode)?.name ?? skuName,
        skuImage,
        skuQuantity: Number(skuQuantity),
      })),
    });
    return { data: { depositNum } };
  },
  'app.dailyDeposite.queryDepositPage': (search: DocumentQuery, call) =>
    pageOfDocuments(search, call, allDeposits(), (deposit) => [shown(deposit)]),
  'app.dailyDeposite.getDepositDetail'({ depositNum }: { depositNum: string }, { tenant }) {
    const deposit = depositByNumber(depositNum);
    return deposit?.tenant === tenant ? { data: shown(deposit) } : unknown;
  },
  'app.dailyDepositeR.queryDepositRPage': (search: DocumentQuery, call) =>
    pageOfDocuments(search, call, allDeposits(), shownRefund),
  'app.dailyDepositeR.getDepositRDetail'({ refundNum }: { refundNum: string }, { tenant }) {
    const deposit = depositByRefund(refundNum);
    // A deposit has one refund at most, so the first row is the whole answer.
    return deposit?.tenant === tenant ? { data: shownRefund(deposit)[0] } : unknown;
  },
};
