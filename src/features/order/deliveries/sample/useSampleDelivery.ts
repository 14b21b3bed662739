/*
 * Holds the state behind arranging the delivery of a sample: the receiver's address, the days
 * offered for it, the chosen day and whether the date popup is open. An address from useReceiver
 * starts a query for days, and its answer preselects the first slot. The popup can replace that
 * choice, and createPrototypeDistribution then sends order, address and choice as one request.
 * Each new query clears offer and choice first, so a day never outlives the address it was offered
 * for.
 */
import { useRef, useState } from 'react';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { useClosePage } from '#/shell/closePage';
import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import type { SampleDays, SampleDelivery } from '../../model/orderDeliveryService';
import type { MasterOrderDetail } from '../../orderRecords';
import { isArranged } from '../arranged';
import type { DateChoice } from '../OrderDetailExpressDatePopup';
import { fullAddressOf, useReceiver } from '../useReceiver';

const SOURCE = '25557';
const SERVICE_TYPE = 10105;

const nothing: DateChoice = { deliveryDate: null, deliveryTime: null };

/**
 * The id has four parts even without a town, because a missing townId becomes 0: province 1, city
 * 2, county 3 and no town give '1-2-3-0'.
 */
const locationIdOf = ({ provinceId, cityId, countyId, townId }: CustomerAddress): string =>
  [provinceId, cityId, countyId, townId || 0].join('-');

/**
 * Feeds both the query for days and the final request, so the two name the same codes and amounts.
 * Null lines give an empty list, and a missing itemCount counts as 1 while 0 stays 0.
 */
const linesOf = ({ customerOrderSubs }: MasterOrderDetail) =>
  (customerOrderSubs ?? []).map((line) => ({ ...line, skuCode: String(line.skuId), number: line.itemCount ?? 1 }));

function requestOf(
  order: MasterOrderDetail,
  address: CustomerAddress,
  { deliveryDate, deliveryTime }: DateChoice,
): SampleDelivery {
  return {
    source: SOURCE,
    userPin: order.pin,
    orderNo: order.orderId,
    deliveryDate: deliveryDate ?? '',
    deliveryTime,
    addressId: address.addressId,
    locationId: locationIdOf(address),
    shippingAddress: fullAddressOf(address),
    customerName: address.name,
    customerPhone: address.mobile,
    purchaseDate: order.orderPayTime,
    serviceType: SERVICE_TYPE,
    stockStatus: 0,
    payAmount: order.realPayFee,
    shopId: order.shopId,
    productInfoList: linesOf(order).map(({ skuCode, skuName, number }) => ({ skuCode, skuName, number })),
  };
}

export interface SampleRequest {
  order: MasterOrderDetail;
  queryScene?: number;
  refreshCallBack?: () => void;
}

/** A display sample on its way to a customer: where to, when, and the request itself. */
export function useSampleDelivery({ order, queryScene, refreshCallBack }: SampleRequest) {
  const [offer, setOffer] = useState<SampleDays | null>(null);
  const [isAsking, setAsking] = useState(false);
  const [choice, setChoice] = useState(nothing);
  const [showPopupExpressDate, setShowPopupExpressDate] = useState(false);
  // A ref and not state, because a query must read the latest address after its await, not the one
  // of the render it started in.
  const newest = useRef<CustomerAddress>(undefined);
  const closePage = useClosePage();
  const alone = useAlone();

  /** The days of one address say nothing about another. */
  async function getPrototypeDistribution(address: CustomerAddress): Promise<void> {
    newest.current = address;
    setOffer(null);
    setChoice(nothing);
    const skuList = linesOf(order).map((line) => ({
      skuCode: line.skuCode,
      number: line.number,
      thirdCategory: line.thirdCategoryId,
    }));
    const payload = { locationId: locationIdOf(address), shopId: order.shopId, skuList };
    setAsking(true);
    const answer = await dispatch({ type: 'OrderManage/getPrototypeDistribution', payload });
    // If address B is chosen while A's query is under way, A's answer stops here. The flag
    // isAsking stays true, since B's query is still running and will clear it.
    if (newest.current !== address) return;
    setAsking(false);
    const first = answer?.reservedCalendarList?.[0];
    setOffer(answer ?? null);
    // Without any day both fields are null and canClick stays false. A first day without times
    // gives a date with a null time, which is enough for canClick.
    setChoice({
      deliveryDate: first?.dateStr ?? null,
      deliveryTime: first?.timeList?.[0]?.timeRange ?? null,
    });
  }
  const { address, getAddressInfo } = useReceiver({
    order,
    routeName: 'OrderPrototypeDistribute',
    onAddress: (address) => void getPrototypeDistribution(address),
  });

  const createPrototypeDistribution = () =>
    alone(async () => {
      if (!address) return;
      let isDone = false;
      await dispatch({
        type: 'OrderManage/createPrototypeDistribution',
        payload: requestOf(order, address, choice),
        callback() {
          isDone = true;
        },
      });
      // The callback is the first sign of success. If it didn't run, isArranged is asked, and the
      // page stays open only when that denies it too.
      if (!isDone && !(await isArranged(order, queryScene))) return;
      refreshCallBack?.();
      closePage();
    });

  return {
    address,
    getAddressInfo,
    offer,
    isAsking,
    choice,
    queryAgain: () => address && void getPrototypeDistribution(address),
    canClick: address !== null && choice.deliveryDate !== null,
    createPrototypeDistribution,
    popup: {
      visible: showPopupExpressDate,
      open: () => setShowPopupExpressDate(true),
      onHide: () => setShowPopupExpressDate(false),
      onSureExpressDate(choice: DateChoice) {
        setShowPopupExpressDate(false);
        setChoice(choice);
      },
    },
  };
}
