/*
 * Shows the first and last day of a range as two fields, below a row of shortcuts. A shortcut
 * reports a finished range at once, while both fields open the same calendar of the caller.
 * Nothing is stored here: new days and the chosen shortcut have to come back as props.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { daysBeforeToday, today } from '#/shell/days';
import { useFilterStyles } from './filterStyles';

/** Days are "YYYY-MM-DD". */
interface StartAndEndDayProps {
  startDay?: string | null;
  endDay?: string | null;
  /** The shortcut that is shown as chosen. */
  selectShortcutDay?: number;
  /** Numbers of days up to today; the row is left out when there are none. */
  shortcutDayArray?: readonly number[];
  /**
   * `dayCount` is the shortcut that was pressed, to be handed back as `selectShortcutDay`.
   */
  updateStartAndEndDay?: (startDay: string, endDay: string, dayCount: number) => void;
  /** Opens a calendar to choose both days from. */
  showCalendarFunc?: () => void;
}

/**
 * Stands in only when the caller passes no list at all; an empty list counts as given.
 */
const DAY_COUNTS = [7, 15, 30];

/** First and last day of a range, with shortcuts for the latest days. */
export function StartAndEndDay(props: StartAndEndDayProps) {
  const { startDay, endDay, selectShortcutDay, shortcutDayArray = DAY_COUNTS, updateStartAndEndDay } = props;
  const s = useStyles();
  const filter = useFilterStyles();
  // A missing or empty day shows the field's name in the fainter style. With a day, the label for
  // screen readers holds both, since the visible text is then the day alone.
  const field = (day: string | null | undefined, name: string) => (
    <KivTouchableOpacity
      aria-label={day ? `${name} ${day}` : name}
      isNeedTimeOut={false}
      style={[filter.field, s.day]}
      onPress={() => props.showCalendarFunc?.()}
    >
      <Text numberOfLines={1} style={day ? s.fontTitle14 : s.fontSubtitle14}>
        {day || name}
      </Text>
    </KivTouchableOpacity>
  );
  return (
    <View style={s.rows}>
      {shortcutDayArray.length > 0 && (
        <View style={filter.options}>
          {shortcutDayArray.map((count) => {
            // Compared by count and not by the days, so a range picked in the calendar marks no
            // shortcut unless the caller says so. A count includes today: 7 reports
            // `daysBeforeToday(6)` to `today()`, and 1 starts at `daysBeforeToday(0)`, which is
            // why it has a title of its own.
            const isChosen = count === selectShortcutDay;
            return (
              <KivButton
                key={count}
                title={count === 1 ? t('sameDay') : t('recentDays', [count])}
                aria-pressed={isChosen}
                isNeedTimeOut={false}
                hitSlop={{ top: 7, bottom: 7 }}
                contentContainerStyle={[filter.option, isChosen && filter.chosen]}
                textStyle={[filter.word, isChosen && filter.chosenWord]}
                onPress={() => updateStartAndEndDay?.(daysBeforeToday(count - 1), today(), count)}
              />
            );
          })}
        </View>
      )}
      <View style={s.days}>
        {field(startDay, t('startTime'))}
        <View style={s.dash} />
        {field(endDay, t('endTime'))}
      </View>
    </View>
  );
}

/**
 * Both fields take an equal share of the row, whatever their texts, with the dash between them.
 */
const useStyles = makeStyles((c) => ({
  rows: { gap: 14 },
  days: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dash: { width: 10, height: 1, backgroundColor: c.text3 },
}));
