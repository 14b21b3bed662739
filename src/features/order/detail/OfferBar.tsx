/*
 * Lays out the actions offered for an order as a row of buttons and reports the pressed one
 * through onPress. What an action does and which are offered is decided by the caller.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles, px2dp } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

/**
 * T ties the props together: texts must have a label for every possible offer, and main can only
 * be one of them.
 */
interface Props<T extends string> {
  offers: readonly T[];
  texts: Readonly<Record<T, MessageKey>>;
  /** The one that stands out. */
  main: T | undefined;
  onPress: (offer: T) => void;
}

/** What can be done with the order now, at the foot of its page. */
export function OfferBar<T extends string>({ offers, texts, main, onPress }: Props<T>) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  // With nothing to offer, a spacer still keeps the page's content clear of the bottom inset.
  if (!offers.length) return <View style={{ height: bottomBarHeight }} />;
  return (
    <View style={[s.bar, { paddingBottom: bottomBarHeight + px2dp(12) }]}>
      {offers.map((offer) => (
        <KivTouchableOpacity
          key={offer}
          hitSlop={4}
          timeOut={500}
          style={[s.button, offer === main ? s.bgColorRed : s.borderAllRed]}
          onPress={() => onPress(offer)}
        >
          <Text numberOfLines={1} style={[offer === main ? s.fontWhite16 : s.fontRed16, s.fontBold]}>
            {t(texts[offer])}
          </Text>
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

/**
 * Buttons may shrink when several share the row, and their labels are then cut to one line.
 */
const useStyles = makeStyles((c) => ({
  bar: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  button: {
    minWidth: 100,
    height: 40,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 4,
  },
}));
