import { useLayoutEffect, useRef, useState } from 'react';
import type { ViewToken } from 'react-native';
import { isPair, type SceneHandle } from './records';

/** Tells rows of products when they come on the screen, and when they leave it. */
export function useScenes(onChange?: () => void) {
  const heard = useRef(onChange);
  useLayoutEffect(() => {
    heard.current = onChange;
  });
  // The list takes no other listener later on.
  const [scenes] = useState(() => {
    const rows = new Map<number, SceneHandle | null>();
    const refs = new Map<number, (row: SceneHandle | null) => void>();
    let before = new Set<SceneHandle>();
    return {
      /** Always the same for one place, so that its row isn't drawn again. */
      refOf(index: number) {
        const ref = refs.get(index) ?? ((row: SceneHandle | null) => void rows.set(index, row));
        refs.set(index, ref);
        return ref;
      },
      onViewableItemsChanged({ viewableItems }: { viewableItems: readonly ViewToken[] }): void {
        if (viewableItems.length === 0) return;
        heard.current?.();
        const shown = viewableItems.filter(({ item }) => isPair(item)).map(({ index }) => rows.get(index ?? -1));
        const now = new Set(shown.filter((row) => row !== null && row !== undefined));
        for (const row of now) row.onIntoScene();
        for (const row of before) if (!now.has(row)) row.onOutofScene();
        before = now;
      },
    };
  });
  return scenes;
}
