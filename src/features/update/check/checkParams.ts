/*
 * Gathers what the update service is told about this device: the version of its scripts, its kind
 * and who is signed in. It is built anew for each check, and the login fields are left out when
 * they are empty.
 */
import { KivMainUtil } from '#/host/KivMainUtil';
import { ClientTypeEnum } from '#/shell/clientType';
import { moduleCode, moduleName } from '#/shell/config';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { getCurHotVersion } from '../engine/hotVersions';
import type { UpdateCheckParams } from '../engine/updateRecords';

const ostraClientTypes: Partial<Record<string, string>> = {
  [ClientTypeEnum.phone]: 'APP',
  [ClientTypeEnum.pos]: 'POS',
  [ClientTypeEnum.pad]: 'PAD',
  [ClientTypeEnum.pad2]: 'PAD',
  [ClientTypeEnum.largeScreen]: 'DSCR',
};

/** The update service's name for a kind of device. */
export const toOstraClientType = (clientType?: string | null): string => ostraClientTypes[clientType ?? ''] ?? 'APP';

/** Who asks for updates, as of now. */
export async function buildConsumeUpdateCheckParams(): Promise<UpdateCheckParams> {
  // Both objects are picked up before the wait below, so a login that is replaced meanwhile
  // doesn't show, whereas the client type is read after it.
  const { vexaLoginInfo, userInfo } = Global;
  const curHotVersion = await getCurHotVersion({ bundleModuleName: moduleName, fallbackHotVersion: moduleCode });
  KivLog.i('buildConsumeUpdateCheckParams', { curHotVersion, moduleCode });
  return {
    curHotVersion,
    clientType: toOstraClientType(Global.clientType || KivMainUtil.getClientTypeSync()),
    ...(vexaLoginInfo?.pin && { vexaPin: vexaLoginInfo.pin }),
    ...(userInfo?.vexaErp && { vexaErp: userInfo.vexaErp }),
  };
}
