/*
 * Asks the host for a new package, through the terminal's module on a POS device and through
 * KivUpgrade elsewhere. Either way the answer becomes a NewVersionInfo, or null for nothing to
 * offer, and goes into the store.
 */
import { sayFailure } from '#/components/dialog/sayFailure';
import { KivPosUtil } from '#/host/KivPosUtil';
import { KivUpgrade } from '#/host/KivUpgrade';
import { isPrdEnv } from '#/shell/config';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { isIOS } from '#/shell/platform';
import type { Effects } from '#/shell/store';
import type { NewVersionInfo } from '../appUpgradeModel';
import { getLegacyApkUpgradeInNonPrdEnabled } from '../legacyPackageSwitch';

async function askTerminal(): Promise<NewVersionInfo | null> {
  // A terminal that answers nothing leaves returnCode undefined, which counts as no update.
  const { returnCode, isUpdateForce } = (await KivPosUtil.checkUpdate()) ?? {};
  return returnCode === 1 ? { forceUpdate: isUpdateForce === KivPosUtil.UpdateForceStatue.force } : null;
}

async function askHost({ put }: Effects): Promise<NewVersionInfo | null> {
  await put({ type: 'appUpgrade/initUpgrade' });
  // A host that fails to look may answer anything else.
  if ((await KivUpgrade.hasNewVersion()).hasUpgrade !== true) return null;
  // On iOS no details are queried, so the offer is forced and has no address.
  if (isIOS) return { forceUpdate: true };
  const answer = await KivUpgrade.queryVersionInfo();
  // A missing answer fails here too, and the user is told.
  if (answer?.code !== 0) {
    KivLog.w('appUpgrade/checkUpgrade', `查询版本信息失败: ${JSON.stringify(answer?.data)}`);
    sayFailure(answer, 'requestFailed');
    return null;
  }
  const { state, url, fileMd5 } = answer.data ?? {};
  if (!url) return null;
  return { forceUpdate: state === KivUpgrade.AndroidUpgradeState.forceUpgrade, apkUrl: url, apkMd5: fileMd5 };
}

/** Looks for a new package in the host's own way, and offers it. Answers whether there is one. */
export async function runLegacyApkColdUpdate(tools: Effects): Promise<boolean> {
  if (!(await getLegacyApkUpgradeInNonPrdEnabled()) && !isPrdEnv) {
    console.warn('非生产环境，屏蔽升级检测（可在调试工具 → 设置中开启「非生产环境 APK 升级检测」）');
    return false;
  }
  const newVersionInfo = await (Global.isPosDevice ? askTerminal() : askHost(tools));
  // Null is stored as well, which clears an earlier offer.
  tools.put({ type: 'appUpgrade/setNewVersionInfo', newVersionInfo });
  return newVersionInfo !== null;
}
