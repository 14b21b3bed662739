/*
 * Puts a hand-made navigation object into the context to show that an overlay follows the focus of
 * its own page. `turn` plays the navigator: it changes the answer of `isFocused` and then calls
 * the listeners. The host stands outside that context.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import type { ContextType } from 'react';
import { Text } from 'react-native';
import { expect, it } from 'vitest';
import { OverlayHost } from '#/kit/Portal';
import { PageOverlay } from './PageOverlay';

it('goes while another page lies above its own, and comes back with it', () => {
  let isOnTop = true;
  // The same callback is added for focus and blur; the set keeps it once.
  const redraws = new Set<() => void>();
  const navigation = {
    isFocused: () => isOnTop,
    addListener(_: string, redraw: () => void) {
      redraws.add(redraw);
      return () => redraws.delete(redraw);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const turn = (next: boolean) =>
    act(() => {
      // Must come before the callbacks, which read `isFocused` again and redraw only if its answer
      // has changed.
      isOnTop = next;
      for (const redraw of redraws) redraw();
    });
  render(
    <>
      <NavigationContext value={navigation}>
        <PageOverlay>
          <Text>选择日期</Text>
        </PageOverlay>
      </NavigationContext>
      <OverlayHost />
    </>,
  );
  screen.getByText('选择日期');
  turn(false);
  expect(screen.queryByText('选择日期')).toBeNull();
  turn(true);
  screen.getByText('选择日期');
});
