import type { Amount } from '#/shell/utils/amounts';
import type { PaperState } from '../papers/paperStates';

export const applicationStatusEnum = { PENDING: 10, COMPLETED: 20, REJECTED: 30 } as const;

/** An application for the education discount, among others. */
export interface ApplicationRow {
  formNum: string;
  /** The number of the order with the maker's education store. */
  appleNum?: string;
  createTime?: string;
  /** One of `applicationStatusEnum`. */
  status?: number;
  statusName?: string;
  /** Its approval. */
  approveProcessId?: string;
  approveProcessKey?: string;
}

/** A product for which the discount is wanted. */
export interface ProductLine {
  skuId: string;
  skuName?: string;
  /** The whole address. */
  mainPicUrl?: string;
  vexaPrice?: Amount;
  buyoutPrice?: Amount;
}

/** An application as it is filed. */
export interface ApplicationForm {
  /** Of what the form says: sent twice, it gives one application. */
  formId: string;
  appleNum: string;
  storeCode?: number;
  storeName?: string;
  customerPin: string;
  customerName: string;
  productList: readonly ProductLine[];
  userCode?: string;
  userName?: string;
  /** Where the photos are stored. */
  uploadUrlList: readonly string[];
}

export const grantEnum = { GRANTED: 20, FAILED: 30 } as const;

/** A product of a filed application. */
export interface AppliedProduct extends ProductLine {
  /** One of `grantEnum`, once the discount was granted or not. */
  tokenSendStatus?: number | null;
  /** The same, where the service names it so. */
  status?: number | null;
}

/** A filed application in full. */
export interface ApplicationDetail extends ApplicationRow {
  customerName?: string;
  storeName?: string;
  userName?: string;
  formDetailList?: readonly AppliedProduct[] | null;
  uploadUrlList?: readonly string[] | null;
}

/** The states in the order in which the list offers them. */
export const applicationStates: ReadonlyArray<readonly [status: number, state: PaperState]> = [
  [applicationStatusEnum.PENDING, 'pending'],
  [applicationStatusEnum.COMPLETED, 'completed'],
  [applicationStatusEnum.REJECTED, 'rejected'],
];
