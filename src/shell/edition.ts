/*
 * Turns the code of the chosen edition into what differs between editions: the home screen, the
 * page assistant and what requests, tracking and mini-apps are told. The map from code to edition
 * is filled once, when the module loads, while the choice and the flags are read from `Global` at
 * every call, so an answer can change between two calls. `isNewHomeEnabled` comes first in many
 * answers and then overrules the edition.
 */
import {
  type ByEnvironment,
  env,
  getIndustrialEventPageCode,
  getSelvoEventPageCode,
  getSelvoHKEventPageCode,
  getShopKeeperEventPageCode,
  getUlvarEventPageCode,
} from './config';
import { type HomePageRoute, homePageEnum, homePageRoutes } from './footerMenu';
import { Global } from './Global';
import { KivLog } from './log';

/** The editions of the application. A staff member works in one of them at a time. */
export const productAppTypeEnum = {
  SELVO: 'selvo',
  SELVO_POS: 'selvo_pos',
  SELVO_PAD: 'selvo_pad',
  SELVO_INDUSTRIAL: 'selvo_industrial',
  SELVO_INDUSTRIAL_POS: 'selvo_industrial_pos',
  ULVAR: 'ulvar',
  SHOP_KEEPER: 'shopKeeper',
  CPOS: 'cpos',
  SELVO_HK: 'selvo_HK',
  SELVO_Tovrin: 'selvo_Tovrin',
} as const;
export type ProductAppType = (typeof productAppTypeEnum)[keyof typeof productAppTypeEnum];

/** Codes of the editions. One code may name different editions in different environments. */
export const productAppCodeConfig: Readonly<Record<ProductAppType, ByEnvironment<string>>> = {
  selvo: { test: 'P0010', pre: 'P0010', prd: 'P0010' },
  selvo_pos: { test: '', pre: 'P0011', prd: 'P0011' },
  selvo_pad: { test: 'P0012', pre: 'P0012', prd: 'P0012' },
  selvo_industrial: { test: 'P0079', pre: 'P0037', prd: 'P0027' },
  selvo_industrial_pos: { test: 'P0089', pre: 'P0038', prd: 'P0028' },
  ulvar: { test: 'P0013', pre: 'P0013', prd: 'P0013' },
  shopKeeper: { test: 'P0073', pre: 'P0028', prd: 'P0024' },
  cpos: { test: '', pre: 'P0041', prd: 'P0029' },
  selvo_HK: { test: 'P0106', pre: 'P0043', prd: 'P0031' },
  selvo_Tovrin: { test: 'P0112', pre: 'P0044', prd: 'P0032' },
};

/**
 * The table above turned round for one environment: "P0028" leads to `selvo_industrial_pos` in prd
 * but to `shopKeeper` in pre. Codes must differ within an environment, since a repeated one would
 * silently replace the edition entered before it.
 */
const typesByCode = new Map<string, ProductAppType>();
for (const type of Object.values(productAppTypeEnum)) {
  const code = productAppCodeConfig[type][env];
  // An edition without a code here stays out of the map, so no choice can lead to it; the warning
  // comes once, at load.
  if (code) typesByCode.set(code, type);
  else KivLog.w('getProductAppTypeByCode', `当前产品级应用（${type}）在${env}环境未配置产品编码`);
}

/**
 * Gives undefined for a code that this environment doesn't know, even if another one does: "P0029"
 * is `cpos` in prd and nothing in test.
 */
export const getProductAppTypeByCode = (code: string): ProductAppType | undefined => typesByCode.get(code);

/** The edition that the staff member has chosen. */
const currentType = () => getProductAppTypeByCode(Global.identityInfo.currCode);

const getDeptInfoConfigByProductAppCode = (code: string) => ({
  isHideDeptName: getProductAppTypeByCode(code) === 'cpos',
});

/** The configurable home, the same for every edition. POS devices never have it. */
export const isNewHomeEnabled = (): boolean => !Global.isPosDevice && Global.newHomeGrayFlag;

/**
 * Partial on purpose: editions that are absent, such as `selvo` and `selvo_pad`, open the default
 * home.
 */
const homeRoutes: Partial<Record<ProductAppType, HomePageRoute>> = {
  ulvar: homePageEnum.OPERATE,
  shopKeeper: homePageEnum.SHOPKEEPER,
  selvo_industrial_pos: homePageEnum.INDUSTRIAL,
  selvo_industrial: homePageEnum.INDUSTRIAL,
  cpos: homePageEnum.CPOS,
  selvo_HK: homePageEnum.HKDEFAULT,
  selvo_Tovrin: homePageEnum.SELVO_Tovrin,
};

/** The home of an edition, without regard to the new home. */
export function getHomeRouteByAppCodeLegacy(code: string): HomePageRoute {
  const type = getProductAppTypeByCode(code);
  // The default covers two cases: an unknown code, and a known edition without an entry, as with
  // "P0010" for `selvo`.
  return (type && homeRoutes[type]) ?? homePageEnum.DEFAULT;
}

/** Who has nothing but the `cpos` mini-app works in it, also under the new home. */
const newHomeRoute = (): HomePageRoute => (Global.isCposOnlyUser ? homePageEnum.CPOS : homePageEnum.DEFAULT);

/**
 * Under the new home the chosen code plays no part in the route.
 */
export const getHomeRoute = (): HomePageRoute =>
  isNewHomeEnabled() ? newHomeRoute() : getHomeRouteByAppCodeLegacy(Global.identityInfo.currCode);

/**
 * Under the new home just one route counts as home. Otherwise any listed home route does, also
 * that of an edition that isn't chosen.
 */
export const isHomePageRoute = (route: string): boolean =>
  isNewHomeEnabled() ? route === newHomeRoute() : (homePageRoutes as readonly string[]).includes(route);

/** The edition's code for requests. */
export const getRequestProductAppCode = (): string | undefined => Global.identityInfo.currCode || undefined;

/**
 * The element type admits undefined so that `includes` accepts the result of `currentType`;
 * without a known edition the answer is therefore false.
 */
const assistedTypes: readonly (ProductAppType | undefined)[] = [
  'selvo',
  'selvo_HK',
  'ulvar',
  'shopKeeper',
  'selvo_industrial',
  'selvo_Tovrin',
];

export const shouldShowPageAssistant = (): boolean => !isNewHomeEnabled() && assistedTypes.includes(currentType());

/**
 * `selvo_Tovrin` is among the assisted editions but has no entry here, so its assistant shows
 * while its code is undefined.
 */
const eventPageCodes: Partial<Record<ProductAppType, () => string>> = {
  shopKeeper: getShopKeeperEventPageCode,
  ulvar: getUlvarEventPageCode,
  selvo: getSelvoEventPageCode,
  selvo_industrial: getIndustrialEventPageCode,
  selvo_HK: getSelvoHKEventPageCode,
};

/** The event page of an edition's page assistant. */
function handlePageAssistantID(productAppCode: string): string | undefined {
  const type = getProductAppTypeByCode(productAppCode);
  return type && eventPageCodes[type]?.();
}

/**
 * Nothing to open has two forms: an empty text under the new home, undefined for an edition
 * without an event page.
 */
export const getPageAssistantCode = (): string | undefined =>
  isNewHomeEnabled() ? '' : handlePageAssistantID(Global.identityInfo.currCode);

export const shouldHideDeptName = (): boolean =>
  !isNewHomeEnabled() && getDeptInfoConfigByProductAppCode(Global.identityInfo.currCode).isHideDeptName;

/** The edition's code, empty under the new home. */
const ownAppCode = (): string => (isNewHomeEnabled() ? '' : Global.identityInfo.currCode || '');
/**
 * Unlike these two, `getRequestProductAppCode` still gives the code under the new home.
 */
export const getThemeAppCode = ownAppCode;
export const getTrackingAppCode = ownAppCode;

interface MiniAppIdentityInfo {
  appCode: string;
  appName: string;
  isShopKeeper: boolean;
  designerFlag?: boolean;
}

/** What mini-apps are told of the chosen edition. */
export function getMiniAppIdentityInfo(): MiniAppIdentityInfo {
  const { currCode, appName, isShopKeeper } = Global.identityInfo;
  // Missing values become an empty text or false, so mini-apps find these three fields filled in
  // either case.
  const info = { appCode: currCode || '', appName: appName || '', isShopKeeper: isShopKeeper || false };
  // `designerFlag` is present only under the new home; the comparison makes anything but true a
  // plain false.
  return isNewHomeEnabled() ? { ...info, designerFlag: Global.designerFlag === true } : info;
}

/**
 * Under the new home menus of every edition belong; otherwise the codes must be identical.
 */
export const isMenuBelongToCurrentIdentity = (menu: { productAppCode?: string }): boolean =>
  isNewHomeEnabled() || menu.productAppCode === Global.identityInfo.currCode;

export const shouldShowIdentityChoosePage = (): boolean => !isNewHomeEnabled() && !Global.identityInfo.currCode;
