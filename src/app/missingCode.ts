import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { reloadHelps, reloadPage } from './reloadPage';

function offerReload(): void {
  KivDialog.showCommon({
    content: t('featureNotLoaded'),
    confirm: t('reload'),
    async onConfirm() {
      KivDialog.hide();
      if (!(await reloadPage())) toast(t('networkError'));
    },
  });
}

/** Scripts didn't arrive that an action needs. */
export async function tellMissingCode(action: string): Promise<void> {
  const top = getCurrentRouteName().at(-1);
  // Only the press on its button waits for something there, and only a new page asks for the scripts again.
  if (top === 'Login') {
    if (!action.startsWith('login/') || (await reloadPage())) return;
  } else if (await reloadHelps()) return offerReload();
  toast(t('networkError'));
  // Nothing else would ever lead on from the first screen.
  if (top === 'Loading') Actions.replace({ routeName: 'Login' });
}
