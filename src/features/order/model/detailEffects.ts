import { KivLoading } from '#/components/common/KivLoading';
import { sayFailure } from '#/components/common/sayFailure';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { QuotationEntry } from '../quotationRecords';
import type { ChildOrder, MasterOrderDetail } from '../records';
import { ask } from './ask';
import type { MasterDetailQuery } from './orderService';
import * as service from './orderService';

interface DetailLoad {
  params: MasterDetailQuery;
  /** When the order is there, and no other has been asked for since. */
  callBack?: (answer: ServiceResult<MasterOrderDetail>) => void;
}

/** A failed load leaves the order that was there: whoever shows it looks at its number. */
async function loadDetail(
  { params, callBack }: DetailLoad,
  isNewest: () => boolean,
  keep: (detail: Partial<MasterOrderDetail>) => void,
): Promise<void> {
  const answer = await KivLoading.during(() => service.getMasterOrderDetail(params));
  if (!isNewest()) return;
  if (!answer.success) return sayFailure(answer);
  keep(answer.data ?? {});
  callBack?.(answer);
}

export const getMasterOrderDetail = (load: DetailLoad, tools: Effects): Promise<void> =>
  loadDetail(load, ask('masterOrderDetail', tools), (masterOrderDetail) =>
    tools.put({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail }),
  );

export const getExtendeWarrantyOrderDetail = (load: DetailLoad, tools: Effects): Promise<void> =>
  loadDetail(load, ask('extendeWarrantyOrderDetail', tools), (extendeWarrantyOrderDetail) =>
    tools.put({ type: 'OrderManage/setExtendeWarrantyOrderDetail', extendeWarrantyOrderDetail }),
  );

/** Gives the entries of the cart that the quotation was made of. */
export async function getProvisionalOrderDetail(
  { payload }: { payload: { orderCode: string } },
  tools: Effects,
): Promise<readonly QuotationEntry[] | undefined> {
  const isNewest = ask('provisionalOrderDetail', tools);
  const answer = await KivLoading.during(() => service.getProvisionalOrderDetail(payload));
  if (!isNewest()) return undefined;
  if (!answer.success) {
    sayFailure(answer);
    return undefined;
  }
  const detail = answer.data;
  tools.put({ type: 'OrderManage/setProvisionalOrderDetail', provisionalOrderDetail: detail ?? {} });
  tools.put({
    type: 'OrderManage/setProShipmentInfoDTOList',
    proShipmentInfoDTOList: detail?.provisionalOrderShipmentInfoDTOList ?? [],
  });
  return detail?.provisionalCartProductDTOList ?? undefined;
}

/** The orders that a cancellation takes along; none when they can't be found. */
export async function queryChildOrderInfo({
  params,
}: {
  params: { orderId: string; sceneType: number };
}): Promise<readonly ChildOrder[]> {
  const { success, data } = await service.queryChildOrderInfo(params);
  return (success && data) || [];
}
