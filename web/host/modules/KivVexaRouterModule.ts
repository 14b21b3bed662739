import type { KivVexaRouterModule } from '#/host/KivVexaRouter';
import { uuid } from '#/shell/utils/records';
import KivRiskHandleModule from './KivRiskHandleModule';

const routes: Record<string, () => Promise<unknown>> = {
  'router://KivRiskHandleModule/verifyRiskRequest': async () =>
    JSON.parse(await KivRiskHandleModule.verifyRiskRequest()),
  'router://KivRiskHandleModule/getLastVerifyedEVToken': KivRiskHandleModule.getVexaRiskHandleToken,
  'router://KivRiskHandleModule/getUnionFingerprint': KivRiskHandleModule.getUnionFingerprint,
  'router://KivRiskHandleModule/loginSuccessed': KivRiskHandleModule.onLoginSuccess,
  'router://KivUtilModule/generateUUID': async () => uuid(),
};

async function openURL(url: string): Promise<unknown> {
  const route = routes[url];
  if (!route) console.warn(`The browser host has no "${url}"`);
  return route?.();
}

export default { openURL, openURLV2: openURL } satisfies KivVexaRouterModule;
