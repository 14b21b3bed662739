/*
 * Fills the dark head of the page with the amount due while the order is to be paid, and with the
 * reason when payment is held up. For an order in another state it draws nothing.
 */
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { MasterOrderDetail } from '../../orderRecords';
import { isPrePickToPayOrder, isToPay } from '../../rules/masterOffers';
import { waitIcon } from '../floors/icons';

/** What is still to be paid, and what holds it up. */
export function MasterHead({ order }: { order: MasterOrderDetail }) {
  const s = useStyles();
  // DetailFrame draws the ground itself, so the head's colour stays even when nothing stands in
  // it.
  if (!isToPay(order)) return null;
  // The reason counts just for orders that isPrePickToPayOrder accepts. For others this is false,
  // and the row with the clock is left out.
  const reason = isPrePickToPayOrder(order) && order.thirdPartyPayLimit?.unPayableReason;
  return (
    <View style={s.head}>
      <View style={s.sum}>
        <Text style={s.fontWhite14}>{t('toPay')}</Text>
        <Price size={28} amount={numberFixTwo(order.realPayFee)} style={s.white} />
      </View>
      {reason && (
        <View style={s.reason}>
          <Picture source={waitIcon} size={14} color="#FFFFFF" />
          <Text numberOfLines={2} style={[s.fontWhite14, s.shrink]}>
            {reason}
          </Text>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  head: { alignItems: 'center', gap: 4, paddingTop: 4, paddingBottom: 12, paddingHorizontal: 24 },
  sum: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  white: { color: c.onAction },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrink: { flexShrink: 1 },
}));
