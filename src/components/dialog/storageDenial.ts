import type { DenialHandler } from '#/host/KivPermission';
import { t } from '#/i18n/i18n';
import { confirmed } from './confirmed';

/** Says why a picture can't be shared yet, and leads to the system settings. */
export const explainStorageDenial: DenialHandler = async (openSettings, giveUp) => {
  const wantsSettings = await confirmed({
    title: t('permissionNotEnabled'),
    content: t('sharingNeedsStorage'),
    cancel: t('keyIKnow'),
    confirm: t('goToSettings'),
  });
  if (wantsSettings) openSettings();
  else giveUp();
};
