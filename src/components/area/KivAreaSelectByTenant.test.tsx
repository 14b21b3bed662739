/*
 * Checks when the picker skips ahead to the counties of Hong Kong and when it stays an ordinary
 * one, depending on tenant, saved ids and the areas on offer. The loaders answer at once, and the
 * provinces are held back at first, as on a page that is still loading them.
 */
import { render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import type { Area } from './areaRecords';
import type { KivAreaSelectProps } from './KivAreaSelect';
import { KivAreaSelectByTenant } from './KivAreaSelectByTenant';

beforeEach(() => void freshApp());

describe('the area picker in Hong Kong', () => {
  const provinces: Area[] = [
    { areaId: 330000, name: '浙江省' },
    { areaId: 52993, name: '港澳' },
  ];
  const city = [{ areaId: 52994, name: '中国香港' }];
  const props: KivAreaSelectProps = {
    async: true,
    getCity: (_, receive) => receive(city),
    getCounties: (_, __, receive) => receive([{ areaId: 810101, name: '中西区' }]),
  };
  const shown = () => screen.queryAllByRole('radio').map((area) => area.textContent);

  // The saved city 330100 in the second row counts as an earlier choice even though its province
  // is "0", so nothing is preselected.
  it.each([
    ['T4', ['0', '0', '0', '0'], ['中西区']],
    ['T4', ['0', 330100, '0', '0'], ['浙江省', '港澳']],
    ['F0', [], ['浙江省', '港澳']],
  ])('tenant %s with %j saved shows %j', (tenant, savedRegionArr, areas) => {
    Global.identityInfo.currTenant = tenant;
    const { rerender } = render(<KivAreaSelectByTenant {...props} savedRegionArr={savedRegionArr} />);
    // Without provinces there is nothing to begin with yet; the preselection has to wait for the
    // next render.
    expect(shown()).toEqual([]);
    rerender(<KivAreaSelectByTenant {...props} savedRegionArr={savedRegionArr} availableRegions={provinces} />);
    expect(shown()).toEqual(areas);
  });

  it('is an ordinary one when Hong Kong is not among the areas', () => {
    const warn = vi.spyOn(console, 'warn').mockReturnValue();
    Global.identityInfo.currTenant = 'T4';
    // The slice leaves out 52993, the entry that the preselection starts from.
    render(<KivAreaSelectByTenant {...props} availableRegions={provinces.slice(0, 1)} />);
    expect(warn).toHaveBeenCalledWith('[KivAreaSelectByTenant] 未找到港澳选项，无法执行预选');
    expect(shown()).toEqual(['浙江省']);
    warn.mockRestore();
  });
});
