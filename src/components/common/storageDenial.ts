import type { DenialHandler } from '#/host/KivPermission';
import { t } from '#/i18n/i18n';
import { KivDialog } from './KivDialog';

/** Says why a picture can't be shared yet, and leads to the system settings. */
export const explainStorageDenial: DenialHandler = (openSettings, giveUp) =>
  KivDialog.showCommon({
    title: t('permissionNotEnabled'),
    content: t('sharingNeedsStorage'),
    cancel: t('keyIKnow'),
    confirm: t('goToSettings'),
    onCancel() {
      KivDialog.hide();
      giveUp();
    },
    onConfirm() {
      KivDialog.hide();
      openSettings();
    },
  });
