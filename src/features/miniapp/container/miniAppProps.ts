/** How a mini-app is opened. Whatever else stands here is for the page alone. */
export interface MiniAppExtras {
  /** The mini-app to run. */
  targetUuid?: string;
  uuid?: string;
  /** The route inside the mini-app. */
  path?: string;
  /** Values for the page, in its address. */
  uriParams?: Record<string, unknown>;
  /** May put others in their place. */
  getUriParamsFunc?: (uriParams: Record<string, unknown>) => Record<string, unknown> | undefined;
  /** The address of the page holds the login. */
  needToken?: boolean;
  /** The page reaches below the status bar. */
  needStatusBarArea?: boolean;
  /** A bar above the page, for going back and closing. */
  needCloseNavBar?: boolean;
  /** Title of that bar, in place of its close button. */
  getHeadTitle?: () => string;
  /** The bottom bar of the home screens stands below. */
  hasBottomTabBar?: boolean;
  /** False leaves Android's back key without effect. */
  androidPhysicalBackEnable?: boolean;
  /** The page itself answers Android's back key, with its function `onAndroidPhysicalBack`. */
  listenAndroidBackEnable?: boolean;
  /** A swipe from the edge does nothing. */
  hideSlidePop?: boolean;
  cacheEnabled?: boolean;
  /** Opens web addresses with the login. */
  enableVexaLoginJumpToken?: boolean;
  uriParamsEncodeDisable?: boolean;
  listenKeyboard?: boolean;
  /** The page speaks through addresses of its own kind too. */
  growth?: boolean;
  /** The mini-app that has opened this one. */
  fromOstra?: string;
  [extra: string]: unknown;
}

export interface CommonMiniAppProps {
  /** Where it was opened from, a `ma_from_page_enum` value as a rule. */
  fromPage?: string;
  /** The route to return to, with a refresh. */
  backInfo?: { routeName?: string; params?: object };
  /** Runs in place of leaving the route. */
  customCloseHandle?: () => void;
  /** Runs first when the mini-app closes. */
  closeCallback?: () => void;
  /** Closing clears the cookies of web pages. */
  enableVexaLoginJumpToken?: boolean;
  /** Kind of the message that has opened it. */
  businessType?: string;
  extras?: MiniAppExtras;
}

export const uuidOf = ({ extras }: CommonMiniAppProps): string => extras?.targetUuid || extras?.uuid || '';
