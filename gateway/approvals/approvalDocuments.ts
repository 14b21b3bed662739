/*
 * Gives approvers the content behind a flow: commission rules and payouts, and the audit and
 * partner discount of a quotation. Lookups end in `found`, which has one refusal for whatever
 * yields nothing, and `ofQuotation` compares the tenant before it reads a quotation.
 */
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { quotationByCode } from '../order/data/orderQuotations';
import type { Quotation } from '../order/data/orderRecords';
import { commissionPayOutOf, commissionRuleOf } from '../results/data/commissionDeclarations';
import { flowId } from './data/approvalRecords';
import { flowById } from './data/approvals';
import { auditOf, partnerDiscountOf } from './data/quotationApprovals';

const found = (data: unknown): Answer => (data ? { data } : { success: false, message: '没有找到申请的内容' });

const ofQuotation =
  (read: (quotation: Quotation) => unknown) =>
  ({ tmpOrderCode }: { tmpOrderCode: string }, { tenant }: Call): Answer => {
    const quotation = quotationByCode(tmpOrderCode);
    // A quotation of another tenant gives false here, which `found` answers like a missing one.
    return found(quotation?.tenant === tenant && read(quotation));
  };

/** What approvers look at before they decide. */
export const approvalDocumentsFunctions: GatewayFunctions = {
  'app.commission.approval.rule': ({ ruleCode }: { ruleCode: string }) => found(commissionRuleOf(ruleCode)),
  'app.commission.approval.payOut'({ instanceId }: { instanceId: string }) {
    // An id without a flow looks for the payout of store 0.
    const data = commissionPayOutOf(flowById(instanceId)?.shopId ?? 0);
    return found(data && { data });
  },
  'app.commission.approval.discount': ofQuotation((quotation) =>
    auditOf(quotation, flowById(flowId({ ...quotation, document: quotation.code }))?.reason),
  ),
  'app.commission.approval.partnerDiscount': ofQuotation(partnerDiscountOf),
};
