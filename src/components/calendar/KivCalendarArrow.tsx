/*
 * Shows one month with a chosen day and four arrows that page by a month or a year. The chosen day
 * and the shown month are separate states: paging moves only the month, and a press on a day
 * changes only the choice. Both are set together at the start and whenever `current` changes to
 * another day. The grid draws the days and asks back which of them are enabled, chosen or special.
 */
import dayjs from 'dayjs';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronsLeft from 'lucide-react-native/icons/chevrons-left';
import ChevronsRight from 'lucide-react-native/icons/chevrons-right';
import { useState } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import type { Month } from '#/shell/days';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles, useColors } from '../styles';
import { isBeyond, monthOf, numbersTo, openingDay, writtenDay } from './days';
import { MonthGrid } from './MonthGrid';

interface KivCalendarArrowProps {
  /** The day that is shown and chosen at the start, instead of today. */
  current?: string;
  /** Only later days can be chosen. */
  minDate?: string;
  /** The years to page through; last year to next year by default. */
  yearArray?: readonly number[];
  /** Days that stand out, in written form. */
  specialStyleList?: readonly string[];
  /**
   * Told on each press, also when the day was chosen already.
   */
  onDayPress?: (date: string) => void;
  mainColor?: string;
  underMainColor?: string;
  /**
   * 0 counts as not given and becomes 36, as the fallback uses `||`.
   */
  selectedDayRouderRadius?: number;
  arrowStyle?: StyleProp<ViewStyle>;
}

/** A month to choose a day from, with arrows to the months and years around it. */
export function KivCalendarArrow({ current = '', specialStyleList, onDayPress, ...props }: KivCalendarArrowProps) {
  const s = useStyles();
  const colors = useColors();
  const thisYear = new Date().getFullYear();
  // Used only when no years are given; `KivCalendar` hands over its own, which start at 2020 by
  // default.
  const { yearArray = numbersTo(thisYear - 1, thisYear + 1) } = props;
  const [chosen, setChosen] = useState(() => openingDay(current));
  const [shown, setShown] = useState(() => monthOf(chosen));
  // The last `current` that was taken over. Without it, each render with an unchanged `current`
  // would undo the user's own choice and paging.
  const [taken, setTaken] = useState(current);
  // Setting state while rendering makes React render again at once, before the old day reaches the
  // screen. An empty `current` is passed over, so the last day stays.
  if (current && taken !== current) {
    setTaken(current);
    setChosen(openingDay(current));
    setShown(monthOf(openingDay(current)));
  }

  const minDate = writtenDay(props.minDate);
  // Written dates have leading zeros, so comparing them as text gives their order. The comparison
  // is strict: with "2024-03-05" the first day to choose is "2024-03-06". An empty bound leaves
  // every day open.
  const isEnabled = (date: string) => !minDate || date > minDate;
  const press = (date: string) => {
    setChosen(date);
    onDayPress?.(date);
  };
  /** Pages by a number of months. */
  const arrow = (icon: PictureSource, name: string, months: number) => {
    // Counting from the first of the month keeps short months from shifting the result. January
    // 2024 with -1 gives December 2023, so the year follows by itself.
    const to = dayjs(`${shown.year}-${shown.month}-1`).add(months, 'month');
    // dayjs counts months from 0, `Month` from 1.
    const next: Month = { year: to.year(), month: to.month() + 1 };
    return (
      <Pressable
        role="button"
        aria-label={name}
        style={s.arrow}
        onPress={() => !isBeyond(yearArray, next.year) && setShown(next)}
      >
        <Picture source={icon} size={12} />
      </Pressable>
    );
  };
  return (
    <View style={[s.bgColorWhite, props.arrowStyle]}>
      <View style={s.head}>
        {arrow(ChevronsLeft, t('calendarYearBefore'), -12)}
        {arrow(ChevronLeft, t('calendarMonthBefore'), -1)}
        <Text role="heading" style={s.title}>
          {dayjs(`${shown.year}-${shown.month}-1`).format(t('calendarYearMonth'))}
        </Text>
        {arrow(ChevronRight, t('calendarMonthAfter'), 1)}
        {arrow(ChevronsRight, t('calendarYearAfter'), 12)}
      </View>
      <MonthGrid
        shown={shown}
        mainColor={props.mainColor || colors.action}
        underMainColor={props.underMainColor || colors.line}
        radius={props.selectedDayRouderRadius || 36}
        isEnabled={isEnabled}
        isChosen={(date) => date === chosen && isEnabled(date)}
        isSpecial={(date) => specialStyleList?.includes(date) === true}
        onPress={press}
      />
    </View>
  );
}

/**
 * The four arrows have a fixed width, and the title takes what is left between them.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: c.line },
  arrow: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: 14, lineHeight: 50, textAlign: 'center', color: c.text },
}));
