/*
 * Checks the switch through the DOM it renders: the computed look for several props and themes,
 * and that a press calls back without changing the state shown. Both tests render through one
 * helper, which returns the touchable and a list of style values.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { ThemeContext } from './theme';
import { VexaSwitch, type VexaSwitchProps } from './VexaSwitch';

function draw(props: VexaSwitchProps, theme: 'light' | 'dark' = 'light') {
  render(
    <ThemeContext value={theme}>
      <VexaSwitch {...props} />
    </ThemeContext>,
  );
  const touch = screen.getByRole('switch');
  // The touchable puts its touch margin before its children, so the track is the last element and
  // the knob is the track's first.
  const track = touch.lastElementChild as HTMLElement;
  const { width, height, justifyContent, backgroundColor, opacity } = getComputedStyle(track);
  const knob = getComputedStyle(track.firstElementChild as HTMLElement).width;
  // Versions of jsdom differ in whether they know a style's initial value.
  return { touch, look: [width, height, knob, justifyContent || 'normal', backgroundColor, opacity || '1'] };
}

// In the caller's row, `inActiveStyle` replaces the left look, hence "normal"; the width 7 loses
// to `width` 40, and the knob is 20 - 2 = 18.
test.each<[string, VexaSwitchProps, 'light' | 'dark', string[]]>([
  ['off', {}, 'light', ['50px', '30px', '28px', 'flex-start', 'rgb(255, 255, 255)', '1']],
  ['on', { value: true }, 'light', ['50px', '30px', '28px', 'flex-end', 'rgb(241, 83, 83)', '1']],
  ['on in the dark', { value: true }, 'dark', ['50px', '30px', '28px', 'flex-end', 'rgb(255, 45, 25)', '1']],
  [
    'off in the size and colour of its caller',
    { width: 40, height: 20, style: { width: 7 }, inActiveStyle: { backgroundColor: '#C1C1C1' } },
    'light',
    ['40px', '20px', '18px', 'normal', 'rgb(193, 193, 193)', '1'],
  ],
  ['disabled', { disabled: true }, 'light', ['50px', '30px', '28px', 'flex-start', 'rgb(255, 255, 255)', '0.3']],
])('looks %s', (_, props, theme, look) => {
  expect(draw(props, theme).look).toEqual(look);
});

test.each([
  [false, 1],
  [true, 0],
])('only asks for a change: disabled %s', (disabled, calls) => {
  const onChange = vi.fn();
  const { touch } = draw({ disabled, onChange });
  fireEvent.click(touch);
  // One empty list per call proves that `onChange` gets no arguments.
  expect([onChange.mock.calls, touch.getAttribute('aria-checked')]).toEqual([Array(calls).fill([]), 'false']);
});
