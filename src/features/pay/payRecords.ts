import type { KivVexaPayResult } from '#/host/KivVexaPay';
import type { TppPayWay, VexaPayStatus } from './enums';

/** What the cashier takes money for: an order, a daily deposit, a delivery deposit, a prestore deposit. */
export type PayOrderType = 'XSDD' | 'RCDJ' | 'FHDJ' | 'YCDJ';

/** What is to be paid, as its page knows it. Amounts are in fen. */
export interface PayInfo {
  /** Who takes the payment. */
  cashierName: string;
  /** Pin of the customer who owns the order. */
  userOrderPin: string;
  shopId: string | number;
  orderNo: string;
  orderAmount: number;
  /** What is to be paid now. */
  payAmount: number;
  orderType: PayOrderType;
  discountAmount?: number;
  /** 1 for an order of goods. */
  orderTypeCode?: number;
  accountBizType?: string;
  currentPayWayList?: readonly unknown[];
  /** The receipt isn't asked for after an order has been paid. */
  noPinToQuery?: boolean;
  cashierPin?: string;
}

/** What the cashier gets. The second half is for POS terminals, the pin for all others. */
export interface CompletedPayInfo extends Omit<PayInfo, 'shopId' | 'noPinToQuery'> {
  shopId: string;
  discountAmount: number;
  tenantId?: string;

  cashierA2?: string;
  appId?: string;
  cashierToken?: string;
  shopName?: string;
  deviceType?: 'PDA';
  /** Names the order to whoever scans it, see `orderNumberJson`. */
  orderNoJson?: string;
  extra?: '';
  showSuccessPage?: 'SHOW_SUCCESS_PAGE';
}

/** What the pages that offer ways to pay show. Amounts are in fen. */
export interface PayPageInfo {
  orderNo: string;
  payAmount: number;
  /** What the customer pays, less what their way to pay takes off. */
  actualPayment: number;
  activityDiscountAmount: number;
  /** A code that entitles the customer is scanned before union pay. */
  vexaPayLimitQualification?: boolean;
  shopId: string | number;
  orderType: PayOrderType;
  /** Pin of the customer. */
  userOrderPin: string;
}

/** The properties of "VexaPayCenter", "CCBPayCenter", "VexaUnionPayWait", "CCBAggregatedPay" and "CCBLifePay". */
export interface PayPageProps {
  payInfo: PayPageInfo;
  /** Ends the payment, paid or not. It runs once, however often it is called. */
  callback?: () => void;
}

/** "ToCashierPay" leaves through the callback, or closes without one. */
export type ToCashierPayProps = PayPageProps;

/** An order on its way to payment, as the gateway knows it. Amounts are in fen. */
export interface OrderToPay {
  /** 1 while it waits for the money. */
  orderState: number;
  /** 2 once it is paid. */
  payStatus: number;
  orderAmount: number;
  payAmount: number;
  discountAmount: number;
  actualPayment: number;
  activityDiscountAmount: number;
  vexaPayLimitQualification?: boolean;
  /** The bank's way to pay that the customer has begun; it can't be changed any more. */
  confirmedPayWay?: TppPayWay | null;
  supportBankPay?: boolean;
  supportUnionPay?: boolean;
}

/** What is still open of a deposit, in fen: 0 once nothing is. */
export interface PayAmounts {
  orderAmount: number;
  payAmount: number;
}

export interface PrePayOrder {
  orderNum: string;
  /** A PNG picture in Base64, without a prefix. */
  paymentQrCode: string;
}

/** How an order stands while somebody waits for its payment. */
export interface OrderPayState {
  /** 1 while it waits for the money. */
  orderState?: number;
  /** Of a union payment. */
  payStatus?: VexaPayStatus;
  failedReason?: string;
}

/** What the code on the customer's side of a terminal says about its order. */
export interface SwipeCard {
  /** Pin of the staff member who made the order. */
  shopGuidePin: string;
  tenantId: string;
  /** None for a refund. */
  payType?: string | number;
  orderNo?: string;
  orderType?: string;
  userOrderPin?: string;
}

/** Goes on after the cashier; what it gets is how the cashier ended. */
export type PayCallback = (result?: KivVexaPayResult) => void;
