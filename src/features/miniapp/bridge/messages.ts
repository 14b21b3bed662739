/** What a page of a mini-app asks for. It comes from outside: any field may hold anything. */
export interface MiniAppMessage {
  functionId?: string;
  params?: unknown;
  /** Which one, where an id stands for several operations. */
  method?: string;
  /** The name under which the page waits for the answer. */
  callbackId?: string;
}

/** Answers a page. `logEnable` false keeps what is long or secret out of the log. */
export type DoCallback = (callbackId: string | undefined, data?: unknown, options?: { logEnable?: boolean }) => void;

interface InvalidToken {
  uid?: string;
  path?: string;
  uriParams?: Record<string, unknown>;
  data: MiniAppMessage;
}

/** What the host of a page gives to the bridge: the properties of its web view. */
export interface BridgeContext {
  onClose?: (message?: MiniAppMessage) => void;
  /** None for a page that is shown by its address. */
  miniAppUid?: string;
  path?: string;
  uriParams?: Record<string, unknown>;
  /** Takes what the SDK itself knows, gives what the page learns of user and application. */
  getBaseInfo?: (known?: object) => object | undefined | Promise<object | undefined>;
  customExtraInfo?: (params: unknown) => unknown;
  onTokenInvalid?: (invalid: InvalidToken) => void;
}
