import { isANDROID } from '#/shell/platform';
import { hostService } from './hostService';
import { KivVexaRouter } from './KivVexaRouter';

export interface KivRiskHandleModule {
  /** Takes and answers JSON text. */
  verifyRiskRequest(body: string): Promise<string>;
  getVexaRiskHandleToken(): Promise<string>;
  getUnionFingerprint(): Promise<string>;
  enterLoginPage(): void;
  exitLoginPage(): void;
  onLoginSuccess(): Promise<unknown>;
}

export interface RiskVerification {
  /** 0 (number or text) when the user passed, -3001 when the user closed the verification. */
  code: number | string;
  /** The new risk token. */
  data?: string;
}

/** So long, in ms, everything else waits for the user. Whoever passes later has passed for the next call. */
const VERIFICATION = 60_000;
const slow = { verifyRiskRequest: VERIFICATION };
const host = () => hostService<KivRiskHandleModule>('KivRiskHandleModule', slow) as KivRiskHandleModule;
const route = <T>(method: string, params?: object, limit?: number) =>
  KivVexaRouter.openURL(`router://KivRiskHandleModule/${method}`, params, limit) as Promise<T>;

/** The host's risk control. iOS reaches most of it through the host's router. */
export const KivRiskHandle = {
  /** Shows the host's verification of a risky request. */
  async verifyRiskRequest(body: object): Promise<RiskVerification | undefined> {
    if (!isANDROID) return route('verifyRiskRequest', body, VERIFICATION);
    return JSON.parse(await host().verifyRiskRequest(JSON.stringify(body)));
  },
  /** The token of the last passed verification, or empty. */
  getVexaRiskHandleToken(): Promise<string> {
    return isANDROID ? host().getVexaRiskHandleToken() : route('getLastVerifyedEVToken');
  },
  getUnionFingerprint(): Promise<string> {
    return isANDROID ? host().getUnionFingerprint() : route('getUnionFingerprint');
  },
  enterLoginPage(): void {
    host().enterLoginPage();
  },
  exitLoginPage(): void {
    host().exitLoginPage();
  },
  async onLoginSuccess(): Promise<void> {
    await (isANDROID ? host().onLoginSuccess() : route('loginSuccessed'));
  },
};
