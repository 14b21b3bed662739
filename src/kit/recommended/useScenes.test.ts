/*
 * Plays the part of a list to useScenes and notes the order in which its rows hear of coming and
 * going.
 */
import { renderHook } from '@testing-library/react';
import type { ViewToken } from 'react-native';
import { expect, test } from 'vitest';
import { useScenes } from './useScenes';

test('a row hears when it comes on the screen, also by taking the place of another', () => {
  const { refOf, onViewableItemsChanged } = renderHook(() => useScenes()).result.current;
  const heard: string[] = [];
  const row = (name: string) => ({
    onIntoScene: () => void heard.push(`${name} in`),
    onOutofScene: () => void heard.push(`${name} out`),
  });
  const show = (...places: number[]) =>
    onViewableItemsChanged({ viewableItems: places.map((index) => ({ index }) as ViewToken) });
  refOf(1)(row('first'));
  show(0, 1);
  // Place 0 is already on the screen, so this row hears at once; place 2 isn't, so the next one
  // stays silent.
  refOf(0)(row('second'));
  refOf(2)(row('below'));
  show(2);
  // An empty report is ignored, so no "below out" follows.
  show();
  expect(heard).toEqual(['first in', 'second in', 'below in', 'second out', 'first out']);
});
