/*
 * Draws one card per coupon: the amount on the left, type and validity in the middle, and the
 * status as a label in the top right corner. It returns a bare list without a wrapper, so spacing
 * between cards is up to the parent. Missing fields leave gaps, not errors, since the fields of a
 * coupon are all optional.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { timeFormat } from '#/shell/time';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { CarrierCoupon } from './carrierRecords';

/**
 * Null, missing and other falsy times give an empty text, so a coupon without an end time shows
 * its start followed by a bare dash.
 */
const dayOf = (time: CarrierCoupon['couponEndTime']): string => (time ? timeFormat(time, 'YYYY.MM.DD') : '');

/** The coupons that a document has brought its customer. */
export function Coupons({ coupons }: { coupons: readonly CarrierCoupon[] }) {
  const s = useStyles();
  // An amount that is missing, zero or not a number fails the comparison, as Number(undefined) is
  // NaN. The price is then left out, but its box keeps its width so that the words line up across
  // cards.
  return coupons.map(({ couponAmount, couponTypeName, couponGrantTime, couponEndTime, couponStatusName }, at) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: coupons have no key of their own
    <View key={at} style={s.coupon}>
      <View style={s.amount}>
        {Number(couponAmount) > 0 && <Price size={20} amount={numberFixTwo(couponAmount)} />}
      </View>
      <View style={s.words}>
        <Text numberOfLines={1} style={s.name}>
          {couponTypeName}
        </Text>
        <Text numberOfLines={1} style={s.fontSubtitle12}>
          {`${dayOf(couponGrantTime)}-${dayOf(couponEndTime)}`}
        </Text>
      </View>
      {couponStatusName ? <Text style={s.state}>{couponStatusName}</Text> : null}
    </View>
  ));
}

/**
 * Clipping on the card matters for the status label, which is placed absolutely in the corner:
 * without it, the label's square corner would stick out over the card's rounded one.
 */
const useStyles = makeStyles((c) => ({
  coupon: {
    height: 88,
    maxWidth: 350,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: c.tint,
  },
  // A torn edge between the amount and the words.
  amount: {
    width: 116,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderRightColor: c.outline,
    borderStyle: 'dashed',
  },
  words: { flex: 1, minWidth: 0, gap: 4, paddingHorizontal: 12 },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  state: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 8,
    borderBottomLeftRadius: 4,
    fontSize: 12,
    lineHeight: 20,
    fontWeight: '500',
    color: c.onAction,
    backgroundColor: c.action,
  },
}));
