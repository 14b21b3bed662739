/*
 * Renders the grouped times of a day and checks their order, headings and fees, and that a press
 * hands over the slot behind the text.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { RightCategory } from './DayLists';

test('times of a day by the part of it, with what they cost on top', () => {
  freshApp();
  Global.identityInfo.currTenant = 'F0';
  const slot = (timeRange: string, freight?: string) => ({ timeRange, freight });
  const times = [
    slot('19:00-21:00'),
    slot('10:00-12:00', '8'),
    slot('14:00-16:00', '-'),
    slot('18:00-19:00'),
    slot('?'),
  ];
  const choose = vi.fn();
  render(<RightCategory isGrouped categories={times} isChosen={() => false} onChoose={choose} />);
  // "?" has no hour and is left out, "-" is no amount and gets no note, and 18:00 still belongs to
  // the afternoon.
  expect(screen.getByRole('radiogroup').textContent).toBe(
    '上午10:00-12:00另加运费 ¥8.00中午14:00-16:00下午18:00-19:00晚上19:00-21:00',
  );
  fireEvent.click(screen.getByText('14:00-16:00'));
  expect(choose).toHaveBeenCalledWith(times[2]);
});
