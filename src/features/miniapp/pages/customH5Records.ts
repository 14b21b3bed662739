export interface CustomH5Extras {
  targetUrl?: string;
  /** Names the page where no address does. */
  scene?: string;
  /** The address comes percent-encoded. */
  targetUrlDecode?: boolean;
  /** Values for the page; they win over the application's own. */
  passThroughParams?: Record<string, unknown>;
  title?: string;
  hideCustomH5NavigationBar?: boolean;
  needNavigationBar?: boolean;
  /** The bar's back button closes the screen, wherever the page is. */
  leftFuncDirectClose?: boolean;
  /** A small bar leads back where the navigation bar is hidden. */
  needCloseNavBar?: boolean;
  /** The page reaches below the status bar. */
  needStatusBarArea?: boolean;
  barStyle?: string;
  statusBarStyle?: string;
  backgroundColor?: string;
  statusBarBackgroundColor?: string;
  translucent?: boolean | null;
  statusBarTranslucent?: boolean;
  androidPhysicalBackEnable?: boolean;
  cacheEnabled?: boolean;
  listenKeyboard?: boolean;
  uriParamsEncodeDisable?: boolean;
}

export interface CustomH5Props {
  extras?: CustomH5Extras;
  /** Runs once the screen has closed. */
  onClosed?: (result: { closed: true }) => unknown;
  /** A `ma_from_page_enum` value. */
  fromPage?: string;
}

export const CUSTOM_H5_FUNCTION_ID = {
  close: 'customH5Close',
  legacyClose: 'close',
  setStatusBar: 'customH5SetStatusBar',
} as const;

export const CUSTOM_H5_FIXED_PARAMS = { via: 'svl' } as const;
export const CUSTOM_H5_UA_SUFFIX = 'SELVO/1.0';

/** Addresses by scene. So far every page comes with its own. */
const scenes: Readonly<Record<string, string>> = { default: '' };

export function getCustomH5Url(scene = ''): string {
  const name = scene || 'default';
  if (Object.hasOwn(scenes, name)) return scenes[name] ?? '';
  console.warn(`[CustomH5/config] 未配置 scene=${scene}`);
  return '';
}
