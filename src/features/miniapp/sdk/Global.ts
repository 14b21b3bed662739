import type { RiskVerification } from '#/host/KivRiskHandle';
import { testGatewayHost } from '#/shell/config';
import type { InternationalContext } from '#/shell/Global';
import type { ConsumeUpdatePolling, OstraDialogOptions, OstraToastOptions } from './updateEngine';

/** How gateway calls of mini-apps pass the risk control. */
interface RiskConfig {
  /** More signed fields of the calls that pages make. */
  commonParams?: Record<string, unknown>;
  /** Makes a call's cookies of those of the risk control. */
  handleCookie?: (riskCookies: string) => string | Promise<string>;
  verifyRiskRequest?: (body: object) => Promise<RiskVerification | undefined>;
  getVexaRiskHandleToken?: () => Promise<string>;
  getUnionFingerprint?: () => Promise<string>;
}

export interface InternationalData {
  langCode?: string;
  /** Tables of texts by key: "translation" holds all, and one those of the update engine once more. */
  langData: Readonly<Record<string, Readonly<Record<string, string>>>>;
  internationalContext: Readonly<InternationalContext>;
}

export interface JumpTokenRequest {
  action: 'to';
  /** The address to open signed in. */
  to: string;
}

/** What the application gives the mini-apps when it starts them. */
export interface SdkConfig {
  /** This application at the mini-app platform. */
  clientUid: string;
  /** Address of the gateway. */
  host: string;
  tarnAppId: string;
  /** Empty where the host signs with a key of its own. */
  tarnSecret: string;
  version?: string;
  isDebug?: boolean;
  getPin?: () => string | undefined;
  /** The device's id. */
  getUuid?: () => string;
  ilkoConfig?: RiskConfig;
  tencentLBSParams?: { key: string };
  weChatSdkParams?: object;
  wxWorkSdkParams?: object;
  reqVexaLoginJumpToken?: (request: JumpTokenRequest) => Promise<{ url: string; token: string } | null>;
  /** Completes the form of a page's gateway call before it is signed. */
  handleTarnRequestParams?: (form: Record<string, unknown>) => Promise<Record<string, unknown>>;
  getBaseInfo?: () => object | Promise<object>;
  defaultInternationalData?: Readonly<InternationalContext>;
  getInternationalData?: () => InternationalData;
  handleSuccessResponse?: <R extends { data?: unknown }>(response: R) => Promise<R>;
  showKivDialog?: (options: OstraDialogOptions) => void;
  showKivToast?: (options: OstraToastOptions) => void;
  consumeUpdatePolling?: ConsumeUpdatePolling;
}

export type SdkGlobal = Omit<SdkConfig, 'consumeUpdatePolling'>;

/** The mini-apps' own record, apart from the application's. Only their start writes it. */
export const Global: SdkGlobal = {
  isDebug: false,
  clientUid: '',
  host: testGatewayHost,
  tarnAppId: '',
  tarnSecret: '',
  version: '1.0.0',
  getPin: () => '',
  getUuid: () => '',
};
