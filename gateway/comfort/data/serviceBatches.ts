import dayjs from 'dayjs';
import { serviceCustomerStatusEnum } from '#/features/comfort/quick/serviceBatchRecords';
import { salesSceneEnum } from '#/shell/enums';
import { stored } from '../../core/store';
import type { Quotation } from '../../order/data/orderRecords';
import { homeServiceBy } from './homeServices';
import { begunBatches } from './serviceBatchesBegun';
import type { BatchService, ServiceBatch } from './serviceBatchRecords';

/** Quick sales, by their codes: at most one open for each customer of a store. */
const batches = stored('serviceBatches', begunBatches);
const FIRST = 50_000;
const serials = stored('serviceBatchSerials', () => ({ last: FIRST }));

const STATUS = serviceCustomerStatusEnum;
export const isOpen = ({ status }: ServiceBatch) => status === STATUS.TO_BE_SUBMIT || status === STATUS.FAIL_SUBMIT;

export const batchByCode = (code: unknown): ServiceBatch | undefined => batches.value[String(code)];

/** The newest first. */
export const allBatches = (): readonly ServiceBatch[] =>
  Object.values(batches.value).toSorted((a, b) => (a.createTime + a.code < b.createTime + b.code ? 1 : -1));

type Visit = Pick<ServiceBatch, 'userPin' | 'shopId'>;

/** The quick sale of a customer that isn't submitted yet. */
export const openBatchOf = ({ userPin, shopId }: Visit): ServiceBatch | undefined =>
  allBatches().find((batch) => batch.userPin === userPin && batch.shopId === shopId && isOpen(batch));

/** Nobody changes what was submitted: then it gives nothing. */
export function changeBatch(code: unknown, edit: (batch: ServiceBatch) => void): ServiceBatch | undefined {
  const known = batchByCode(code);
  if (!known || !isOpen(known)) return undefined;
  return batches.change((all) => {
    const batch = all[known.code] ?? known;
    edit(batch);
    return batch;
  });
}

export const deleteBatch = (code: unknown): void =>
  batches.change((all) => {
    delete all[String(code)];
  });

/** Resumes the customer's quick sale, whoever began it, or begins one. */
export function beginBatch(visit: Visit & Pick<ServiceBatch, 'tenant' | 'staffPin'>) {
  const known = openBatchOf(visit);
  if (known) {
    const batch = changeBatch(known.code, (one) => Object.assign(one, { staffPin: visit.staffPin })) ?? known;
    return { batch, isNew: false };
  }
  const code = `FW${serials.change((numbers) => ++numbers.last)}`;
  const createTime = dayjs().format('YYYY-MM-DD HH:mm:ss');
  const batch: ServiceBatch = { ...visit, code, createTime, status: STATUS.TO_BE_SUBMIT, services: [], papers: [] };
  batches.change((all) => {
    all[code] = batch;
  });
  return { batch, isNew: true };
}

export interface ServiceChange {
  productCode: string;
  updateSceneEnum: 'select' | 'invert' | 'update' | 'del';
  operationType?: 'increase' | 'decrease' | 'set';
  quantity?: number;
}

const MOST = 200;

/** More of a service than there was, or its first. */
export function addService(
  batch: ServiceBatch,
  { productCode, quantity, category }: Omit<BatchService, 'isTicked'>,
): void {
  const known = batch.services.find((one) => one.productCode === productCode);
  if (known) Object.assign(known, { quantity: Math.min(MOST, known.quantity + quantity), isTicked: true });
  else batch.services.push({ productCode, quantity, category, isTicked: true });
}

/** Says why a service in the cart can't be changed so, or nothing when it now is. */
export function changeService(batch: ServiceBatch, change: ServiceChange): string | undefined {
  const { productCode, updateSceneEnum, operationType = 'set', quantity = 0 } = change;
  const service = batch.services.find((one) => one.productCode === productCode);
  if (!service) return '服务商品已不在购物车中，请刷新';
  if (updateSceneEnum === 'del') batch.services = batch.services.filter((one) => one !== service);
  else if (updateSceneEnum !== 'update') service.isTicked = updateSceneEnum === 'select';
  else {
    const { quantity: now } = service;
    const next = { increase: now + quantity, decrease: now - quantity, set: quantity }[operationType];
    if (!Number.isInteger(next) || next < 1 || next > MOST) return `数量须为 1 至 ${MOST}`;
    service.quantity = next;
  }
  return undefined;
}

/** What is settled leaves the cart. */
export function settleServices(batch: ServiceBatch, quotationCode?: string): void {
  const services = batch.services.filter(({ isTicked }) => isTicked);
  batch.services = batch.services.filter(({ isTicked }) => !isTicked);
  batch.papers.push({ services, ...(quotationCode && { quotationCode }) });
}

/** Goods that a customer of a quick sale has ordered go to its batch, with the services that were settled with them. */
export function fileInBatch({ code, userPin, shopId, settleType, addressId }: Quotation): void {
  if (settleType !== Number(salesSceneEnum.quickSales)) return;
  changeBatch(openBatchOf({ userPin, shopId })?.code, (batch) => {
    batch.addressId = addressId ?? batch.addressId;
    settleServices(batch, code);
  });
}

/** Services as answers show them. */
export const shownServices = (services: readonly BatchService[]) =>
  services.flatMap(({ productCode, quantity, isTicked, category }) => {
    const service = homeServiceBy(productCode);
    return service ? [{ ...service, ...(category && { category }), quantity, selectedFlag: isTicked }] : [];
  });
