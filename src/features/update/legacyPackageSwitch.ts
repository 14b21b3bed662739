import { StorageUtil } from '#/shell/storage';

const STORAGE_KEY_LEGACY_APK_UPGRADE_NON_PRD = '@kiv_debug_tool_legacy_apk_upgrade_non_prd_enabled';

let isOn = false;

/** Whether test builds ask the host for new packages, too. */
export async function getLegacyApkUpgradeInNonPrdEnabled(): Promise<boolean> {
  try {
    isOn = (await StorageUtil.get(STORAGE_KEY_LEGACY_APK_UPGRADE_NON_PRD)) === 'true';
  } catch {
    // What was chosen since the start holds.
  }
  return isOn;
}

export async function setLegacyApkUpgradeInNonPrdEnabled(flag: boolean): Promise<void> {
  isOn = flag;
  await StorageUtil.save(STORAGE_KEY_LEGACY_APK_UPGRADE_NON_PRD, String(flag));
}
