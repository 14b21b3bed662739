import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { newestOnly } from '#/shell/newest';

/**
 * The order that a detail was opened for, and never the one of another customer that the model still holds. It loads
 * whenever the page comes on top: what was above may have changed it, or taken its place.
 */
export function useShownOrder<T extends object>(
  held: Partial<T>,
  isOwn: (order: Partial<T>) => order is T,
  load: () => Promise<void>,
) {
  const [kept, setKept] = useState<T>();
  const [isLoading, setLoading] = useState(true);
  const [loads] = useState(newestOnly);
  const isOnTop = useIsFocused();
  if (isOwn(held) && held !== kept) setKept(held);

  async function reload(): Promise<void> {
    const isNewest = loads.begin();
    setLoading(true);
    try {
      await load();
    } finally {
      if (isNewest()) setLoading(false);
    }
  }
  const comeOnTop = useEffectEvent(() => {
    if (isOnTop) void reload();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs whenever the page comes on top
  useEffect(() => comeOnTop(), [isOnTop]);
  return { order: isOwn(held) ? held : kept, isLoading, reload: () => void reload() };
}
