/*
 * Draws a row of buttons, one for each offer it is given, and hands the pressed offer back through
 * onPress. Which offers apply is settled by the caller, so the bar holds no rules about the order.
 * Each offer also serves as the React key, so the list must not hold the same offer twice.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { makeStyles, px2dp } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { type MasterOffer, masterOfferTexts } from '../../rules/masterOffers';

interface Props {
  offers: readonly MasterOffer[];
  onPress: (offer: MasterOffer) => void;
}

/** What can be done with the order now. */
export function ActionBar({ offers, onPress }: Props) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  // With nothing to offer, the height of the bottom bar is still kept free below the page.
  if (!offers.length) return <View style={{ height: bottomBarHeight }} />;
  return (
    <View style={[s.bar, { paddingBottom: bottomBarHeight + px2dp(12) }]}>
      {offers.map((offer) => {
        // Paying is the filled button; the others have just an outline.
        const isMain = offer === 'pay';
        return (
          <KivTouchableOpacity
            key={offer}
            hitSlop={4}
            timeOut={500}
            style={[s.button, isMain ? s.bgColorRed : s.borderAllRed]}
            onPress={() => onPress(offer)}
          >
            <Text numberOfLines={1} style={[isMain ? s.fontWhite16 : s.fontRed16, s.fontBold]}>
              {t(masterOfferTexts[offer])}
            </Text>
          </KivTouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * Styles used above but not declared here, such as bgColorRed or fontBold, come along with
 * makeStyles.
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
