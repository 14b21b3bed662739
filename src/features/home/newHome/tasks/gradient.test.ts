/*
 * Pins the channels read from colour texts and the colours given to characters along a gradient.
 */
import { expect, test } from 'vitest';
import { gradientColors, parseColor } from './gradient';

test.each([
  ['rgba(73, 101, 242, 1) 0%', [73, 101, 242]],
  ['rgb(73 ,101,242)', [0, 0, 0]],
  ['#abc', [170, 187, 204]],
  ['#0064DC', [0, 100, 220]],
  ['red', [0, 0, 0]],
])('reads the colour %s', (color, channels) => expect(parseColor(color)).toEqual(channels));

// At 90 degrees the centres of two characters lie at 0.25 and 0.75, so green falls from 101 to 76
// and 25. A single character takes the start colour.
test.each([
  [90, 1, ['rgb(73,101,242)']],
  [90, 2, ['rgb(119,76,236)', 'rgb(210,25,223)']],
  [155, 2, ['rgb(130,69,234)', 'rgb(198,32,225)']],
])('at %i degrees %i characters have their colours', (degree, count, colors) => {
  const gradient = { startColor: 'rgba(73,101,242,1)', endColor: 'rgba(255,0,217,1)', aspectRatio: 6 };
  expect(gradientColors(count, { ...gradient, degree })).toEqual(colors);
});
