/** Where a web page was opened from. */
export const h5_from_page_enum = { HomeView: 1, MessageList: 2, PushMessage: 3, MiniApp: 4 } as const;

/** Kinds of messages whose web pages are treated apart. */
export const selfService_bussinessType = 'service_form_notice';
export const frontCategory_bussinessType = 'precategory_notify';

interface H5Extras {
  targetUrl?: string;
  /** The address comes percent-encoded. */
  targetUrlDecode?: boolean;
  /** False leaves Android's back key without effect. */
  androidPhysicalBackEnable?: boolean;
  /** The page itself answers Android's back key, with its function `onAndroidPhysicalBack`. */
  listenAndroidBackEnable?: boolean;
  listenKeyboard?: boolean;
  bundleBridgeUtilEnable?: boolean;
  /** The page reaches below the status bar. */
  needStatusBarArea?: boolean;
  [extra: string]: unknown;
}

export interface CommonH5Props {
  extras?: H5Extras;
  /** An `h5_from_page_enum` value. */
  fromPage?: number;
  /** Kind of the message that opened the page. */
  businessType?: string;
}
