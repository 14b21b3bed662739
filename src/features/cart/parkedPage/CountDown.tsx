/*
 * Counts down to a moment and draws what is left, or lets the caller draw it. `useEnd` turns the
 * props into a fixed end on the device's clock, `useTimeLeft` ticks towards it, and each render
 * splits the remaining whole seconds into days, hours, minutes and seconds. When they reach 0, an
 * effect calls `onEnd`.
 */
import dayjs from 'dayjs';
import { type ReactNode, useEffect, useEffectEvent, useMemo } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { CT_DARK_2 } from '#/kit/palette';
import { useColorTheme } from '#/kit/theme';
import { useTimeLeft } from '#/shell/useTimeLeft';

interface TimeLeft {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

interface Props {
  /** The time until `endDate` is counted from here; without it, from now. */
  startDate?: string | number;
  /**
   * Without this and without `leftTime`, the time is up at once.
   */
  endDate?: string | number;
  /** In milliseconds; wins over the two dates. */
  leftTime?: number;
  /** Draws the count-down in place of the four numbers. */
  renderCountDown?: (left: TimeLeft) => ReactNode;
  /** Milliseconds between two ticks. */
  interval?: number;
  dayBehindText?: string;
  hourBehindText?: string;
  minBehindText?: string;
  secBehindText?: string;
  /** Called once, when the time has run out. */
  onEnd?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  daysStyle?: StyleProp<TextStyle>;
  hoursStyle?: StyleProp<TextStyle>;
  minsStyle?: StyleProp<TextStyle>;
  secsStyle?: StyleProp<TextStyle>;
  daysTextStyle?: StyleProp<TextStyle>;
  firstColonStyle?: StyleProp<TextStyle>;
  secondColonStyle?: StyleProp<TextStyle>;
  thirdColonStyle?: StyleProp<TextStyle>;
}

const SECOND = 1000;

/** When the time is up, reckoned once for each time that is handed over. */
function useEnd({ startDate, endDate, leftTime }: Props): number {
  // Memoised because `Date.now()` moves on: reckoned at each tick, the end would move along and
  // never be reached. From 10:00 to 10:05 it is 300,000 ms from now, whatever the device's clock
  // says. A `leftTime` of 0 is kept and wins.
  return useMemo(
    () => Date.now() + (leftTime ?? (endDate === undefined ? 0 : dayjs(endDate).diff(startDate))),
    [startDate, endDate, leftTime],
  );
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Days, hours, minutes and seconds that are left. */
export function CountDown(props: Props) {
  const s = useStyles();
  const isDark = useColorTheme() === 'dark';
  // Rounded up, so the last millisecond still shows as one second and 0 appears only when nothing
  // is left.
  const total = Math.ceil(useTimeLeft(useEnd(props), props.interval) / SECOND);
  const isOver = total === 0;
  // An effect event calls the latest `onEnd` without being a dependency, so a new function on each
  // render doesn't set off another call.
  const finish = useEffectEvent(() => props.onEnd?.());
  // Runs when `isOver` turns true, or at the first mount if the time is already up. A new time
  // that is handed over later can end again.
  useEffect(() => {
    if (isOver) finish();
  }, [isOver]);
  // 90,061 seconds give 1 day, 1 hour, 1 minute and 1 second; the remainders keep hours below 24
  // and the other two below 60.
  const left: TimeLeft = {
    days: Math.floor(total / 86_400),
    hours: Math.floor(total / 3600) % 24,
    minutes: Math.floor(total / 60) % 60,
    seconds: total % 60,
  };
  // Stands after the hooks, which React needs in the same order at each render; `onEnd` thus works
  // for a caller's own drawing too.
  if (props.renderCountDown) return props.renderCountDown(left);
  // Later entries win: the dark colour replaces that of the sheet, and the caller's style, added
  // further down, replaces both.
  const box = [s.number, isDark && { backgroundColor: CT_DARK_2 }];
  const separator = [s.separator, isDark && { color: CT_DARK_2 }];
  // The defaults stand in for undefined only, so '' removes a colon. The seconds have none, and
  // nothing is drawn after them unless a text is given.
  const { dayBehindText = t('days'), hourBehindText = ':', minBehindText = ':', secBehindText } = props;
  return (
    <View style={[s.row, s.line, props.containerStyle]}>
      {left.days > 0 && (
        <>
          <Text style={[box, props.daysStyle]}>{left.days}</Text>
          <Text style={[separator, props.daysTextStyle]}>{dayBehindText}</Text>
        </>
      )}
      <Text style={[box, props.hoursStyle]}>{twoDigits(left.hours)}</Text>
      <Text style={[separator, props.firstColonStyle]}>{hourBehindText}</Text>
      <Text style={[box, props.minsStyle]}>{twoDigits(left.minutes)}</Text>
      <Text style={[separator, props.secondColonStyle]}>{minBehindText}</Text>
      <Text style={[box, props.secsStyle]}>{twoDigits(left.seconds)}</Text>
      {secBehindText ? <Text style={[separator, props.thirdColonStyle]}>{secBehindText}</Text> : null}
    </View>
  );
}

/**
 * Tabular figures are equally wide, so the boxes keep their width as the digits change.
 */
const useStyles = makeStyles((c) => ({
  line: { alignItems: 'center' },
  number: {
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 20,
    lineHeight: 28,
    fontVariant: ['tabular-nums'],
    color: 'white',
    backgroundColor: c.ink,
  },
  separator: { fontSize: 20, lineHeight: 28, color: c.ink },
}));
