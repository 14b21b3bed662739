/*
 * Draws one line with a calendar icon and the text of a period. With onPress it is a button that
 * ends in a triangle; without it, the same content is a plain view that can't be pressed.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { triangleDownIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';

/** The period that the figures below are for. */
export function PeriodBar({ text, onPress }: { text: string; onPress?: () => void }) {
  const s = useStyles();
  // More than one column means a wide page, which adds the ph24 style after the bar's own.
  const isWide = useColumns() > 1;
  const style = [s.bar, isWide && s.ph24];
  const content = (
    <>
      <Picture source={CalendarDays} size={16} />
      <Text numberOfLines={1} style={[s.fontTitle14, s.fontMedium, s.text]}>
        {text}
      </Text>
    </>
  );
  // Both branches share style and content, so the bar looks the same either way but for the
  // triangle.
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <KivTouchableOpacity isNeedTimeOut={false} style={style} onPress={onPress}>
      {content}
      <Picture source={triangleDownIcon} size={14} />
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  bar: {
    height: 44,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: c.card,
  },
  text: { flexShrink: 1 },
}));
