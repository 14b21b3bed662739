import { openPage } from '#/features/product/detail/openPage';
import { Actions } from '#/shell/Actions';
import { authorizedScenes, authorizeOrderCustomer } from '../authorizeOrderCustomer';
import type { MasterOrderDetail } from '../orderRecords';
import { getDistributeDetailConfigByTenant } from '../orderTenant';

interface Opened {
  /** One of `OrderDetailQuerySceneEnum`. */
  queryScene?: number;
  /** Loads what the opener shows once more. */
  refresh: () => void;
}

/** Has a display sample brought: by courier, or on a day that its customer agrees to. */
export function toPrototypeDistribute(order: MasterOrderDetail, { queryScene, refresh }: Opened): void {
  if (getDistributeDetailConfigByTenant().canViewDistributeDetail) {
    openPage('OrderDistribute', { orderDetail: order, refreshCallBack: refresh });
    return;
  }
  authorizeOrderCustomer(order.pin, authorizedScenes.sampleDelivery, () =>
    Actions.replace({
      routeName: 'OrderPrototypeDistribute',
      props: { masterOrderDetail: order, queryScene, refreshCallBack: refresh },
    }),
  );
}

/** Shows the delivery of a sample that has been asked for. */
export function toPrototypeDistributeInfo(order: MasterOrderDetail, { queryScene, refresh }: Opened): void {
  if (getDistributeDetailConfigByTenant().canViewDistributeDetail)
    openPage('OrderDistributeDetail', { orderDetail: order, refreshCallBack: refresh });
  else openPage('OrderPrototypeDistribute', { prototypeDistributeInfo: order.prototypeDistributeInfo, queryScene });
}
