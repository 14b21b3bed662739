import type { MessageKey } from '#/i18n/i18n';
import { masterOrderStateEnum, paidStates } from '../enums';
import type { MasterOrderDetail, MasterOrderRow } from '../orderRecords';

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
    | 'prototypeDistributeInfo'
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
  > &
    Pick<MasterOrderRow, 'orderProtoType'>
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
const HAS_RECEIPT = 3;

export const isServiceOrder = ({ orderBizType, bizCode }: Pick<Order, 'orderBizType' | 'bizCode'>): boolean =>
  orderBizType === 0 && bizCode === 'B3';
export const isWarrantyOrder = ({ orderType }: Pick<Order, 'orderType'>): boolean =>
  orderType === 205 || orderType === 210;

/** Rows tell it of the order, details of its lines. */
export const isSample = ({ orderProtoType, customerOrderSubs }: Order): boolean =>
  orderProtoType === 1 || customerOrderSubs?.[0]?.templetType === 1;

/** Display samples stay in the store until somebody asks for them; all other goods are on their way by themselves. */
const isWaitingSample = (order: Order): boolean =>
  order.orderState === masterOrderStateEnum.PENDING_PICKUP && isSample(order) && !order.prototypeDistributeInfo;

export const isToPay = ({ orderState }: Pick<Order, 'orderState'>): boolean =>
  orderState === PENDING_PAYMENT || orderState === FURNITURE_TO_PAY;

/** Its payment has to wait; `unPayableReason` says for what. */
export const isPrePickToPayOrder = ({
  orderState,
  thirdPartyPayLimit,
}: Pick<Order, 'orderState' | 'thirdPartyPayLimit'>): boolean =>
  orderState === PENDING_PAYMENT && thirdPartyPayLimit?.payable === false;

/** What is being paid by transfer must not be paid once more. */
export function canPay(order: Order): boolean {
  if (order.orderState === FURNITURE_TO_PAY) return order.orderCancelState !== 1;
  if (order.orderState !== PENDING_PAYMENT) return false;
  return Boolean(order.payable || order.thirdPayable) && !isPrePickToPayOrder(order);
}

const hasReceipt = ({ orderState, printAble }: Order, { isPosDevice }: Place): boolean =>
  paidStates.includes(orderState ?? PENDING_PAYMENT) && isPosDevice === true && printAble === HAS_RECEIPT;

const chosen = (offers: Partial<Record<MasterOffer, boolean>>): readonly MasterOffer[] =>
  (Object.keys(offers) as MasterOffer[]).filter((offer) => offers[offer]);

function offersOfService(order: Order, { isRow }: Place): readonly MasterOffer[] {
  const { orderState } = order;
  // From a list, the payment begins with what is known of a transfer.
  if (orderState === PENDING_PAYMENT) return chosen({ pay: isRow || canPay(order) });
  return orderState === CANCELLING || orderState === CANCELLED ? [] : ['refund'];
}

function offersOfWarranty(order: Order, place: Place): readonly MasterOffer[] {
  const { isStoreOrder, isPosDevice, pin, isRow } = place;
  if (isStoreOrder) return [];
  if (order.distributeInstallBtnShowFlag && !isPosDevice) return ['deliveryInstallation'];
  const isUnpaid = order.orderState === PENDING_PAYMENT;
  return chosen({
    // Where nobody is named, the gateway looks who asks.
    cancel: isUnpaid && Boolean(order.orderCancelFlag) && (order.shopPin ?? pin) === pin,
    // Only the detail tells of a transfer. In rows it shows in what all orders have.
    pay: isRow
      ? canPay(order)
      : isUnpaid && !order.corporateTransferFlag && (order.payable !== false || Boolean(order.thirdPayable)),
    printReceipt: hasReceipt(order, place),
  });
}

/** What a master order offers now, in the order of its buttons. Lists and details ask the same rule. */
export function masterOffers(order: Order, place: Place = {}): readonly MasterOffer[] {
  if (isServiceOrder(order)) return offersOfService(order, place);
  if (isWarrantyOrder(order)) return offersOfWarranty(order, place);
  const isBrought = Boolean(order.distributeInstallBtnShowFlag) && (place.isRow || !place.isPosDevice);
  const isWaiting = isWaitingSample(order);
  return chosen({
    requestDelivery: isWaiting,
    deliveryInstallation: !isWaiting && (isBrought || Boolean(order.prototypeDistributeInfo)),
    modifyOrder: Boolean(order.modifyDeliveryBtnShowFlag) && !place.isStoreOrder,
    cancel: order.orderState === PENDING_PAYMENT && Boolean(order.orderCancelFlag),
    printReceipt: hasReceipt(order, place),
    pay: canPay(order),
  });
}
