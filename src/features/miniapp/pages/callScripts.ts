import { onlyOn, pageCall } from '#/components/webView/pageScripts';

export interface CustomerCall {
  /** Of this call alone. */
  uuid: string;
  appCode: string;
  bizKey: string;
  bizType: number;
  /** Encrypted: only the calling service can read it. */
  mobile: string;
  voiceLine: string;
  /** JSON text for the page. */
  userData?: string;
  /** The phone's public address, where it could be found. */
  userRealIp: string | null;
  /** Who calls. */
  bPin?: string;
}

/** Whatever the text holds; a damaged one holds nothing. */
function readJson(json = ''): unknown {
  try {
    return JSON.parse(json);
  } catch {
    return null;
  }
}

/** Starts the call when the page is ready. Nothing that is told of the call can change the script. */
export function startScript(origin: string, call: CustomerCall, bPin?: string): string {
  const { uuid, appCode, bizKey, mobile, voiceLine, userRealIp } = call;
  const record = {
    uuid,
    appCode,
    bizKey,
    bizType: Number(call.bizType),
    bPin,
    mobile,
    voiceLine,
    external: { userRealIp },
    userData: readJson(call.userData),
    autoDial: true,
    maxRetrys: 1,
  };
  return onlyOn(
    origin,
    `window.phoneLayoutStyle = 'glass';
    window.telephonePageOnload = function () { ${pageCall('startTelephoneCalling', record)} };
    window.closeTelephoneDialog = function () {
      window.KivWebView.postMessage('{"functionId":"close"}');
    };`,
  );
}

export const endScript = (origin: string, uuid: string): string =>
  onlyOn(origin, pageCall('closeTelephonePage', uuid) ?? '');
