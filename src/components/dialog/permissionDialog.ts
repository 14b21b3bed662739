import { KivNativeUtil } from '#/host/KivNativeUtil';
import { checkPermission, type PermissionEnum, requestPermission } from '#/host/permission';
import { t } from '#/i18n/i18n';
import { confirmed } from './confirmed';

export interface PermissionRequest {
  permission: PermissionEnum | PermissionEnum[];
  /** Texts of the dialog that leads to the system settings. */
  title?: string;
  content?: string;
  cancel?: string;
  confirm?: string;
  /** The caller tells the user itself what is missing: no dialog. */
  isCustomPermissDialog?: boolean;
}

/** Asks for permissions; where one stays missing, a dialog leads to the system settings. */
export async function checkAndRequestPermission(request: PermissionRequest): Promise<boolean> {
  const permissions = [...new Set([request.permission].flat().filter(Boolean))];
  if (!permissions.length) {
    console.error('permission 不能为空');
    return false;
  }
  const granted = (await Promise.all(permissions.map(requestPermission))).every(Boolean);
  return granted || request.isCustomPermissDialog === true ? granted : offerSettings(request, permissions);
}

async function offerSettings(request: PermissionRequest, permissions: PermissionEnum[]): Promise<boolean> {
  const wantsSettings = await confirmed({
    title: request.title ?? t('permissionNotEnabled'),
    content: request.content ?? t('permissionFeatureUnavailable'),
    cancel: request.cancel ?? t('keyIKnow'),
    confirm: request.confirm ?? t('gotoSet'),
  });
  if (!wantsSettings) return false;
  KivNativeUtil.openAppSetting();
  await recheckTime();
  return (await Promise.all(permissions.map(checkPermission))).every(Boolean);
}

const RECHECK_DELAY = 1000;
let recheck: ReturnType<typeof setTimeout> | undefined;
let waiting: (() => void)[] = [];

/** One timer for all: who waited for an earlier one is answered by the latest. */
const recheckTime = () =>
  new Promise<void>((check) => {
    waiting.push(check);
    clearTimeout(recheck);
    recheck = setTimeout(() => {
      const checks = waiting;
      waiting = [];
      for (const run of checks) run();
    }, RECHECK_DELAY);
  });
