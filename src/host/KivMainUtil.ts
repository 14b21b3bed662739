import { ClientTypeEnum } from '#/shell/clientType';
import { isANDROID, isIOS } from '#/shell/platform';
import { hostService, patience } from './hostService';

interface HostAnswer {
  code: number;
  message?: string;
  /** JSON text; Android only. */
  jsonData?: string;
  [field: string]: unknown;
}

export interface KivMainModule {
  getClientType(): Promise<string>;
  getClientTypeSync(): string;
  reloadBundle(): void;
  checkHotUpdate(moduleCode?: string): Promise<HostAnswer>;
  /** iOS answers with `success` itself. */
  downloadAndReloadBundle(packages?: string | null): Promise<HostAnswer>;
  setSoftInputMode(mode: number): void;
  keyboardManagerEnable(flag: boolean): void;
  SOFT_INPUT_ADJUST_UNSPECIFIED?: number;
  SOFT_INPUT_ADJUST_NOTHING?: number;
  SOFT_INPUT_ADJUST_RESIZE?: number;
  SOFT_INPUT_ADJUST_PAN?: number;
  SOFT_INPUT_ADJUST_DEFAULT?: number;
}

const slow = { checkHotUpdate: patience.work, downloadAndReloadBundle: patience.long };
const host = () => hostService<KivMainModule>('KivMainModule', slow);
const present = () => host() as KivMainModule;

const softInputMode = (name: string, fixed: number): number =>
  host()?.[`SOFT_INPUT_${name}` as 'SOFT_INPUT_ADJUST_PAN'] || fixed;

/** How Android moves a window for the keyboard. */
export const SoftInputModeEnum = {
  ADJUST_UNSPECIFIED: softInputMode('ADJUST_UNSPECIFIED', 0),
  ADJUST_NOTHING: softInputMode('ADJUST_NOTHING', 48),
  ADJUST_RESIZE: softInputMode('ADJUST_RESIZE', 16),
  ADJUST_PAN: softInputMode('ADJUST_PAN', 32),
  ADJUST_DEFAULT: softInputMode('ADJUST_DEFAULT', 32),
};

const HOT_UPDATE_LEVEL_ENUM = {
  forceUpdate: '1',
  nonForceUpdate: '2',
  normalUpdate: '3',
  normalPrepare: '4',
} as const;

export const CHECK_HOT_UPDATE_RESULT_CODE_ENUM = {
  /** No new version. */
  normal: 0,
  fail: -1,
  hasNewVersion: 1,
  /** A new package is there and waits for a restart. */
  hasDownload: 2,
} as const;

export interface HotUpdatePackage {
  forceUpdate: 0 | 1;
  forceUpgradeWithPreDownload: 0 | 1;
  moduleCode: string;
  moduleName: string;
  zipPath: string;
}

interface HotUpdateCheck {
  code: number;
  message?: string;
  data: unknown;
}

interface HotUpdateDownload {
  success: boolean;
  message?: string;
  version?: string;
}

const clientTypes = new Map<string, ClientTypeEnum>([
  ['app', ClientTypeEnum.phone],
  ['pda', ClientTypeEnum.pos],
  ['pad', ClientTypeEnum.pad],
  ['pad2', ClientTypeEnum.pad2],
  ['largeScreen', ClientTypeEnum.largeScreen],
]);
const clientTypeOf = (answer?: string) => clientTypes.get(answer ?? '') ?? ClientTypeEnum.phone;

let clientType: ClientTypeEnum | undefined;
/** The packages of the last check that found a new version. */
let newPackages: string | null = null;

/** The host's main services. */
export const KivMainUtil = {
  async getClientType(force = false): Promise<ClientTypeEnum> {
    if (force || !clientType) clientType = clientTypeOf(isANDROID ? await host()?.getClientType?.() : undefined);
    return clientType;
  },

  getClientTypeSync(force = false): ClientTypeEnum {
    if (force || !clientType) clientType = clientTypeOf(isANDROID ? host()?.getClientTypeSync?.() : undefined);
    return clientType;
  },

  reloadBundle(): void {
    present().reloadBundle();
  },

  /** Asks the host for newer scripts. On Android an answer that can't be read rejects. */
  async checkHotUpdate(moduleCode: string): Promise<HotUpdateCheck> {
    if (!isANDROID) {
      const answer = await present().checkHotUpdate();
      return { code: answer.code, data: answer };
    }
    const { code, message, jsonData = '' } = await present().checkHotUpdate(moduleCode);
    const packages = JSON.parse(jsonData);
    if (code !== CHECK_HOT_UPDATE_RESULT_CODE_ENUM.hasNewVersion) return { code, message, data: packages };
    newPackages = jsonData;
    return { code, message, data: packageOf(packages[0]) };
  },

  /** Loads the scripts that the last check found. */
  async downloadAndReloadBundle(): Promise<HotUpdateDownload> {
    if (!isANDROID) return (await present().downloadAndReloadBundle()) as unknown as HotUpdateDownload;
    const { code, jsonData = '{}' } = await present().downloadAndReloadBundle(newPackages);
    if (code !== 1) return { success: false, message: '下载失败' };
    return { success: true, message: '成功', version: JSON.parse(jsonData).pluginUpdateVersion };
  },

  setSoftInputMode(mode: number): void {
    if (isANDROID) present().setSoftInputMode(mode);
  },

  /** Lets the iOS host move fields out of the keyboard's way, or leaves that to the screen. */
  setKeyboardManagerEnable(flag: boolean): void {
    if (isIOS) present().keyboardManagerEnable(flag);
  },
};

interface HostPackage {
  moduleCode: string;
  zipPath: string;
  upgradeLevel: string;
  versionCode: string;
}

/** The host names the package by its module code; callers compare versions under that name. */
function packageOf({ moduleCode, zipPath, upgradeLevel, versionCode }: HostPackage): HotUpdatePackage {
  const { forceUpdate, nonForceUpdate } = HOT_UPDATE_LEVEL_ENUM;
  return {
    forceUpdate: upgradeLevel === forceUpdate || upgradeLevel === nonForceUpdate ? 1 : 0,
    forceUpgradeWithPreDownload: upgradeLevel === forceUpdate ? 1 : 0,
    moduleCode: versionCode,
    moduleName: moduleCode,
    zipPath,
  };
}
