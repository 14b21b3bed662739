export interface DepositGoods {
  skuCode: string;
  skuName?: string;
  /** The whole address. */
  skuImage?: string;
  skuQuantity?: number;
}

/** How a daily deposit stands. */
export const depositStatusEnum = {
  CANCELLED: -1,
  PENDING_PAYMENT: 10,
  UNUSED: 30,
  FULL_USAGE: 40,
  PARTIAL_USAGE: 41,
  PENDING_APPROVAL: 50,
  PENDING_REFUND: 60,
  REFUNDED: 70,
} as const;

/** Who has paid. Name and phone number come masked, and encrypted beside that. */
export interface DepositCustomer {
  customerPin?: string;
  customerName?: string;
  customerPhone?: string;
  customerNameEncrypt?: string;
  customerPhoneEncrypt?: string;
}

/** Money that a customer has left in a store for goods. Amounts are in yuan. */
export interface Deposit extends DepositCustomer {
  id: string | number;
  depositNum: string;
  totalAmount?: string | number;
  /** What orders have left of it. */
  availableAmount?: string | number;
  depositProductList?: readonly DepositGoods[] | null;
  /** One of `depositStatusEnum`. */
  statusCode?: number;
  statusName?: string;
  createTime?: string | number;
  payTime?: string | number;
  remark?: string;
  salesmanName?: string;
}

/** How a refund stands. */
export const refundStatusEnum = { PENDING_APPROVAL: 10, CLOSED: 20, PENDING_REFUND: 30, REFUNDED: 40 } as const;

/** A deposit on its way back to the customer. */
export interface DepositRefund extends DepositCustomer {
  id: string | number;
  refundNum: string;
  depositNum?: string;
  /** One of `refundStatusEnum`. */
  statusCode?: number;
  statusName?: string;
  refundAmount?: string | number;
  refundReason?: string;
  createTime?: string | number;
  depositDetail?: Partial<Deposit> | null;
}

/** What a form asks the gateway to keep. */
export interface DepositToSave {
  /** Made with the form: however often it is sent, it gives one deposit. */
  formNum: string;
  customerPin: string;
  customerName: string;
  customerPhone: string;
  totalAmount: string;
  productList: readonly DepositGoods[];
  remark: string;
  email?: string;
  areaCode?: string;
  customerTitleCode?: string;
}
