import { expect, it } from 'vitest';
import { returnWeekName } from './weekName';

it('names weekdays from Monday', () => {
  expect([1, '7', 0, 8].map(returnWeekName)).toEqual(['周一', '周日', '', '']);
});
