/*
 * Holds the steps behind the buttons of a quotation: tracking, what cancelling and deleting need,
 * the way to its detail, the code for the customer's phone and the approval it waits for. Lists
 * and positions are read from the store at the time of the call, not taken from the row as it was
 * drawn. An `OrderBook` says which model's list is meant, and `salesBook` stands in where the
 * detail is opened without one.
 */
import { handleSampleQrCodeType } from '#/features/customer/auth/codeTypes';
import { toMobileApprovalDetail } from '#/features/miniapp/toMobileApprovalDetail';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { SPM_B, SPM_C } from '#/shell/spm';
import { dispatch, getStore } from '#/shell/store';
import { setProvisionalOrderCancelClick } from '#/shell/tracks/orders';
import type { OrderModel } from '../model/orderState';
import type { QuotationRow } from '../quotationRecords';
import { QUOTATIONS } from './lists';
import { type OrderBook, PAGE_SIZE, salesBook } from './queries';

export const SAMPLE = 2;
const CLEARANCE = 10;

export const shopIdOfUser = () => getStore().getState().Common.userInfo.shopId ?? '';

export const clicked = ({ orderCode, orderType }: QuotationRow) =>
  [
    { shopId: shopIdOfUser(), orderId: orderCode, orderType },
    SPM_B.OrderList,
    SPM_C.OrderList_ProvisionalOperate,
  ] as const;

export const trackQuotationCancel = (order: QuotationRow): void =>
  setProvisionalOrderCancelClick(...clicked(order), t('quotationListCancelClickTracking'));

/** Its place among the rows, which may have moved since it was drawn. */
export const indexOf = ({ orderCode }: QuotationRow, { model }: OrderBook): number =>
  Math.max(
    0,
    getStore()
      .getState()
      [model].provisionalOrderList.findIndex((row) => row.orderCode === orderCode),
  );

/** What cancels and deletes quotations of a model. */
export const quotationEffects = (model: OrderModel) =>
  model === 'BilledProduct'
    ? ({ cancel: 'BilledProduct/cancelProOrder', delete: 'BilledProduct/deleteBaoJiaOrder' } as const)
    : ({ cancel: 'OrderManage/CancelBaoJiaOrder', delete: 'OrderManage/DeleteBaoJiaOrder' } as const);

/** What cancelling and deleting tell the model, so that it can load the list again from there. */
export const operationOn = (order: QuotationRow, book: OrderBook) => {
  // List and index come from the same model, so that `index` points into `nowAllOrders`. `indexOf`
  // gives 0 instead of -1 for a quotation that the list no longer holds.
  const { provisionalOrderList, orderDefaultStatus } = getStore().getState()[book.model];
  return {
    orderId: order.orderCode,
    externalOrderCode: book.externalOrderCode,
    index: indexOf(order, book),
    nowAllOrders: provisionalOrderList,
    pageSize: PAGE_SIZE,
    orderDefaultStatus,
    shopId: shopIdOfUser(),
  };
};

export const toQuotationDetail = (order: QuotationRow, book = salesBook): void =>
  openPage('ProvisionalOrderDetail', {
    provisionalOrderId: order.orderCode,
    externalOrderCode: book.externalOrderCode,
    index: indexOf(order, book),
    pageSize: PAGE_SIZE,
  });

export const firstCode = ({ provisionalOrderSkuList }: QuotationRow) => provisionalOrderSkuList?.[0]?.prototypeCode;

/** Shows a code by which the customer completes the order on a phone. */
export async function showFillInCode(order: QuotationRow, shopId = shopIdOfUser()): Promise<void> {
  // Two order types carry the code of their first product; for others the field is null. JSON
  // keeps a null but leaves out undefined, so the field is missing if such an order has no code.
  const hasCode = order.orderType === SAMPLE || order.orderType === CLEARANCE;
  const content = JSON.stringify({
    ssChannel: 1,
    ssType: order.orderType,
    customerPin: order.userPin,
    shopId: String(shopId),
    tempBillCode: order.orderCode,
    corvaneStoreId: '',
    sampleCode: hasCode ? firstCode(order) : null,
  });
  const code = { businessTypeCode: '2', content };
  // Not awaited yet, so that number and price below are set without waiting for the code. The
  // await at the end still lets the caller wait for it and learn of a failure.
  const isShown = dispatch({
    type: 'CustomersFilInOrders/createProvisionalMiniQrcode',
    payload: order.orderType === SAMPLE ? handleSampleQrCodeType(code) : code,
    jumpWithoutLock: true,
  });
  dispatch({ type: 'CustomersFilInOrders/setTotalNum', totalNum: order.num ?? '' });
  dispatch({ type: 'CustomersFilInOrders/setTotalPrice', totalPrice: order.price ?? '' });
  await isShown;
}

/** Kinds of approvals that quotations wait for. */
const approvals: readonly unknown[] = [0, 1, 3, 4];

/** The approval that a quotation waits for. */
export function approvalOf(
  order: QuotationRow,
): { instanceId: string; flowKey?: string; routeName?: string } | undefined {
  const [flow] = order.flowInfoList ?? [];
  // A flow settles the matter, even with the result that nothing is waited for. Type 0 is a valid
  // kind, hence the lookup by `includes`; without an id there is still no approval.
  if (flow) {
    const { flowIdStr: instanceId, flowKey, flowType } = flow;
    return instanceId && approvals.includes(flowType) ? { instanceId, flowKey } : undefined;
  }
  // Reached only without a flow. A discount goes before a rebate, and entries without a
  // `processId` are passed over.
  const discount = order.provisionalOrderPromotionInfoDTOList?.find(({ processId }) => processId);
  if (discount?.processId) return { instanceId: discount.processId, routeName: 'ApprovalStraightDown' };
  const rebate = order.provisionalOrderRecouponActivityDTOList?.find(({ processId }) => processId);
  return rebate?.processId ? { instanceId: rebate.processId, routeName: 'ApprovalFullReturn' } : undefined;
}

/** The pages that it leads back to, and how each is told the tab to show. */
const tabProps = { OrderList: 'refreshOrderTyeFlag', BilledProduct: 'refreshOrderTypeFlag' } as const;

export function showApproval(order: QuotationRow, routeName: keyof typeof tabProps = 'OrderList'): void {
  const approval = approvalOf(order);
  // The two pages spell the name of the tab differently, so the key is looked up: 'OrderList' gets
  // `refreshOrderTyeFlag: 1`, 'BilledProduct' gets `refreshOrderTypeFlag: 1`. The time makes the
  // reload id a new one for each visit.
  const params = { needReloadId: Date.now(), [tabProps[routeName]]: QUOTATIONS };
  // Without an approval the tap opens nothing.
  if (approval) toMobileApprovalDetail({ ...approval, backInfo: { routeName, params } });
}
