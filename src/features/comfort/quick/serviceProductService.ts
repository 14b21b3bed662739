/*
 * Describes and sends the requests for a quick sale's services: searching them, adding and
 * updating them in the cart, and querying and submitting what is to be settled. Each function
 * passes its data straight to `request` and returns its answer; messages, loading and repeated
 * writes are left to the effects that call them.
 */
import { request } from '#/net/request';
import type { Amount } from '#/shell/utils/amounts';
import type { ServiceInvoice } from '../serviceOrders/serviceInvoice';
import type { ServiceProduct } from './serviceBatchRecords';

/**
 * Spread into the two queries and not into the writes. The first two names are fields of the
 * services in a cart, the last two belong to a page of search results.
 */
const numbers = { numKeys: ['category', 'quantity', 'number', 'totalPages'] };

/** The services in a customer's cart, as they are to be settled. */
export interface ServiceOrderCheck {
  /**
   * `useQuickServices` takes undefined as not loaded yet, but null or an empty list as loaded with
   * nothing to settle.
   */
  serviceProductItemDTOList?: readonly ServiceProduct[] | null;
  totalPrice?: Amount;
  /** Where the customer's sale goes; empty when nobody has chosen yet. */
  addressId?: string | null;
}

export interface ServiceOrder {
  batchCode: string;
  serviceProductItemDTOList: readonly ServiceProduct[];
  serviceProductInvoiceInfoDTO: ServiceInvoice;
}

export interface ServiceSearch {
  searchKeyWord: string;
  type: 2;
  provinceCode: string;
  cityCode: string;
  countyCode: string;
  townCode: string;
  /** From 1. */
  page: number;
  size: number;
}

interface FoundService {
  skuId: string;
  skuName?: string;
  mainImage?: string | null;
  price?: Amount;
}

export interface FoundServices {
  content?: readonly FoundService[] | null;
  totalPages?: number;
  number?: number;
  first?: boolean;
  last?: boolean;
}

export interface AddedServices {
  batchCode: string;
  /** The kind of goods that they are sold with. */
  category: string;
  serviceProductItemDTOList: ReadonlyArray<{ productCode: string; quantity: number }>;
}

export const querySchServiceProductOrderCheck = (data: { batchCode: string }) =>
  request<ServiceOrderCheck>({ sys: 'tarnGW', url: 'app.sch.serviceProduct.query', method: 'GET', data, ...numbers });

export const submitSchServiceProductOrder = (data: ServiceOrder) =>
  request({ sys: 'tarnGW', url: 'app.sch.serviceProduct.submit', method: 'POST', data });

export const queryServiceProduct = (data: ServiceSearch) =>
  request<FoundServices>({ sys: 'tarnGW', url: 'app.sch.sku.page', method: 'GET', data, ...numbers });

export const addServiceProduct = (data: AddedServices) =>
  request({ sys: 'tarnGW', url: 'app.sch.serviceProduct.add', method: 'POST', data });

/**
 * Takes any object, so the compiler doesn't check the fields of an update.
 */
export const updateServiceProduct = (data: object) =>
  request({ sys: 'tarnGW', url: 'app.sch.serviceProduct.update', method: 'POST', data });
