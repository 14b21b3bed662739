/*
 * Draws one coupon as a card with name, amount, validity and number. Whether `onChoose` is passed
 * decides the wrapper: a pressable radio with a check mark, or a plain list item. The contents are
 * the same element in both cases. The ticket holds no state of its own: the parent says which
 * coupon is chosen, while the width follows from the page width in the store and the number of
 * columns.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { Picture } from '#/components/images/Picture';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { numberFixTwoWithZero } from '#/shell/utils';
import type { CouponItem } from '../couponRecords';
import { platformInfoChannelIdEnum } from '../enums';
import type { PlatformInfo } from '../platforms';

interface Props {
  coupon: CouponItem;
  platform?: PlatformInfo;
  isChosen: boolean;
  /** Only where one of several is chosen. */
  onChoose?: () => void;
}

const WIDEST = 440;

/** A coupon as the platform sold it. */
export function CouponTicket({ coupon, platform, isChosen, onChoose }: Props) {
  const s = useStyles();
  const { field } = useColors();
  const pageWidth = useSelect((state) => state.commonModelStyles.width);
  const columns = useColumns();
  // Takes off the padding on both sides of the page and the gaps between tickets, each 12 in
  // `VerifyCouponSubmitView`: n columns have n + 1 of them, so two columns lose three. Change both
  // places together.
  const room = pageWidth - px2dp(12) * (columns + 1);
  // Rounded down, because tickets even slightly wider than their share would no longer fit the
  // row, and the last one would wrap.
  const width = Math.min(Math.floor(room / columns), px2dp(WIDEST));
  const { couponId, couponName, effectiveStartTime: start, effectiveEndTime: end } = coupon;
  // Without a start only the end is named; a missing end leaves its place blank rather than
  // printing "undefined".
  const validity = start ? `${t('validTime')}${start}-${end ?? ''}` : `${t('validUntil')}${end ?? ''}`;
  const numberText = platform?.channelId === platformInfoChannelIdEnum.DIANPING ? t('couponNumber') : 'NO.';
  const content = (
    <>
      <View style={s.upper}>
        {platform && (
          <View style={s.ground}>
            <Picture source={platform.icon} size={120} color={field} />
          </View>
        )}
        <Text numberOfLines={1} style={[s.fontTitle18, s.fontMedium]}>
          {couponName}
        </Text>
        <Price size={28} amount={numberFixTwoWithZero(coupon.couponAmount)} />
        <Text style={s.fontSubtitle14}>{validity}</Text>
      </View>
      <View style={s.lower}>
        <Text numberOfLines={1} style={[s.fontSubtitle14, s.number]}>
          {numberText}
          {couponId}
        </Text>
        {onChoose && <CheckMark isTicked={isChosen} />}
      </View>
    </>
  );
  // Keeps the proportion of 366 to 200 at any width: a ticket 183 wide is 100 high. `upper` and
  // `lower` then divide that height by their flex values, which add up to 1.
  const size = { width, height: (width * 200) / 366 };
  if (!onChoose) {
    return (
      <View role="listitem" style={[s.ticket, size]}>
        {content}
      </View>
    );
  }
  return (
    <KivTouchableOpacity
      role="radio"
      aria-checked={isChosen}
      isNeedTimeOut={false}
      style={[s.ticket, size]}
      onPress={onChoose}
    >
      {content}
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  ticket: { borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  upper: { flex: 0.725, paddingHorizontal: 16, justifyContent: 'center', gap: 8 },
  ground: { position: 'absolute', right: -8, top: 8 },
  lower: {
    flex: 0.275,
    marginHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderTopColor: c.outline,
  },
  number: { flexShrink: 1 },
}));
