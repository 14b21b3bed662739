import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import type { MasterOrderDetail } from '../orderRecords';

/** Shows the services on offer for the goods of an order. */
export function toExtendeWarrantyServiceCenter(order: MasterOrderDetail, queryScene?: number): void {
  // The service center and the pages above it look there for the order, whichever detail opens them.
  if (getStore().getState().OrderManage.masterOrderDetail !== order)
    dispatch({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail: order });
  Actions.push({ routeName: 'ExtendeWarrantyServiceCenter', props: { queryScene } });
}
