/*
 * Makes an order of a quotation and tells the client how to go on with it. The tenant is compared
 * before submitQuotation runs, so a code of another tenant changes nothing, and a refusal from
 * there is passed on in its own words.
 */
import { POP_ORDER_TYPE } from '#/features/cart/merchant/orderTypes';
import { specialProcessType } from '#/features/cart/settle/orderTypes';
import type { SubmittedOrder } from '#/features/checkout/settlementRecords';
import { refused } from '../cart/cartAdd';
import type { GatewayFunctions } from '../core/types';
import { quotationByCode, submitQuotation } from './data/orderQuotations';
import { PAY_LIMIT, type Quotation } from './data/orderRecords';
import { popTypeOf } from './orderRows';

const compositions: Readonly<Record<number, string>> = {
  [POP_ORDER_TYPE.self]: 'SELF',
  [POP_ORDER_TYPE.pop]: 'POP',
  [POP_ORDER_TYPE.mixed]: 'MIXED',
};

/**
 * One limit decides the special handling: picking sets prePickGoods and adds prePick, subsidy adds
 * govSubsidy, and any other leaves the list empty. A quotation without an orderId answers with an
 * empty one.
 */
function submitted(quotation: Quotation): SubmittedOrder {
  const { code, orderId = '', limit, toPay } = quotation;
  return {
    orderCode: code,
    mainOrderId: orderId,
    // Goods are fetched from the stock room before they are paid for.
    prePickGoods: limit === PAY_LIMIT.picking,
    specialProcessTypes: [
      ...(limit === PAY_LIMIT.picking ? [specialProcessType.prePick] : []),
      ...(limit === PAY_LIMIT.subsidy ? [specialProcessType.govSubsidy] : []),
    ],
    zeroPriceFlag: toPay === 0,
    orderComposition: compositions[popTypeOf(quotation)],
  };
}

export const orderSubmitFunctions: GatewayFunctions = {
  'app.order.provisional.submit'({ orderCode }: { orderCode: string }, { tenant }) {
    // An unknown code has no tenant and so ends in this refusal, too.
    if (quotationByCode(orderCode)?.tenant !== tenant) return refused('报价单不存在或已删除');
    const result = submitQuotation(orderCode);
    if ('refusal' in result) return refused(result.refusal);
    return { data: submitted(result.quotation) };
  },
};
