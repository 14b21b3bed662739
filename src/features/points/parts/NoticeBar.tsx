/*
 * Shows a short notice with an icon in a tinted strip, marked as a status for screen readers.
 */
import { Text, View } from 'react-native';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';

/** One red line below the page's bar. */
export function NoticeBar({ text }: { text: string }) {
  const s = useStyles();
  const { deep } = useColors();
  return (
    <View role="status" style={s.bar}>
      <Picture source={errorIcon} size={16} color={deep} />
      <Text style={s.word}>{text}</Text>
    </View>
  );
}

/**
 * One line of 20 with 5 above and below makes the minimum of 30; a longer text wraps and the bar
 * grows.
 */
const useStyles = makeStyles((c) => ({
  bar: {
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 5,
    backgroundColor: c.tint,
  },
  word: { flex: 1, fontSize: 14, lineHeight: 20, color: c.deep },
}));
