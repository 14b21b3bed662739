import { Linking } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';

/** Opens a page of the web in the system's browser. */
export const openAddress = (address: string): Promise<unknown> =>
  Linking.openURL(address).catch(() => toast(t('openOtherAppFailed')));
