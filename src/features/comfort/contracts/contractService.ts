import type { RecordsPage } from '#/components/list/recordPages';
import { type MasterOrderPage, orderKeys } from '#/features/order/model/orderService';
import { request } from '#/net/request';
import type { operationTypeEnum, querySceneEnum } from '../enums';
import type { BankBranch, ContractDetail, ContractRow, RefundRow } from './contractRecords';

const numKeys = ['statusCode', 'quantity', 'totalPages', 'refundStatus', 'refundSkuNum', 'number'];
const bigNumKeys = ['refundServiceId'];

const get =
  <T, P extends object = object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'GET', numKeys, bigNumKeys, params });

/** A page of contracts; pages count from 1. */
export interface ContractSearch {
  page: number;
  size?: number;
  pageSize?: number;
  /** Part of a contract's number, or of its customer's name or phone number. */
  searchKeyWord: string;
  /** One of `CONTRACT_STATUS_ENUM`; null for all. */
  status: number | null;
  /** One of `querySceneEnum`. */
  queryScene?: number;
}

export const queryContractList = get<RecordsPage<ContractRow>, ContractSearch>('app.sch.contract.page');

interface ContractQuery {
  contractCode: string;
  queryScene: typeof querySceneEnum.PROJECT_MANAGER;
}

export const queryContractDetail = get<ContractDetail, ContractQuery>('app.sch.contract.detail');

/** Units that are taken off a line of a contract. */
export interface ContractReduction {
  productCode: string;
  /** One of `PRODUCT_TYPE_CODE_ENUM`. */
  productTypeCode: number;
  quantity: number;
}

/** Another day on which the work begins, or fewer goods. */
export type ContractChange = { code: string } & (
  | { operationType: typeof operationTypeEnum.UPDATE_PLAN_START_TIME; plannedCommenceDate: string }
  | {
      operationType: typeof operationTypeEnum.MODIFY_PRODUCT;
      contractProductChangeList: readonly ContractReduction[];
    }
);

export const contractUpdateSubmit = (params: ContractChange) =>
  request({ functionId: 'app.sch.contract.update.submit', method: 'POST', params });

export interface OrderCheck {
  code: string;
  /** 1 for services. */
  checkScene?: 1;
}

/** Whether something may be ordered from a contract. "RA1824" says that an order of it waits for payment. */
export const queryIsAllowOrder = get<unknown, OrderCheck>('app.sch.contract.isAllowOrder');

export interface BilledOrderQuery {
  pageNum: number;
  pageSize: number;
  bizCodeList: readonly string[];
  /** The contract or opportunity. */
  externalOrderCode?: string;
}

/** The orders that were placed under a contract or an opportunity. */
export const queryOrderPage = (params: BilledOrderQuery) =>
  request<MasterOrderPage>({ functionId: 'app.sch.order.page', method: 'GET', ...orderKeys, params });

export const getRefundList = get<RecordsPage<RefundRow>, { page: number; size: number; contractId: string }>(
  'app.xhOrder.refund.page',
);

export const getRefundReason = () =>
  request<ReadonlyArray<{ name: string }>>({ functionId: 'app.xhOrder.refund.reason', method: 'GET' });

/** Where the money of a refund goes, when it was paid by transfer. */
export interface RefundAccount {
  bankName: string;
  bankAccountName: string;
  bankProvince: string;
  bankCity: string;
  branchName: string;
  bankCode: string;
  bankCardNumber: string;
}

export interface RefundApplication extends Partial<RefundAccount> {
  orderId: string;
  /** One of `servicePayWayEnum`. */
  refundPayType: string;
  customerPin: string;
  skuId: string;
  skuUuid: string;
  refundSkuCount: number;
  refundReason: string;
}

/** A refund that has failed, once more. */
export interface RefundRetry {
  sceneType: 1;
  retryTradeCode: string;
}

export const applyRefund = (params: RefundApplication | RefundRetry) =>
  request({ functionId: 'app.xhOrder.refund.apply', method: 'POST', params });

export interface BranchSearch {
  branchNameKey: string;
  /** Codes of the areas. */
  province: string;
  city: string;
  /** From 1. */
  page: number;
  size: number;
}

export const queryRefundBankInfo = get<RecordsPage<BankBranch> & { number?: number }, BranchSearch>(
  'app.xhOrder.refund.bankInfos',
);

const postJson =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'POST', header: { 'Content-Type': 'application/json' }, params });

/** How far the work of sold services has come. */
export const queryTaskStatus = postJson<
  ReadonlyArray<{ displayStatusName?: string }>,
  { saleOrderNos: readonly string[] }
>('app.projectTask.queryTaskStatusNew');

export interface RefundPreview {
  orderId: string;
  /** 1: by transfer to the customer's company. */
  refundPayType: 0 | 1;
  refundSkuList: ReadonlyArray<{ skuId: string; skuUuid: string; refundNum: number }>;
  bankName?: string;
  accountName?: string;
  /** Names of the areas. */
  bankProvince?: string;
  bankCity?: string;
  branchName?: string;
  bankCode?: string;
  bankCardNumber?: string;
}

interface Approver {
  userId?: string;
  userName?: string;
  approveUserName?: string;
  approveUserCode?: string;
}

export interface ApprovalNode {
  nodeId?: string;
  nodeName?: string;
  approverList?: readonly Approver[] | null;
  processNodeUserList?: readonly Approver[] | null;
}

/** The steps of an approval that hasn't begun. */
export type ApprovalPreview = readonly ApprovalNode[] | { dataMap?: { approvalNodes?: readonly ApprovalNode[] } };

export const approvalPreview = postJson<ApprovalPreview, RefundPreview>('app.approval.approvalPreviewNew');
