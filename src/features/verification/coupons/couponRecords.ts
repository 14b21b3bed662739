import type { Amount } from '#/shell/utils/amounts';
import type { VerifyStatus } from './enums';

/** A coupon that can be verified with a code. */
export interface CouponItem {
  couponId: string;
  couponName: string;
  couponAmount?: Amount;
  effectiveStartTime?: string | null;
  effectiveEndTime?: string | null;
  encryptedCode: string;
  activityKey: string;
  channelSkuId: string;
  channelSkuName: string;
}
type CouponToVerify = Pick<CouponItem, 'encryptedCode' | 'activityKey' | 'channelSkuId' | 'channelSkuName'>;

/** What the platform knows of a code. */
export interface CouponLookup {
  verifyToken?: string;
  /** The platform's order number. */
  channelOrderId?: string | null;
  enableCouponList?: readonly CouponItem[] | null;
}

export interface CouponQuery {
  channelId: string;
  customerPin: string | null;
  /** A scanned code, or one that was typed. */
  qrCode?: string;
  originalCode?: string;
}

/** The invoice of a verification; one with a tax number is a company's. */
export interface CouponInvoice {
  invoiceType: string;
  invoiceTitle?: string | null;
  taxNo?: string | null;
  customerPhone?: string | null;
  customerEmail?: string | null;
}

export interface VerifyRequest {
  channelId: string;
  customerPin: string | null;
  customerPhone?: string;
  verifyToken?: string;
  coupons: readonly CouponToVerify[];
  invoiceInfoDTO: CouponInvoice | null;
}

/** What a verification gave. */
export interface VerifyResult {
  customerPhone?: string;
  coupons?: ReadonlyArray<{ couponName: string; vexaCouponCode?: string }> | null;
}

export interface VerificationKey {
  channelId: string;
  verificationId: string;
}

export interface VerificationRecord extends VerificationKey {
  verifyStatus: VerifyStatus;
  verifyStatusName?: string;
  customerPhone?: string;
  activityTypeCode: string;
  couponInfo?: { couponName?: string; couponAmount?: Amount } | null;
  /** Code of the maker's coupon or of the equity. */
  vexaCouponCode?: string;
  revokeAble?: boolean;
}

export interface RecordsQuery {
  searchKeyWord: string;
  verifyStatus: VerifyStatus | null;
  activityTypeCode: string;
  channelId: string;
  verifyTimeStart: string;
  verifyTimeEnd: string;
}

export interface VerificationInvoice extends Partial<CouponInvoice> {
  operateStatus?: string;
  operateStatusName?: string;
  sourceSystemId?: string;
  invoiceReqNo?: string;
}

/** What the list's record tells too needn't stand here. */
export interface VerificationDetail extends VerificationKey, Partial<Omit<VerificationRecord, keyof VerificationKey>> {
  customerPin: string;
  verifyTime?: string;
  vexaCouponInfo?: {
    couponStatusCode?: string;
    couponAmount?: Amount;
    couponName?: string;
    effectiveStartTime?: string;
    effectiveEndTime?: string;
  } | null;
  equityInfo?: {
    equityStatusCode?: string;
    equityCode?: string;
    equityName?: string;
    startTime?: string;
    endTime?: string;
  } | null;
  invoiceInfoDTO?: VerificationInvoice | null;
}

export interface EmailEntry {
  emailAddress: string;
}

export interface EmailRequest {
  emailAddress: string;
  customerPin: string;
  sourceSystemId?: string;
  invoiceReqNo?: string;
}

/** A company that is registered for value-added tax. */
export interface Qualification {
  company?: string;
  taxNo?: string;
}

/** A choice in the filter of the records; an empty flag means all. */
export interface FilterOption {
  filterName: string;
  filterFlag: string;
}

/** Kinds and platforms by their codes. */
export interface BaseData {
  GrouponActivityTypeEnum?: Readonly<Record<string, string>> | null;
  ChannelEnum?: Readonly<Record<string, string>> | null;
}

/** A benefit that a customer holds. */
export interface Equity {
  equityKey: string;
  thirdPartyCouponName: string;
  /** The activity that granted it. */
  sendActivityCode: string;
  status: string | number;
  statusName?: string;
  availableCount: number;
  sendCount: number;
  startTime?: string;
  endTime?: string;
}

export interface EquityQuery {
  shopId: string | number | null | undefined;
  customerPin: string | null;
  equityType: number;
}

export interface EquityUse {
  activityCode: string;
  equityKey: string;
  shopId: string | number | null | undefined;
  vexaPin: string | null;
  equityType: number;
  count: number;
}

export interface UsedEquity {
  customerPhone: string;
  thirdPartyCouponName: string;
  equityKey: string;
  /** When it was used. */
  updateTime: string;
}
