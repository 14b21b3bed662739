import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KivLog } from '#/shell/log';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { OrderDetailQuerySceneEnum } from '../../enums';
import type { MasterOrderDetail } from '../../records';
import type { MasterOrderDetailProps } from './records';

/**
 * The order that a detail was opened for, and never another one. The model holds one order for all details: each keeps
 * its own and puts it back when it comes on top again.
 */
export function useMasterOrder({ masterOrderId, userPin, queryScene }: MasterOrderDetailProps) {
  const isOwn = (order: Partial<MasterOrderDetail>): order is MasterOrderDetail =>
    order.orderId !== undefined && [String(order.orderId), order.orderIdStr].includes(String(masterOrderId));
  const held = useSelect((state) => state.OrderManage.masterOrderDetail);
  const [kept, setKept] = useState<MasterOrderDetail>();
  const [loadRefresh, setLoadRefresh] = useState(true);
  const isStale = useRef(true);
  const isOnTop = useIsFocused();
  if (isOwn(held) && held !== kept) setKept(held);

  async function queryMasterOrderDetail(): Promise<MasterOrderDetail | undefined> {
    isStale.current = false;
    setLoadRefresh(true);
    let loaded: MasterOrderDetail | undefined;
    try {
      await dispatch({
        type: 'OrderManage/getMasterOrderDetail',
        params: {
          orderId: masterOrderId,
          pin: userPin ?? kept?.pin,
          distributeInstallQueryFlag: true,
          queryServiceProductsRelation: 1,
          queryScene: queryScene ?? OrderDetailQuerySceneEnum.COMMON,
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
    if (isStale.current || !kept) void queryMasterOrderDetail();
    else if (!isOwn(getStore().getState().OrderManage.masterOrderDetail))
      dispatch({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail: kept });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs whenever the page comes on top
  useEffect(() => comeOnTop(), [isOnTop]);

  useRouteClosed(() => {
    KivLog.i('退出页面', '正式订单详情页');
    const { masterOrderDetail } = getStore().getState().OrderManage;
    // Another detail may have taken its place.
    if (masterOrderDetail.orderId !== undefined && !isOwn(masterOrderDetail)) return;
    dispatch({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail: {} });
    dispatch({ type: 'OrderManage/setCheckedTabIndex', checkedTabIndex: 1 });
    dispatch({ type: 'OrderManage/setCheckedMainSku', checkedMainSku: null });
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
  };
}
