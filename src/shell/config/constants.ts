import deployment from '#deployment';
import { ClientTypeEnum } from '../clientType';
import { env, isPrdEnv } from './environment';

const everywhere = {
  showPadVersion: '1.4.2',
  showScenarizationPadVersion: '1.2.0',
  showLargeScreenVersion: '1.2.0',
  /** Date of the package. */
  pVer: '20260827',
};

export const appVersionConfig = {
  /** What a hot update is compared with. */
  moduleCode: '11.41',
  test: { versionDefault: '3.15.9', showVersion: '3.15.9', ...everywhere },
  pre: { versionDefault: '3.15.10', showVersion: '3.15.10', ...everywhere },
  prd: { versionDefault: '3.15.0', showVersion: '3.15.0', ...everywhere },
} as const;

export const { moduleCode } = appVersionConfig;
const versions = appVersionConfig[env];

/** Version of these scripts, as the gateway knows it. */
export const version = versions.versionDefault;
export const { pVer } = versions;

/** The version that users see, by kind of device. */
export const showVersionMap: Readonly<Record<ClientTypeEnum, string>> = {
  [ClientTypeEnum.phone]: versions.showVersion,
  [ClientTypeEnum.pos]: versions.showVersion,
  [ClientTypeEnum.pad]: versions.showPadVersion,
  [ClientTypeEnum.pad2]: versions.showScenarizationPadVersion,
  [ClientTypeEnum.largeScreen]: versions.showLargeScreenVersion,
};

/** The name under which the host starts and updates these scripts. */
export const { moduleName, icpCode, tencentLbsKey } = deployment;
/** The public register that shows the filing, and by environment where the application's editions can be had. */
export const { icpPage, downloadPages } = deployment;
/** The application's page in the App Store, where iPhones get new versions. */
export const selvoAppStoreUrl = deployment.appStorePage;

export const defaultRequestFailMessage = '请求失败，请稍后重试!!';
export const CHECK_BUNDLE_UPDATE_INTERVAL_TIME = 120000;
export const CONSUME_UPDATE_POLL_INTERVAL_MS = isPrdEnv ? 1800000 : 300000;
export const BIZ_CODE = 'B1';
export const LMS_PRODUCT_CODE = { test: 'selvo', pre: 'selvo', prd: 'Selvo' }[env];
export const sourceDefault = '';
/** The application's id at the host's login and cashier. */
export const loginAppId = '1597';
/** The product's web pages. */
export const selvoHost = { test: '', ...deployment.selvoHost }[env];
export const weChatSdkConfig = deployment.weChat;
export const wxWorkSdkConfig = deployment.wxWork;
/** The partner's page that sells extended warranties, by environment. */
export const EXTENDED_WARRANTY_PAGE_URL = deployment.extendedWarranty.page;
/** Agreed with that partner: hides people and prices in the address of the page. */
export const EXTENDED_WARRANTY_DES_KEY = deployment.extendedWarranty.desKey;
/** The page for binding an affiliate account, and the application's tokens at the affiliate tracker. */
export const { affiliate } = deployment;

/** What iPhones hand their screen to, to be recorded. */
export const IOS_BROADCAST_EXTENSION_BUNDLE_ID = deployment.screenBroadcastExtension;
