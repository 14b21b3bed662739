/*
 * Offers a button for contacting the customer of an order. The exported wrapper decides whether it
 * appears, from the caller's wish, the presence of a handler and the tenant table; the inner
 * component just draws it and passes the press on.
 */
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';
import { phoneIcon } from './icons';

/** Leads to the customer of an order. */
function TrackButton({ toTrack }: { toTrack?: () => void }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity timeOut={500} hitSlop={8} style={s.button} onPress={() => toTrack?.()}>
      <Picture source={phoneIcon} size={14} />
      <Text style={s.fontTitle14}>{t('contactCustomer')}</Text>
    </KivTouchableOpacity>
  );
}

/**
 * Tenants that aren't named take the default, so T3 has the button and T1 and T4 don't.
 */
const shown: TenantTable<boolean> = { F0: true, T1: false, T4: false, default: true };

interface Props {
  visible?: boolean;
  onPress?: () => void;
}

export function TrackButtonByTenant({ visible = true, onPress }: Props) {
  // Without a handler there is no button, so it never shows up with nothing to do.
  return visible && onPress && configFunction(shown) ? <TrackButton toTrack={onPress} /> : null;
}

const useStyles = makeStyles((c) => ({
  button: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: c.outline,
    borderRadius: 14,
  },
}));
