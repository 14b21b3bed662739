/*
 * Turns the time left until a target into a clock that appears only in the last fifteen minutes.
 * Before that nothing is drawn, and once the time is up a timeout text takes its place.
 */
import dayjs from 'dayjs';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { useTimeLeft } from '#/shell/useTimeLeft';

/** Longer times don't press. */
const SHOWN = 15 * 60_000;

const two = (number: number) => String(number).padStart(2, '0');

/**
 * Rounds down to whole seconds: 754 999 ms is 754 s, which gives 12:34. Hours appear from 3600 s
 * on.
 */
function clock(remaining: number): string {
  const seconds = Math.floor(remaining / 1000);
  const hours = Math.floor(seconds / 3600);
  const rest = `${two(Math.floor((seconds % 3600) / 60))}:${two(seconds % 60)}`;
  return hours > 0 ? `${two(hours)}:${rest}` : rest;
}

interface Props {
  targetTime?: string | null;
  style?: StyleProp<TextStyle>;
  /** Once the time is up. */
  timeoutStyle?: StyleProp<TextStyle>;
  prefix?: string;
}

/** The last minutes in which an order can be picked in time. */
export function CountdownTimer({ targetTime, style, timeoutStyle, prefix }: Props) {
  // An unreadable date gives NaN, which falls back to 0 just as a missing target does.
  const remaining = useTimeLeft((targetTime && dayjs(targetTime).valueOf()) || 0);
  if (remaining <= 0) return <Text style={timeoutStyle}>{t('rapidPickupTimeout')}</Text>;
  // Exactly fifteen minutes still shows, as 15:00.
  if (remaining > SHOWN) return null;
  return <Text style={style}>{prefix ? `${prefix} ${clock(remaining)}` : clock(remaining)}</Text>;
}
