/*
 * Loads, cancels and deletes what was ordered under a contract or an opportunity, by binding the
 * shared order effects to the BilledProduct model. Orders come from the contract service, limited
 * to two business codes; quotations go through the shared loader with a fixed set of states.
 */
import { cancelQuotation, deleteQuotation } from '#/features/order/model/cancelEffects';
import { quotationDetail } from '#/features/order/model/detailEffects';
import { masterOrders, type QuotationPageLoad, quotations } from '#/features/order/model/listEffects';
import { quotationStateEnum as STATE } from '#/features/order/rules/quotationStates';
import type { Effects } from '#/shell/store';
import { queryOrderPage } from '../contracts/contractService';

const model = 'BilledProduct';

/** Goods and services. */
const bizCodeList = ['B1', 'B3'];

/**
 * Only these fields are handed on; other filters in the list's query don't reach the service.
 */
export const getMasterOrderList = masterOrders(model, ({ pageNum, pageSize, externalOrderCode }) =>
  queryOrderPage({ pageNum, pageSize, bizCodeList, externalOrderCode }),
);

/** Submitted quotations stand among the orders. */
const orderState = [STATE.CANCELLED, STATE.IN_APPROVAL, STATE.TO_SUBMIT, STATE.SUBMISSION_FAILED];
const loadQuotations = quotations(model);

/**
 * The states come after the payload, so they replace those a caller asks for.
 */
export const getProvisionalOrderList = ({ payload, ...load }: QuotationPageLoad, tools: Effects): Promise<void> =>
  loadQuotations({ ...load, payload: { ...payload, orderState } }, tools);
export const getProvisionalOrderDetail = quotationDetail(model);

export const cancelProOrder = cancelQuotation(model);
export const deleteBaoJiaOrder = deleteQuotation(model);
