import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { today } from '#/shell/days';
import { useReturn } from '#/shell/useReturn';

/** The day, also for a home that stays open overnight: looked up when the device wakes, and after another page. */
export function useToday(): string {
  const [day, setDay] = useState(today);
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => state === 'active' && setDay(today()));
    return () => listener.remove();
  }, []);
  useReturn(() => setDay(today()));
  return day;
}
