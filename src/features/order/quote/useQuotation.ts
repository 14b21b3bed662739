import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSteady } from '#/shell/useSteady';
import type { OrderModel } from '../model/orderState';
import type { QuotationDetail } from '../quotationRecords';
import { refreshList, showInList } from './listBelow';
import { pickProduct } from './pickProduct';
import type { ProvisionalOrderDetailProps } from './provisionalOrderProps';

/**
 * The quotation that a detail was opened for, and never another one: the model holds one for all details, so each
 * keeps its own.
 */
export function useQuotation(props: ProvisionalOrderDetailProps, model: OrderModel) {
  const { provisionalOrderId, needReloadId } = props;
  const isOwn = (order: Partial<QuotationDetail>): order is QuotationDetail => order.orderCode === provisionalOrderId;
  const setDetail = (provisionalOrderDetail: Partial<QuotationDetail>) =>
    dispatch({ type: `${model}/setProvisionalOrderDetail` as const, provisionalOrderDetail });
  const held = useSelect((state) => state[model].provisionalOrderDetail);
  const [order, setOrder] = useState<QuotationDetail>();
  const [isLoading, setIsLoading] = useState(true);
  const isStale = useRef(true);
  const isClosed = useRef(false);
  const isOnTop = useIsFocused();
  if (isOwn(held) && held !== order) setOrder(held);

  async function load(): Promise<void> {
    isStale.current = false;
    setIsLoading(true);
    try {
      const entries = await dispatch({
        type: `${model}/getProvisionalOrderDetail` as const,
        payload: { orderCode: provisionalOrderId },
      });
      if (entries) dispatch({ type: `${model}/setProProductArr` as const, proProductArr: pickProduct(entries) });
    } finally {
      setIsLoading(false);
    }
  }

  const reloaded = useRef(needReloadId);
  const comeOnTop = useEffectEvent(() => {
    if (reloaded.current !== needReloadId) isStale.current = true;
    reloaded.current = needReloadId;
    if (isOnTop && (isStale.current || !order)) void load();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs whenever the page comes on top, or is told to load
  useEffect(() => comeOnTop(), [isOnTop, needReloadId]);

  useEffect(() => {
    if (order) showInList(order, model);
  }, [order, model]);

  useRouteClosed(() => {
    isClosed.current = true;
    const { provisionalOrderDetail } = getStore().getState()[model];
    // Another detail may have taken its place.
    if (provisionalOrderDetail.orderCode === undefined || isOwn(provisionalOrderDetail)) {
      setDetail({});
      dispatch({ type: `${model}/setProProductArr` as const, proProductArr: [] });
      dispatch({ type: `${model}/setProShipmentInfoDTOList` as const, proShipmentInfoDTOList: [] });
    }
    refreshList(props, model);
  });

  return {
    order,
    isLoading,
    load,
    isClosed: () => isClosed.current,
    /** Something has happened to the quotation. Whoever has left by now sees it in the list. */
    refresh: useSteady((orderState?: number) => {
      if (isClosed.current) {
        refreshList(props, model);
        return;
      }
      if (order && orderState !== undefined) setDetail({ ...order, orderState });
      if (isOnTop) void load();
      else isStale.current = true;
    }),
    /** Loads it again when the page that has just opened above it closes. */
    expire(): void {
      isStale.current = true;
    },
  };
}
