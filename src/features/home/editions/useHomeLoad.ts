import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useState } from 'react';

/** Calls `load` each time the home comes to the front, and by a pull. */
export function useHomeLoad(load: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  const onFocus = useEffectEvent(() => void load());
  useFocusEffect(useCallback(() => onFocus(), []));
  return {
    refreshing,
    async refresh(): Promise<void> {
      setRefreshing(true);
      await load();
      setRefreshing(false);
    },
  };
}
