export const promotionTypeEnum = {
  singleItemPromotion: 1,
  freeGifts: 4,
  totalPrice: 10,
  fullDecrement: 15,
  FullDelivery: 16,
  raiseBuy: 17,
  fullGift: 18,
  cashGift: 22,
  singleItemMultiplePurchase: 26,
  plus95: 40,
  changeBuy: 60,
} as const;

export const promotionLabelEnum = {
  deliveryDeposit: 0,
  publicSales: 1,
  appleEducationPrice: 2,
  singleReturn: 3,
  setReturn: 4,
} as const;

/** State of a list that loads page by page. */
export const ListLoadingStateEnum = {
  /** Nothing under way; more pages may follow. */
  end: -1,
  /** The last page is there. */
  complete: 0,
  loading: 1,
  error: 2,
} as const;
export type ListLoadingStateEnum = (typeof ListLoadingStateEnum)[keyof typeof ListLoadingStateEnum];

export const scanTypeCode = { largeScreen: '1', memberCode: '2', intentionsList: '4', yearlyReport: '5' } as const;

export const LoginStatusEnum = { notLoggedIn: 0, loggedIn: 1, loggedInOtherDevice: 2 } as const;

export const CommonResultCodeEnum = { success: 0 } as const;
export const ReverseResultCodeEnum = { success: 1, fail: 0 } as const;
/** @public */
export const RequestCodeEnum = { priceError: '2010241' } as const;

export const ServicePopupTypeEnum = { oneStop: 'oneStop', others: 'others' } as const;
export const ProductOldLabelTypeEnum = { tsfw: 'tsfw' } as const;
export const ProductServiceCodeEnum = { p2: 'p2' } as const;
export const BusinessLabelEnum = { preStore: '700-1', noThreshold: '240' } as const;
/** @public */
export const OverlayTypeEnum = { totalPrice: 301, newFullGift: 302 } as const;
/** The ways to sell a product. */
export const productSalesBusinessTypeEnum = {
  NORMAL: { key: 'normal', name: '普通销售' },
  NORMAL_SELL_ON_CREDIT: { key: 'normal-sellOnCredit', name: '普通赊销' },
  PUBLIC_SALES: { key: 'publicSales', name: '对公销售' },
  PUBLIC_SALES_SELL_ON_CREDIT: { key: 'publicSales-sellOnCredit', name: '对公赊销' },
  PROTOTYPE: { key: 'prototype', name: '样机销售' },
  CLEARANCE: { key: 'clearance', name: '出清' },
} as const;
/** @public */
export const businessTypeEnum = { NORMAL_SELLONCREDIT: 'normal-sellOnCredit' } as const;

export const ShortDataProcessTypeEnum = { deprocess: 2, process: 1 } as const;
/** What a home menu module opens: a mini-app, or a screen of the application. */
export const ModuleSourceEnum = { source: 2, ostra: 1 } as const;

export const pageAssistantLinkEnum = {
  skip: '0',
  customUrl: '1',
  JXActivity: '2',
  productSku: '3',
  customPage: '4',
  customProduct: '5',
  Cps: '6',
  allianceChannel: '7',
  appletPage: '8',
  ostra: '9',
} as const;

/** The post of a staff member. */
export const AccountTypeEnum = { manager: 1, guide: 2, headquarters: 3 } as const;

export const deptTypeEnum = { SHOP: 'SHOP', REGION: 'REGION', HEAD: 'HEAD' } as const;
const userLevelEnum = { enterpriseUsers: 90 } as const;

export const flowStatusEnum = {
  accept: 'ACCEPT',
  reject: 'REJECT',
  cancel: 'CANCEL',
  checking: 'CHECKING',
} as const;

export const circleUpgradStatusEnum = {
  fillInfo: 20,
  recommenderReject: 30,
  superiorChecking: 40,
  flowResolved: 50,
  flowReject: 60,
  flowUnPass: 70,
} as const;

export const equityIssuedStatusEnum = { unissued: 0, issued: 1, issuedFailed: -1 } as const;
export const equityUsedStatusEnum = { noused: 0, locked: 1, used: 2, cancel: 3, expired: 4 } as const;

/** Sales scenes of the smart-comfort services, and the cart and settlement codes that stand for them. */
export const salesSceneTypes = {
  opportunitySales: 'opportunitySales',
  contractSales: 'contractSales',
  quickSales: 'quickSales',
} as const;
export const salesSceneEnum = { opportunitySales: '11', contractSales: '12', quickSales: '13' } as const;

export const qrCodeBusinessTypeCodeEnum = {
  CUSTOMERAUTH: 'customerAuth',
  PROVISIONALORDER: 'provisionalOrder',
  PRESTOREDACTIVITY: 'preStoredActivity',
} as const;

/** What a QR code is for, by tenant. The industrial tenant has no prestore activities. */
export const tenantBusinessTypeCodeEnum = {
  F0: { customerAuth: '1', provisionalOrder: '2', preStoredActivity: '3' },
  T1: { customerAuth: '6', provisionalOrder: '7', preStoredActivity: undefined },
  T4: { customerAuth: '1', provisionalOrder: '2', preStoredActivity: '3' },
  T3: { customerAuth: '4', provisionalOrder: '5', preStoredActivity: '12' },
} as const;

/** How yes and no are stored. */
export const localStorageEnum = { false: '0', true: '1' } as const;

interface LevelledUser {
  userLevel?: number;
  identities?: object | null;
}

/** @public */
export function checkIsEnterpriseUser(user?: LevelledUser | null): boolean {
  return user?.userLevel === userLevelEnum.enterpriseUsers && Object.hasOwn(user.identities ?? {}, 'biguser');
}

/** A QR code that is drawn here from its content, or the picture of a mini-program code. */
export const qrCodeTypeEnum = { QRCODE: 1, SOLARCODE: 2 } as const;
export type QrCodeType = (typeof qrCodeTypeEnum)[keyof typeof qrCodeTypeEnum];

/** From where an order's details are asked for. */
export const OrderDetailQuerySceneEnum = { COMMON: 1, SHOP: 2, BRANCH: 3, OTHER: 4, SOP: 10 } as const;
