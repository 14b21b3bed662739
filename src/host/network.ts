import { within } from '#/shell/clock';
import { KivLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import { hostService } from './hostService';

/** The host's network module: it signs the application's calls and keeps their cookies. */
export interface KivNetworkModule {
  initENV(env: string): void;
  setCookie(cookie: string): Promise<void>;
  hmacSha256(form: Record<string, unknown>): Promise<string>;
  tarnDefaultParams(): Promise<Record<string, unknown>>;
  setFromResponse(baseURL: string, cookie: string): Promise<boolean>;
  clearAll(flag: boolean): Promise<unknown>;
}

const host = () => hostService<KivNetworkModule>('KivNetworkModule') as KivNetworkModule;

/** Tells the host whose keys sign the calls. Runs before the first of them. */
export function initENV(env: string): void {
  host().initENV(env);
}

/** @public */
export async function setCookie(cookie: string): Promise<void> {
  await host().setCookie(cookie);
}

/** The signature of a form, made by the host: the key never reaches these scripts. */
export function hmacSha256(form: Record<string, unknown>): Promise<string> {
  return host().hmacSha256(form);
}

/** What the host adds to every call: client, build and device fields. */
export function tarnDefaultParams(): Promise<Record<string, unknown>> {
  return host().tarnDefaultParams();
}

/** Writes a cookie into the host's jar. iOS has none: there the header alone carries the cookies. */
export async function setFromResponse(baseURL: string, cookie: string): Promise<boolean> {
  return isANDROID && host().setFromResponse(baseURL, cookie);
}

export function clearCookies(flag = false): Promise<unknown> {
  return host().clearAll(flag);
}

/** A host that clears its cookies for longer, in ms, holds nobody up. */
const CLEARING = 2000;

/** Takes the login away that a web page has left on the device. */
export async function clearPageCookies(tag: string): Promise<void> {
  if (!isANDROID) return;
  try {
    await within(CLEARING, clearCookies());
  } catch (error) {
    KivLog.w(tag, `清除 cookie 失败：${error}`);
  }
}
