import { KivMiniAppUtil } from '#/host/KivMiniAppUtil';
import { getAllLocalVersion, getLocalVersion, initDatabase } from '../packages/database';
import { clearCache, removeAllMaFile } from '../packages/files';
import { checkAppUpdateAndBind } from '../packages/versionCheck';
import { KivMiniAppConsole } from './console';
import { DEFAULT_INTERNATIONAL_DATA } from './constants';
import { Global, type SdkConfig, type SdkGlobal } from './Global';
import { miniAppsReady } from './miniAppsReady';
import type { SdkResult } from './request';
import { getVersionLogPublicList, type OstraVersion } from './services';
import { startPolling, updateEngine } from './updateEngine';
import { type LogUpload, type LogUploadResult, uploadLog } from './uploadLog';

/** Hears what the pages' gateway calls got: the response, or nothing and the failure. */
export type H5RequestListener = (
  response?: { data?: unknown; headers?: Record<string, string> },
  error?: unknown,
) => void;

interface BasePageConfig {
  basePageRouterName?: string;
  actionsPush?: (routeName: string, props: { basePageConfig: BasePageConfig }) => void;
  [extra: string]: unknown;
}

/** The login starts the mini-apps late. Before that, a call would go to no gateway of ours. */
const configured = async () => void (Global.clientUid || (await miniAppsReady().catch(() => {})));

/** Takes a new configuration in place of the earlier one, of which only the risk control may stay. */
function configure(config: SdkGlobal): void {
  const { ilkoConfig } = Global;
  for (const name of Object.keys(Global)) delete Global[name as keyof SdkGlobal];
  Object.assign(Global, config, { ilkoConfig: config.ilkoConfig ?? ilkoConfig });
}

/** The platform of the mini-apps, as the application uses it. */
export const KivMiniAppApi = {
  h5RequestListen: undefined as H5RequestListener | undefined,

  /** Starts the mini-apps, after each login anew. Their packages go on loading behind it. */
  async initSdk({ consumeUpdatePolling, ...config }: SdkConfig): Promise<void> {
    const { isDebug = false, defaultInternationalData = DEFAULT_INTERNATIONAL_DATA } = config;
    const { clientUid, host, tarnAppId, tarnSecret } = config;
    KivMiniAppConsole.setIsDebug(isDebug);
    if (!clientUid || !host || !tarnAppId || !(tarnSecret || KivMiniAppUtil.ownsKey())) {
      KivMiniAppConsole.error('ERR: missing required params');
      updateEngine.stopConsumeUpdatePolling();
      return;
    }
    configure({ ...config, isDebug, defaultInternationalData });
    KivMiniAppUtil.initSdk(isDebug, tarnSecret);
    await initDatabase();
    await checkAppUpdateAndBind();
    if (typeof consumeUpdatePolling?.checkParams === 'function') {
      startPolling(consumeUpdatePolling);
      return;
    }
    if (consumeUpdatePolling) {
      KivMiniAppConsole.warn('initSdk consumeUpdatePolling.checkParams 须为函数，已停止轮询');
    }
    updateEngine.stopConsumeUpdatePolling();
  },

  getLocalMiniAppVersion: async (uid: string): Promise<string | null> => (await getLocalVersion(uid))?.version ?? null,

  getMiniAppVersion: (uid: string): Promise<OstraVersion | undefined> => getLocalVersion(uid),

  /** The installed versions by uid. */
  async getAllLocalMiniAppVersion(): Promise<Record<string, string>> {
    const rows = (await getAllLocalVersion()) ?? [];
    return Object.fromEntries(rows.map(({ uid, version }) => [uid, version]));
  },

  getAllMiniAppVersion: (): Promise<OstraVersion[] | undefined> => getAllLocalVersion(),

  /** A newer listener takes the place of the one before. */
  async insertH5RequestListen(listener: H5RequestListener): Promise<void> {
    KivMiniAppApi.h5RequestListen = listener;
  },

  clearAllCache: clearCache,
  removeAllMaFile,

  /** Opens the page that carries others, through the navigation that its caller brings. */
  async openBasePage(basePageConfig: BasePageConfig): Promise<void> {
    const { basePageRouterName, actionsPush } = basePageConfig;
    if (!basePageRouterName) KivMiniAppConsole.error('基座页路由名称basePageRouterName不能为空');
    else actionsPush?.(basePageRouterName, { basePageConfig });
  },

  /** What was new in the application's versions. */
  async getVersionLogList({ pageNum, pageSize }: { pageNum: number; pageSize: number }): Promise<SdkResult> {
    if (pageNum && pageSize) {
      await configured();
      return getVersionLogPublicList({ pageNum, pageSize });
    }
    KivMiniAppConsole.error('getVersionLogList: pageNum 和 pageSize 不能为空');
    return { success: false, message: 'pageNum 和 pageSize 不能为空' };
  },

  async uploadLog(upload: LogUpload): Promise<LogUploadResult> {
    await configured();
    return uploadLog(upload);
  },
};
