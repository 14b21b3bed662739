/*
 * Shows what a verification gave as one card, for either a coupon or a benefit. The activity type
 * picks the source, and from it come the state, the name and the period; the amount is for
 * coupons, the code for benefits. Whether the state is active then sets the colours of the whole
 * card.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import type { VerificationDetail } from '../couponRecords';
import { activityTypeCodeEnum } from '../enums';
import { couponState, equityState } from './given';

/** What the customer got: a coupon of the maker's or a benefit, grey once it can't be used any more. */
export function GivenCard({ detail }: { detail: VerificationDetail }) {
  const s = useStyles();
  const isCoupon = detail.activityTypeCode === activityTypeCodeEnum.VEXACOUPON;
  // A missing record becomes an empty object, so the card still renders, with blanks in place of
  // its values.
  const coupon = detail.vexaCouponInfo ?? {};
  const equity = detail.equityInfo ?? {};
  const { text, isActive } = isCoupon ? couponState(coupon.couponStatusCode) : equityState(equity.equityStatusCode);
  const word = isActive ? s.word : s.wordOff;
  // Both kinds are brought to the same order of name, start and end. A missing date becomes empty,
  // so without both just the dash remains.
  const [name, from = '', to = ''] = isCoupon
    ? [coupon.couponName, coupon.effectiveStartTime, coupon.effectiveEndTime]
    : [equity.equityName, equity.startTime, equity.endTime];
  // The sign and the figure sit inside one text: they inherit its colour, and a long amount
  // shrinks as a whole to fit the line. An empty amount shows as 0.
  return (
    <View style={[s.card, !isActive && s.cardOff]}>
      {isCoupon && (
        <View style={s.amount}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={word}>
            <Text style={s.sign}>{getCurrencySymbolByTenant()}</Text>
            <Text style={s.figure}>{coupon.couponAmount || '0'}</Text>
          </Text>
        </View>
      )}
      <View style={s.words}>
        {!isCoupon && (
          <Text numberOfLines={1} style={[word, s.small]}>
            {t('equityCode')} {equity.equityCode}
          </Text>
        )}
        <Text numberOfLines={1} style={[word, s.name]}>
          {name}
        </Text>
        <Text numberOfLines={1} style={[word, s.small]}>
          {from}-{to}
        </Text>
      </View>
      <Text style={[s.state, word]}>{t(text)}</Text>
    </View>
  );
}

/**
 * The state is placed absolutely in the corner and takes no room in the row, so the words may use
 * the full width.
 */
const useStyles = makeStyles((c) => ({
  card: {
    minHeight: 88,
    marginBottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: c.tint,
    overflow: 'hidden',
  },
  cardOff: { backgroundColor: c.field },
  amount: { width: '35%', paddingHorizontal: 8, alignItems: 'center' },
  sign: { fontSize: 14, fontWeight: '600' },
  figure: { fontSize: 32, lineHeight: 40, fontWeight: '600' },
  words: { flex: 1, minWidth: 0, paddingLeft: 16, paddingRight: 12, paddingTop: 20, paddingBottom: 12, gap: 4 },
  word: { color: c.deep },
  wordOff: { color: c.text2 },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '600' },
  small: { fontSize: 12, lineHeight: 18 },
  state: { position: 'absolute', top: 6, right: 12, fontSize: 12, lineHeight: 18, fontWeight: '500' },
}));
