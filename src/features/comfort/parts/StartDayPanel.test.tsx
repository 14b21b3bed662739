import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { OverlayHost } from '#/kit/Portal';
import { daysBeforeToday, today } from '#/shell/days';
import { StartDayPanel } from './StartDayPanel';

test.each([
  ['is still to come', daysBeforeToday(-3), daysBeforeToday(-3)],
  ['has passed', daysBeforeToday(3), today()],
])('where the day that was planned %s', async (_, day, confirmed) => {
  freshApp();
  const onChoose = vi.fn();
  const panel = (visible: boolean) => (
    <>
      <OverlayHost />
      <StartDayPanel visible={visible} day={day} onChoose={onChoose} onClose={() => {}} />
    </>
  );
  render(panel(false)).rerender(panel(true));
  await press('确定');
  expect(onChoose).toHaveBeenCalledWith(confirmed);
});
