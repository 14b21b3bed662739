import type { ClientTypeEnum } from './clientType';
import type { Dispatch } from './store';

export interface IdentityInfo {
  /** More than one tenant is open to this staff member. */
  canChoice: boolean;
  /** Product app code of the chosen edition, empty while none is chosen. */
  currCode: string;
  appName: string;
  isShopKeeper: boolean;
  currTenant: string;
  tenantRelations: { techTenantId?: string; dcTenantId?: string; dcTenantName?: string };
  shopId: string;
  bStoreId: string;
  userDeptType: string;
  divisionCode: string;
  vexaErp: string;
  userName: string;
  divisionName: string;
  shopName: string;
  bStoreName: string;
}

export const defaultIdentityInfo: Readonly<IdentityInfo> = Object.freeze({
  canChoice: true,
  currCode: '',
  appName: '',
  isShopKeeper: false,
  currTenant: '',
  tenantRelations: {},
  shopId: '',
  bStoreId: '',
  userDeptType: '',
  divisionCode: '',
  vexaErp: '',
  userName: '',
  divisionName: '',
  shopName: '',
  bStoreName: '',
});

export interface InternationalContext {
  region: string;
  language: string;
  currency: string;
  timeZone: string;
}

export const DEFAULT_INTERNATIONAL_CONTEXT: Readonly<InternationalContext> = Object.freeze({
  region: 'CN',
  language: 'zh_CN',
  currency: 'CNY',
  timeZone: 'Asia/Shanghai',
});

export type HomeTemplate = 'guide' | 'manager' | 'shopkeeper' | 'operate' | 'nonOperate';

/** The staff member's record; the session feature adds its fields. */
export interface StaffUserInfo {
  pin?: string;
  vexaErp?: string;
  accountName?: string;
  bStoreId?: string | number;
  deptNameDisp?: string;
}

export interface GlobalState {
  newHomeGrayFlag: boolean;
  homeTemplateCode: string;
  pageCode: string;
  siteCode: string;
  isAgreePrivacy: boolean;
  /** The host login's answer: account pin and login ticket. */
  vexaLoginInfo: { pin?: string; a2?: string; userAccount?: string };
  token: string;
  isPosDevice: boolean;
  clientType: ClientTypeEnum | null;
  isPadOrLargeScreenClient: boolean;
  isScenarizationClient: boolean;
  isPhoneOrPosClient: boolean;
  deviceId: string;
  deviceInfo: { screen: string; d_model: string; d_brand: string } | null;
  identityInfo: IdentityInfo;
  pin: string;
  userInfo: StaffUserInfo;
  showVersion: string | null;
  internationalContext: InternationalContext;
  dispatch: Dispatch | null;
  homeTemplateType: HomeTemplate | '' | null;
  designerFlag: boolean | null;
  isCposOnlyUser: boolean | null;
}

/** A fresh record, as the process starts with it. */
export function initialGlobal(): GlobalState {
  return {
    newHomeGrayFlag: false,
    homeTemplateCode: '',
    pageCode: '',
    siteCode: '',
    isAgreePrivacy: false,
    vexaLoginInfo: {},
    token: '',
    isPosDevice: false,
    clientType: null,
    isPadOrLargeScreenClient: false,
    isScenarizationClient: false,
    isPhoneOrPosClient: true,
    deviceId: '',
    deviceInfo: null,
    identityInfo: { ...defaultIdentityInfo },
    pin: '',
    userInfo: {},
    showVersion: null,
    internationalContext: { ...DEFAULT_INTERNATIONAL_CONTEXT },
    dispatch: null,
    homeTemplateType: null,
    designerFlag: null,
    isCposOnlyUser: null,
  };
}

/** What the whole application needs to know without asking the store. */
export const Global: GlobalState = initialGlobal();

export function setDispatch(dispatch: Dispatch): void {
  Global.dispatch = dispatch;
}

/** False in every built bundle: there the console is silent and what only developers need never runs. */
export const getJsDevMode = (): boolean => __DEV__;
