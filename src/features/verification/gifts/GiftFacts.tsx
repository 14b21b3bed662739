/*
 * Draws a gift's picture, code, name and count as one row. The caller says which gift is the
 * first, and that one alone brings the heading, so a list of gifts shares it. The count is left
 * out for null or undefined, while 0 is still drawn as × 0.
 */
import { Text, View } from 'react-native';
import * as ActivityVerificationImages from '#/components/images/activityVerification';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { cardTypeEnum } from './giftEnums';
import type { GiftRecord } from './giftRecords';

/** What a gift is and how many of it there are. The first one stands below the heading of all. */
export function GiftFacts({ gift, isFirst }: { gift: GiftRecord; isFirst: boolean }) {
  const s = useStyles();
  const { text2 } = useColors();
  // Whatever is not '2' falls to the card picture, a type that `cardTypeEnum` doesn't list
  // included.
  const isGoods = gift.giftType === cardTypeEnum.gift;
  return (
    <>
      {isFirst && (
        <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
          {t('gift')}
        </Text>
      )}
      <View style={s.row}>
        <View style={s.picture}>
          {isGoods ? (
            <Picture source={ActivityVerificationImages.giftVerificationIcon} size={40} />
          ) : (
            <Picture source={ActivityVerificationImages.cardInputIcon} color={text2} />
          )}
        </View>
        <View style={s.words}>
          <Text numberOfLines={1} style={s.fontSubtitle12}>
            {t('giftCode')}
            {gift.giftCode}
          </Text>
          <View style={s.rowJustifyLeftRightCenter}>
            <Text numberOfLines={1} style={s.name}>
              {t('giftName')}
              {gift.giftName}
            </Text>
            {gift.receiveNum != null && <Text style={s.fontTitle16}>× {gift.receiveNum}</Text>}
          </View>
        </View>
      </View>
    </>
  );
}

/**
 * The words take the width that the picture leaves, and the name shrinks within it, so a long name
 * is cut at one line and the count keeps its place.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
  },
  words: { flex: 1, gap: 4 },
  name: { flexShrink: 1, marginRight: 12, fontSize: 16, lineHeight: 24, color: c.text },
}));
