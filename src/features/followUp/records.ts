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

/** How a lead stands. */
export const TrackingPackageStatusEnum = {
  waiting: 'WAITING_PROCESS',
  complete: 'PROCESSING_COMPLETE',
  overdue: 'OVERDUE',
} as const;
export type LeadStatus = (typeof TrackingPackageStatusEnum)[keyof typeof TrackingPackageStatusEnum];

/** A customer of a lead, and what was noted of the last talk with them. */
export interface FollowUpRecord {
  id: string;
  customerPin?: string;
  customerName?: string;
  customerPhoneMask?: string;
  customerPhoneEncrypt?: string;
  /** One of `IntentionTagEnum`. */
  customerIntentionTag?: number;
  /** 0 while somebody has to call, then 1. */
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
}

/** Customers whom the gateway gives a staff member to follow up. */
export interface Lead {
  trackCode: string;
  /** One of `SourceTypeEnum`. */
  sourceType?: number;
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

/** Whom a number is asked for. */
export interface PrivateNumberQuery {
  /** Encrypted. */
  customerPhone: string;
  userData: { sourceType: number };
}
