/*
 * Draws a pen and the edit text side by side as one pressable row and passes each press to the
 * caller's onPress; it keeps no state of its own. The touch area reaches 12 beyond the row on
 * every side, because a row this low is hard to hit.
 */
import SquarePen from 'lucide-react-native/icons/square-pen';
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** Stands in the head of a card whose tools can be changed. */
export function EditButton({ onPress }: { onPress: () => void }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity hitSlop={{ top: 12, bottom: 12, left: 12, right: 12 }} style={s.edit} onPress={onPress}>
      <Picture source={SquarePen} size={14} color={colors.actionText} />
      <Text style={[s.fontRed14, s.fontMedium]}>{t('edit')}</Text>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles(() => ({
  edit: { flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
