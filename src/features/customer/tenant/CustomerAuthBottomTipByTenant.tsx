import { Text } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getAuthorizeCopy, shouldShowReloadTip } from './authTexts';

/** Stands under the code that the customer scans. `needReload`: the code could not be had. */
export function CustomerAuthBottomTipByTenant({ needReload }: { needReload?: boolean }) {
  const s = useCommonStyles();
  return needReload && shouldShowReloadTip() ? (
    <Text style={s.fontTitle14}>{t('keyRefreshPage')}</Text>
  ) : (
    <Text style={s.fontRed14}>{getAuthorizeCopy()}</Text>
  );
}
