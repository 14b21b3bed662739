import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { ChildOrder, MasterOrderDetail } from '../orderRecords';
import type { QuotationEntry } from '../quotationRecords';
import { ask } from './ask';
import type { MasterDetailQuery } from './orderService';
import * as service from './orderService';
import type { OrderModel } from './orderState';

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
  hasMask = true,
): Promise<void> {
  const call = () => service.getMasterOrderDetail(params);
  const answer = await (hasMask ? KivLoading.during(call) : call());
  if (!isNewest()) return;
  if (!answer.success) return sayFailure(answer);
  keep(answer.data ?? {});
  callBack?.(answer);
}

export const masterDetail =
  (model: OrderModel) =>
  (load: DetailLoad, tools: Effects): Promise<void> =>
    loadDetail(
      load,
      ask('masterOrderDetail', tools, model),
      (masterOrderDetail) => tools.put({ type: `${model}/setMasterOrderDetail` as const, masterOrderDetail }),
      model === 'OrderManage',
    );
export const getMasterOrderDetail = masterDetail('OrderManage');

export const getExtendeWarrantyOrderDetail = (load: DetailLoad, tools: Effects): Promise<void> =>
  loadDetail(load, ask('extendeWarrantyOrderDetail', tools), (extendeWarrantyOrderDetail) =>
    tools.put({ type: 'OrderManage/setExtendeWarrantyOrderDetail', extendeWarrantyOrderDetail }),
  );

/** Gives the entries of the cart that the quotation was made of. */
export const quotationDetail =
  (model: OrderModel) =>
  async (
    { payload }: { payload: { orderCode: string } },
    tools: Effects,
  ): Promise<readonly QuotationEntry[] | undefined> => {
    const isNewest = ask('provisionalOrderDetail', tools, model);
    const answer = await KivLoading.during(() => service.getProvisionalOrderDetail(payload));
    if (!isNewest()) return undefined;
    if (!answer.success) {
      sayFailure(answer);
      return undefined;
    }
    const detail = answer.data;
    const proShipmentInfoDTOList = detail?.provisionalOrderShipmentInfoDTOList ?? [];
    tools.put({ type: `${model}/setProvisionalOrderDetail` as const, provisionalOrderDetail: detail ?? {} });
    tools.put({ type: `${model}/setProShipmentInfoDTOList` as const, proShipmentInfoDTOList });
    return detail?.provisionalCartProductDTOList ?? undefined;
  };
export const getProvisionalOrderDetail = quotationDetail('OrderManage');

/** The orders that a cancellation takes along; none when they can't be found. */
export async function queryChildOrderInfo({
  params,
}: {
  params: { orderId: string; sceneType: number };
}): Promise<readonly ChildOrder[]> {
  const { success, data } = await service.queryChildOrderInfo(params);
  return (success && data) || [];
}
