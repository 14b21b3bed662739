import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { quotationStateEnum as QUOTATION } from '#/features/order/rules/quotationStates';
import { PAY_LIMIT, type Quotation, type Reductions, type Sale } from './orderRecords';
import type { Wish } from './ordersBegunLines';
import { photoChecks } from './photoChecks';

/** What is particular about a sale. */
export interface Plan extends Wish {
  state?: number;
  limit?: Sale['limit'];
  /** What a third party takes off when it takes the money. */
  offer?: number;
  isTransfer?: boolean;
  given?: Pick<Reductions, 'newCustomer' | 'renewal'>;
  /** Its merchant's goods are an order of their own. */
  isSplit?: boolean;
  photoCheck?: Sale['photoCheck'];
  /** End of its pick-up code. */
  pickupCode?: string;
  /** Goods of every type that is checked at the counter. */
  hasAllTypes?: boolean;
}

export interface Shop {
  shopId: number;
  tenant: string;
  /** So many orders in a year. */
  count: number;
  /** Who sells; the more often, the more. Nobody for what customers order by themselves. */
  staff: readonly string[];
}

export const shops: readonly Shop[] = [
  {
    shopId: 1001,
    tenant: 'F0',
    count: 1600,
    staff: [...Array(9).fill('lin_xia'), 'zhou_yuan', 'tang_li', 'qin_yue', ''],
  },
  { shopId: 1002, tenant: 'F0', count: 300, staff: ['gu_wei', 'jiang_yifan', 'pan_ying', 'shen_ruolan', ''] },
  { shopId: 1003, tenant: 'F0', count: 150, staff: ['fang_qiming', 'fang_qiming', ''] },
  { shopId: 1101, tenant: 'T1', count: 120, staff: ['he_jianing'] },
  { shopId: 1301, tenant: 'T3', count: 300, staff: ['he_jianing', 'he_jianing', ''] },
  { shopId: 1401, tenant: 'T4', count: 300, staff: ['he_jianing', 'he_jianing', ''] },
];

const { PENDING_PAYMENT: unpaid, PENDING_SHIPMENT, PENDING_PICKUP, CANCELLING, CANCELLED } = STATE;

/** What was sold today, the newest first; after it come ordinary days. */
export const today: readonly Plan[] = [
  { state: unpaid },
  { state: unpaid, count: 3, hasGift: true, offer: 100 },
  { state: unpaid, isPickedUp: true, offer: 10 },
  { state: unpaid, count: 2, hasMerchant: true, isSplit: true },
  { state: unpaid, isOfCompany: true, isTransfer: true, count: 2 },
  { state: PENDING_SHIPMENT, hasService: true },
  { state: unpaid, kind: 'sample' },
  { state: unpaid, limit: PAY_LIMIT.numbers, isPickedUp: true },
  { state: PENDING_PICKUP, isPickedUp: true },
  { state: unpaid, kind: 'clearance' },
  { state: CANCELLED },
  { state: unpaid, limit: PAY_LIMIT.subsidy, offer: 60 },
  { state: unpaid, kind: 'service' },
  { state: CANCELLING, count: 2 },
  { state: unpaid, kind: 'warranty' },
  { state: PENDING_SHIPMENT, isOfCompany: true },
  { state: PENDING_SHIPMENT, hasMerchant: true, count: 2 },
  { state: unpaid, kind: 'furniture' },
  { state: unpaid, hasService: true, hasGift: true },
  // The check of photos can't see: each of these phones stands for one of its answers.
  ...photoChecks.map((photoCheck) => ({ state: PENDING_PICKUP, isPickedUp: true, isPhone: true, photoCheck })),
  { state: PENDING_PICKUP, kind: 'sample' },
  { state: PENDING_SHIPMENT },
  { state: PENDING_PICKUP, kind: 'sample' },
  { state: PENDING_SHIPMENT, isFromFactory: true },
  { state: PENDING_PICKUP, isPickedUp: true, pickupCode: '01', hasAllTypes: true },
  // A company fits out its rooms.
  { state: PENDING_PICKUP, isPickedUp: true, pickupCode: '02', isOfCompany: true, count: 60 },
];

/** Now and then there is something else than plain goods. */
export const unusual: readonly Plan[] = [
  { count: 2 },
  { kind: 'sample' },
  { count: 3, hasGift: true },
  { isOfCompany: true, count: 2 },
  { kind: 'service' },
  { hasMerchant: true, count: 2 },
  { kind: 'clearance' },
  { hasService: true },
  { kind: 'warranty', state: STATE.COMPLETED },
  { kind: 'furniture' },
];

/** Quotations of the last weeks: every state, and what is particular about some. */
export const quoted: ReadonlyArray<
  Plan & Pick<Quotation, 'isForCustomer'> & { state: number; needsApproval?: boolean }
> = [
  { state: QUOTATION.TO_SUBMIT, given: { newCustomer: 30, renewal: 20 } },
  { state: QUOTATION.IN_APPROVAL, count: 2, needsApproval: true },
  { state: QUOTATION.TO_SUBMIT, kind: 'sample' },
  { state: QUOTATION.TO_SUBMIT, isForCustomer: true },
  { state: QUOTATION.SUBMISSION_FAILED, needsApproval: true },
  { state: QUOTATION.TO_SUBMIT, count: 3, hasGift: true, needsApproval: true },
  { state: QUOTATION.TO_SUBMIT, kind: 'clearance' },
  { state: QUOTATION.CONVERTING },
  { state: QUOTATION.TO_SUBMIT, hasMerchant: true, count: 2 },
  { state: QUOTATION.CANCELLED },
  { state: QUOTATION.TO_SUBMIT, isOfCompany: true, count: 2 },
  { state: QUOTATION.CONVERSION_FAILED, hasService: true },
  { state: QUOTATION.SUBMITTED },
];

/** What came through the instant-delivery channel, the newest first. */
export const channelStates: readonly number[] = [
  ...[PENDING_SHIPMENT, PENDING_PICKUP, PENDING_SHIPMENT, PENDING_SHIPMENT, PENDING_PICKUP, PENDING_SHIPMENT],
  ...[STATE.PENDING_RECEIPT, STATE.PENDING_RECEIPT, CANCELLING, CANCELLED],
  ...[STATE.COMPLETED, STATE.SELF_PICKED, STATE.COMPLETED, STATE.COMPLETED, CANCELLED, STATE.SELF_PICKED],
];
