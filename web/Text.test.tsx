/*
 * Renders bare, coloured and nested texts in both themes and compares the colours that the browser
 * computes.
 */
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it } from 'vitest';
import { CT_DARK_1 } from '#/kit/palette';
import { ThemeContext } from '#/kit/themeContext';
import type { ColorTheme } from '#/kit/VexaAppearance';

const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color;
/**
 * Computed colours come as rgb(), so '#FF0000' is cut into FF, 00, 00 and becomes 'rgb(255, 0,
 * 0)'.
 */
const rgb = (hex: string) => `rgb(${[1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16)).join(', ')})`;

it.each<[ColorTheme, string]>([
  ['light', '#000000'],
  ['dark', CT_DARK_1],
])('draws texts without a colour of their own so that they can be read in the %s theme', (theme, plain) => {
  render(
    <ThemeContext value={theme}>
      <Text>bare</Text>
      <Text style={{ color: '#FF0000' }}>
        red <Text>within red</Text>
      </Text>
    </ThemeContext>,
  );
  expect(colorOf('bare')).toBe(rgb(plain));
  expect(colorOf('red')).toBe('rgb(255, 0, 0)');
  // The inner text must keep its parent's red: a plain colour of its own would override it.
  expect(colorOf('within red')).toBe('rgb(255, 0, 0)');
});
