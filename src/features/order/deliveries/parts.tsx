/*
 * Provides the two rows from which delivery cards are built: `Row` shows a settled value, and
 * `PressRow` one that opens a choice. They share their styles, so they line up when one takes the
 * place of the other.
 */
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';

interface RowProps {
  label: string;
  value?: string | null;
  valueStyle?: StyleProp<TextStyle>;
}

/** What is settled about a delivery. */
export function Row({ label, value, valueStyle }: RowProps) {
  const s = useStyles();
  return (
    <View style={s.row}>
      <Text style={s.label}>{label}</Text>
      <Text style={[s.value, valueStyle]}>{value}</Text>
    </View>
  );
}

interface PressRowProps extends RowProps {
  /** Stands there until something is chosen. */
  placeholder?: string;
  onPress: () => void;
}

/** What can be chosen. */
export function PressRow({ label, value, placeholder, valueStyle, onPress }: PressRowProps) {
  const s = useStyles();
  const colors = useColors();
  // An empty value counts as none, in the spoken label as well as in the text, and the placeholder
  // stands in. `valueStyle` comes last, so it wins over the faint colour.
  return (
    <KivTouchableOpacity aria-label={`${label} ${value || placeholder}`} timeOut={500} style={s.row} onPress={onPress}>
      <Text style={s.label}>{label}</Text>
      <Text style={[s.value, !value && s.faint, valueStyle]}>{value || placeholder}</Text>
      <Picture source={more_black} size={16} color={colors.text3} />
    </KivTouchableOpacity>
  );
}

/**
 * Rows have a least height and not a fixed one, so a long address can wrap and make its row
 * taller.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  label: { minWidth: 72, fontSize: 16, lineHeight: 24, color: c.text2 },
  value: { flex: 1, fontSize: 16, lineHeight: 24, textAlign: 'right', color: c.text },
  faint: { color: c.text2 },
}));
