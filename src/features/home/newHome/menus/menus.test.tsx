/*
 * Checks which menus become tiles, and that the grid keeps its layout from one opening to the
 * next. The choice is tested as a plain function with prepared lists. The layout is tested by
 * drawing the grid twice in the same app, so that the tile count remembered by the first has to
 * reach the second.
 */
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { MenuItem, PowerInfoState } from '#/features/permissions/powerInfoModel';
import { Global } from '#/shell/Global';
import { MenuGrid } from './MenuGrid';
import { tilesOf } from './menuTiles';

const menu = (id: string, more?: Partial<MenuItem>) => ({ id, powerId: id, powerName: id, ...more }) as MenuItem;
const menus = (count: number) => Array.from({ length: count }, (_, place) => menu(`M${place}`));
const general = menu('general', { menuRouter: 'TYQXCDPZ' });
const hidden = menu('hidden', { hiddenFlag: true });
/**
 * One group has no children, and the general and the hidden menu must fall out before the list is
 * cut. So 'A' and M0 to M17 make up the 19.
 */
const groups = [{ children: [general, menu('A')] }, {}, { children: [hidden, ...menus(25)] }];

test.each<[string, MenuItem[], boolean, string[]]>([
  ['the first 19 favourites', [hidden, ...menus(25)], true, menus(19).map(({ id }) => id)],
  ['what is granted, without any', [general], true, ['A', ...menus(18).map(({ id }) => id)]],
  ['nothing before they are known', [], false, []],
])('tiles are %s', (_, usualPower, usualPowerLoaded, expected) => {
  const powerInfoList = groups as unknown as PowerInfoState['powerInfoList'];
  expect(tilesOf({ usualPower, usualPowerLoaded, powerInfoList }).map(({ id }) => id)).toEqual(expected);
});

test('the way to all menus, and what stands below, are where they were last time before the favourites arrive', async () => {
  // This answer never comes, so the favourites in the store are only those that the test puts
  // there.
  const app = freshApp({ answers: { 'app.homepage.queryFavoriteMenu': () => new Promise(() => {}) } });
  Global.newHomeGrayFlag = true;
  const know = (usualPower: MenuItem[], isKnown: boolean) => {
    const payload = { usualPower, usualPowerKnown: isKnown, usualPowerLoaded: isKnown };
    app.dispatch({ type: 'PowerInfo/updateState', payload });
  };
  const placeOfMore = () => {
    const tile = screen.getByRole('button', { name: '更多' });
    return Array.from(tile.parentElement?.children ?? []).indexOf(tile);
  };
  know(menus(14), true);
  const last = render(<MenuGrid />);
  screen.getByText('M13');
  const place = placeOfMore();
  last.unmount();

  know([], false);
  render(<MenuGrid />);
  // The remembered count is read asynchronously. At first the tile stands behind nine
  // placeholders, and only afterwards behind fourteen as before, hence the waiting.
  await vi.waitFor(() => expect(placeOfMore()).toBe(place));
  // Shows that placeholders hold the room, not tiles left over from the first drawing.
  expect(screen.queryByText('M13')).toBeNull();
});
