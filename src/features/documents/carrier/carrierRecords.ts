import type { Amount } from '#/shell/utils/amounts';
import type { PaperState } from '../papers/paperStates';

/** A carrier, or a kind of user that its packages are for. */
export interface CodedOption {
  code: string;
  name: string;
}

export interface PackageType {
  id: string;
  comboName: string;
}

export interface CarrierPackage extends PackageType {
  /** What it costs each month. */
  monthlyAmount?: Amount;
  /** 1: whoever takes it gets a coupon. */
  isIssueCoupons?: number;
}

/** A counter group of the store. */
export interface Department {
  optDeptCode: string;
  optDeptName: string;
}

export interface DeptBrand {
  brandId: string;
  brandName: string;
}

export const carrierStatusEnum = { PENDING: 0, COMPLETED: 1, REJECTED: -1, VOIDED: -2 } as const;

/** What a customer has signed with a carrier, among others. */
export interface CarrierRow {
  id: string | number;
  formNum: string;
  /** The customer's number with the carrier. */
  ispNum?: string;
  createTime?: string;
  /** One of `carrierStatusEnum`. */
  status?: number;
  statusName?: string;
  /** Its approval. */
  approveProcessId?: string;
  approveProcessKey?: string;
}

/** The colleagues of a document, each by account, pin and name. */
type StaffField = 'shoppingGuide' | 'shoppingGuideLeader' | 'specialist' | 'specialistLeader';
type StaffFields = { [field in `${StaffField}${'Erp' | 'Pin' | 'Name'}`]: string };

/** A document as it is filed. Fields without a source are empty texts. */
export interface CarrierForm extends StaffFields {
  /** Of what the form says: sent twice, it gives one document. */
  formId: string;
  ispTypeId: string;
  comboCategoryId: string;
  userTypeId: string;
  comboRuleId: string;
  monthlyAmount?: Amount;
  mainItemAmount: string;
  prepayAmount: string;
  customerPin: string;
  customerName: string;
  businessPhone: string;
  /** "0852"; left out where all numbers are mainland ones. */
  businessPhoneMcc?: string;
  ispNum: string;
  orderRemark: string;
  departmentCode: string;
  departmentName: string;
  brandId: string;
  brandName: string;
  /** The photos; none when there are none. */
  hbSaveCertInfoReqDTO: { sessionId: string; name?: string; imageKeys: string } | null;
}

/** A coupon that a document has brought its customer. */
export interface CarrierCoupon {
  couponAmount?: Amount;
  couponTypeName?: string;
  couponGrantTime?: string | number | null;
  couponEndTime?: string | number | null;
  couponStatusName?: string;
}

/** A filed document in full. */
export interface CarrierDocument
  extends CarrierRow,
    Partial<Omit<CarrierForm, 'formId' | 'ispNum' | 'hbSaveCertInfoReqDTO'>> {
  ispTypeName?: string;
  comboCategoryName?: string;
  userTypeName?: string;
  comboRuleName?: string;
  /** Keys of the photos, joined by ",". */
  imageKeys?: string | null;
  couponList?: readonly CarrierCoupon[] | null;
}

/** The states in the order in which the list offers them. */
export const carrierStates: ReadonlyArray<readonly [status: number, state: PaperState]> = [
  [carrierStatusEnum.PENDING, 'pending'],
  [carrierStatusEnum.COMPLETED, 'completed'],
  [carrierStatusEnum.REJECTED, 'rejected'],
  [carrierStatusEnum.VOIDED, 'voided'],
];
