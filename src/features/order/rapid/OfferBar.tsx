/*
 * Draws one button per offer in a row and hands the pressed offer back to the caller. It keeps no
 * state of its own: the parent decides which offers there are and what a press does. The room at
 * the bottom of the screen is kept whether or not there are offers.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { makeStyles, px2dp } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { type ChannelOffer, channelOfferTexts } from './offers';

interface Props {
  /**
   * Each entry doubles as the React key of its button, so the same offer must not be listed twice.
   */
  offers: readonly ChannelOffer[];
  onPress: (offer: ChannelOffer) => void;
}

/** What can be done with the order now, at the foot of its page. */
export function OfferBar({ offers, onPress }: Props) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  // Without offers a plain spacer stands in. With a bottomBarHeight of 34 it is 34 high, while a
  // filled bar adds px2dp(12) to those 34 below its buttons.
  if (!offers.length) return <View style={{ height: bottomBarHeight }} />;
  return (
    <View style={[s.bar, { paddingBottom: bottomBarHeight + px2dp(12) }]}>
      {offers.map((offer) => (
        <Button key={offer} isPickupCode={offer === 'pickupCode'} onPress={() => onPress(offer)} />
      ))}
    </View>
  );
}

/**
 * Whatever is not 'pickupCode' is drawn red with the 'claim' text, so a further kind of offer
 * needs its own case here.
 */
function Button({ isPickupCode, onPress }: { isPickupCode: boolean; onPress: () => void }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity
      hitSlop={4}
      timeOut={500}
      style={[s.button, isPickupCode ? s.borderAllGray : s.bgColorRed]}
      onPress={onPress}
    >
      <Text numberOfLines={1} style={[isPickupCode ? s.fontTitle14 : s.fontWhite14, s.fontMedium]}>
        {t(channelOfferTexts[isPickupCode ? 'pickupCode' : 'claim'])}
      </Text>
    </KivTouchableOpacity>
  );
}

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
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
  },
}));
