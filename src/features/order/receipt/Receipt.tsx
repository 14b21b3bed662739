/*
 * Lays out a receipt from one `info` record, without state or requests of its own. Lengths and
 * font sizes go through `sizeOf`, while the thickness of lines is fixed, so `PrintReceiptView` can
 * render the same content once for the printer and once for the screen. Small helpers inside the
 * component build the rows and return nothing for a row without a value, so the layout below can
 * list them all without conditions.
 */
import { Image, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { type Amount, times } from '#/shell/utils/amounts';
import { depositKey } from '../detail/floors/SumRows';
import type { PrintReceiptInfo } from '../orderRecords';

const INK = '#000000';

interface Props {
  info: PrintReceiptInfo;
  /** Bar codes, as addresses of pictures; empty while they are drawn. */
  rootOrderId: string;
  /**
   * The picture of the code, whereas `info.goodsCode` is the text that stands below it.
   */
  goodsCode: string;
  /** Turns the design's sizes into those of the paper or of the screen. */
  sizeOf: (size: number) => number;
}

/**
 * An amount without text becomes '--', which also keeps its row, since `line` drops empty values.
 */
const sum = (amount: Amount) => moneyText(amount) || '--';

/** A dashed line on paper. */
const PrintSplit = ({ style }: { style: ViewStyle }) => (
  <View style={{ width: '100%', borderTopWidth: 1, borderStyle: 'dashed', borderColor: INK, ...style }} />
);

/** What is printed: black on white, whatever the screen's theme. */
export function Receipt({ info, rootOrderId, goodsCode, sizeOf }: Props) {
  // The line height is scaled from the design size and not from the rounded font size: with
  // `convertPrintSize` at ratio 1, size 18 gives a font of 15 and a line height of 20. `style` is
  // spread last and can override all of it.
  const font = (size: number, style: TextStyle = {}): TextStyle => ({
    fontSize: sizeOf(size),
    lineHeight: sizeOf(size * 1.4),
    color: INK,
    ...style,
  });
  // Paper, separators and bar codes share this width, so they end at the same edge.
  const width = sizeOf(296);
  // One element used at several places; React allows that because elements are never changed.
  const separator = (
    <View style={{ width, borderTopWidth: 4, borderColor: INK, marginTop: sizeOf(5), marginBottom: sizeOf(5) }} />
  );
  // Without a value the label goes too. `style` applies to both texts, and long values shrink and
  // wrap instead of pushing the label out.
  const line = (label: string, value: string | undefined, size = 18, style: TextStyle = {}) =>
    value ? (
      <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: sizeOf(6) }}>
        <Text style={font(size, style)}>{label}</Text>
        <Text style={font(size, { flexShrink: 1, textAlign: 'right', ...style })}>{value}</Text>
      </View>
    ) : null;
  /** A sum that not every sale has. */
  const extra = (label: string, amount: Amount, sign = '') => Number(amount) > 0 && line(label, sign + sum(amount));
  // While the picture is empty the number below it is left out as well. The picture is stretched
  // to the full width, whatever its own proportions.
  const barCode = (uri: string, text: string | undefined) =>
    uri ? (
      <View style={{ gap: sizeOf(2), marginTop: sizeOf(6) }}>
        <Image accessibilityLabel={text} source={{ uri }} resizeMode="stretch" style={{ width, height: sizeOf(30) }} />
        <Text style={font(16, { textAlign: 'center' })}>{text}</Text>
      </View>
    ) : null;
  // Freight, discount and deposit vanish when they are absent or zero, because `Number(undefined)`
  // is NaN and no NaN is greater than 0. Total and paid sum always have a row, with '--' if need
  // be. A line of goods without `num` counts as one piece, and dashed lines stand between goods
  // but not before the first.
  return (
    <View style={{ width, backgroundColor: '#FFFFFF' }}>
      <Text style={font(26, { textAlign: 'center', fontWeight: '600' })}>{info.shopName}</Text>
      <Text style={font(22, { textAlign: 'center' })}>{t('receiptTitle')}</Text>
      {barCode(rootOrderId, String(info.rootOrderId))}
      {separator}
      {line(t('paymentTime'), info.payTime)}
      {line(t('paymentMethodOfOrder'), info.payTypeName)}
      {line(t('receiptCashier'), info.cashierName)}
      {separator}
      {info.skuList?.map(({ skuId, skuName, num = 1, price }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand there twice
        <View key={index} style={{ marginBottom: sizeOf(3) }}>
          {index > 0 && <PrintSplit style={{ marginBottom: sizeOf(3) }} />}
          <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
            <View style={{ width: sizeOf(210) }}>
              <Text style={font(18)}>{skuName}</Text>
              <Text style={font(16)}>{skuId}</Text>
            </View>
            <View style={{ flexShrink: 1 }}>
              <Text style={font(18, { textAlign: 'right' })}>{sum(price)}</Text>
              <Text style={font(16, { textAlign: 'right' })}>{times(num)}</Text>
            </View>
          </View>
        </View>
      ))}
      {separator}
      {line(t('receiptTotal'), sum(info.totalPrice))}
      {extra(t('freight'), info.totalFreight)}
      {extra(t('receiptDiscount'), info.discountPrice, '-')}
      {extra(t(depositKey(info.orderType)), info.totalDailyDepositPrice, '-')}
      {line(t('receiptPaid'), sum(info.realPayFee), 24, { fontWeight: '600' })}
      {barCode(goodsCode, info.goodsCode)}
      <View style={{ marginTop: sizeOf(6), marginBottom: sizeOf(16) }}>
        {info.shopPhone ? (
          <Text style={font(16, { textAlign: 'center' })}>{t('receiptPhone', [info.shopPhone])}</Text>
        ) : null}
      </View>
    </View>
  );
}
