/*
 * Draws a one-line field that shows the chosen value, or the placeholder while there is none, with
 * an arrow at its end. It only reports the press; the caller keeps the value and decides what
 * onPress opens.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';

interface Props {
  /** What the choice is about. */
  label: string;
  /**
   * An empty string counts as no value, just like undefined: the text, its style and the
   * aria-label then all fall back to the placeholder.
   */
  value?: string;
  placeholder: string;
  onPress: () => void;
}

/** A value that is chosen from a panel. */
export function PickerRow({ label, value, placeholder, onPress }: Props) {
  const s = useStyles();
  const { text3 } = useColors();
  return (
    <KivTouchableOpacity
      aria-label={`${label} ${value || placeholder}`}
      isNeedTimeOut={false}
      style={s.box}
      onPress={onPress}
    >
      <Text numberOfLines={1} style={[value ? s.fontTitle16 : s.fontSubtitle16, s.flex1]}>
        {value || placeholder}
      </Text>
      <Picture source={ChevronRight} size={16} color={text3} />
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  box: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 0,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: c.field,
  },
}));
