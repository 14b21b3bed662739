/*
 * Shows one order line: its number and kind, tags, the product with its quantity, and the amount.
 * Whether the line is a reversal governs three things together: the colour of the kind, the minus
 * before the amount and the row for the cancel time. All fields may be missing; labels of the
 * fixed rows then stand without a value, while tags, brand and cancel time disappear entirely.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { times } from '#/shell/utils/amounts';
import { formatDateTimeDisplay } from './dates';
import type { OrderLine } from './salesService';

/** Takes a sale back. */
const REVERSE = 1;

/** One product of an order, as it counts for who has sold it. */
export function OrderCard({ line }: { line: OrderLine }) {
  const s = useStyles();
  // A line without an `orderType` counts as a sale.
  const isReverse = line.orderType === REVERSE;
  // Drops missing and empty texts, so no blank tag is drawn, and with none left the whole row of
  // tags goes, margin included.
  const tags = [line.businessSelfFlagDesc, line.shopTypeName, line.systemFlagDesc].filter(Boolean);
  // The kind of order decides on the sign, whatever the amount brings.
  const amount = moneyText(Math.abs(line.amount ?? 0));
  // The minus is put before the finished text and not into the number: -128.5 becomes 128.5, then
  // '¥128.50', then '-¥128.50'. The optional rows use `? … : null`, because a bare && with an
  // empty string would leave that string as a child of a View, which React Native doesn't allow
  // outside a Text.
  return (
    <View style={s.card}>
      <View style={s.head}>
        <Text numberOfLines={1} style={[s.fontSubtitle14, s.flex1]}>
          {t('salesOrderDetailOrderCode')}
          <Text style={s.fontTitle14}>{line.orderId}</Text>
        </Text>
        <Text style={[s.kind, isReverse && s.reverse]}>{line.orderTypeDesc}</Text>
      </View>
      {tags.length > 0 && (
        <View style={s.tags}>
          {tags.map((tag) => (
            <Text key={tag} style={s.tag}>
              {tag}
            </Text>
          ))}
        </View>
      )}
      <View style={s.goods}>
        <Text style={s.fontSubtitle12}>
          {t('salesOrderDetailSkuCode')}
          {line.skuId}
        </Text>
        <View style={s.named}>
          <Text numberOfLines={2} style={s.name}>
            {line.skuName}
          </Text>
          <Text style={s.fontSubtitle14}>{times(line.saleNum)}</Text>
        </View>
      </View>
      <View style={s.rows}>
        {line.brandName ? <Row label={t('salesOrderDetailBrand')}>{line.brandName}</Row> : null}
        <Row label={t('salesOrderDetailAmount')}>
          <Text style={s.amount}>{(isReverse ? '-' : '') + amount}</Text>
        </Row>
        {isReverse && line.cancelTime ? (
          <Row label={t('salesOrderDetailCancelTime')}>{formatDateTimeDisplay(line.cancelTime)}</Row>
        ) : null}
      </View>
    </View>
  );
}

/**
 * A label beside its value. The children land inside a Text, so they may be plain strings or a
 * nested Text; the amount uses the latter to change size and weight while it inherits colour and
 * even-width digits. A long value is cut to one line.
 */
function Row({ label, children }: { label: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.row}>
      <Text style={s.label}>{label}</Text>
      <Text numberOfLines={1} style={s.value}>
        {children}
      </Text>
    </View>
  );
}

/**
 * `reverse` only replaces the colour of `kind` and must follow it in the array. `name` takes the
 * free width, which pushes the quantity to the right edge, and the fixed width of `label` gives
 * every value the same room.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, borderRadius: 8, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  kind: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: c.actionText },
  reverse: { color: c.doneText },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginTop: 8 },
  tag: {
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '500',
    color: c.onAction,
    backgroundColor: c.action,
  },
  goods: {
    marginTop: 12,
    paddingVertical: 12,
    gap: 2,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: c.line,
  },
  named: { flexDirection: 'row', gap: 12 },
  name: { flex: 1, fontSize: 16, lineHeight: 22, color: c.text },
  rows: { gap: 8, marginTop: 12 },
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { width: 84, fontSize: 14, lineHeight: 20, color: c.text2 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], textAlign: 'right', color: c.text },
  amount: { fontSize: 16, lineHeight: 24, fontWeight: '600' },
}));
