import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { VexaDevice } from './device';
import { ThemeContext } from './theme';
import { VexaButton, type VexaButtonProps } from './VexaButton';

const LABEL = '去付款';

function draw(props: VexaButtonProps, theme: 'light' | 'dark' = 'light') {
  render(
    <ThemeContext value={theme}>
      <VexaButton {...props}>{LABEL}</VexaButton>
    </ThemeContext>,
  );
  const label = screen.getByText(LABEL);
  return { label: getComputedStyle(label), body: getComputedStyle(label.parentElement as HTMLElement) };
}

test.each([
  ['light', {}, 'rgb(242, 48, 48)', 'rgb(255, 255, 255)'],
  ['dark', {}, 'rgb(255, 45, 25)', 'rgb(236, 236, 236)'],
  ['light', { disabled: true }, 'rgb(242, 48, 48)', 'rgb(246, 132, 132)'],
  ['dark', { disabled: true }, 'rgb(255, 45, 25)', 'rgb(85, 83, 83)'],
] as const)('own look, %s theme, %o', (theme, props, ground, color) => {
  const { body, label } = draw(props, theme);
  expect([body.backgroundColor, label.color, label.textAlign]).toEqual([ground, color, 'center']);
});

test("a caller's styles replace the red look but keep the size", () => {
  const { body, label } = draw({ contentContainerStyle: { borderWidth: 1 }, textStyle: { fontSize: 16 } });
  expect(body.backgroundColor).not.toBe('rgb(242, 48, 48)');
  expect(body.height).toBe(`${VexaDevice.getRpx(80)}px`);
  expect([label.color, label.textAlign]).not.toEqual(['rgb(255, 255, 255)', 'center']);
});

test.each([
  [{}, 1],
  [{ disabled: true }, 0],
  [{ busy: true }, 0],
])('with %o a press counts %i times', (props, times) => {
  const onPress = vi.fn();
  draw({ ...props, onPress });
  fireEvent.click(screen.getByRole('button', { name: LABEL }));
  expect(onPress).toHaveBeenCalledTimes(times);
});
