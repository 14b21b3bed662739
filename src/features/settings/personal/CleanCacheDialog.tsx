/*
 * Asks before caches are cleared; its visibility lives in the PersonalCenter state, so the menu
 * entry opens it by setting showCleanCacheDialog and onClose takes that back.
 */
import { KivDialog } from '#/components/dialog/KivDialog';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { cleanCache, updateState } from './usePersonalCenter';

export function CleanCacheDialog() {
  return (
    <KivDialog
      show={useSelect((state) => state.PersonalCenter.showCleanCacheDialog)}
      titleText={t('personalCcenter-cleanCache')}
      contentText={t('cleanCacheQuestion')}
      confirmText={t('clean')}
      onClose={() => updateState({ showCleanCacheDialog: false })}
      onConfirm={cleanCache}
    />
  );
}
