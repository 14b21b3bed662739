/*
 * Renders a fixed row about taking back old goods, provided the tenant switch is on and the order
 * carries the flag; otherwise it renders nothing.
 */
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { isRecycleServiceEnabledByTenant } from '#/features/product/tenant/detailTenant';
import { t } from '#/i18n/i18n';
import { recycleIcon } from './icons';

/** The customer's old goods go when the new ones come. */
export function RecycleServiceRow({ recycleFlag }: { recycleFlag?: string | null }) {
  const s = useStyles();
  // The flag is compared as a string: '1' shows the row, while '0', null and undefined hide it.
  if (!isRecycleServiceEnabledByTenant() || recycleFlag !== '1') return null;
  return (
    <View style={s.row}>
      <Text style={[s.fontRed14, s.fontBold]}>{t('recycleServiceTitle')}</Text>
      <View style={s.service}>
        <Picture source={recycleIcon} size={16} />
        <Text style={s.fontTitle14}>{t('recycleServiceStandardLabel')}</Text>
      </View>
    </View>
  );
}

/**
 * The service part may shrink, so a long label gives way within the row instead of pushing past
 * its edge.
 */
const useStyles = makeStyles(() => ({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  service: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
