import { KivLoading } from '#/components/dialog/KivLoading';
import { WaitBox } from '#/components/dialog/WaitBox';
import { t } from '#/i18n/i18n';

const show = (text: string) =>
  KivLoading.show({ preventPress: true, loadingType: 1, loadingView: <WaitBox text={text} /> });

/** Covers the login form from the press until the home stands, or until it says what is wrong. */
export function showSigningIn(): void {
  if (!KivLoading.isLoading()) show(t('signingIn'));
}

export const showSigningOut = (): void => show(t('signingOut'));
