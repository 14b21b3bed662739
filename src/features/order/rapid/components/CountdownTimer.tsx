import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { t } from '#/i18n/i18n';

/** Longer times don't press. */
const SHOWN = 15 * 60_000;

/** So many ms are left; none when there is no such time. */
const remainingOf = (targetTime?: string | null): number =>
  Math.max(0, (targetTime ? dayjs(targetTime).valueOf() : 0) - Date.now()) || 0;

const two = (number: number) => String(number).padStart(2, '0');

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
export function CountdownTimer(props: Props) {
  // Another target begins anew.
  return <Countdown key={props.targetTime} {...props} />;
}

function Countdown({ targetTime, style, timeoutStyle, prefix }: Props) {
  const [remaining, setRemaining] = useState(() => remainingOf(targetTime));
  const isUp = remaining <= 0;
  useEffect(() => {
    if (isUp) return;
    const timer = setInterval(() => setRemaining(remainingOf(targetTime)), 1000);
    return () => clearInterval(timer);
  }, [targetTime, isUp]);
  if (isUp) return <Text style={timeoutStyle}>{t('rapidPickupTimeout')}</Text>;
  if (remaining > SHOWN) return null;
  return <Text style={style}>{prefix ? `${prefix} ${clock(remaining)}` : clock(remaining)}</Text>;
}
