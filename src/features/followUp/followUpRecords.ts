import { t } from '#/i18n/i18n';

/** Where a lead comes from. */
export const SourceTypeEnum = { QKZH: 0, ZZQK: 1, ZZYY: 2, YCHF: 3, RCDJ: 4, XSDD: 5, TGYH: 6, XQQK: 9 } as const;

/** What a customer thinks of buying, in the order in which staff choose it. */
export const IntentionTagEnum = () => ({
  intention: { key: 1, name: t('interested') },
  waitingProcess: { key: 5, name: t('toFollowUp') },
  noIntention: { key: 2, name: t('noIntention') },
  disgust: { key: 3, name: t('antipathy') },
  notConnect: { key: 4, name: t('notReached') },
});

/** What is noted of a talk has at most so many characters. */
export const REMARK_LENGTH = 200;

/** How a lead stands. */
export const TrackingPackageStatusEnum = {
  waiting: 'WAITING_PROCESS',
  complete: 'PROCESSING_COMPLETE',
  overdue: 'OVERDUE',
} as const;
export type LeadStatus = (typeof TrackingPackageStatusEnum)[keyof typeof TrackingPackageStatusEnum];

/** The tabs for which the gateway tells what leads can be narrowed to. */
export const TrackingListStatusEnum = { waiting: 1, complete: 2 } as const;

/** What kind of document a lead is about. */
export const DocumentTypeEnum = { '3CDJD': 0, QZPL: 1, YGHF: 2 } as const;

/** How one customer of a lead stands. */
export const TrackingSheetStatusEnum = { pending: 0, complete: 1 } as const;

/** Anything else: nobody knows. */
export const SexEnum = { female: '0', male: '1' } as const;

/** Where a customer's card stands: among others, or in the detail of their lead. */
export const CustomerItemTypeEnum = { list: 0, detail: 1 } as const;
export type CustomerItemType = (typeof CustomerItemTypeEnum)[keyof typeof CustomerItemTypeEnum];

/** How far the summary of a recorded call is. */
export const VoiceSummaryStatusEnum = { PARSING: 1, INTENTION: 2, RISK: 3, NO_VALID_INFO: 4 } as const;

/** A recorded call with a customer. */
export interface RecordedCall {
  /** 1: it is summed up. */
  analyzeFlag?: number;
  /** One of `VoiceSummaryStatusEnum`; none before that has begun. */
  analyzeStatus?: number;
  analyzeContent?: string;
  callTime?: string;
}

/** A customer of a lead, and what was noted of the last talk with them. */
export interface FollowUpRecord {
  id: string;
  /** One of `SourceTypeEnum`. */
  sourceType?: number;
  customerPin?: string;
  customerName?: string;
  nickName?: string;
  /** One of `SexEnum`. */
  sex?: string;
  /** A range, "1" to "6". */
  age?: string;
  customerPhoneMask?: string;
  customerPhoneEncrypt?: string;
  /** One of `IntentionTagEnum`; in the detail of a lead it is called `intentionTag`. */
  customerIntentionTag?: number;
  intentionTag?: number;
  /** One of `TrackingSheetStatusEnum`. */
  status?: number;
  trackReturnTime?: string;
  trackContent?: string;
  /** The order, deposit or prepayment that it is about. */
  businessNo?: string;
  userTypeNameList?: readonly string[] | null;
  /** False while the customer isn't to be disturbed. */
  dialable?: boolean;
  /** False while there is still something to sell. */
  convertOpportunityFlag?: boolean;
  audioInfo?: readonly RecordedCall[] | null;
  /** What the customer gets for being interested. */
  couponInfo?: { couponAmount?: string; couponSteps?: string; expiryDate?: string } | null;

  /** What is known about them. They have signed in to the shop of a mini-app. */
  isLoginVexaMini?: boolean;
  provinceName?: string;
  cityName?: string;
  areaName?: string;
  streetName?: string;
  housingEstateTypeName?: string;
  housingEstateName?: string;
  /** "1" to "5". */
  buyPower?: string | number | null;
  /** How much offers matter to them, 1 to 5, or -1. */
  promotionLevel?: string | number | null;
  modelProb?: string | number | null;
  /** Where else they have looked. */
  thdList?: ReadonlyArray<{ visitDate?: string | number; visitStore?: string }> | null;
  intentCateList?: ReadonlyArray<{ cateName?: string }> | null;
  skuList?: readonly WantedProduct[] | null;
  /** What they want, where there is no list of it. */
  vexaSkuName?: string;
}

export interface WantedProduct {
  skuId?: string;
  skuName?: string;
  /** The whole address of the picture. */
  skuImage?: string;
}

/** Customers whom the gateway gives a staff member to follow up. */
export interface Lead {
  trackCode: string;
  /** One of `SourceTypeEnum`. */
  sourceType?: number;
  /** One of `DocumentTypeEnum`. */
  documentType?: number;
  status?: LeadStatus;
  expireTime?: string;
  skuId?: string;
  skuName?: string;
  /** The whole address of the picture. */
  skuImage?: string;
  trackDetailItems?: readonly FollowUpRecord[] | null;
}

/** How a customer is called: MK through the page of the calling service, all others through the phone's own dialler. */
export const dataTypeEnum = { MK: 1 } as const;

/** A number that connects the phone of a staff member with a customer, whose own number stays hidden. */
export interface PrivateNumber {
  /** One of `dataTypeEnum`, or none of them. */
  dataType?: number;
  privacyNum?: string;
  privacyNumDes?: string;
  /** The staff member's own number: only calls from there are connected. */
  employeePhoneDes?: string;

  /** The rest is for the page of the calling service. */
  appCode?: string;
  bizKey?: string;
  bizType?: number;
  /** The customer's number, encrypted. */
  customerPhoneEncry?: string;
  /** The line. */
  route?: string;
  /** JSON text. */
  userData?: string;
}

/** Whom a number is asked for: somebody whose encrypted number is known, or a customer of a lead. */
export type PrivateNumberQuery =
  { customerPhone: string; userData: { sourceType: number } } | { customerTrackDetailId: string; queryScene?: number };
