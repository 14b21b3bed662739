import { loggable } from '#/components/webView/loggable';
import { readQuery } from '#/components/webView/pageAddress';
import { onlyOn, pageCall } from '#/components/webView/pageScripts';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { getStore } from '#/shell/store';
import { parseRecord } from '#/shell/utils/records';
import { trustedOriginOf } from '../webview/trustedOrigin';

/** Addresses that start so are what the growth center asks for, no pages. */
export const GROWTH_ADDRESS = 'openapp.riverar';

const userRecord = () => {
  const { userInfo, shopInfo } = getStore().getState().Common;
  const { dcTenantId: tenantId, dcTenantName: tenantName } = Global.identityInfo.tenantRelations;
  const { pin: userPin, userName } = userInfo as { pin?: string; userName?: string };
  return { userPin, userName, tenantId, tenantName, shopId: shopInfo.id, shopName: shopInfo.name };
};

/** Hands a function of the page the user, and lets the page say that it has one. A page of strangers gets nothing. */
function getUserInfoCallback(name: string, pageUrl: string): string | undefined {
  const origin = trustedOriginOf(pageUrl, pageUrl);
  const call = pageCall(name, userRecord());
  const report = `window.KivWebView && window.KivWebView.postMessage('{"functionId":"growCenterHasFunc"}');`;
  return origin && call && onlyOn(origin, `if (typeof window.${name} === "function") { ${call} ${report} }`);
}

interface Page {
  url: string;
  run: (script: string) => void;
  close: () => void;
}

/** Does what the growth center asks for by an address. */
export function answerGrowthAddress(address: string, { url, run, close }: Page): void {
  KivLog.i('成长中心', loggable(address));
  const query = address.slice(address.indexOf('?') + 1);
  const { des, callback } = parseRecord(String(readQuery(query).get('params') ?? '')) ?? {};
  if (des === 'USERINFO') run(getUserInfoCallback(String(callback ?? ''), url) ?? '');
  else if (des === 'CLOSE_PAGE') close();
}
