/*
 * Draws one verification as a card in the list. The upper layer is a touchable area that opens the
 * record, with phone number, name, code and status; the platform's icon lies behind it as
 * decoration, and the revoke button lies over it. Coupons and equities share the layout and differ
 * in the code's label and in the amount, which coupons alone show.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { labelled, t } from '#/i18n/i18n';
import { numberFixTwoWithZero } from '#/shell/utils';
import type { VerificationRecord } from '../couponRecords';
import { activityTypeCodeEnum } from '../enums';
import { platformInfo } from '../platforms';
import { StatusChip } from '../StatusChip';

interface Props {
  record: VerificationRecord;
  onPress: () => void;
  onRevoke: () => void;
}

export function VerificationCard({ record, onPress, onRevoke }: Props) {
  const s = useStyles();
  const { field } = useColors();
  // Whatever is not a coupon is labelled as an equity.
  const isCoupon = record.activityTypeCode === activityTypeCodeEnum.VEXACOUPON;
  // A channel without an entry gives undefined, and the card then goes without its background
  // icon.
  const platform = platformInfo()[record.channelId];
  return (
    <View style={s.card}>
      {platform && (
        <View style={s.ground} pointerEvents="none">
          <Picture source={platform.icon} size={96} color={field} />
        </View>
      )}
      <KivTouchableOpacity role="button" style={s.open} onPress={onPress}>
        <View style={s.head}>
          <Text style={[s.fontTitle16, s.fontBold]}>{record.customerPhone}</Text>
          {isCoupon && <Price amount={numberFixTwoWithZero(record.couponInfo?.couponAmount)} />}
        </View>
        <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium]}>
          {record.couponInfo?.couponName}
        </Text>
        <Text numberOfLines={1} style={s.fontSubtitle14}>
          {labelled(t(isCoupon ? 'vexaCouponCode' : 'VexaEquityCode'))}
          {record.vexaCouponCode}
        </Text>
        <View style={s.foot}>
          <StatusChip {...record} />
        </View>
      </KivTouchableOpacity>
      {record.revokeAble && (
        <KivButton
          title={t('cancelVerification')}
          hitSlop={4}
          style={s.place}
          contentContainerStyle={s.revoke}
          textStyle={[s.fontRed14, s.fontBold]}
          onPress={onRevoke}
        />
      )}
    </View>
  );
}

/**
 * The revoke button is a sibling of the touchable area, placed absolutely, so pressing it does not
 * open the record as well. At 36 high and 8 from the bottom it sits in the middle of the 52 high
 * foot: 8 + 36 + 8. Changing one of these heights means adjusting the others. The icon reaches 12
 * past the right edge and is cut off there by the card's hidden overflow, which also keeps it
 * within the rounded corners.
 */
const useStyles = makeStyles((c) => ({
  card: { flex: 1, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  ground: { position: 'absolute', right: -12, bottom: 28, opacity: 0.8 },
  open: { paddingHorizontal: 12, paddingTop: 12, gap: 6 },
  // As high with an amount as without one.
  head: { height: 28, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  foot: {
    minHeight: 52,
    marginTop: 6,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  // Beside the status, and above what opens the record.
  place: { position: 'absolute', right: 12, bottom: 8 },
  revoke: {
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: c.action,
    backgroundColor: c.card,
  },
}));
