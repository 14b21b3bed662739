import { fireEvent, render, screen } from '@testing-library/react';
import { Pressable, ScrollView, Text } from 'react-native';
import { expect, it, vi } from 'vitest';

it.each([
  [3, 'presses what lies under it', 0, 1],
  [60, 'moves the row and presses nothing', 60, 0],
])('a mouse that is dragged %i px %s', (moved, _, scrolled, presses) => {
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
