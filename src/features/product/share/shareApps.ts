/*
 * Puts both chat applications behind one shape, so that a caller picks a target by channel and
 * needs no knowledge of either SDK. Preparing the SDKs is a separate step, which both sharing
 * hooks start when they mount, ahead of any press.
 */
import { explainStorageDenial } from '#/components/dialog/storageDenial';
import { KivWechatShare } from '#/host/KivWechatShare';
import { KivWxWork } from '#/host/KivWxWork';
import { handleCatchError } from '#/net/errors';
import { weChatSdkConfig, wxWorkSdkConfig } from '#/shell/config/constants';

export type ShareChannel = 'wx' | 'workWX';

interface ShareTarget {
  isInstalled: () => Promise<boolean>;
  /** Lets the user choose who gets the picture, which is Base64 without a prefix. */
  sendPicture: (imageData: string) => Promise<unknown>;
}

export const shareTargets: Record<ShareChannel, ShareTarget> = {
  wx: {
    isInstalled: KivWechatShare.checkWxInstalled,
    sendPicture: (imageData) =>
      KivWechatShare.doWxShare({ scene: 'session', type: 'image', params: { imageData } }, explainStorageDenial),
  },
  workWX: {
    isInstalled: KivWxWork.checkWxWorkInstalled,
    sendPicture: (imageData) => KivWxWork.doWXWorkShare({ type: 'image', imageData }, explainStorageDenial),
  },
};

/** Both SDKs want to know who shares before they are used. */
export function prepareShareApps(): void {
  const { appId, corpId, agentId } = wxWorkSdkConfig;
  // Each start has a catch of its own, so one that rejects is logged and leaves the other alone.
  // The function returns before either has finished.
  const logged = (error: unknown) => handleCatchError('prepareShareApps', error);
  KivWechatShare.initWXSDK(weChatSdkConfig.appId, weChatSdkConfig.universalLink).catch(logged);
  KivWxWork.initSDK(appId, corpId, agentId).catch(logged);
}
