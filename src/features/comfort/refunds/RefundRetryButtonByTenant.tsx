/*
 * Draws the button that asks again for a failed refund, or nothing for a tenant in which
 * `canRetryByTenant` is false. The detail page asks the same function before it builds its foot,
 * so that no empty foot is left around a missing button.
 */
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { configFunction } from '#/i18n/tenant';

/** Where a refund that has failed can be asked for again. */
export const canRetryByTenant = (): boolean => configFunction<boolean>({ F0: true, default: false });

interface Props {
  disabled?: boolean;
  onPress: () => void;
}

export function RefundRetryButtonByTenant({ disabled = false, onPress }: Props) {
  // Stays above the early return, since hooks have to run in the same order on each render.
  const s = useStyles();
  if (!canRetryByTenant()) return null;
  return (
    <KivTouchableOpacity disabled={disabled} style={[s.button, disabled && s.off]} onPress={onPress}>
      <Text style={s.fontRed16}>{t('refundRetry')}</Text>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  button: {
    flex: 1,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 3,
    borderColor: c.action,
  },
  off: { opacity: 0.5 },
}));
