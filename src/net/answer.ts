import { t } from '#/i18n/i18n';
import { getTermByResCode, moduleResCodeTermMapExample } from '#/i18n/resCode';
import { KivLog } from '#/shell/log';
import { isRecord } from '#/shell/utils/records';

/** The body of a gateway answer. */
export interface GatewayBody {
  success?: boolean;
  /** Of the gateway: "605" a risky request, "401" login expired. */
  code?: string | number;
  /** The gateway itself reports an error. */
  echo?: boolean;
  /** Of the business. */
  resCode?: string;
  message?: string;
  messageData?: Record<string, string | number>;
  disposal?: { rpId?: string };
  data?: unknown;
  [field: string]: unknown;
}

/** The user's text for an answer, in the current language. */
export function messageOf(body: GatewayBody): string {
  return getTermByResCode(body, moduleResCodeTermMapExample) || body.message || t('commonServiceMessage');
}

/** The answer's body with the user's text for it. */
export function handleRequestCode({ data }: { data: GatewayBody }): GatewayBody & { resCodeToMessage: string } {
  return { ...data, resCodeToMessage: messageOf(data) };
}

/** The same for the answers that mini-apps get, whose other fields stay. */
export async function handleOstraSuccessResponse<R extends { data?: unknown }>(response: R): Promise<R> {
  try {
    const { data } = response;
    return isRecord(data) ? { ...response, data: handleRequestCode({ data }) } : response;
  } catch (error) {
    KivLog.e('handleSuccessResponse processing error:', error);
    return response;
  }
}
