/*
 * Asks for both permissions in one request and answers with true or false. A request that throws
 * is logged and counts as refused, so callers need no error handling of their own.
 */
import { checkAndRequestPermission } from '#/components/dialog/permissionDialog';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';

/** Asks for camera and microphone together. */
export async function requestMediaPermissionFlow(onResult?: (granted: boolean) => void): Promise<boolean> {
  const granted = await checkAndRequestPermission({
    permission: ['CAMERA', 'RECORD_AUDIO'],
    content: t('permissionFeatureUnavailable'),
    cancel: t('screenRecordDirectExit'),
  }).catch((error) => {
    KivLog.e('requestMediaPermissionFlow', error);
    return false;
  });
  onResult?.(granted);
  return granted;
}
