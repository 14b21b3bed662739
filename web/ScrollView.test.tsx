/*
 * Drags a row with the mouse and checks how far it scrolled and whether the button under it was
 * pressed; the distances lie on either side of the slop.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Pressable, ScrollView, Text } from 'react-native';
import { expect, it, vi } from 'vitest';

it.each([
  [3, 'presses what lies under it', 2000, 0, 1],
  [60, 'moves the row and presses nothing', 2000, 60, 0],
  [60, 'presses where the row shows whole', 0, 0, 1],
])('a mouse that is dragged %i px %s', (moved, _, width, scrolled, presses) => {
  // jsdom lays nothing out and reports a clientWidth of 0, so 2000 overflows the row and 0 shows
  // it whole.
  vi.spyOn(HTMLElement.prototype, 'scrollWidth', 'get').mockReturnValue(width);
  const onPress = vi.fn();
  render(
    <ScrollView horizontal showsHorizontalScrollIndicator={false} testID="row">
      <Pressable role="button" onPress={onPress}>
        <Text>已取消</Text>
      </Pressable>
    </ScrollView>,
  );
  const item = screen.getByRole('button');
  fireEvent.mouseDown(item, { clientX: 200 });
  fireEvent.mouseMove(item, { clientX: 200 - moved });
  fireEvent.mouseUp(item);
  fireEvent.click(item);
  expect(screen.getByTestId('row').scrollLeft).toBe(scrolled);
  expect(onPress).toHaveBeenCalledTimes(presses);
});
