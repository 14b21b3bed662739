import { useLayoutEffect, useRef, useState } from 'react';
import type { ViewToken } from 'react-native';
import type { SceneHandle } from './records';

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
    let shown: ReadonlySet<number> = new Set();
    return {
      /** Always the same for one place, so that its row isn't drawn again. */
      refOf(index: number) {
        const known = refs.get(index);
        if (known) return known;
        const ref = (row: SceneHandle | null) => {
          rows.set(index, row);
          // Products may move up to where another row was. To the list that place is on the screen as before.
          if (shown.has(index)) row?.onIntoScene();
        };
        refs.set(index, ref);
        return ref;
      },
      onViewableItemsChanged({ viewableItems }: { viewableItems: readonly ViewToken[] }): void {
        if (viewableItems.length === 0) return;
        heard.current?.();
        const before = shown;
        shown = new Set(viewableItems.map(({ index }) => index ?? -1));
        for (const index of shown) rows.get(index)?.onIntoScene();
        for (const index of before) if (!shown.has(index)) rows.get(index)?.onOutofScene();
      },
    };
  });
  return scenes;
}
