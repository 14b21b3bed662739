/*
 * Answers calls that search quotations, show one, cancel it or delete it. Searching filters the
 * whole list and cuts a page from it; the other calls find one quotation by its code and go on
 * only if it belongs to the caller's tenant. The records and their changes live in the data
 * module, and orderQuotes shapes what is sent out.
 */
import { OrderListSuperOrderTypeSceneEnum as ABOUT } from '#/features/order/enums';
import type { QuotationPage, QuotationQuery } from '#/features/order/model/orderService';
import { flowById } from '../approvals/data/approvals';
import { refused } from '../cart/cartAdd';
import { settleContract } from '../comfort/data/contracts';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { storeOf } from '../session/storeOf';
import {
  allDepositQuotations,
  allQuotations,
  cancelQuotation,
  deleteQuotation,
  quotationByCode,
} from './data/orderQuotations';
import { quotationDetail, quotationRow } from './orderQuotes';
import { fitsWord, isSoldBy, isWithin } from './orderSearch';

/** Does something with a quotation of the caller's tenant. */
const withQuotation =
  (change: (code: string) => string | undefined) =>
  ({ orderId }: { orderId: string }, { tenant }: Call): Answer => {
    // A code that finds nothing fails this comparison too, so unknown and foreign quotations get
    // the same refusal and change is never called for them.
    const isOwn = quotationByCode(orderId)?.tenant === tenant;
    const refusal = isOwn ? change(orderId) : '报价单不存在或已删除';
    return refusal ? refused(refusal) : { data: true };
  };

/** Quotations: found, shown, cancelled and deleted. */
export const orderQuotationFunctions: GatewayFunctions = {
  'app.ordering.provisOrder.queryForPage'(query: QuotationQuery, call) {
    const { shopId, orderState, pageDTO, superOrderTypeScene, externalOrderCode } = query;
    // An empty shopId also falls back to the caller's own store, hence || and not ??.
    const ofShop = shopId || storeOf(call)?.id;
    const isAboutDeposits = Number(superOrderTypeScene) === ABOUT.DELIVERYDEPOSIT;
    const word = query.searchKeyWord?.trim();
    // The states are turned into numbers because includes compares strictly: the text 1 would not
    // match state 1. An empty list of states finds nothing.
    const found = (isAboutDeposits ? allDepositQuotations() : allQuotations()).filter(
      (quotation) =>
        isSoldBy(quotation, ofShop, call) &&
        orderState.map(Number).includes(quotation.state) &&
        (!externalOrderCode || quotation.externalCode === externalOrderCode) &&
        isWithin(quotation.createTime, query.orderCreateTimeStart, query.orderCreateTimeEnd) &&
        (!word || fitsWord(quotation, quotation.code, word)),
    );
    const { pageNum } = pageDTO;
    // Paging comes after the filter, so the total counts matches only, and rows are built just for
    // the page shown.
    const { content, totalPages: totalPage } = pageFrom1(found, pageNum, pageDTO.pageSize);
    const provisionalOrderList = content.map(quotationRow);
    return { data: { provisionalOrderList, pageNum: Number(pageNum), totalPage } satisfies QuotationPage };
  },
  'app.ordering.provisionalOrder.getDetail'(
    key: Partial<Record<'orderCode', string>> & { processDTO?: { processId: string } },
    call,
  ) {
    // A call from an approval knows only the process. Its flow names the quotation as its
    // document, the same code from which orderQuotes makes the flow id.
    const quotation = quotationByCode(key.orderCode ?? flowById(key.processDTO?.processId)?.document);
    return quotation?.tenant === call.tenant ? { data: quotationDetail(quotation, call) } : refused('没有找到该报价单');
  },
  'app.ordering.provisOrder.cancel': withQuotation((code) => {
    const refusal = cancelQuotation(code);
    // The contract is settled only once the cancelling has succeeded; the other way round, a
    // refused cancel would leave a live quotation with its contract already settled.
    if (!refusal) settleContract(code, false);
    return refusal;
  }),
  'app.ordering.provisOrder.delete': withQuotation(deleteQuotation),
};
