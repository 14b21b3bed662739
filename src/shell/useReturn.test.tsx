/*
 * Checks that `useReturn` runs on coming back to a screen, and again when a write still under way
 * at that time ends.
 */
import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, it, vi } from 'vitest';
import { useReturn } from './useReturn';
import { noteWrite } from './writes';

it('looks again when what was sent off from the page above is done after the return', async () => {
  // Keeps the listener for each event, so the test can fire blur and focus by hand.
  const heard: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    addListener(event: string, listener: () => void) {
      heard[event] = listener;
      return () => {};
    },
  } as unknown as ComponentProps<typeof NavigationContext>['value'];
  const look = vi.fn();
  renderHook(() => useReturn(look), {
    wrapper: ({ children }) => <NavigationContext value={navigation}>{children}</NavigationContext>,
  });
  // Blur must come first, since focus without it is no return. The awaited promise lets the run
  // that the hook put off by a microtask happen before the checks.
  const leaveAndReturn = async () => {
    heard.blur?.();
    heard.focus?.();
    await Promise.resolve();
  };
  await leaveAndReturn();
  expect(look).toHaveBeenCalledTimes(1);

  // Keeps the write open until `end` is called, which is after the second return.
  let end = () => {};
  const write = noteWrite(new Promise<void>((resolve) => (end = resolve)));
  await leaveAndReturn();
  expect(look).toHaveBeenCalledTimes(2);
  end();
  await write;
  // The two returns pass no argument; only the late run gets `true`.
  await vi.waitFor(() => expect(look.mock.calls).toEqual([[], [], [true]]));
});
