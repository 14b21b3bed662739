import { ALLOWED_MENU_ROUTERS } from '#/features/permissions/permissions';
import type { MenuItem, PowerInfoState } from '#/features/permissions/powerInfoModel';

/** Favourites that the home shows; the last place is the way to all menus. */
export const MOST_TILES = 19;

const isTool = ({ menuRouter, hiddenFlag }: MenuItem): boolean =>
  menuRouter !== ALLOWED_MENU_ROUTERS.GeneralMenu && hiddenFlag !== true;

/** The favourites; who has none sees the first of the granted menus, once it is known that there are none. */
export function tilesOf({
  usualPower,
  usualPowerLoaded,
  powerInfoList,
}: Pick<PowerInfoState, 'usualPower' | 'usualPowerLoaded' | 'powerInfoList'>): MenuItem[] {
  const favourites = usualPower.filter(isTool);
  if (favourites.length) return favourites.slice(0, MOST_TILES);
  if (!usualPowerLoaded) return [];
  return powerInfoList
    .flatMap((group) => group.children ?? [])
    .filter(isTool)
    .slice(0, MOST_TILES);
}
