import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useState } from 'react';
import { useToday } from '../useToday';

/** Calls `load` each time the home comes to the front, when a new day begins, and by a pull. */
export function useHomeLoad(load: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  const day = useToday();
  const onFocus = useEffectEvent(() => void load());
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each day
  useFocusEffect(useCallback(() => onFocus(), [day]));
  return {
    refreshing,
    async refresh(): Promise<void> {
      setRefreshing(true);
      await load();
      setRefreshing(false);
    },
  };
}
