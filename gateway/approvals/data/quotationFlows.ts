/** What a quotation may need a yes for, with the numbers that orders have for it. */
export const quotationApprovals = {
  discount: { flowType: 0, flowKey: 'storeDirectDiscountFlow', reason: '顾客同时购买多件，对比同城报价' },
  rebate: { flowType: 1, flowKey: 'fullRebateFlow', reason: '老顾客换新，返券留住下一单' },
  credit: { flowType: 3, flowKey: 'CreditSalesOrder', reason: '长期合作顾客，月底统一结款' },
  partner: { flowType: 4, flowKey: 'DiffDiscountLimitUse', reason: '顾客持合作银行卡，优惠超出单笔额度' },
  deposit: { flowType: 2, flowKey: 'deliveryDepositFlow', reason: '新房未装修好，先付定金锁定活动价' },
} as const;
export type QuotationApproval = keyof typeof quotationApprovals;
