import { request } from '#/net/request';
import type { BatchChange, BatchDetail, CustomerBatch, SubmitOutcome } from './serviceBatchRecords';

const numbers = {
  numKeys: [
    ...['state', 'itemType', 'smartComfortItemType', 'category', 'num', 'quantity'],
    ...['roomNum', 'hallNum', 'kitchenNum', 'toiletNum'],
  ],
};

export const queryInteractionBatchDetail = (data: { batchCode: string }) =>
  request<BatchDetail>({ sys: 'tarnGW', url: 'app.sch.stagingBatch.detail', method: 'GET', data, ...numbers });

export const updateInteractionBatch = (data: BatchChange) =>
  request({ sys: 'tarnGW', url: 'app.sch.stagingBatch.update', method: 'POST', data });

export const submitInteractionBatch = (data: { batchCode: string; virtualAssetsFlag: boolean }) =>
  request<SubmitOutcome>({ sys: 'tarnGW', url: 'app.sch.stagingBatch.submit', method: 'POST', data });

export const queryCustomerList = (data: object) =>
  request<readonly CustomerBatch[]>({
    sys: 'tarnGW',
    url: 'app.sch.stagingBatch.query',
    method: 'GET',
    numKeys: ['status'],
    data,
  });

export const deleteCustomer = (data: CustomerBatch) =>
  request({ sys: 'tarnGW', url: 'app.sch.stagingBatch.del', method: 'POST', data });

/** Resumes the customer's quick sale, or begins one. */
export const addCustomerBatch = (data: { customerPin: string }) =>
  request<{ batchCode?: string; newFlag?: boolean }>({
    sys: 'tarnGW',
    url: 'app.sch.stagingBatch.add',
    method: 'POST',
    data,
  });

/** Whether the batch can go to an address. */
export const checkBatch = (data: { batchCode: string }) =>
  request({ sys: 'tarnGW', url: 'app.sch.stagingBatch.check', method: 'POST', data });
