/*
 * Calls the demo gateway's functions in this process and turns their answers into what a screen is
 * opened with. `ask` is the way to the gateway; `orderWith` searches the orders through it, and
 * `deposit` builds on that search. Ids are mostly looked up when a test runs, so what a maker
 * returns depends on the data the gateway holds then.
 */
import { isConvertible } from '#/features/deposit/delivery/orders/depositOffers';
import type { SaleCheck } from '#/features/deposit/delivery/orders/depositSaleRecords';
import type { MasterOrderPage, QuotationPage } from '#/features/order/model/orderService';
import type { MasterOrderDetail } from '#/features/order/orderRecords';
import { functions } from '../../gateway/core/functions';

/** Who is served. */
export const customer = 'cen_yang';

/** Asks the demo company, as one of its staff. */
export async function ask<T = unknown>(functionId: string, params: object, pin = 'lin_xia'): Promise<{ data: T }> {
  const call = { functionId, pin, tenant: 'F0', language: 'zh_CN' };
  // A round trip through JSON leaves what a real response could carry: undefined fields vanish,
  // and callers get a copy they may change. An unknown function id gives `{}`, so `data` is then
  // undefined in spite of the type.
  return JSON.parse(JSON.stringify((await functions[functionId]?.(params, call)) ?? {}));
}

const page = { pageNum: 1, pageSize: 60, queryScene: 1, superOrderTypeScene: 1, orderStateList: [], shopId: 1001 };
export async function orderWith(
  isIt: (order: MasterOrderDetail) => unknown,
  more: object = {},
): Promise<MasterOrderDetail> {
  // `more` is spread last and wins: `deposit` thus asks for scene 2 instead of 1. Only this one
  // page of up to 60 orders is searched.
  const { data } = await ask<MasterOrderPage>('app.ordering.order.queryOrderForPage', { ...page, ...more });
  for (const { orderId } of data.orderList ?? []) {
    const query = { orderId, queryScene: 1, queryServiceProductsRelation: 1, distributeInstallQueryFlag: true };
    // `isIt` judges the detail, not the entry in the list, so each order tried costs another call,
    // until the first that fits.
    const detail = await ask<MasterOrderDetail>('app.ordering.order.queryOrderDetail', query);
    if (isIt(detail.data)) return detail.data;
  }
  throw new Error('no such order');
}
export const detailOf = ({ orderId, pin }: MasterOrderDetail) => ({
  masterOrderId: orderId,
  userPin: pin,
  queryScene: 1,
});
export async function quotation(superOrderTypeScene = 1) {
  const query = { shopId: 1001, orderState: [1], superOrderTypeScene, pageDTO: { pageNum: 1, pageSize: 9 } };
  const { data } = await ask<QuotationPage>('app.ordering.provisOrder.queryForPage', query);
  return { provisionalOrderId: data.provisionalOrderList?.[0]?.orderCode };
}
export async function deposit() {
  const { orderId } = await orderWith(isConvertible, { superOrderTypeScene: 2 });
  const { data } = await ask<SaleCheck>('app.order.provisional.checkSaleStatus', { orderId });
  return { ...data.childOrderList?.[0] };
}
export async function product() {
  const { data } = await ask<{ list: { skuId: string }[] }>('app.production.product.searchForPage', { shopId: 1001 });
  return { skuId: data.list[0]?.skuId };
}
export async function oldProduct() {
  const query = { page: 0, size: 9, orderStatusList: [30], receiverMobile: '' };
  const { data } = await ask<{ content: { orderNo: string }[] }>('app.tradeIn.order.page', query);
  // Takes the second entry; with fewer than two, `orderNo` is undefined.
  return { orderNo: data.content[1]?.orderNo };
}
export async function prepayment() {
  const code = 'YCF0101';
  const { data: activityDetails } = await ask('app.prestore.activity.detail', { code });
  return { activityDetails, selectLevelItemIndex: 0, code, customerPin: customer };
}
/** The friend with the most sales of a year. */
export const friend = (isCps: boolean) => async () => {
  // Ends on the day that `setDate` in testScreens.tsx makes today.
  const days = { startDate: '2025-03-03', endDate: '2026-03-02' };
  const functionId = isCps ? 'app.qlf.cps.qySalesPage' : 'app.qlf.queryQySalesPage';
  const { data } = await ask<{ content: object[] }>(functionId, days);
  return { isCps, qyInfo: { ...data.content[0], ...days, startDateTxt: '3月3日', endDateTxt: '3月2日' } };
};
