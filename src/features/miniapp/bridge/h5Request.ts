import type { Headers } from './fields';

/** What a passed risk verification adds to the call that needed it. */
export interface RiskData {
  evToken?: string;
  xRpExt?: { evToken?: string; rpId?: string };
}

export interface H5Options {
  headers?: Headers;
  baseURL?: string;
  /** Go into the address, whatever the body holds. */
  params?: Record<string, unknown>;
  /** In ms; without it a call may wait for ever. */
  timeout?: number;
  /** A call of the gateway, which the application completes and signs. */
  isTarn?: boolean;
  [option: string]: unknown;
}

/** A call that a page wants sent. */
export interface H5Request {
  /** Options for this and all later calls of the same mini-app. */
  httpDefaults?: H5Options;
  /** Without one, the address is only fetched. */
  httpMethod?: string;
  httpParams: {
    url?: string;
    config?: H5Options;
    type?: string;
    /** A record, or the text of a query. */
    params?: unknown;
  };
  riskData?: RiskData;
  /** The mini-app whose page asks. */
  miniAppUid?: string;
}
