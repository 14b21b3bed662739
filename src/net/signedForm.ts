import { DeviceInfo } from '#/host/DeviceInfo';
import { hmacSha256, tarnDefaultParams } from '#/host/network';
import { getTarnAppid, LOGIN_TYPE, sourceDefault, version } from '#/shell/config';
import { getRequestProductAppCode } from '#/shell/edition';
import { Global, type InternationalContext } from '#/shell/Global';

type Form = Record<string, unknown>;

/** How long the host may take over the signature and the cookies of a call, in ms. */
export const SIGNING_TIME = 15000;

/** The JSON text of a call's body: the fixed fields, with the caller's parameters over them. */
export function bodyText(params: object = {}): string {
  return JSON.stringify({
    version: `v${version}`,
    source: sourceDefault,
    requestId: Date.now(),
    appId: getTarnAppid(),
    loginType: LOGIN_TYPE,
    productAppCode: getRequestProductAppCode() ?? null,
    homeTemplateCode: Global.homeTemplateCode || undefined,
    ...params,
  });
}

export function transformToTarnInternationalContextParams(context: InternationalContext) {
  return {
    xAPIRegion: context.region,
    xAPIClientLanguage: context.language,
    xAPICurrency: context.currency,
    xAPITz: context.timeZone,
  };
}

let device: Promise<{ screen: string; d_model: string }> | undefined;

/** Read once: the device stays the same. A failed read is tried again by the next call. */
function getIlkoParams() {
  device ??= (async () => ({
    screen: await DeviceInfo.getResolution(),
    d_model: await DeviceInfo.getDeviceModel(),
  }))().catch((error) => {
    device = undefined;
    throw error;
  });
  return device;
}

/** The signed fields of a call, in the order that the gateway knows. Without `body` the body travels by itself. */
export async function signedForm(functionId: string, body?: string, extraParams?: object): Promise<Form> {
  const form: Form = {
    appid: getTarnAppid(),
    functionId,
    t: String(Date.now()),
    partner: '',
    loginType: LOGIN_TYPE,
    ...(body !== undefined && { body }),
    uuid: Global.deviceId,
    openudid: Global.deviceId,
    ...(await getIlkoParams()),
    ...(await tarnDefaultParams()),
    scval: Global.identityInfo.currTenant,
    ...transformToTarnInternationalContextParams(Global.internationalContext),
    ...extraParams,
  };
  form.sign = await hmacSha256(form);
  return form;
}
