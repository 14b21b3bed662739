import dayjs from 'dayjs';
import { useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import type { Month } from '#/shell/days';
import { makeStyles, useColors } from '../styles';
import { noPress, pressRange, pressSingle, rangeOf } from './chosenDays';
import { isBeyond, isInMonth, monthOf, numbersTo, openingDay, writtenDay } from './days';
import { KivCalendarArrow } from './KivCalendarArrow';
import { MonthGrid } from './MonthGrid';
import { Strip } from './Strip';

/** Dates are "YYYY-MM-DD"; those that come in may leave out zeros. */
export interface KivCalendarProps {
  /** One day, or two presses for the ends of a range. */
  type?: 'single' | 'range';
  /** "list" has years and months to choose from, "arrow" pages through them and always chooses one day. */
  yearType?: 'list' | 'arrow';
  /** The years on offer; from 2020 to this one by default. */
  yearArray?: readonly number[];
  /** The day that is shown and chosen at the start, instead of today. */
  current?: string;
  minDate?: string;
  maxDate?: string;
  /** A second press in a row takes a single day back. */
  clickCancel?: boolean;
  /** Days that stand out, in written form; not in a range. */
  specialStyleList?: readonly string[];
  /** First and last day of a range that is chosen already. */
  rangeSelected?: readonly string[];
  /** The chosen day. In a range the two days in the order of the presses, the second one once there is one. */
  onDayPress?: (start: string, end?: string) => void;
  onMonthChange?: (year: number, month: number) => void;
  mainColor?: string;
  /** Of the days between the ends of a range, and of days that stand out. */
  underMainColor?: string;
  selectedDayRouderRadius?: number;
  calendarStyle?: StyleProp<ViewStyle>;
  arrowStyle?: StyleProp<ViewStyle>;
}

const FIRST_YEAR = 2020;
/** 0 is December of the year before. */
const monthArray = numbersTo(0, 12);

/** A month to choose a day or a range of days from. */
export function KivCalendar({ yearType = 'list', calendarStyle, arrowStyle, ...props }: KivCalendarProps) {
  const colors = useColors();
  const { yearArray = numbersTo(FIRST_YEAR, new Date().getFullYear()), selectedDayRouderRadius = 4 } = props;
  const { underMainColor = colors.tint } = props;
  const common = {
    ...props,
    yearArray,
    selectedDayRouderRadius,
    mainColor: props.mainColor || colors.action,
    underMainColor: underMainColor || colors.line,
  };
  return (
    <View style={[{ backgroundColor: colors.card }, calendarStyle]}>
      {yearType === 'arrow' ? <KivCalendarArrow {...common} arrowStyle={arrowStyle} /> : <ListCalendar {...common} />}
    </View>
  );
}

type Given = 'yearArray' | 'selectedDayRouderRadius' | 'mainColor' | 'underMainColor';

function ListCalendar(props: KivCalendarProps & Required<Pick<KivCalendarProps, Given>>) {
  const { type = 'single', current = '', clickCancel = true, specialStyleList, rangeSelected, yearArray } = props;
  const s = useStyles();
  const [chosen, setChosen] = useState(() => noPress(openingDay(current)));
  const [shown, setShown] = useState(() => monthOf(chosen.single));
  const preset = rangeSelected?.map(writtenDay);

  const [taken, setTaken] = useState({ current, preset: String(preset) });
  const isNewDay = current !== '' && current !== taken.current;
  if (isNewDay || taken.preset !== String(preset)) {
    const single = isNewDay ? openingDay(current) : chosen.single;
    setTaken({ current: current || taken.current, preset: String(preset) });
    setChosen({ ...chosen, single, isTakenBack: false });
    setShown(monthOf(single));
  }

  const isSingle = type === 'single';
  const [first, last] = rangeOf(chosen, preset);
  const minDate = writtenDay(props.minDate);
  const maxDate = writtenDay(props.maxDate);
  const isEnabled = (date: string) => date >= minDate && (!maxDate || date <= maxDate);
  const isChosen = (date: string) => {
    if (isSingle) return isEnabled(date) && date === chosen.single && !chosen.isTakenBack;
    if (first) return date === first || date === last;
    return date === (chosen.start ?? (current && chosen.single));
  };

  const press = (date: string) => {
    const next = isSingle ? pressSingle(chosen, date, clickCancel) : pressRange(chosen, date);
    setChosen(next);
    if (isSingle) props.onDayPress?.(date);
    else props.onDayPress?.(next.start ?? date, next.end);
  };
  const show = (month: Month) => {
    setShown(month);
    // A day that was taken back is still the one that was told: it shows again when its month returns.
    if (!isInMonth(chosen.single, month)) setChosen({ ...chosen, isTakenBack: false });
  };
  const clickMonth = (key: number) => {
    const next = key === 0 ? { year: shown.year - 1, month: 12 } : { year: shown.year, month: key };
    if (isBeyond(yearArray, next.year)) return;
    show(next);
    props.onMonthChange?.(next.year, next.month);
  };

  const { mainColor, underMainColor, selectedDayRouderRadius: radius } = props;
  const { action, actionText } = useColors();
  const wordColor = mainColor === action ? actionText : mainColor;
  const shownMonth = [s.shownMonth, { color: wordColor, borderBottomColor: mainColor }];
  return (
    <>
      <Strip
        chosen={shown.year}
        onChoose={(year) => show({ ...shown, year })}
        items={yearArray.map((year) => ({
          key: year,
          label: <Text style={year === shown.year ? [s.shownYear, { color: wordColor }] : s.year}>{year}</Text>,
        }))}
      />
      <View style={s.months}>
        <Strip
          chosen={shown.month}
          onChoose={clickMonth}
          items={monthArray.map((key) => ({
            key,
            label: (
              <Text numberOfLines={1} style={[s.month, key === 0 && s.before, key === shown.month && shownMonth]}>
                {dayjs(`2024-${key || 12}-1`).format(t('calendarMonth'))}
              </Text>
            ),
          }))}
        />
      </View>
      <View style={s.sixWeeks}>
        <MonthGrid
          {...{ shown, mainColor, underMainColor, radius, isEnabled, isChosen }}
          isSpecial={(date) => isSingle && specialStyleList?.includes(date) === true}
          isInBand={(date) => Boolean(first && last && date >= first && date <= last)}
          onPress={press}
        />
      </View>
    </>
  );
}

const useStyles = makeStyles((c) => ({
  year: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: c.text2 },
  shownYear: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
  month: {
    fontSize: 14,
    lineHeight: 42,
    textAlign: 'center',
    color: c.text,
  },
  months: { borderBottomWidth: 1, borderBottomColor: c.line },
  before: { color: c.off },
  shownMonth: { borderBottomWidth: 2 },
  sixWeeks: { minHeight: 278 },
}));
