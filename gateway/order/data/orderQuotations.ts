import dayjs from 'dayjs';
import { masterOrderStateEnum } from '#/features/order/enums';
import { quotationStateEnum as STATE } from '#/features/order/rules/quotationStates';
import { flowId } from '../../approvals/data/approvalRecords';
import { fileApplication, withdraw } from '../../approvals/data/approvals';
import { applicationFor } from '../../approvals/data/quotationApprovals';
import { newestFirst, nextNumber, orders, quotations, released, TIME, take } from './orderBook';
import { caughtUp, scheduled } from './orderDeliveries';
import { bySeller } from './orderParts';
import { isDeposit, isOfDeposit, type Quotation } from './orderRecords';
import { payOrder } from './orders';

const FIRST_CODE = 26_000_000;
const FIRST_ORDER = 310_000_000;

const kept = (): readonly Quotation[] => newestFirst(quotations.all().filter(({ isDeleted }) => !isDeleted));
const isAboutDeposit = (quotation: Quotation) => isDeposit(quotation) || isOfDeposit(quotation);

/** All quotations that nobody has deleted, the newest first. Those about deposits have a list of their own. */
export const allQuotations = (): readonly Quotation[] => kept().filter((quotation) => !isAboutDeposit(quotation));
export const allDepositQuotations = (): readonly Quotation[] => kept().filter(isAboutDeposit);

export function quotationByCode(code: unknown): Quotation | undefined {
  const quotation = quotations.find(code);
  return quotation?.isDeleted ? undefined : quotation;
}

export const quotationOfSettlement = (settleId: string): Quotation | undefined =>
  kept().find((quotation) => quotation.settleId === settleId);

/** It takes its goods, the customer's coupons and what was paid ahead. */
export function addQuotation(sale: Omit<Quotation, 'code' | 'state' | 'createTime'>): Quotation {
  take(sale);
  const code = `BJ${FIRST_CODE + nextNumber()}`;
  const state = sale.approval ? STATE.IN_APPROVAL : STATE.TO_SUBMIT;
  const quotation = quotations.keep({ ...sale, code, state, createTime: dayjs().format(TIME) });
  if (sale.approval) fileApplication(applicationFor(quotation, sale.approval));
  return quotation;
}

/** What staff can still change before it is submitted. */
export type QuotationNotes = Partial<
  Pick<Quotation, 'lines' | 'remark' | 'invoice' | 'takesOldGoods' | 'isTransfer' | 'externalCode'>
>;

export const noteOn = (quotation: Quotation, notes: QuotationNotes): Quotation =>
  quotation.state === STATE.TO_SUBMIT ? quotations.keep({ ...quotation, ...notes }) : quotation;

/** Makes orders of a quotation, once: whoever asks again finds the same. Says why it can't be done. */
export function submitQuotation(code: unknown): { quotation: Quotation } | { refusal: string } {
  const quotation = quotationByCode(code);
  if (!quotation) return { refusal: '报价单不存在或已删除' };
  if (quotation.orderId) return { quotation };
  if (quotation.state === STATE.CANCELLED) return { refusal: '报价单已取消，请刷新列表' };
  if (quotation.state === STATE.IN_APPROVAL) return { refusal: '报价单审批中，通过后可提交' };
  if (quotation.state !== STATE.TO_SUBMIT) return { refusal: '报价单当前状态不能提交' };
  const { code: _, state: __, settleId, addressId, isForCustomer, isDeleted, orderId, depositId, ...sale } = quotation;
  const made = bySeller(sale).map((part) => ({ ...caughtUp(scheduled(part)), id: String(FIRST_ORDER + nextNumber()) }));
  const rootId = made[0]?.id ?? '';
  const createTime = dayjs().format(TIME);
  for (const part of made) {
    orders.keep({ ...part, rootId, createTime, state: masterOrderStateEnum.PENDING_PAYMENT });
    if (part.toPay === 0) payOrder(part.id);
  }
  // What it took belongs to the orders now.
  return {
    quotation: quotations.keep({ ...quotation, held: undefined, state: STATE.SUBMITTED, orderId: rootId }),
  };
}

/** What its approval has come to. */
export function settleApproval(code: string, isAgreed: boolean): void {
  const quotation = quotationByCode(code);
  if (quotation?.state !== STATE.IN_APPROVAL) return;
  const refused = isOfDeposit(quotation) ? STATE.CONVERSION_FAILED : STATE.SUBMISSION_FAILED;
  // What was refused can't be taken back by hand, and would keep the customer's money.
  quotations.keep(isAgreed ? { ...quotation, state: STATE.TO_SUBMIT } : { ...released(quotation), state: refused });
  // Its customer has paid already: nobody has to submit it.
  if (isAgreed && isOfDeposit(quotation)) submitQuotation(code);
}

/** Says why it can't be cancelled, or nothing when it now is. */
export function cancelQuotation(code: unknown): string | undefined {
  const quotation = quotationByCode(code);
  if (!quotation) return '报价单不存在或已删除';
  if (quotation.state === STATE.CANCELLED) return '报价单已取消';
  if (quotation.orderId) return '报价单已提交，请在正式订单中取消';
  if (quotation.state !== STATE.TO_SUBMIT && quotation.state !== STATE.IN_APPROVAL) return '报价单当前状态不能取消';
  withdraw(flowId({ shopId: quotation.shopId, document: quotation.code }));
  quotations.keep({ ...released(quotation), state: STATE.CANCELLED });
  return undefined;
}

/** Says why it can't be deleted, or nothing when it now is. */
export function deleteQuotation(code: unknown): string | undefined {
  const quotation = quotationByCode(code);
  if (!quotation) return '报价单不存在或已删除';
  if (quotation.state !== STATE.CANCELLED && quotation.state !== STATE.SUBMISSION_FAILED)
    return '只能删除已取消或提交失败的报价单';
  quotations.keep({ ...released(quotation), isDeleted: true });
  return undefined;
}
