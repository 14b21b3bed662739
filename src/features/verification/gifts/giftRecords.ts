import type { VerifyQueryScene, VerifyStatus } from './giftEnums';

export interface GiftRecord {
  giftCode: string;
  giftName: string;
  /** One of `cardTypeEnum`. */
  giftType: string;
  /** How many of it the customer gets. */
  receiveNum?: number | null;
  /** Each of them is handed out with its card number. */
  cardManage?: boolean;
  /** The numbers that went out. */
  cardNums?: readonly string[] | null;
}

/** What a customer brings to collect the gifts of an activity. */
export interface ReceiptForm {
  receiveFormNum: string;
  activityName?: string;
  verifyStatus?: VerifyStatus;
  verifyStatusName?: string;
  /** Of a form that is verified. */
  verificationId?: string;
  receiveReceiptUrls?: readonly string[] | null;
  giftList?: readonly GiftRecord[] | null;
}

export interface GiftsGiven {
  receiveFormNum: string;
  giftList: ReadonlyArray<{ giftCode: string; cardNums: readonly string[]; num?: number | null }>;
}

export interface GiftRecordsQuery {
  queryScene: VerifyQueryScene;
  /** A phone number or the number of a receipt. */
  searchKeyWord: string;
}

export interface GiftVerificationRow {
  verificationId: string;
  activityName?: string;
  verifyTime?: string;
  receiveFormNum: string;
}

export interface GiftVerificationDetail extends Omit<ReceiptForm, 'verifyStatusName'> {
  /** Who verified it. */
  verifyPin?: string;
  verifyTime?: string;
}
