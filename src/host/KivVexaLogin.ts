import { isANDROID } from '#/shell/platform';
import { setHostListenerOnce } from './hostEvents';
import { hostService, patience } from './hostService';
import {
  type AndroidLanguage,
  formatLangCode,
  getAndroidLanguage,
  getIOSLanguage,
  type IOSLanguage,
} from './loginLanguage';
import { appendResCode } from './loginResCode';
import type { NativeResult } from './resCode';

/** What the SDK keeps of a login. */
export interface LoginRecord {
  /** The account. */
  pin?: string;
  /** The login ticket, which the gateway gets as its cookie `wskey`. */
  a2?: string;
}

/** Failures say more in `replyCode`; a risky account (code -1005) is verified on the page `url`. */
export type LoginResult = NativeResult<LoginRecord & { url?: string; replyCode?: string }>;

export type LoginParams =
  | { type: 'PASSWORD'; username: string; password: string }
  | { type: 'MESSAGE_CODE'; phone: string; code: string; countryCode: string };

export interface MessageCodeParams {
  phone: string;
  type: 'MESSAGE_CODE';
  countryCode: string;
}

interface PasswordParams {
  type: string;
  phone: string;
  password: string;
  countryCode: string;
}

/** `expireTime`: seconds until another code may be asked for. */
export type MessageCodeResult = NativeResult<{ expireTime?: number; replyCode?: string }>;
/** The picture is base64 without a prefix. */
export type QrCodeResult = NativeResult<{ qrCodeKey: string; qrCodeBase64: string }>;
export type JumpTokenResult = NativeResult<{ url: string; token: string }>;

interface VexaAppSupport {
  isVexaAppInstalled: boolean;
  isVexaAppSupportAPI: boolean;
}

/** Groups of countries; the first field of each record is a phone code. */
export type CountryCodeGroups = Readonly<Record<string, readonly object[]>>;

type SdkLanguage = IOSLanguage | AndroidLanguage;

export interface KivVexaLoginModule {
  initSDK(loginAppId: string, language: SdkLanguage): Promise<NativeResult>;
  getVexaLoginInfo(): Promise<LoginResult>;
  vexaLogin(params: LoginParams): Promise<LoginResult>;
  getVexaMsgCode(params: MessageCodeParams): Promise<MessageCodeResult>;
  checkVexaAppInstalled(): Promise<VexaAppSupport>;
  loginWithVexaApp(urlScheme: string): Promise<LoginResult>;
  getLoginStateByRisk(safeToken: string): Promise<LoginResult>;
  /** Android, as the next. */
  reqQrCodePicture(qrCodeSize: number, qrType: number): Promise<QrCodeResult>;
  verifyQrCode(qrCodeKey: string, qrType: number): Promise<LoginResult>;
  setVexaPasswordWithParams(params: PasswordParams): Promise<NativeResult>;
  freeVerify(): Promise<void>;
  updateUnionFingerprintId(): Promise<void>;
  exitVexaLogin(): Promise<NativeResult>;
  requestJumpToken(params: string): Promise<JumpTokenResult>;
  getCountryCodeList(): Promise<NativeResult<CountryCodeGroups>>;
  updateCountryType(language: SdkLanguage): Promise<void>;
}

const MODULE = 'KivVexaLoginModule';
const VERIFY_EVENT = 'onVerifyEvent';
const slow = {
  vexaLogin: patience.long,
  getVexaMsgCode: patience.long,
  loginWithVexaApp: patience.long,
  getLoginStateByRisk: patience.work,
  reqQrCodePicture: patience.work,
  requestJumpToken: patience.work,
  setVexaPasswordWithParams: patience.work,
};
const host = () => hostService<KivVexaLoginModule>(MODULE, slow) as KivVexaLoginModule;
const sdkLanguage = (langCode?: string): SdkLanguage => (isANDROID ? getAndroidLanguage : getIOSLanguage)(langCode);

/** Only terminals sign in with a QR code, and they run Android. */
function warnOfQrCode(): undefined {
  console.warn('ios未接入二维码扫码登录');
}

/** The host's login SDK, which signs staff in to the maker's accounts and keeps the login between starts. */
export const KivVexaLogin = {
  /** To be awaited before the login is read, before signing in and before a jump token. */
  initSDK: async (loginAppId: string, langCode?: string): Promise<NativeResult> =>
    appendResCode(await host().initSDK(loginAppId, sdkLanguage(langCode))),

  /** The login that the SDK still holds. */
  getVexaLoginInfo: async (): Promise<LoginResult> => appendResCode(await host().getVexaLoginInfo()),

  async vexaLogin(params: LoginParams): Promise<LoginResult> {
    const result = await host().vexaLogin(params);
    return appendResCode(result, result?.data?.replyCode);
  },

  /** Asks for an SMS code. It was sent when the code is 0, or -1087: the number still has to register. */
  async getVexaMsgCode(params: MessageCodeParams): Promise<MessageCodeResult> {
    const result = await host().getVexaMsgCode(params);
    return appendResCode(result, result?.data?.replyCode);
  },

  /** Whether the maker's shopping app is there and can authorize a login. */
  checkVexaAppInstalled: (): Promise<VexaAppSupport> => host().checkVexaAppInstalled(),

  async loginWithVexaApp(urlScheme: string): Promise<LoginResult> {
    const result = await host().loginWithVexaApp(urlScheme);
    return appendResCode(result, result?.data?.replyCode);
  },

  /** Signs in with the `safe_token` of the page that has verified a risky account. */
  async getLoginStateByRisk(safeToken: string): Promise<LoginResult> {
    const result = await host().getLoginStateByRisk(safeToken);
    return appendResCode(result, result?.data?.replyCode);
  },

  reqQrCodePicture: async (qrCodeSize: number, qrType: number): Promise<QrCodeResult | undefined> =>
    isANDROID ? appendResCode(await host().reqQrCodePicture(qrCodeSize, qrType)) : warnOfQrCode(),

  /** Whether the code has been scanned and confirmed. While it hasn't, the code is -2 and `replyCode` says why. */
  verifyQrCode: async (qrCodeKey: string, qrType: number): Promise<LoginResult | undefined> =>
    isANDROID ? appendResCode(await host().verifyQrCode(qrCodeKey, qrType)) : warnOfQrCode(),

  setVexaPassword: async ({ type, phone, password, countryCode }: PasswordParams): Promise<NativeResult> =>
    appendResCode(await host().setVexaPasswordWithParams({ type, phone, password, countryCode })),

  /** Calls back once, when the SDK's verification shows or turns out not to be needed. iOS never says so. */
  onReceiveVerifyMessage(callback: (event: unknown) => void): void {
    if (isANDROID) setHostListenerOnce(MODULE, VERIFY_EVENT, callback);
  },

  /** Lets go of what the verification holds. */
  freeVerify: (): Promise<void> => host().freeVerify(),

  updateUnionFingerprintId: (): Promise<void> => host().updateUnionFingerprintId(),

  exitVexaLogin: async (): Promise<NativeResult> => appendResCode(await host().exitVexaLogin()),

  /** A token that opens the maker's web pages signed in. Takes the JSON text of `{action: 'to', to: address}`. */
  requestJumpToken: async (params: string): Promise<JumpTokenResult> =>
    appendResCode(await host().requestJumpToken(params)),

  /** The phone codes with which one can sign in. */
  getCountryCodeList: async (): Promise<NativeResult<CountryCodeGroups>> =>
    appendResCode(await host().getCountryCodeList()),

  /** Gives the SDK's own pages another language. */
  updateCountryType: (langCode: string): Promise<void> => host().updateCountryType(sdkLanguage(langCode)),

  formatLangCode,
};
