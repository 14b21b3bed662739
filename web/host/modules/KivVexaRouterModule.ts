/*
 * Answers router addresses by looking them up in a table of functions, most of which lead to the
 * risk module or the affiliate tracker. Both exported names are the same function, so a new route
 * serves both.
 */
import type { KivVexaRouterModule } from '#/host/KivVexaRouter';
import { uuid } from '#/shell/utils/records';
import { clickAffiliateLink, lastAffiliateClick, startAffiliateTracker } from '../affiliateTracker';
import KivRiskHandleModule from './KivRiskHandleModule';

// biome-ignore lint/suspicious/noExplicitAny: each route names the parameters it reads
const routes: Record<string, (params?: any) => Promise<unknown>> = {
  'router://KivRiskHandleModule/verifyRiskRequest': async () =>
    JSON.parse(await KivRiskHandleModule.verifyRiskRequest()),
  'router://KivRiskHandleModule/getLastVerifyedEVToken': KivRiskHandleModule.getVexaRiskHandleToken,
  'router://KivRiskHandleModule/getUnionFingerprint': KivRiskHandleModule.getUnionFingerprint,
  'router://KivRiskHandleModule/loginSuccessed': KivRiskHandleModule.onLoginSuccess,
  'router://KivUtilModule/generateUUID': async () => uuid(),
  'router://VexaUnionModule/config': async ({ UnionToken }: { UnionToken: string }) =>
    startAffiliateTracker(UnionToken),
  'router://VexaUnionModule/unionClick': ({ params }: { params: { url: string } }) => clickAffiliateLink(params.url),
  'router://VexaMTAInterfaceModule/getUnpl': lastAffiliateClick,
};

async function openURL(url: string, params?: object): Promise<unknown> {
  // The whole address has to match a key: one with a query string added finds nothing.
  const route = routes[url];
  if (!route) console.warn(`The browser host has no "${url}"`);
  // An unknown address resolves with undefined after the warning and doesn't reject. The config
  // and unionClick routes destructure their parameter, so calling them without params rejects.
  return route?.(params);
}

export default { openURL, openURLV2: openURL } satisfies KivVexaRouterModule;
