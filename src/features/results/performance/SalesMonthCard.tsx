/*
 * Shows the totals of one month as a card: the overall amount, its positive and negative parts,
 * and below a line the orders, goods and average. An undefined `summary` means that the figures
 * are still on their way, so a placeholder stands in for the total and the card is marked busy.
 * With null the placeholder goes, and the smaller figures stay as dashes.
 */
import { Text, View } from 'react-native';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { SalesMonth } from './salesService';
import type { Loaded } from './useSalesMonth';

/** What a month has come to. */
export function SalesMonthCard({ summary }: { summary: Loaded<SalesMonth> }) {
  const s = useStyles();
  // The empty object lets both undefined and null be taken apart; each figure is then undefined
  // and falls back on its own below.
  const { performance, normalAmount, reverseAmount, orderCount, goodsCount, averageAmount } = summary ?? {};
  const parts = [
    [t('salesPerfPositive'), moneyText(normalAmount) || '--'],
    [t('salesPerfNegative'), moneyText(reverseAmount) || '--'],
  ];
  // The counts use `??`, so a count of 0 is shown as 0 and only a missing one becomes "--". The
  // amounts use `||`, because there it is an empty text that has to be replaced.
  const more = [
    [t('salesPerfOrders'), orderCount ?? '--'],
    [t('salesPerfGoods'), goodsCount ?? '--'],
    [t('salesPerfAverage'), moneyText(averageAmount) || '--'],
  ];
  return (
    <View aria-busy={summary === undefined} style={s.card}>
      <View style={s.top}>
        <View style={s.flex1}>
          <Text style={s.fontSubtitle14}>{t('salesPerfMonthTotal')}</Text>
          {summary === undefined ? (
            <PlaceholderBlock style={s.block} />
          ) : (
            <Price amount={numberFixTwo(performance)} size={28} />
          )}
        </View>
        <View style={s.parts}>
          {parts.map(([label, value]) => (
            <View key={label} style={s.part}>
              <Text style={s.fontSubtitle14}>{label}</Text>
              <Text style={[s.fontTitle14, s.figure]}>{value}</Text>
            </View>
          ))}
        </View>
      </View>
      <View style={s.more}>
        {more.map(([label, value]) => (
          <View key={label} style={s.flex1}>
            <Text style={s.fontSubtitle14}>{label}</Text>
            <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium, s.figure]}>
              {value}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Tabular digits have equal widths, so the figures that stand under one another line up.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, borderRadius: 8, backgroundColor: c.card },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingBottom: 12 },
  block: { width: 160, height: 28, marginVertical: 4 },
  parts: { gap: 4 },
  part: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  figure: { fontVariant: ['tabular-nums'] },
  more: { flexDirection: 'row', gap: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: c.line },
}));
