import { dispatch } from '#/shell/store';
import type { MasterOrderDetail } from '../orderRecords';

/** Loads an order again, for whoever shows it. */
export async function reloadOrder(
  { orderId, pin }: Pick<MasterOrderDetail, 'orderId'> & { pin?: string },
  queryScene?: number,
): Promise<MasterOrderDetail | undefined> {
  let loaded: MasterOrderDetail | undefined;
  await dispatch({
    type: 'OrderManage/getMasterOrderDetail',
    params: { orderId, pin, distributeInstallQueryFlag: true, queryServiceProductsRelation: 1, queryScene },
    callBack({ data }) {
      loaded = data;
    },
  });
  return loaded;
}

/** Whether a delivery that could not be cancelled is gone all the same. */
export async function isCancelled(order: MasterOrderDetail): Promise<boolean> {
  const loaded = await reloadOrder(order);
  return loaded !== undefined && !loaded.prototypeDistributeInfo;
}

/** Whether an order that was refused has a delivery all the same: a colleague's, or our own whose answer got lost. */
export const isArranged = async (order: MasterOrderDetail, queryScene?: number): Promise<boolean> =>
  Boolean((await reloadOrder(order, queryScene))?.prototypeDistributeInfo);
