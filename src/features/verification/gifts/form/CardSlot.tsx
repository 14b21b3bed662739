/*
 * Draws one input with a scan button for the card number of one unit. The slot holds no text of
 * its own: typing goes up through `setText` and comes back as `text`. Leaving the field asks for
 * the check, and the scan button asks for a scan into the same place.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivInput } from '#/components/form/KivFormInput';
import * as ActivityVerificationImages from '#/components/images/activityVerification';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { cardPlaceholder } from './cardPlaceholder';
import type { CardPlace } from './useCardNumbers';

/**
 * Each action is told the place, so the same three functions serve all slots. They must stay the
 * same between draws, or `memo` spares nothing; `useCardNumbers` wraps them in `useSteady` for
 * that.
 */
export interface CardActions {
  setText: (place: CardPlace, text: string) => void;
  checkCard: (place: CardPlace) => void;
  /**
   * The kind of gift goes along because the scan page's placeholder depends on it.
   */
  scanCard: (place: CardPlace, giftType: string) => void;
}

interface Props extends CardPlace, CardActions {
  giftType: string;
  placeholder?: MessageKey;
  text: string;
}

/** Where the card number of one unit is typed or scanned. Only the one that changes is drawn anew. */
export const CardSlot = memo(function CardSlot({
  giftCode,
  index,
  giftType,
  placeholder: asked = cardPlaceholder(giftType),
  text,
  ...actions
}: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  // A new object on each draw, which does no harm: `useCardNumbers` reads the code and index out
  // of it and doesn't compare the object itself.
  const place = { giftCode, index };
  // Also serves as the spoken label, with the place counted from 1: index 0 is read as number 1.
  const placeholder = t(asked);
  return (
    <View style={s.slot}>
      <Picture source={ActivityVerificationImages.cardInputIcon} size={20} color={text2} />
      <KivInput
        value={text}
        placeholder={placeholder}
        aria-label={`${placeholder} ${index + 1}`}
        maxLength={50}
        needClear
        returnKeyType="search"
        returnKeyLabel={t('search')}
        autoCapitalize="characters"
        autoCorrect={false}
        style={s.field}
        onChangeText={(typed) => actions.setText(place, typed)}
        onBlur={() => actions.checkCard(place)}
      />
      <KivTouchableOpacity
        aria-label={`${t('scanCode')} ${index + 1}`}
        style={s.scan}
        onPress={() => actions.scanCard(place, giftType)}
      >
        <Picture source={ActivityVerificationImages.cardScanIcon} size={20} />
      </KivTouchableOpacity>
    </View>
  );
});

/**
 * The scan button is 44 wide and high around a picture of 20, so it is easier to hit than the
 * picture alone.
 */
const useStyles = makeStyles((c) => ({
  slot: { height: 50, flexDirection: 'row', alignItems: 'center', borderTopWidth: 1, borderTopColor: c.line },
  field: { flex: 1, marginLeft: 4, fontSize: 16 },
  scan: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
