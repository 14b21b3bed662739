import { serviceCustomerStatusEnum } from '#/features/comfort/quick/serviceBatchRecords';
import { quotationStateEnum as STATE } from '#/features/order/rules/quotationStates';
import { addressOf } from '../../customer/data/customerAddresses';
import { quotations } from '../../order/data/orderBook';
import { quotationByCode, submitQuotation } from '../../order/data/orderQuotations';
import type { Quotation } from '../../order/data/orderRecords';
import { contractOfBatch, takeIntoContract } from './contracts';
import { changeBatch, shownServices } from './serviceBatches';
import type { BatchOutcome, BatchPaper, ServiceBatch } from './serviceBatchRecords';

/** Those whose quotation somebody has deleted are gone from the batch, too. */
export const papersOf = ({ papers }: ServiceBatch): BatchPaper[] =>
  papers.filter(({ quotationCode }) => !quotationCode || quotationByCode(quotationCode));

const quotationsOf = (batch: ServiceBatch): Quotation[] =>
  papersOf(batch).flatMap(({ quotationCode }) => quotationByCode(quotationCode) ?? []);

/** What submitting a batch leads to: services need a contract, and what waits for approval its manager. */
export function submitTypeOf(batch: ServiceBatch): BatchOutcome['sceneType'] {
  if (!papersOf(batch).some(({ services }) => services.length)) return 'unrequired';
  return quotationsOf(batch).some(({ state }) => state === STATE.IN_APPROVAL) ? 'save' : 'submit';
}

function contractFor(batch: ServiceBatch): string {
  const { tenant, shopId, staffPin, userPin, addressId, plannedCommenceDate = '' } = batch;
  // One may have been ordered by itself.
  const quoted = quotationsOf(batch).filter(({ orderId }) => !orderId);
  for (const quotation of quoted) if (quotation.state !== STATE.IN_APPROVAL) takeIntoContract(quotation);
  return contractOfBatch({
    tenant,
    shopId,
    staffPin,
    userPin,
    plannedCommenceDate,
    address: addressOf(userPin, addressId) ?? quoted[0]?.address,
    quoted,
    services: shownServices(papersOf(batch).flatMap(({ services }) => services)),
  });
}

/** Customers with assets of their own complete the orders on their phone. */
function ordersOf(batch: ServiceBatch, isForCustomer: boolean): string[] {
  return quotationsOf(batch).flatMap((quotation) => {
    if (isForCustomer) {
      quotations.keep({ ...quotation, isForCustomer });
      return [];
    }
    const result = submitQuotation(quotation.code);
    return 'quotation' in result && result.quotation.orderId ? [result.quotation.orderId] : [];
  });
}

/** Submits a batch, once: whoever asks again finds the same. Says why it can't be done. */
export function submitBatch(batch: ServiceBatch, isForCustomer: boolean): BatchOutcome | string {
  if (batch.outcome) return batch.outcome;
  const quoted = quotationsOf(batch);
  if (!quoted.length) return '请先添加商品并完成结算';
  if (quoted.some(({ state }) => state === STATE.CANCELLED)) return '存在已取消的报价单，不能提交';
  if (quoted.some(({ state }) => state === STATE.SUBMISSION_FAILED)) return '存在提交失败的报价单，请重新下单';
  const sceneType = submitTypeOf(batch);
  const outcome: BatchOutcome =
    sceneType === 'unrequired'
      ? { sceneType, externalCodes: ordersOf(batch, isForCustomer) }
      : { sceneType, externalCodes: [], contractCode: contractFor(batch) };
  changeBatch(batch.code, (one) => Object.assign(one, { outcome, status: serviceCustomerStatusEnum.ALL_SUBMIT }));
  return outcome;
}
