/*
 * Checks which achievements can be chosen for tenant T3 and for another one, by pressing each
 * title that shows and collecting what `onChange` was given.
 */
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { Global } from '#/shell/Global';
import { CircleAchievementsMiddleByTenant } from './CircleAchievementsMiddleByTenant';

// T3 has the title without tabs, so pressing it must report nothing.
test.each([
  ['T3', []],
  ['F0', [false, true]],
])('the achievements that a circle of tenant %s can show', async (tenant, choices) => {
  freshApp();
  Global.identityInfo.currTenant = tenant;
  const onChange = vi.fn();
  render(<CircleAchievementsMiddleByTenant isCps onChange={onChange} />);
  await press('引流业绩');
  // The second tab does not exist for T3, hence the look before the press.
  if (screen.queryByText('分销业绩')) await press('分销业绩');
  expect(onChange.mock.calls.flat()).toEqual(choices);
});
