/*
 * Holds the state and the requests behind a courier order. A receiver leads to a capability check,
 * whose offer fills the form with its first day, time and product; changing any of these asks for
 * a new promised time. Both kinds of question share one counter, so a newer question of either
 * kind makes an older answer void. Submitting sends the current form and closes the page once the
 * order has its delivery.
 */
import { useState } from 'react';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { useClosePage } from '#/shell/closePage';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useIsClosed } from '#/shell/useRouteClosed';
import type { CalendarDay, CourierOffer, CourierProduct, CourierQuery } from '../../model/orderDeliveryService';
import type { MasterOrderDetail } from '../../orderRecords';
import { isArranged } from '../arranged';
import { weekOf } from '../edit/deliverySelection';
import type { DateChoice } from '../OrderDetailExpressDatePopup';
import { fullAddressOf, useReceiver } from '../useReceiver';

export interface CourierProps {
  orderDetail?: MasterOrderDetail;
  /** Loads what the opener shows once more. */
  refreshCallBack?: () => void;
}

interface Form extends DateChoice {
  days: readonly CalendarDay[];
  products: readonly CourierProduct[];
  product: CourierProduct | null;
  /** When the courier brings it. */
  promised: string;
  applianceTypeName: string;
}

/**
 * Shared as the starting value and as the reset, so it must never be changed in place.
 */
const empty: Form = {
  deliveryDate: null,
  deliveryTime: null,
  days: [],
  products: [],
  product: null,
  promised: '',
  applianceTypeName: '',
};

/**
 * The encrypted number goes first where the receiver has one; the plain mobile is the fallback.
 */
const receiverInfoOf = (receiver: CustomerAddress): CourierQuery['receiverInfo'] => ({
  name: receiver.name,
  phone: receiver.encMobile || receiver.mobile,
  areaCode: receiver.areaCode,
  fullAddress: fullAddressOf(receiver),
});

/** The courier's days in the form of a calendar. */
const daysOf = ({ pickUpSliceTimes }: CourierOffer): CalendarDay[] =>
  (pickUpSliceTimes ?? []).map(({ date, timeList }) => ({
    dateStr: date,
    week: weekOf(date),
    timeList: timeList
      ?.filter(({ startTime, endTime }) => startTime && endTime)
      .map(({ startTime, endTime }) => ({ timeRange: `${startTime}-${endTime}` })),
  }));

/** The first of everything that is on offer. */
function formOf(offer: CourierOffer): Form {
  // The list is built by daysOf, which drops slots without a start or an end. A first day left
  // with no slots still gives a date, but a null time.
  const days = daysOf(offer);
  const products = offer.deliveryProductInfoList ?? [];
  const [product = null] = products;
  return {
    days,
    deliveryDate: days[0]?.dateStr ?? null,
    deliveryTime: days[0]?.timeList?.[0]?.timeRange ?? null,
    products,
    product,
    promised: product?.deliveryPromiseTime ?? '',
    applianceTypeName: offer.applianceTypeName ?? '',
  };
}

/**
 * Joins day and slot: 2099-03-04 with 10:00-12:00 gives 2099-03-04 10:00 and 2099-03-04 12:00. If
 * either part is missing, both ends are null, so a half-filled pickup never goes out.
 */
function pickupOf({ deliveryDate, deliveryTime }: DateChoice) {
  if (!deliveryDate || !deliveryTime) return { pickupStartTime: null, pickupEndTime: null };
  const [start, end] = deliveryTime.split('-');
  return { pickupStartTime: `${deliveryDate} ${start}`, pickupEndTime: `${deliveryDate} ${end}` };
}

/** A courier for an order: to whom, when it is fetched, and by which product. */
export function useCourierRequest({ orderDetail: order, refreshCallBack }: CourierProps) {
  const [form, setForm] = useState(empty);
  /** What is being found out. */
  const [busy, setBusy] = useState<'capability' | 'time'>();
  const [isOffered, setOffered] = useState(false);
  const [showPopupExpressDate, setShowPopupExpressDate] = useState(false);
  // Passed as an initializer, so one counter is made on mount and kept across renders.
  const [questions] = useState(newestOnly);
  const isClosed = useIsClosed();
  const closePage = useClosePage();
  const alone = useAlone();
  const orderNum = String(order?.orderId ?? '');

  /** Asks something; an answer counts only until the next question. */
  async function ask<T>(topic: 'capability' | 'time', question: () => Promise<T>): Promise<{ answer: T } | undefined> {
    const isNewest = questions.begin();
    setBusy(topic);
    try {
      const answer = await question();
      // Wrapped in an object, so that a void answer (undefined) differs from a question that was
      // answered with undefined. Callers drop the first silently and report the second as a
      // failure.
      return isNewest() && !isClosed.current ? { answer } : undefined;
    } finally {
      // An overtaken question must not clear the sign of the newer one that is still running.
      if (isNewest()) setBusy(undefined);
    }
  }

  /** What was possible for one receiver says nothing about another. */
  async function checkDeliveryBaseInfo(receiver: CustomerAddress): Promise<void> {
    if (!order) return;
    // The reset comes before the request, so the old receiver's days and products can't be
    // submitted while the new check runs, or after it fails.
    setForm(empty);
    setOffered(false);
    const payload = { orderNum, receiverInfo: receiverInfoOf(receiver) };
    const asked = await ask('capability', () => dispatch({ type: 'OrderManage/checkDeliveryBaseInfo', payload }));
    if (!asked) return;
    const { answer } = asked;
    if (!answer?.success || !answer.data) return sayFailure(answer, 'systemErrorPleaseTryAgainLater');
    setForm(formOf(answer.data));
    setOffered(true);
  }
  const { address, getAddressInfo } = useReceiver({
    order,
    routeName: 'OrderDistribute',
    // Each address that useReceiver reports, found or picked, starts the check again from an empty
    // form.
    onAddress: (address) => void checkDeliveryBaseInfo(address),
  });

  /** The promised time goes with the pickup and the product. */
  async function choose(part: Partial<Pick<Form, 'deliveryDate' | 'deliveryTime' | 'product'>>): Promise<void> {
    const next = { ...form, ...part };
    // The choice shows at once, before the promised time is known.
    setForm(next);
    const { pickupStartTime, pickupEndTime } = pickupOf(next);
    const deliveryType = next.product?.code;
    // The time can only be asked for with a receiver, both ends of the pickup and a product;
    // otherwise the choice is just kept.
    if (!address || !pickupStartTime || !pickupEndTime || !deliveryType) return;
    const payload = {
      orderNum,
      receiverInfo: receiverInfoOf(address),
      pickupStartTime,
      pickupEndTime,
      deliveryType,
    };
    const asked = await ask('time', () => dispatch({ type: 'OrderManage/checkDeliveryTime', payload }));
    if (!asked) return;
    const { answer } = asked;
    const isKnown = answer?.success && answer.data;
    const found = answer?.data?.deliveryProductInfoList?.find(({ code }) => code === deliveryType);
    if (!isKnown) sayFailure(answer, 'systemErrorPleaseTryAgainLater');
    // A good answer that doesn't list the chosen product leaves the shown time as it is, while a
    // failed one clears it below.
    if (isKnown && !found) return;
    // Merges into the form as it is after the wait, and touches only the promised time.
    setForm((form) => ({ ...form, promised: (isKnown && found?.deliveryPromiseTime) || '' }));
  }

  function leave(): void {
    refreshCallBack?.();
    closePage();
  }
  const submitDistributionRequest = () =>
    alone(async () => {
      // Repeats the conditions for the closure of this render; pickup and product may still be
      // null and are sent as such.
      if (!order || !address || !isOffered) return;
      const payload = {
        orderNum,
        receiverInfo: receiverInfoOf(address),
        ...pickupOf(form),
        deliveryType: form.product?.code ?? null,
      };
      const answer = await dispatch({ type: 'OrderManage/submitDistributionRequest', payload, callback: leave });
      // No success doesn't prove a refusal, so the order is loaded again. If it has a delivery the
      // page closes as after a success; if it can't be loaded, the page stays.
      if (!answer?.success && (await isArranged(order))) leave();
    });

  // The button is off during a capability check but not during a time check, since the promised
  // time isn't part of the request.
  return {
    address,
    getAddressInfo,
    form,
    busy,
    canClick: isOffered && busy !== 'capability',
    queryAgain: () => address && void checkDeliveryBaseInfo(address),
    isOffered,
    chooseProduct: (product: CourierProduct) => void choose({ product }),
    submitDistributionRequest,
    popup: {
      visible: showPopupExpressDate,
      open: () => setShowPopupExpressDate(true),
      onHide: () => setShowPopupExpressDate(false),
      onSureExpressDate(choice: DateChoice) {
        setShowPopupExpressDate(false);
        void choose(choice);
      },
    },
  };
}
