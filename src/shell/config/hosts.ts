import deployment from '#deployment';
import { env, isPreEnv, isTestEnv } from './environment';

const { gatewayHost, fileUploadHost } = deployment;

export const preHostConfig = [
  { key: 'main', name: '预发主域名', host: gatewayHost.pre },
  { key: 'second', name: '预发副域名', host: gatewayHost.preSecond },
] as const;

let preHost = gatewayHost.pre;

/** The chosen pre-release gateway. */
export const getPreHost = (): string => preHost;

/** Chooses a pre-release gateway; the uploads follow it. */
export function switchHostPreEnv(host: string): void {
  preHost = host;
}

export const getHost = (): string => (isPreEnv ? preHost : gatewayHost[env]);

const functionHosts: Readonly<Record<string, Partial<typeof fileUploadHost>>> = { fileUploadHostUrl: fileUploadHost };

/** The host of a service beside the gateway, or none. */
export function getFuncHostsUrlByHost(key: string): string | undefined {
  const hosts: Partial<Record<string, string>> | undefined = functionHosts[key];
  return hosts?.[isPreEnv && preHost === gatewayHost.preSecond ? 'preSecond' : env];
}

export const testGatewayHost = gatewayHost.test;

/** The production gateway of the streaming AI answers. */
export const TARN_SSE_PRD_HOST = deployment.aiGatewayHost;
/** The agent who answers staff. */
export const aiAnswerHost = deployment.aiAnswerHost[env === 'test' ? 'preTest' : env];
/** Where agreements, flags and other fixed files lie. */
export const { staticHost } = deployment;
/** Stands before the pictures of goods whose answer brings no address of its own. */
export const { productPictures } = deployment;
/** Web pages on these hosts and those below them are our own: they may ask the application for the login. */
export const pageHosts: readonly string[] = deployment.pageHosts;

/** Where phones take a customer's money. Only tests pay with play money. */
export const cashierPage = `${deployment.cashierHost[isTestEnv ? 'test' : 'prd']}/quorla-m/cashier`;

/** The web application of large screens and the second tablet. */
export const ScenarizationH5Url = deployment.webApps.scenarization[env];

/** Web applications that menus and messages open. */
export const webApps = {
  frontCategory: deployment.webApps.frontCategory[env],
  productWall: deployment.webApps.productWall[env],
  returnShippingInsurance: deployment.webApps.returnShippingInsurance[env],
  storeGuide: deployment.webApps.storeGuide[env],
  selfService: deployment.webApps.selfService[env],
  growthCenter: deployment.webApps.growthCenter[env],
};

/** The page that calls customers. */
export const callingPage = deployment.callingPage[env];
/** Asked in this order for the phone's public address. */
export const { publicAddressServices } = deployment;
export const customerService = { ...deployment.customerService, page: deployment.customerService.page[env] };
