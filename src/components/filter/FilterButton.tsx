/*
 * Draws the button that opens a list's filter and shows by colour, and to screen readers by
 * `aria-pressed`, whether a filter is in force. It keeps no state: the caller says what is
 * filtered and reacts to the press.
 */
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { Text } from 'react-native';
import { t } from '#/i18n/i18n';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { Picture } from '../images/Picture';
import { makeStyles, useColors } from '../styles';

interface Props {
  /** Something is filtered out. */
  isFiltered: boolean;
  /**
   * Left out, it is the translated word for the filter. A long text is cut to one line, at most
   * 120 wide.
   */
  text?: string;
  onPress: () => void;
}

/** Opens the filter of a list. */
export function FilterButton({ isFiltered, text = t('filter'), onPress }: Props) {
  const s = useStyles();
  const colors = useColors();
  const color = isFiltered ? colors.actionText : colors.text;
  return (
    <KivTouchableOpacity
      role="button"
      aria-pressed={isFiltered}
      isNeedTimeOut={false}
      style={s.button}
      onPress={onPress}
    >
      <Picture source={SlidersHorizontal} size={18} color={color} />
      <Text numberOfLines={1} style={[s.word, { color }]}>
        {text}
      </Text>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles(() => ({
  button: { height: 44, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 4 },
  word: { maxWidth: 120, fontSize: 14, lineHeight: 20 },
}));
