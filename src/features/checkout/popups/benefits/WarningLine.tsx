/*
 * Shows an error icon beside a reason, or nothing at all for an empty, null or undefined text, so
 * callers can pass an optional reason unchecked.
 */
import { Text, View } from 'react-native';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';

/** Why something can't be used. */
export function WarningLine({ text }: { text?: string | null }) {
  const s = useStyles();
  // The icon takes its colour as a prop, not from a style.
  const { deep } = useColors();
  return text ? (
    <View style={s.line}>
      <Picture source={errorIcon} size={14} color={deep} />
      <Text style={s.text}>{text}</Text>
    </View>
  ) : null;
}

const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, paddingVertical: 8 },
  text: { flex: 1, fontSize: 14, lineHeight: 20, color: c.deep },
}));
