/*
 * Holds the state of the page that changes a delivery day, and does its loading and sending.
 * `load` gets the order and hands it through `show` to `getEditInfo`, which goes on to
 * `getCalendar` only when a change is supported; that last step sets the offer and the first
 * selection. Submitting reads the order once more, stops if its promised days have changed, and
 * otherwise sends the request and leaves. The page may close during a wait, so `isClosed` is asked
 * before the steps that would go on.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { isKivFactoryDirectOrder } from '#/features/cart/settle/agingTip';
import { t } from '#/i18n/i18n';
import { notePage } from '#/shell/Actions';
import { useClosePage } from '#/shell/closePage';
import { KivLog } from '#/shell/log';
import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useIsClosed } from '#/shell/useRouteClosed';
import { orderPageBelow, returnToList } from '../../list/orderPages';
import type { Region } from '../../model/orderDeliveryService';
import { isEdited } from '../../model/shippingEdits';
import type { MasterOrderDetail } from '../../orderRecords';
import { reloadOrder } from '../arranged';
import type { DateChoice } from '../OrderDetailExpressDatePopup';
import {
  chosen,
  daysUntil,
  defaultSelection,
  nothing,
  type Offer,
  offerOf,
  type Selection,
  shippingEditOf,
} from './deliverySelection';

export interface ShippingEditProps {
  orderId: string;
  /** The order's customer. */
  pin?: string;
  /** One of `OrderDetailQuerySceneEnum`. */
  queryScene?: number;
  /** "orderList" when it was opened there. */
  fromPage?: string;
}

/**
 * The same address that `shippingEditOf` sends, with 0 for a missing town, so days are asked for
 * the place they are later booked for.
 */
const regionOf = ({ provinceId, cityId, countyId, townId, address }: MasterOrderDetail): Region => ({
  provinceId,
  cityId,
  countyId,
  townId: townId ?? 0,
  addressDetail: address,
});

/** The days that an order has, to see whether a colleague has changed them meanwhile. */
const promisesOf = ({ premiseInfos }: MasterOrderDetail): string =>
  (premiseInfos ?? []).map(({ shipmentDate, shipmentTime }) => `${shipmentDate} ${shipmentTime}`).join();

/** Another delivery day for an order: what is on offer, what is chosen, and the change itself. */
export function useShippingEdit({ orderId, pin, queryScene, fromPage }: ShippingEditProps) {
  // True from the start, so the first drawing shows placeholders and not the error.
  const [isLoading, setLoading] = useState(true);
  const [order, setOrder] = useState<MasterOrderDetail>();
  /** No answer came to whether the order can be changed, and when. */
  const [isUnknown, setUnknown] = useState(false);
  // Undefined until a calendar has been asked for, which keeps the button off.
  const [offer, setOffer] = useState<Offer>();
  const [selection, setSelection] = useState<Selection>(nothing);
  const [showPopupExpressDate, setShowPopupExpressDate] = useState(false);
  /** A change has gone out from here: it may be made, though its answer got lost. */
  const isSent = useRef(false);
  const isClosed = useIsClosed();
  const closePage = useClosePage();
  const alone = useAlone();

  const getMasterOrderDetail = () => reloadOrder({ orderId, pin }, queryScene);
  async function getCalendar(order: MasterOrderDetail): Promise<void> {
    const answer = await dispatch({
      type: 'OrderManage/getCalendar',
      params: {
        orderId: order.orderId,
        pin: order.pin,
        addressDetail: regionOf(order),
        ...(isKivFactoryDirectOrder(order) && { kivFactoryFlag: true }),
      },
    });
    // Undefined means that no answer came, which differs from an answer without days: the first
    // shows the error with a reload, the second says that a change isn't supported.
    setUnknown(answer === undefined);
    const offer = offerOf(answer);
    setOffer(offer);
    setSelection(defaultSelection(offer, order.premiseInfos));
  }
  async function getEditInfo(order: MasterOrderDetail): Promise<void> {
    const params = { orderId: order.orderId, pin: order.pin, address: regionOf(order) };
    const info = await dispatch({ type: 'OrderManage/getEditInfo', params });
    setUnknown(info === undefined);
    // Only a clear true goes on to the calendar.
    if (info?.supportCalendar === true && !isClosed.current) await getCalendar(order);
  }
  // Takes the order as an argument because `setOrder` doesn't change the `order` of the running
  // call. Submitting uses it too, to show the newer order without reading it again.
  async function show(order: MasterOrderDetail | undefined): Promise<void> {
    setOrder(order);
    if (order && !isClosed.current) await getEditInfo(order);
  }
  async function load(): Promise<void> {
    setLoading(true);
    await show(await getMasterOrderDetail());
    // Comes after the whole chain, so the page doesn't say that a change isn't supported while the
    // calendar is on its way.
    setLoading(false);
  }
  const open = useEffectEvent(() => {
    KivLog.i('进入页面', '修改订单页面');
    void load();
  });
  // Runs once when the page opens. `open` is an effect event, so it sees the current props without
  // being a dependency.
  useEffect(() => open(), []);

  /** Where the order was opened from shows its new day. */
  function leave(isOnTop: boolean): void {
    if (isClosed.current) return;
    // When opened from the list, the stored order is emptied; otherwise it is read again, so that
    // the opener gets the new day.
    const isInList = fromPage === 'orderList';
    if (isInList) dispatch({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail: {} });
    else void getMasterOrderDetail();
    if (isInList && isOnTop && orderPageBelow()) returnToList();
    else closePage();
  }
  async function submitShippingInfo(): Promise<void> {
    if (!order || !offer || !selection.dateStr) return;
    // The page may have been left open until the chosen day had passed. Today gives 0 and is
    // allowed.
    if (daysUntil(selection.dateStr) < 0) {
      toast(t('selectTimeData'));
      return;
    }
    const latest = await getMasterOrderDetail();
    // Without a fresh order nothing is sent, since there is no telling whether its days have
    // changed.
    if (!latest || isClosed.current) return;
    const edit = shippingEditOf(order, selection, offer);
    // Different promises mean that someone changed the order, unless an earlier try from here did
    // it and its answer got lost. That holds only if something was sent and `latest` already
    // matches this edit; then it is sent again.
    if (promisesOf(latest) !== promisesOf(order) && !(isSent.current && isEdited(latest, edit))) {
      toast(t('deliveryTimeWasChanged'));
      await show(latest);
      return;
    }
    let isDone = false;
    // Taken before the wait and asked after it, so `leave` knows whether the user has moved on
    // meanwhile.
    const isStillOnTop = notePage();
    // Set before sending: if it waited for the answer, a lost answer would make our own change
    // look like a colleague's.
    isSent.current = true;
    await dispatch({
      type: 'OrderManage/submitShippingInfo',
      params: edit,
      callBack() {
        // Tells `finishCallback` that `leave` has already seen to the order, so it isn't read
        // again there.
        isDone = true;
        leave(isStillOnTop());
      },
      finishCallback() {
        // A colleague may have been faster, or the answer got lost: the page below shows how the order stands.
        if (!isDone && !isClosed.current) void getMasterOrderDetail();
      },
    });
  }

  return {
    order: isUnknown ? undefined : order,
    isLoading,
    load,
    offer,
    selection,
    canClick: offer !== undefined && selection.dateStr !== null,
    submitShippingInfo: () => void alone(submitShippingInfo),
    popup: {
      visible: showPopupExpressDate,
      open: () => setShowPopupExpressDate(true),
      onHide: () => setShowPopupExpressDate(false),
      onSureExpressDate(choice: DateChoice) {
        // A time that isn't one of its day keeps the popup open and the old selection in place.
        const next = offer && chosen(choice, offer);
        if (!next) {
          toast(t('selectTimeData'));
          return;
        }
        setShowPopupExpressDate(false);
        setSelection(next);
      },
    },
  };
}
