/*
 * Connects pages to the two applications they can share to. registerShareApps hands each SDK its
 * ids; the two handlers find the application a page names in one table and answer with what its
 * host module returns.
 */
import { explainStorageDenial } from '#/components/dialog/storageDenial';
import { KivWechatShare, type WechatShareRequest } from '#/host/KivWechatShare';
import { KivWxWork, type WxWorkShareRequest } from '#/host/KivWxWork';
import { type ShareApp, ShareAppEnum } from '#/host/shareApps';
import { weChatSdkConfig, wxWorkSdkConfig } from '#/shell/config';
import { KivLog } from '#/shell/log';
import type { BridgeHandler } from './pageMessages';

/** Without it, neither of the two applications takes anything. A host that lacks one shares nothing there. */
export async function registerShareApps(): Promise<void> {
  const { appId, universalLink } = weChatSdkConfig;
  const { appId: workAppId, corpId, agentId } = wxWorkSdkConfig;
  // Both calls start before either is awaited, and allSettled waits for both, so one that rejects
  // costs a warning and leaves the other alone.
  const attempts = [KivWechatShare.initWXSDK(appId, universalLink), KivWxWork.initSDK(workAppId, corpId, agentId)];
  for (const { status } of await Promise.allSettled(attempts))
    if (status === 'rejected') KivLog.w('KivWebView', '分享应用注册失败');
}

/**
 * Typed by ShareApp, so a new application doesn't compile until it has an entry here.
 */
const apps: Record<ShareApp, { isInstalled: () => Promise<boolean>; share: (request: object) => Promise<unknown> }> = {
  [ShareAppEnum.wechat]: {
    isInstalled: KivWechatShare.checkWxInstalled,
    share: (request) => KivWechatShare.doWxShare(request as WechatShareRequest, explainStorageDenial),
  },
  [ShareAppEnum.workWx]: {
    isInstalled: KivWxWork.checkWxWorkInstalled,
    share: (request) => KivWxWork.doWXWorkShare(request as WxWorkShareRequest, explainStorageDenial),
  },
};

/**
 * The own-key check keeps a name like 'constructor' from finding something inherited.
 */
const appOf = (name: unknown) =>
  typeof name === 'string' && Object.hasOwn(apps, name) ? apps[name as ShareApp] : undefined;

export const checkShareAppInstall: BridgeHandler = async ({ app }, callbackId, doCallback) => {
  const asked = appOf(app);
  if (!asked) KivLog.w('KivWebView', `checkShareAppInstalled的入参app=${app}，不支持`);
  // An empty object means the application is unknown, which differs from isInstalled false.
  doCallback(callbackId, asked ? { isInstalled: await asked.isInstalled() } : {});
};

export const doThirdShare: BridgeHandler = async ({ app, shareParams }, callbackId, doCallback) => {
  const asked = appOf(app);
  if (!asked) KivLog.e('KivWebView', `doThirdShare的入参app=${app}，不支持`);
  // Object() turns absent shareParams into {}, so the host module gets a fresh object either way.
  doCallback(callbackId, asked ? { shareResult: await asked.share({ ...Object(shareParams) }) } : {});
};
