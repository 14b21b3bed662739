/*
 * Sends changes to an order's shipping and tells from the order itself whether they took hold.
 * `editOrder` gives `writeOnce` the write, a way to look at the order and a test of what is found;
 * for all but claims that test is `isEdited`.
 */
import dayjs from 'dayjs';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import type { Effects } from '#/shell/store';
import { editTypeEnum } from '../enums';
import type { MasterOrderDetail } from '../orderRecords';
import { type ShippingEdit, type SkuNumbers, submitShippingInfo } from './orderDeliveryService';
import { getMasterOrderDetail } from './orderService';

type Order = Pick<MasterOrderDetail, 'customerOrderSubs' | 'premiseInfos'>;

/**
 * Empty entries don't count, and further known numbers don't matter: sent "A" and "" hold against
 * known "A" and "B".
 */
const holds = (known: SkuNumbers['sns'], sent: SkuNumbers['sns']) =>
  (sent ?? []).every((number) => !number || known?.includes(number));

/**
 * One line must match in full. `skuUuid` decides when given; otherwise ids are compared as text,
 * so 12 equals "12".
 */
const hasNumbers = ({ customerOrderSubs }: Order, { skuId, skuUuid, sns, externalSns }: SkuNumbers) =>
  (customerOrderSubs ?? []).some(
    (line) =>
      (skuUuid ? line.skuUuid === skuUuid : String(line.skuId) === String(skuId)) &&
      holds(line.sns, sns) &&
      holds(line.externalSns, externalSns),
  );

/** Whether an order says what the edit wanted. */
export function isEdited(order: Order, { skuItems, calendarDomain, shipDateDomain }: ShippingEdit): boolean {
  // Goods take precedence: with `skuItems`, any dates in the edit are not looked at.
  if (skuItems) return skuItems.every((item) => hasNumbers(order, item));
  const day = calendarDomain?.dateStr ?? shipDateDomain?.shipDate;
  // One matching promise is enough; the time counts only if the calendar names a range.
  return (order.premiseInfos ?? []).some(
    ({ shipmentDate, shipmentTime }) =>
      dayjs(shipmentDate).isSame(day, 'day') &&
      (!calendarDomain?.timeRange || shipmentTime === calendarDomain.timeRange),
  );
}

/** Changes an order that is under way, or claims its sale for whoever is signed in. */
export function editOrder(edit: ShippingEdit, { select }: Effects): Promise<ServiceResult> {
  const { orderId, pin, editType } = edit;
  const isClaim = editType === editTypeEnum.SOP_CLAIM;
  const staff = select((s) => s.Common.userInfo.pin);
  return writeOnce({
    place: `order ${orderId}`,
    content: { ...edit, applyDate: undefined },
    write: () => submitShippingInfo(edit),
    look: () => getMasterOrderDetail({ orderId, pin, ...(isClaim && { queryScene: OrderDetailQuerySceneEnum.SOP }) }),
    // A claim is done once the order carries the pin of whoever is signed in.
    isDone: ({ data }) => data && (isClaim ? data.shopPin === staff : isEdited(data, edit)),
  });
}
