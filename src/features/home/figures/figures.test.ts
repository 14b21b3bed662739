import { expect, it } from 'vitest';
import { figure, toWan } from './figures';

it.each([
  [0, '0'],
  ['12.50', '12.50'],
  ['85%', '85%'],
  ['', '--'],
  [null, '--'],
  [undefined, '--'],
  ['-', '--'],
  ['NaN', '--'],
])('shows the figure %j as %s', (value, text) => expect(figure(value)).toBe(text));

it.each([
  [128600, '12.86'],
  [10050, '1.01'],
  ['125000元', '12.5'],
  [5000, '0.5'],
  [0, '0'],
  [0.001, '0'],
  [-10050, '-1'],
  ['-', '--'],
  [null, '--'],
])('shows %j in ten thousands as %s', (value, text) => expect(toWan(value)).toBe(text));
