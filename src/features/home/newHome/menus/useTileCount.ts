import { useEffect, useState } from 'react';
import { recall, remember } from '#/shell/storage';
import { MOST_TILES } from './menuTiles';

const LAST_COUNT_KEY = 'homeTileCount';
/** With the way to all menus they fill two rows. */
const USUAL_COUNT = 9;

/**
 * How many tiles to keep room for: two rows, or as many as there were last time, so that nothing below them moves
 * when they arrive. `count` is 0 until then.
 */
export function useTileCount(count: number): number {
  const [expected, setExpected] = useState(USUAL_COUNT);
  useEffect(() => {
    void recall(LAST_COUNT_KEY).then((text) => {
      if (Number(text) > USUAL_COUNT) setExpected(Math.min(Number(text), MOST_TILES));
    });
  }, []);
  useEffect(() => {
    if (count) void remember(LAST_COUNT_KEY, String(count));
  }, [count]);
  return expected;
}
