import type { Direction } from './constants';

/** A picture that the gateway keeps. Its address shows it for an hour or two. */
export interface Attachment {
  fileId?: string;
  fileUrl?: string;
  /** Those of an appeal may have it in place of `fileUrl`. */
  ossUrl?: string;
}

/** Points that a colleague was given or has lost. Every field may be missing. */
export interface PointsRecord {
  flowId?: string;
  /** Tells it from the others of its list. */
  rowKey?: string;
  /** The card that was granted, or what the points were taken for. */
  detailName?: string;
  createTime?: string;
  /** Without a sign. */
  points?: number;
  /** `RECORD_STATUS_...` */
  status?: number;
  /** `APPEALED_...` */
  isAppealed?: number;
  userName?: string;
  /** The first is the picture of the card. */
  detailAttachments?: readonly Attachment[] | null;
  /** Why, in the manager's words; the list of a store's deductions has it under the other name. */
  evidenceRemark?: string;
  deductReason?: string;
  evidenceAttachments?: readonly Attachment[] | null;
  /** Where a deduction came from. */
  feedbackSourceName?: string;
  appealRemark?: string;
  appealAttachments?: readonly Attachment[] | null;
  /** The number that its form was sent with. */
  bookingNo?: string;
}

/** Stands in where there is none. */
export const noRecord: PointsRecord = {};

export const recordKey = ({ rowKey = '' }: PointsRecord): string => rowKey;

/** What a month's basic operations have come to. */
export interface OperationSummary {
  summaryCode: string;
  year?: number;
  month?: number;
  deductAmount?: number | string;
  directionCode?: number;
  totalPoints?: number;
  isConfirmed?: number;
  canConfirm?: number;
}

export interface PointsRule {
  ruleCode: string;
  directionCode: Direction;
}

/** An entry of a rule: a card, a problem that costs points, or a heading above some of them. */
export interface ProblemEntry {
  itemId: string;
  /** The heading that it stands under; "0" for none. */
  pid: string;
  level?: number;
  problemItemName?: string;
  /** Only what has one can be chosen. */
  detailCode?: string | null;
  detailName?: string | null;
  points?: number;
  directionCode?: Direction;
}

/** A colleague of the store. */
export interface Colleague {
  name?: string;
  /** The account, which tells two of one name apart; some have none. */
  vexaErp?: string;
  pin?: string;
}
export const accountOf = ({ vexaErp, pin }: Colleague): string => vexaErp || pin || '';

/** What both forms of a manager send. */
export interface Booking {
  /** One for each form: whatever is sent twice under it counts once. */
  bookingNo: string;
  /** Of the colleague. */
  vexaErp?: string;
  pin?: string;
  ruleCode: string;
  detailCode: string;
  /** Addresses in storage. */
  evidenceAttachments: readonly string[];
}
export type Grant = Booking & { evidenceRemark: string };
export type Deduction = Booking & { deductReason: string };

export interface Appeal {
  flowId: string;
  appealRemark: string;
  appealAttachments: readonly string[];
}

/** From the first moment of one day to the last of another. */
export interface Period {
  startTime: string;
  endTime: string;
}
