/*
 * Passes typed parameters on to gateway functions and hands back the promise of the result, with
 * no state or error handling of its own. A refusal reaches the caller inside that result, which is
 * why the effects look at success before they read data.
 */
import { request } from '#/net/request';
import type { CodeOwner, CustomerCode } from '../customerAuthModel';
import type {
  AuthorizationCode,
  CodeRequest,
  Consent,
  CustomerPage,
  CustomerSearch,
  CustomerStatus,
} from './customerRecords';

export const getQRCode = (params: CodeRequest) =>
  request<AuthorizationCode>({ functionId: 'app.qrcode.getWxMiniprogramQRCode', params });

export const getBindCusList = (params: CustomerSearch) =>
  request<CustomerPage>({ functionId: 'app.authorize.getEffectiveCustomerList', params });

export const getBindResult = (params: { qrCodeUuid: string }) =>
  request<readonly Consent[]>({ functionId: 'app.authorize.getBindResultByQrCodeUuid', method: 'GET', params });

export const resolveCustomerCode = (params: CustomerCode['params']) =>
  request<CodeOwner>({ functionId: 'app.qrcode.scan', method: 'POST', params });

export const checkCustomerStatus = (params: { customerPin: string }) =>
  request<CustomerStatus>({ functionId: 'app.authorize.customer.checkStatus', method: 'GET', params });
