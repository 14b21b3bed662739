/*
 * Draws a month's sales as a table with one pressable row for each day. `days` alone decides what
 * stands below the titles: undefined means still loading and gives placeholders, null means failed
 * and offers a reload, an empty list gives a note, and anything else gives the rows. The component
 * keeps no state; reloading and opening a day are left to the parent through its two callbacks.
 */
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { moneyIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { numberFixTwoWithZero } from '#/shell/utils/amounts';
import { formatDateDisplay } from './dates';
import type { SalesDay } from './salesService';
import type { Loaded } from './useSalesMonth';

interface Props {
  /**
   * Undefined and null differ here, waiting against failed, so a parent must not use one for the
   * other.
   */
  days: Loaded<readonly SalesDay[]>;
  onReload: () => void;
  /**
   * Gets the whole record of the day and not just its date, which may be missing.
   */
  onPress: (day: SalesDay) => void;
}

/**
 * Keys of the eight placeholder rows. They only have to be distinct and stable.
 */
const WAITING = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'];

/** The days of a month with what was sold and taken back on each. */
export function DailyList({ days, onReload, onPress }: Props) {
  const s = useStyles();
  // The four conditions exclude each other, because `?.` yields undefined for both undefined and
  // null. A day without a date falls back to its position as key. The year is cut from the date,
  // so '2026.6.05' would read '6.05'; the narrow column has no room for more. A zero or missing
  // part is greyed, while the total keeps its colour. The first row has no line above it, as the
  // ground of the titles already parts them.
  return (
    <View aria-busy={days === undefined} style={s.card}>
      <View style={s.head}>
        <Picture source={moneyIcon} size={20} />
        <Text role="heading" aria-level={2} style={s.title}>
          {t('salesPerfDailySummary')}
        </Text>
      </View>
      <View style={[s.row, s.titles]}>
        <Text style={[s.words, s.date]}>{t('salesPerfDate')}</Text>
        <Text style={[s.words, s.total]}>{t('salesPerfTotalAmount')}</Text>
        <Text style={[s.words, s.part]}>{t('salesPerfPositive')}</Text>
        <Text style={[s.words, s.part]}>{t('salesPerfNegative')}</Text>
        <Text style={[s.words, s.view]}>{t('salesPerfView')}</Text>
      </View>
      {days === undefined && WAITING.map((row) => <PlaceholderBlock key={row} style={s.block} />)}
      {days === null && (
        <View style={s.notice}>
          <ErrorState onReload={onReload} />
        </View>
      )}
      {days?.length === 0 && <Text style={s.none}>{t('salesPerfNoDailyData')}</Text>}
      {days?.map((day, at) => (
        <RowTouchable key={day.businessDate ?? at} style={[s.row, at > 0 && s.line]} onPress={() => onPress(day)}>
          <Text style={[s.figure, s.date]}>{formatDateDisplay(day.businessDate).replace(/^\d{4}\./, '')}</Text>
          <Text numberOfLines={1} style={[s.figure, s.total, s.fontMedium]}>
            {numberFixTwoWithZero(day.performance)}
          </Text>
          <Text numberOfLines={1} style={[s.figure, s.part, !day.normalAmount && s.zero]}>
            {numberFixTwoWithZero(day.normalAmount)}
          </Text>
          <Text numberOfLines={1} style={[s.figure, s.part, !day.reverseAmount && s.zero]}>
            {numberFixTwoWithZero(day.reverseAmount)}
          </Text>
          <Text style={[s.figure, s.view]}>{t('salesPerfDetail')}</Text>
        </RowTouchable>
      ))}
    </View>
  );
}

/**
 * Titles and figures share the widths of `date`, `part` and `view`, and `total` takes the rest,
 * which keeps the columns aligned; change a width here and both follow. Later styles in an array
 * win, so `date` turns the right-aligned 14 of `figure` into a left-aligned 12. `titles` swaps the
 * margin of `row` for an equal padding, which lets its ground reach the edges without moving the
 * text. A placeholder takes 14 + 2 × 12 = 38, the height of a row, so rows replace placeholders
 * without a jump.
 */
const useStyles = makeStyles((c) => ({
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  head: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  row: { height: 38, flexDirection: 'row', alignItems: 'center', marginHorizontal: 12 },
  titles: { height: 32, marginHorizontal: 0, paddingHorizontal: 12, backgroundColor: c.field },
  line: { borderTopWidth: 1, borderTopColor: c.line },
  words: { fontSize: 12, lineHeight: 18, textAlign: 'right', color: c.text2 },
  figure: { fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], textAlign: 'right', color: c.text },
  zero: { color: c.text2 },
  date: { width: 45, fontSize: 12, textAlign: 'left' },
  total: { flex: 1 },
  part: { width: 85 },
  view: { width: 48 },
  block: { height: 14, margin: 12 },
  notice: { height: 260 },
  none: { paddingVertical: 48, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
}));
