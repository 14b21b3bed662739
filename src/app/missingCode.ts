import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { reloadPage } from './reloadPage';

/** Scripts didn't arrive that an action needs. */
export function tellMissingCode(action: string): void {
  const top = getCurrentRouteName().at(-1);
  // Only the press on its button waits for something there, and only a new page asks for the scripts again.
  if (top === 'Login' && (!action.startsWith('login/') || reloadPage())) return;
  toast(t('networkError'));
  // Nothing else would ever lead on from the first screen.
  if (top === 'Loading') Actions.replace({ routeName: 'Login' });
}
