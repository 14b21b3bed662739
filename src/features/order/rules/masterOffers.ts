import type { MessageKey } from '#/i18n/i18n';
import { masterOrderStateEnum } from '../enums';
import type { MasterOrderDetail } from '../records';

/** What staff can do with a master order. */
export type MasterOffer =
  'requestDelivery' | 'deliveryInstallation' | 'modifyOrder' | 'cancel' | 'refund' | 'printReceipt' | 'pay';

export const masterOfferTexts: Readonly<Record<MasterOffer, MessageKey>> = {
  requestDelivery: 'requestDelivery',
  deliveryInstallation: 'deliveryInstallation',
  modifyOrder: 'modifyOrder',
  cancel: 'cancelOrder',
  refund: 'requestProductRefund',
  printReceipt: 'printVoucher',
  pay: 'payNow',
};

/** A row or a detail; a row leaves some fields out. */
type Order = Partial<
  Pick<
    MasterOrderDetail,
    | 'orderState'
    | 'customerOrderSubs'
    | 'orderType'
    | 'orderBizType'
    | 'bizCode'
    | 'payable'
    | 'thirdPayable'
    | 'thirdPartyPayLimit'
    | 'orderCancelFlag'
    | 'orderCancelState'
    | 'distributeInstallBtnShowFlag'
    | 'modifyDeliveryBtnShowFlag'
    | 'shopPin'
    | 'corporateTransferFlag'
    | 'printAble'
  >
>;

/** Where the order shows. */
interface Place {
  /** Among all orders of the store. */
  isStoreOrder?: boolean;
  /** In a list, not on a page of its own. */
  isRow?: boolean;
  isPosDevice?: boolean;
  /** The signed-in user's. */
  pin?: string;
}

const { PENDING_PAYMENT, CANCELLING, CANCELLED } = masterOrderStateEnum;
/** Furniture waits for its payment in a state of its own. */
const FURNITURE_TO_PAY = 2;
const SHIPPED = 8;
const paidStates: readonly unknown[] = [
  masterOrderStateEnum.PENDING_SHIPMENT,
  SHIPPED,
  masterOrderStateEnum.PENDING_RECEIPT,
  masterOrderStateEnum.PENDING_PICKUP,
  masterOrderStateEnum.SELF_PICKED,
  masterOrderStateEnum.COMPLETED,
];
const HAS_RECEIPT = 3;

export const isServiceOrder = ({ orderBizType, bizCode }: Pick<Order, 'orderBizType' | 'bizCode'>): boolean =>
  orderBizType === 0 && bizCode === 'B3';
export const isWarrantyOrder = ({ orderType }: Pick<Order, 'orderType'>): boolean =>
  orderType === 205 || orderType === 210;

/** Display samples stay in the store until somebody asks for them; all other goods are on their way by themselves. */
const isWaitingSample = ({ orderState, customerOrderSubs }: Order): boolean =>
  orderState === masterOrderStateEnum.PENDING_PICKUP && customerOrderSubs?.[0]?.templetType === 1;

export const isToPay = ({ orderState }: Pick<Order, 'orderState'>): boolean =>
  orderState === PENDING_PAYMENT || orderState === FURNITURE_TO_PAY;

/** Its payment has to wait; `unPayableReason` says for what. */
export const isPrePickToPayOrder = ({
  orderState,
  thirdPartyPayLimit,
}: Pick<Order, 'orderState' | 'thirdPartyPayLimit'>): boolean =>
  orderState === PENDING_PAYMENT && thirdPartyPayLimit?.payable === false;

function canPay(order: Order): boolean {
  if (order.orderState === FURNITURE_TO_PAY) return order.orderCancelState !== 1;
  if (order.orderState !== PENDING_PAYMENT) return false;
  return Boolean(order.payable || order.thirdPayable) && !isPrePickToPayOrder(order);
}

const chosen = (offers: Partial<Record<MasterOffer, boolean>>): readonly MasterOffer[] =>
  (Object.keys(offers) as MasterOffer[]).filter((offer) => offers[offer]);

function offersOfService({ orderState }: Order): readonly MasterOffer[] {
  if (orderState === PENDING_PAYMENT) return ['pay'];
  return orderState === CANCELLING || orderState === CANCELLED ? [] : ['refund'];
}

function offersOfWarranty(order: Order, { isStoreOrder, isPosDevice, pin }: Place): readonly MasterOffer[] {
  if (isStoreOrder) return [];
  if (order.distributeInstallBtnShowFlag && !isPosDevice) return ['deliveryInstallation'];
  const isUnpaid = order.orderState === PENDING_PAYMENT;
  return chosen({
    // Where nobody is named, the gateway looks who asks.
    cancel: isUnpaid && Boolean(order.orderCancelFlag) && (order.shopPin ?? pin) === pin,
    pay: isUnpaid && !order.corporateTransferFlag,
    printReceipt: paidStates.includes(order.orderState) && isPosDevice === true && order.printAble === HAS_RECEIPT,
  });
}

/** What a master order offers now, in the order of its buttons. Lists and details ask the same rule. */
export function masterOffers(order: Order, place: Place = {}): readonly MasterOffer[] {
  if (isServiceOrder(order)) return offersOfService(order);
  if (isWarrantyOrder(order)) return offersOfWarranty(order, place);
  const isBrought = Boolean(order.distributeInstallBtnShowFlag) && (place.isRow || !place.isPosDevice);
  return chosen({
    requestDelivery: isBrought && isWaitingSample(order),
    deliveryInstallation: isBrought && !isWaitingSample(order),
    modifyOrder: Boolean(order.modifyDeliveryBtnShowFlag) && !place.isStoreOrder,
    cancel: order.orderState === PENDING_PAYMENT && Boolean(order.orderCancelFlag),
    pay: canPay(order),
  });
}
