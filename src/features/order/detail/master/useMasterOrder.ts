import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import { KivLog } from '#/shell/log';
import { dispatch, getStore, type RootState, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import type { MasterOrderDetail } from '../../orderRecords';
import type { MasterOrderDetailProps } from './masterOrderProps';

/** The places that the model has for open orders. */
const places = {
  masterOrderDetail: {
    held: (state: RootState) => state.OrderManage.masterOrderDetail,
    load: 'OrderManage/getMasterOrderDetail',
    put: (masterOrderDetail: Partial<MasterOrderDetail>) =>
      dispatch({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail }),
  },
  extendeWarrantyOrderDetail: {
    held: (state: RootState) => state.OrderManage.extendeWarrantyOrderDetail,
    load: 'OrderManage/getExtendeWarrantyOrderDetail',
    put: (extendeWarrantyOrderDetail: Partial<MasterOrderDetail>) =>
      dispatch({ type: 'OrderManage/setExtendeWarrantyOrderDetail', extendeWarrantyOrderDetail }),
  },
  deliveryDeposit: {
    held: (state: RootState) => state.DeliveryDedOrderManage.masterOrderDetail,
    load: 'DeliveryDedOrderManage/getMasterOrderDetail',
    put: (masterOrderDetail: Partial<MasterOrderDetail>) =>
      dispatch({ type: 'DeliveryDedOrderManage/setMasterOrderDetail', masterOrderDetail }),
  },
} as const;

/**
 * The order that a detail was opened for, and never another one. The model has one place for all details of a kind:
 * each keeps its own order and puts it back when it comes on top again.
 */
export function useMasterOrder(
  { masterOrderId, userPin, queryScene, needReloadId }: MasterOrderDetailProps,
  place: keyof typeof places = 'masterOrderDetail',
) {
  const isOwn = (order: Partial<MasterOrderDetail>): order is MasterOrderDetail =>
    order.orderId !== undefined && [String(order.orderId), order.orderIdStr].includes(String(masterOrderId));
  const sale = useSale();
  const held = useSelect(places[place].held);
  const [kept, setKept] = useState<MasterOrderDetail>();
  const [loadRefresh, setLoadRefresh] = useState(true);
  const isStale = useRef(true);
  const reloadId = useRef(needReloadId);
  const isOnTop = useIsFocused();
  if (isOwn(held) && held !== kept) setKept(held);

  function putBack(): void {
    if (kept && !isOwn(places[place].held(getStore().getState()))) places[place].put(kept);
  }

  async function queryMasterOrderDetail(): Promise<MasterOrderDetail | undefined> {
    const { shopId } = getStore().getState().Common.userInfo;
    // Not once the question is asked, which it would end: this page may come on top only now.
    putBack();
    isStale.current = false;
    setLoadRefresh(true);
    let loaded: MasterOrderDetail | undefined;
    try {
      await dispatch({
        type: places[place].load,
        params: {
          orderId: masterOrderId,
          pin: userPin ?? kept?.pin,
          distributeInstallQueryFlag: true,
          // Deposits take no services.
          ...(place !== 'deliveryDeposit' && { queryServiceProductsRelation: 1 }),
          queryScene: queryScene ?? OrderDetailQuerySceneEnum.COMMON,
          ...(queryScene === OrderDetailQuerySceneEnum.SHOP && { shopId }),
        },
        callBack({ data }) {
          loaded = data;
        },
      });
    } finally {
      setLoadRefresh(false);
    }
    return loaded;
  }

  const comeOnTop = useEffectEvent(() => {
    if (!isOnTop) return;
    const isAsked = reloadId.current !== needReloadId;
    reloadId.current = needReloadId;
    // A moment later: a detail that closes just now empties the place, which would end the question.
    if (isAsked || isStale.current || !kept) void Promise.resolve().then(queryMasterOrderDetail);
    else putBack();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs whenever the page comes on top, or is to load again
  useEffect(() => comeOnTop(), [isOnTop, needReloadId]);

  useRouteClosed(() => {
    const isMaster = place === 'masterOrderDetail';
    if (isMaster) KivLog.i('退出页面', '正式订单详情页');
    const last = places[place].held(getStore().getState());
    // Another detail may have taken its place.
    if (last.orderId !== undefined && !isOwn(last)) return;
    places[place].put({});
    if (!isMaster) return;
    sale.dispatch({ type: 'OrderManage/setCheckedTabIndex', checkedTabIndex: 1 });
    sale.dispatch({ type: 'OrderManage/setCheckedMainSku', checkedMainSku: null });
  });

  return {
    order: isOwn(held) ? held : kept,
    loadRefresh,
    queryMasterOrderDetail,
    /** Something has happened to the order: it loads again, if need be once it is on top. */
    refresh(): void {
      if (isOnTop) void queryMasterOrderDetail();
      else isStale.current = true;
    },
    /** What opens above may change the order: it loads again afterwards. */
    expire(): void {
      isStale.current = true;
    },
  };
}
