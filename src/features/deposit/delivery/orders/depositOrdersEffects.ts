import { KivLoading } from '#/components/dialog/KivLoading';
import { masterDetail, quotationDetail } from '#/features/order/model/detailEffects';
import { masterOrders, quotations } from '#/features/order/model/listEffects';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import * as service from './depositOrderService';
import type { DepositGate, SaleCheck } from './depositSaleRecords';

export { getPrintReceiptInfo, isAllowPrint } from '#/features/order/model/receiptEffects';

const model = 'DeliveryDedOrderManage';
export const getMasterOrderList = masterOrders(model);
export const getProvisionalOrderList = quotations(model);
export const getMasterOrderDetail = masterDetail(model);
export const getProvisionalOrderDetail = quotationDetail(model);

/** Whether a deposit order can become a sale now, and which orders do. Who asks says why not. */
export async function checkTranslateSaleStatus(
  { payload }: { payload: { orderId: string } },
  { put }: Effects,
): Promise<ServiceResult<SaleCheck>> {
  // Those of another customer must never be taken for them.
  put({ type: 'DeliveryDedOrderManage/setDedSubOrderList', dedSubOrderList: [] });
  const answer = await KivLoading.during(() => service.checkTranslateSaleStatus(payload));
  const { statusValid, childOrderList } = answer.data ?? {};
  if (answer.success && statusValid && childOrderList)
    put({ type: 'DeliveryDedOrderManage/setDedSubOrderList', dedSubOrderList: childOrderList });
  return answer;
}

/** Whether the store has deposits that should be sales by now. */
export const checkOrderNotTransferred = ({
  payload,
}: {
  payload: { shopId?: string | number | null };
}): Promise<ServiceResult<DepositGate>> => KivLoading.during(() => service.checkOrderNotTransferred(payload));
