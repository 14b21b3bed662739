/*
 * Lets pages use the WeChat and WeCom modules of the host. Each call fetches its module anew, and
 * where that is lacking it logs an error and resolves to undefined instead of throwing. The two
 * init methods also choose their settings, and start nothing when a required one is missing.
 */
import { getKivWechatShareModule, type KivWechatShareModule } from '#/host/KivWechatShare';
import { getKivWxWorkModule, type KivWxWorkModule } from '#/host/KivWxWork';
import { isIOS } from '#/shell/platform';
import { isRecord } from '#/shell/utils/records';
import { KivMiniAppConsole } from '../sdk/console';
import { Global } from '../sdk/Global';

/** The page's own settings when they are whole, or the application's. */
function settingsOf<K extends string>(given: unknown, usual: object | undefined, names: readonly K[]) {
  const own = isRecord(given) ? given : {};
  // It is all or nothing: a page that gives appId but no universalLink gets both from the
  // application, so values of two different registrations are never mixed. What is still missing
  // becomes an empty text, which the callers test for.
  const source = (names.every((name) => own[name]) ? own : (usual ?? {})) as Partial<Record<K, string>>;
  return Object.fromEntries(names.map((name) => [name, source[name] ?? ''])) as Record<K, string>;
}

function wechat(): KivWechatShareModule | undefined {
  const module = getKivWechatShareModule();
  if (module?.initWXSDK) return module as KivWechatShareModule;
  KivMiniAppConsole.error('请先集成kiv-wechat-share模块');
  return undefined;
}

/** WeChat for pages of mini-apps: what they send and get passes as it is. */
export const KivWechatShare = {
  async initWXSDK(params?: unknown): Promise<void> {
    const module = wechat();
    if (!module) return;
    const { appId, universalLink } = settingsOf(params, Global.weChatSdkParams, ['appId', 'universalLink']);
    // The universal link is required on iOS alone; elsewhere initWXSDK is called with the appId
    // only.
    if (!appId || (isIOS && !universalLink)) {
      KivMiniAppConsole.error('请检查微信 sdk 相关参数配置');
      return;
    }
    KivMiniAppConsole.log('参数：', appId, universalLink);
    void (isIOS ? module.initWXSDK(appId, universalLink) : module.initWXSDK(appId));
  },
  checkWxInstalled: async () => wechat()?.checkWxInstalled(),
  doWxShare: async (payload: unknown) => wechat()?.doWxShare(payload as never),
  doWxLogin: async () => wechat()?.doWxLogin(),
};

/**
 * Looks for the very method that is about to be called, so a module that has some methods but
 * lacks this one is reported in the same way as an absent one.
 */
function wxWork(name: keyof KivWxWorkModule): KivWxWorkModule | undefined {
  const module = getKivWxWorkModule();
  if (module?.[name]) return module as KivWxWorkModule;
  KivMiniAppConsole.error('请先集成kiv-wx-work模块');
  return undefined;
}

/** The same for WeCom. */
export const KivWxWork = {
  async initSDK(params?: unknown): Promise<void> {
    const module = wxWork('initSDK');
    if (!module) return;
    const { appId, corpId, agentId } = settingsOf(params, Global.wxWorkSdkParams, ['appId', 'corpId', 'agentId']);
    // Needs all three on both platforms, unlike WeChat above.
    if (appId && corpId && agentId) module.initSDK(appId, corpId, agentId);
    else KivMiniAppConsole.error('请检查企业微信 sdk 相关参数配置');
  },
  checkWxWorkInstalled: async () => wxWork('checkWxWorkInstalled')?.checkWxWorkInstalled(),
  doWXWorkShare: async (payload: unknown) => wxWork('doWXWorkShare')?.doWXWorkShare(payload as never),
};
