import { hostService, patience } from './hostService';
import type { NativeResult } from './resCode';

/** What the host adds to the mini-apps' gateway calls: client, build and device fields. */
interface TarnDefaultParams {
  /** The host's own build number. */
  clientVersionBuild: string;
  [field: string]: unknown;
}

export interface KivMiniAppUtilModule {
  /** The host signs with a key that it already has, and needs none from the application. */
  ownsKey?: boolean;
  initSdk(isDebug: boolean, tarnSecret: string): void;
  getLocalValue(key: string): Promise<string | null | undefined>;
  saveLocalValue(key: string, value: string): Promise<unknown>;
  deleteLocalValue(key: string): Promise<unknown>;
  getTarnDefaultParams(): Promise<TarnDefaultParams>;
  hmacSha256(form: Record<string, unknown>): Promise<string>;
  saveLog(line: string): void;
  clearCache(): Promise<NativeResult>;
  /** Takes what a page gave: the text, or a record that holds it. */
  saveClipboard(params: unknown): void;
}

const host = () =>
  hostService<KivMiniAppUtilModule>('KivMiniAppUtil', { clearCache: patience.work }) as KivMiniAppUtilModule;

/** The host's services for the mini-apps. */
export const KivMiniAppUtil = {
  ownsKey: (): boolean => Boolean(host().ownsKey),
  initSdk: (isDebug: boolean, tarnSecret: string): void => host().initSdk(isDebug, tarnSecret),
  getLocalValue: (key: string) => host().getLocalValue(key),
  saveLocalValue: (key: string, value: string) => host().saveLocalValue(key, value),
  deleteLocalValue: (key: string) => host().deleteLocalValue(key),
  getTarnDefaultParams: () => host().getTarnDefaultParams(),
  /** Signs a form as the gateway knows it. */
  hmacSha256: (form: Record<string, unknown>) => host().hmacSha256(form),
  saveLog: (line: string): void => host().saveLog(line),
  clearCache: () => host().clearCache(),
  saveClipboard: (params: unknown): void => host().saveClipboard(params),
};
