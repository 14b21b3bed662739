import { i18n, type MessageKey, t, tText } from './i18n';
import { configFunction, type TenantTable } from './tenant';

/** A gateway's or host's answer, as far as it says what to tell the user. */
export interface CodedResult {
  resCode?: string;
  message?: string;
  /** Values for the placeholders of the text. */
  messageData?: Record<string, string | number>;
  data?: unknown;
}

type ResCodeTerms = Readonly<Partial<Record<string, MessageKey>>>;

/** Message keys by result code: of the gateway, the login SDK (8801) and the share SDKs (8802, 8803). */
export const moduleResCodeTermMapExample: ResCodeTerms = {
  RA0306: 'resCodeTenantExpired',
  RV7036: 'resCodeNoCustomerSignature',
  RV7037: 'resCodeUnclearPhoto',
  RV7038: 'resCodeNoCodeOnPhoto',

  880000: 'resCodeSuccess',

  880100: 'resCodeLoginFailed',
  880101: 'resCodeLoginFailed',
  880102: 'resCodeVerificationNotLoaded',
  880103: 'resCodeVerificationNotLoaded',
  880104: 'resCodeLoginFailed',
  880105: 'resCodeLoginFailed',
  880106: 'resCodeAccountLocked',
  880107: 'resCodeVerificationNeeded',
  880108: 'resCodeAccountRestricted',
  880109: 'resCodeUpgradeNeeded',
  880110: 'resCodePhoneNotBound',
  880111: 'resCodeVerificationCanceled',
  880112: 'resCodeSmsNotSent',
  880113: 'resCodeSmsNotSent',
  880114: 'resCodePhoneNotRegistered',
  880115: 'resCodeRecipientNeeded',
  880116: 'resCodeSmsCodeWrong',
  880117: 'resCodeSmsCodeWrong',
  880118: 'resCodeRecipientWrong',
  880119: 'resCodeRecipientWrong',
  880120: 'resCodePasswordNotSet',
  880121: 'resCodePasswordNotSet',
  880122: 'resCodeRegisterFailed',
  880123: 'resCodeRegisterFailed',
  880124: 'resCodeSmsCodeWrong',
  880125: 'resCodeSmsCodeWrong',
  880126: 'loginStateFailed',
  880127: 'loginStateFailed',
  880128: 'resCodeRegisterFailed',
  880129: 'resCodeRegisterFailed',
  880130: 'resCodePageNotOpened',
  880131: 'resCodePageNotOpened',
  880132: 'resCodeAppLoginFailed',
  880133: 'resCodeAppLoginFailed',
  880134: 'resCodeAppLoginFailed',
  880135: 'resCodeAppLoginFailed',
  880136: 'resCodeAppLoginCanceled',
  880137: 'resCodePasswordWrong',
  880138: 'resCodeSmsTooOften',
  880139: 'resCodePhoneWrong',
  880140: 'resCodeSmsAlreadySent',
  880141: 'resCodeAccountAtRisk',

  880200: 'resCodeShareFailed',
  880201: 'resCodeShareNoStorage',
  880202: 'resCodeShareCanceled',
  880203: 'resCodeShareFailed',
  880204: 'resCodeShareRefused',
  880205: 'resCodeShareNotSupported',
  880206: 'resCodeShareRefused',
  880300: 'resCodeShareFailed',
  880301: 'resCodeShareNoStorage',
};

/** The answer holds a list of results, each with a code of its own. */
const SEVERAL_RESULTS = 'RA9844';

/** A text under its key with this ending is the tenant's own wording. */
const tenantSuffixes: TenantTable<string> = { T4: '-HKTenant', default: '' };

/** What to tell the user about a result, in the current language and the tenant's wording; may be empty. */
export function getTermByResCode(result: CodedResult, terms: ResCodeTerms = moduleResCodeTermMapExample): string {
  const { resCode = '', message, messageData, data } = result;
  if (resCode === SEVERAL_RESULTS && Array.isArray(data) && data.length > 0) {
    const keys = data.map((item: CodedResult | null) => terms[item?.resCode ?? '']);
    return keys.flatMap((key) => (key ? [t(key)] : [])).join('\n');
  }
  const fallback = message || t('commonServiceMessage');
  const key = terms[resCode];
  if (!key) return fallback;
  const tenantKey = key + configFunction(tenantSuffixes);
  return tText(i18n.exists(tenantKey) ? tenantKey : key, fallback, messageData);
}
