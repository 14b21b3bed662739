/** State of a master order. 8, shipped, has no name here. */
export const masterOrderStateEnum = {
  PENDING_PAYMENT: 1,
  CANCELLING: 3,
  PENDING_SHIPMENT: 7,
  PENDING_RECEIPT: 9,
  COMPLETED: 18,
  PENDING_PICKUP: 33,
  SELF_PICKED: 34,
  CANCELLED: -100,
} as const;

const { PENDING_PAYMENT, CANCELLING, CANCELLED, ...others } = masterOrderStateEnum;
export const unpayCompletedStates: readonly number[] = [PENDING_PAYMENT, CANCELLING, CANCELLED];
const SHIPPED = 8;
export const paidStates: readonly number[] = [...Object.values(others), SHIPPED].sort((a, b) => a - b);

/** Which orders a list is about. */
export const OrderListSuperOrderTypeSceneEnum = { COMMON: 1, DELIVERYDEPOSIT: 2, EXTENDWARRANTY: 4 } as const;

/** How the goods of an order reach the customer. @public */
export const OrderSendType = { StoreSelfMention: 0, ExpressDelivery: 1, ALL: 2 } as const;
/** @public */
export const pushTypeEnum = { upload: 0, view: 1 } as const;
/** @public */
export const prePickStateEnum = { prePick: 1, finishPick: 2 } as const;
/** @public */
export const PrePicking = 1;
/** What holds the payment by a third party back. @public */
export const thirdPartyPayLimitEnum = {
  PrePicking: 1,
  BJVerifyCustomerQualification: 2,
  FactoryDirect3COrder: 4,
} as const;

/** Photos that an order wants. */
export const imageTypeEnum = {
  SELF_PICKUP_RECEIPT: 1,
  SELF_PICKUP_OUTBOUND: 2,
  BEIJING_3C_ACTIVATION: 3,
  NON_THIRD_PARTY_3C: 4,
  SHANTOU_SUBSIDY_SN: 5,
} as const;

/** What an edit of an order's information is about. */
export const editTypeEnum = {
  DELIVERY_INSTALLATION: 1,
  SHANTOU_SUBSIDY_SN: 2,
  BEIJING_SUBSIDY_SN: 3,
  SOP_CLAIM: 4,
} as const;

// Goods that are paid for and still wait in the store.
/** Whether their customer has been asked. */
export const AlreadySoldNotPickedTaskEnum = { ALL: 'ALL', VISITED: '1', NOT_VISITED: '0' } as const;
/** Days since the payment. */
export const AlreadySoldNotPickedDayEnum = { DAY_15: 15, DAY_30: 30, DAY_60: 60 } as const;
/** What the customer said. */
export const AlreadySoldNotPickedVisitResultEnum = {
  EARLY_DELIVERY: 6,
  LATE_DELIVERY: 7,
  NORMAL_DELIVERY: 8,
  UNSPECIFIED: 9,
} as const;
