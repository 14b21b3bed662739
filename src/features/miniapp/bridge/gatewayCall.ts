import { KivMiniAppUtil } from '#/host/KivMiniAppUtil';
import { isRecord } from '#/shell/utils/records';
import { KivMiniAppConsole } from '../sdk/console';
import { Global } from '../sdk/Global';
import { buildTarnRequestCookie } from '../sdk/transport';
import type { Fields, Headers } from './fields';
import type { RiskData } from './h5Request';

function readExt(ext: unknown): Fields {
  try {
    const value: unknown = typeof ext === 'string' && ext ? JSON.parse(ext) : ext;
    return isRecord(value) ? value : {};
  } catch (error) {
    KivMiniAppConsole.warn('ext解析异常', error);
    return {};
  }
}

/** Tells the gateway which mini-app of which client asks, beside what the page itself says there. */
const buildTarnExtWithOstraInfo = (
  ext: unknown,
  { ostraUuid, ostraClientUuid }: { ostraUuid?: string; ostraClientUuid?: string },
): string =>
  JSON.stringify({ ...readExt(ext), ...(ostraUuid && { ostraUuid }), ...(ostraClientUuid && { ostraClientUuid }) });

/** A page's form with what the gateway wants to know of device, client and user, signed by the host. */
export async function signedForm(params: Fields, isJson: boolean, miniAppUid?: string) {
  const { tarnAppId: appid, clientUid, getUuid, ilkoConfig, handleTarnRequestParams } = Global;
  const defaults = await KivMiniAppUtil.getTarnDefaultParams();
  const own = {
    appid,
    t: String(Date.now()),
    ...params,
    ...defaults,
    build: defaults.clientVersionBuild,
    openudid: getUuid?.(),
    ...ilkoConfig?.commonParams,
  };
  const { body, ...rest } = handleTarnRequestParams ? await handleTarnRequestParams(own) : (own as Fields);
  if (miniAppUid || clientUid) {
    rest.ext = buildTarnExtWithOstraInfo(rest.ext, { ostraUuid: miniAppUid, ostraClientUuid: clientUid });
  }
  const form: Fields = isJson ? rest : { ...rest, body };
  form.sign = await KivMiniAppUtil.hmacSha256(form);
  return { form, json: isJson ? String(body) : undefined };
}

/** The headers that bring the login and the risk control's leave. */
export async function loginHeaders(ownCookie: string, riskData?: RiskData): Promise<Headers> {
  if (!Global.ilkoConfig) return {};
  const { evToken, xRpExt } = riskData ?? {};
  const own = ownCookie && `${ownCookie.replace(/[;\s]+$/, '')};`;
  return {
    Cookie: await buildTarnRequestCookie(own, evToken),
    ...(xRpExt && { 'X-Rp-Ext': JSON.stringify(xRpExt) }),
  };
}
