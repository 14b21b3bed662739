import { KivRiskHandle } from '#/host/KivRiskHandle';
import { setFromResponse } from '#/host/network';
import { i18n } from '#/i18n/i18n';
import { getTestSwimLane, isTestEnv, pVer, version } from '#/shell/config';
import { Global } from '#/shell/Global';

export const ContentTypeEnum = {
  formUrlencoded: 'application/x-www-form-urlencoded',
  json: 'application/json',
} as const;

/** The cookies that a call carries. Each is put into the host's jar too, one after the other. */
export async function callCookies(baseURL: string, evToken?: string): Promise<string> {
  const login = await loginCookies(baseURL);
  const riskToken = evToken || (await KivRiskHandle.getVexaRiskHandleToken());
  const risk = riskToken ? await keep(baseURL, `x-rp-evtoken=${riskToken};`) : '';
  return login + risk + (await fingerprintCookie(baseURL));
}

/** A stream goes out without what the risk control can't give, and leaves its token out of the jar. */
export async function streamCookies(baseURL: string): Promise<string> {
  const login = await loginCookies(baseURL);
  const riskToken = await KivRiskHandle.getVexaRiskHandleToken().catch(() => '');
  const risk = riskToken ? `x-rp-evtoken=${riskToken};` : '';
  return login + risk + (await fingerprintCookie(baseURL).catch(() => ''));
}

/** Those of the login alone. */
export async function loginCookies(baseURL: string): Promise<string> {
  const { vexaLoginInfo, token, clientType } = Global;
  let cookies = '';
  if (vexaLoginInfo.a2) {
    cookies += await keep(baseURL, `pin=${encodeURI(vexaLoginInfo.pin ?? '')};`);
    cookies += await keep(baseURL, `wskey=${vexaLoginInfo.a2};`);
  }
  if (token) cookies += await keep(baseURL, `token=${token};`);
  if (clientType) cookies += await keep(baseURL, `clientType=${clientType};`);
  return cookies;
}

async function fingerprintCookie(baseURL: string): Promise<string> {
  const fingerprint = await KivRiskHandle.getUnionFingerprint();
  if (!fingerprint) return '';
  const cookie = `unionwsws=${fingerprint};`;
  // The jar would end the value at the comma.
  await setFromResponse(baseURL, cookie.replace(',', '%2C'));
  return cookie;
}

async function keep(baseURL: string, cookie: string): Promise<string> {
  await setFromResponse(baseURL, cookie);
  return cookie;
}

export function versionHeaders(): Record<string, string> {
  return { ver: `v${version}`, pver: pVer, 'Accept-Language': i18n.language };
}

/** Test builds choose the lane of servers that answers. */
export function swimLaneHeader(): Record<string, string> {
  const swimLane = isTestEnv && getTestSwimLane();
  return swimLane ? { swimLane } : {};
}
