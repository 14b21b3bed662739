import type { MenuPermissions } from '#/features/permissions/powerInfoAdapter';
import type { ProductApp } from '#/features/permissions/powerRecords';
import { request } from '#/net/request';
import type { Tenant } from './identity/identityModel';
import type { CustomerInfo, ShopInfo, UserInfo } from './sessionRecords';

/** Whether the account may sign in on this device; `data` is a `LoginStatusEnum` value. */
export const checkLoginStatus = (params: { clientType: string | null; deviceId: string }) =>
  request<number>({ functionId: 'app.account.checkLoginStatus', method: 'POST', numKeys: ['data'], params });

export interface GatewayLogin {
  token: string;
  homeNewVersion?: boolean;
  tenants?: readonly Tenant[];
}

export const getLoginInfo = (params: { deviceId: string }) =>
  request<GatewayLogin>({
    functionId: 'app.base.user.login',
    method: 'POST',
    bigNumKeys: ['techTenantId', 'dcTenantId'],
    params,
  });

interface OfTenant {
  tenantId: string;
}

/** What the tenant says of the staff member beside their menus. */
export interface StaffRecord extends UserInfo {
  divisionCode?: string;
  divisionName?: string;
  designerFlag?: boolean;
}

export const login = (params: OfTenant) =>
  request<StaffRecord>({
    functionId: 'app.account.checkLoginPower',
    numKeys: ['shopId', 'franchiseStoreRole'],
    params,
  });

export interface Editions {
  productApps?: readonly ProductApp[];
}

/** The editions that the account may enter on this kind of device, each with its menus. */
export const getUserPower = (params: OfTenant & { clientType: string | null }) =>
  request<Editions>({
    functionId: 'app.base.user.app.permissions',
    method: 'GET',
    numKeys: ['accountType', 'moduleSource'],
    params,
  });

/** The menus of the whole account, for the new home. */
export const getNewUserPermissions = (params: OfTenant) =>
  request<MenuPermissions>({ functionId: 'app.base.user.menu.permissions', method: 'GET', params });

export const getBasicInfoByPinWithMask = (params: { pin: string; loadType: number }) =>
  request<CustomerInfo>({ functionId: 'app.userInfo.getBasicInfoByPinWithMask', method: 'GET', params });

export const getStoreDetail = (params: { storeId?: number | null }) =>
  request<ShopInfo>({ functionId: 'app.store.getDetail', method: 'GET', numKeys: ['id'], params });

interface Department {
  /** "SHOP" for the department of the store itself. */
  deptType: string;
  code: string;
  deptName?: string;
}

export const findDeptByOutBussiness = (params: { outBussinessId: string | number }) =>
  request<{ deptHeadInfoDTOList?: readonly Department[] }>({
    functionId: 'app.dept.queryByOutBussiness',
    method: 'GET',
    params,
  });

/** A plain code answers its content, a mini-program code its picture. @public */
export const getQRCode = (params: { qrCodeType: number; [field: string]: unknown }) =>
  request<{ qrCodeContent?: string; base64Image?: string }>({
    functionId: 'app.qrcode.getWxMiniprogramQRCode',
    method: 'POST',
    params,
  });

export interface ShortData {
  data: string;
  /** A `ShortDataProcessTypeEnum` value. */
  type: number;
}

export const shortDataDecompress = (params: ShortData) =>
  request<string | object>({ functionId: 'app.short.data.process', method: 'POST', params });
