/*
 * Mounts the list with its column of letters, presses a letter and reads how far the list has
 * scrolled. Each expected offset is a sum of section heights.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { Contact, type ContactProps } from './Contact';

const section = (group: string, count: number) => ({
  group,
  data: Array.from({ length: count }, (_, i) => `${group}${i}`),
});
/**
 * An empty section still takes 31, its header and foot. The lower-case group is shown as B but
 * compared as written, so pressing B finds no section.
 */
const sections = [section('A', 3), section('b', 2), section('C', 0), section('A', 1), section('Z', 1)];

/** Two rows between lines, a header and a foot: what a section of so many rows takes. */
const heightOf = (count: number, row = 50) => 30 + count * row + Math.max(count - 1, 0) + 1;

// With three rows a section takes 30 + 150 + 2 + 1 = 183, with two 132. Z therefore stands at 183
// + 132 + 31 + 81 = 427, the second A at 346.
test.each<[string, string, Partial<ContactProps<string>>, number]>([
  ['a letter', 'Z', {}, heightOf(3) + heightOf(2) + heightOf(0) + heightOf(1)],
  ['the last section of a letter that stands there twice', 'A', {}, heightOf(3) + heightOf(2) + heightOf(0)],
  ['nowhere, without a section', 'Q', { renderAllPy: true }, 0],
  ['nowhere, when a letter is written otherwise', 'B', {}, 0],
  [
    'below a header and higher rows',
    'C',
    { ItemHeight: 60, index0Height: 5, ListHeaderComponent: <Text>全部</Text>, ListHeaderComponentHeight: 40 },
    40 + heightOf(3, 65) + heightOf(2, 60),
  ],
  ['with more in view above it', 'C', { viewOffset: 70 }, heightOf(3) + heightOf(2) - 40],
  ['an offset of 0 counts as none', 'C', { viewOffset: 0 }, heightOf(3) + heightOf(2)],
])('jumps to %s', (_, letter, props, offset) => {
  const { container } = render(
    <Contact sections={sections} renderItem={({ item }) => <Text>{item}</Text>} {...props} />,
  );
  // Two sections share A, so two buttons may match.
  const letters = screen.getAllByRole('button', { name: letter });
  fireEvent.click(letters[0] as HTMLElement);
  expect(Math.max(...[...container.querySelectorAll('div')].map(({ scrollTop }) => scrollTop))).toBe(offset);
});
