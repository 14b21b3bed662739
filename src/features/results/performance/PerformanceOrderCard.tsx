/*
 * Draws one order as a card: its status, number, time, amount, one product with its quantity, and
 * a row of tags. The component keeps no state and handles no press; what it shows comes from the
 * `order` prop and from translated labels. The status, the channel tag and the performance tag
 * depend on their fields, while the other parts are laid out for every order.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import type { PerformanceOrder } from './performanceService';

/** An order with its first product. */
export function PerformanceOrderCard({ order }: { order: PerformanceOrder }) {
  const s = useStyles();
  // The status and the channel are chosen with a ternary, so an empty string draws nothing at all
  // instead of an empty label with its background or border.
  return (
    <View style={s.card}>
      {order.orderStatus ? (
        <View style={s.state}>
          <Text numberOfLines={1} style={s.stateName}>
            {order.orderStatus}
          </Text>
        </View>
      ) : null}
      <View style={s.head}>
        <View style={s.number}>
          <Text numberOfLines={1} style={s.fontTitle16}>
            {order.orderNum}
          </Text>
          <Text style={s.fontSubtitle12}>{order.orderTime}</Text>
        </View>
        <View style={s.amount}>
          <Price amount={numberFixTwo(order.orderAmount)} />
        </View>
      </View>
      <View style={s.goods}>
        <VexaImage source={{ uri: order.skuImages }} style={s.picture} />
        <View style={s.flex1}>
          <Text style={s.fontSubtitle12}>
            {t('itemCode')}
            {order.skuId}
          </Text>
          <View style={s.named}>
            <Text numberOfLines={2} style={s.name}>
              {order.skuName}
            </Text>
            <Text style={s.fontSubtitle14}>{times(order.skuQuantity)}</Text>
          </View>
        </View>
      </View>
      <View style={s.tags}>
        {order.orderChannelName ? (
          <Text numberOfLines={1} style={[s.tag, s.channel]}>
            {order.orderChannelName}
          </Text>
        ) : null}
        {order.performanceFlag && <Text style={[s.tag, s.counts]}>{t('performance')}</Text>}
      </View>
    </View>
  );
}

/**
 * The status label lies absolutely in the top right corner, and the card's hidden overflow cuts it
 * to the rounded edge. The order number may take 55% of the head and the amount 45%, so a long
 * number is shortened instead of pushing the amount out. The channel tag has a line height of 16
 * plus a border of 1 above and below, which makes the same 18 as the borderless performance tag;
 * it alone may shrink when the row is too narrow.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  state: {
    position: 'absolute',
    top: 0,
    right: 0,
    maxWidth: 120,
    height: 22,
    paddingHorizontal: 10,
    justifyContent: 'center',
    borderBottomLeftRadius: 8,
    backgroundColor: c.action,
  },
  stateName: { fontSize: 12, lineHeight: 18, fontWeight: '600', color: c.onAction },
  head: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingTop: 4,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  number: { maxWidth: '55%' },
  amount: { maxWidth: '45%' },
  goods: { flexDirection: 'row', gap: 12, paddingTop: 12 },
  picture: { width: 72, height: 72, borderRadius: 4, backgroundColor: c.field },
  named: { flexDirection: 'row', gap: 12 },
  name: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: '500', color: c.text },
  tags: { flexDirection: 'row', gap: 8, marginTop: 12 },
  tag: { height: 18, paddingHorizontal: 4, borderRadius: 2, fontSize: 12, fontWeight: '500' },
  channel: { flexShrink: 1, lineHeight: 16, borderWidth: 1, borderColor: c.outline, color: c.text2 },
  counts: { lineHeight: 18, backgroundColor: c.action, color: c.onAction },
}));
