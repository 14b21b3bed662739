/*
 * Offers the selectable months as a radio group in a panel. The parent owns both the visibility
 * and the chosen month; a press only calls back, and the mask closes the panel without a choice.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { makeStyles } from '#/components/styles';
import { useSelect } from '#/shell/store';
import { monthsOnOffer, nameOfMonth } from './months';

interface Props {
  visible: boolean;
  /**
   * Compared with the offered months by ===, so it must be written just as `monthsOnOffer` writes
   * them, or no row is marked.
   */
  chosen: string;
  onChoose: (month: string) => void;
  onClose: () => void;
}

/** The months that can be looked at, below the head of the page. */
export function MonthChoice({ visible, chosen, onChoose, onClose }: Props) {
  const s = useStyles();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  // Builds the handler for one row. It asks to close first and then reports the month, even when
  // that month is already chosen.
  const choose = (month: string) => () => {
    onClose();
    onChoose(month);
  };
  return (
    <KivActionPanel
      visible={visible}
      commonModelStyles={commonModelStyles}
      onTop
      onPressMaskClose
      onClose={onClose}
      detail={
        <View role="radiogroup" style={s.months}>
          {monthsOnOffer().map((month) => (
            <KivTouchableOpacity
              key={month}
              role="radio"
              aria-checked={month === chosen}
              style={[s.month, month === chosen && s.bgColorGray]}
              onPress={choose(month)}
            >
              <Text style={month === chosen ? [s.fontTitle18, s.fontMedium] : s.fontTitle16}>{nameOfMonth(month)}</Text>
            </KivTouchableOpacity>
          ))}
        </View>
      }
    />
  );
}

/**
 * Only the lower corners are rounded, since the panel hangs from above.
 */
const useStyles = makeStyles((c) => ({
  months: { padding: 8, gap: 4, borderBottomLeftRadius: 8, borderBottomRightRadius: 8, backgroundColor: c.card },
  month: { height: 48, paddingHorizontal: 12, justifyContent: 'center', borderRadius: 4 },
}));
