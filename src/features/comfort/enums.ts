import { t } from '#/i18n/i18n';

/** How a contract stands: its `statusCode`. */
export const CONTRACT_STATUS_ENUM = {
  PENDING_APPROVAL: 11,
  PENDING_COMPLETED: 30,
  PARTIALLY_COMPLETED: 50,
  COMPLETED: 51,
  CANCELED: 90,
} as const;

/** How a refund of services stands: its `refundStatus`. */
export const REFUND_STATUS_ENUM = {
  PENDING_REFUND: 0,
  REFUND_FAILED: 1,
  REFUND_SUCCESS: 2,
  ABNORMAL_REFUND_IN_PROGRESS: 3,
  REFUND_IN_PROGRESS: 4,
  ABNORMAL_REFUND_SUCCESS: 5,
  PENDING_REVIEW: 6,
  REVERSE_ORDER_FAILED: 7,
} as const;

/** How the payment of services stands: `payStatus`. */
export const ServiceGoodsOrderStatusEnum = {
  PENDING: 0,
  PROCESSING: 1,
  SUCCESSFUL: 2,
  FAILED: 3,
  EXCEPTION: 4,
  CANCELLED: 5,
} as const;

/** While a payment stands so, its outcome is still asked for. */
export const continuePullOrderStatusList: readonly number[] = [
  ServiceGoodsOrderStatusEnum.PENDING,
  ServiceGoodsOrderStatusEnum.PROCESSING,
];

/** By a code that the customer scans, by a transfer to the supplier's bank account, or at the store's cashier. */
export const servicePayWayEnum = { QRCodePay: '100', BankTransferPay: '101', CashierPay: '0' } as const;

/** How an order of services stands: its `orderState`. */
export const serviceOrderStatusEnum = {
  PENDING_PAYMENT: 1,
  PENDING_FULFILLMENT: 7,
  PENDING_COMPLETION: 9,
  COMPLETED: 18,
  CANCELLED: -100,
} as const;

/** The `fromPage` with which the list of contracts opens for whoever manages the projects. */
export const PROJECT_MANAGER = 'projectManager';

/** Whose contracts a list shows: those that the user made, those that the user manages, or the store's. */
export const querySceneEnum = { CREATOR: 1, PROJECT_MANAGER: 2, STORE_CONTRACT_MANAGEMENT: 3 } as const;

/** What a change of a contract does. The gateway has no code 4. */
export const operationTypeEnum = {
  SAVE: 1,
  SUBMIT: 2,
  SAVE_SUBMIT: 3,
  UPDATE_PLAN_START_TIME: 5,
  MODIFY_PRODUCT: 6,
} as const;

/** What a line of a contract is about: its `productTypeCode`. */
export const PRODUCT_TYPE_CODE_ENUM = { PRODUCT: 1, SERVICE: 2 } as const;

/** Names of the invoices that services come with. */
export const serviceInvoiceTypeEnum = (): Readonly<Record<number, string>> => ({
  2: t('VATInvoice'),
  3: t('electronicOrdinaryInvoice'),
});

/** How the money of a refund goes back, by the way it was paid. */
export const serviceRefundTypeEnum = (): Readonly<Record<string, string>> => ({
  [servicePayWayEnum.QRCodePay]: t('onlinePayment'),
  [servicePayWayEnum.BankTransferPay]: t('corporateTransfer'),
});
