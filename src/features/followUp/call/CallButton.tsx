/*
 * Draws a small outlined button with a phone icon and a label, and leaves it to the parent whether
 * it is shown and what a press does.
 */
import Phone from 'lucide-react-native/icons/phone';
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** Beside somebody who can be called. */
export function CallButton({ onPress }: { onPress: () => void }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity role="button" hitSlop={4} timeOut={500} style={s.call} onPress={onPress}>
      <Picture source={Phone} size={16} />
      <Text style={s.fontTitle14}>{t('callCustomer')}</Text>
    </KivTouchableOpacity>
  );
}

/**
 * A height of 36 with a `hitSlop` of 4 above and below gives 44 to touch.
 */
const useStyles = makeStyles((c) => ({
  call: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: c.outline,
    borderRadius: 4,
  },
}));
