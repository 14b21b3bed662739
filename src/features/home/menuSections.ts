import { menuIconOf } from '#/features/permissions/menuIcons';
import { ALLOWED_MENU_ROUTERS } from '#/features/permissions/permissions';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { MenuGroup, MenuItem } from '#/features/permissions/powerInfoModel';
import { useSelect } from '#/shell/store';

export interface Section {
  key: string;
  title: string;
  menus: readonly MenuItem[];
}

export const withIcon = (menu: MenuItem): MenuItem => ({ ...menu, icon: menuIconOf(menu) });

/** It only carries the rights of buttons. */
const isTool = ({ menuRouter }: MenuItem) => menuRouter !== ALLOWED_MENU_ROUTERS.GeneralMenu;

const sectionOf = (group: MenuGroup, isShown: (menu: MenuItem) => boolean): Section => ({
  key: group.id,
  title: getLocalizedDisplayName(group.powerName, group.groupNameKey),
  menus: (group.children ?? []).filter(isTool).filter(isShown).map(withIcon),
});

/** The groups that have something to show. A home shows every menu, some of which have no other way to them. */
export const useMenuSections = (isShown: (menu: MenuItem) => boolean = () => true): Section[] =>
  useSelect((state) => state.PowerInfo.powerInfoList)
    .map((group) => sectionOf(group, isShown))
    .filter(({ menus }) => menus.length > 0);

/**
 * Puts each section where there is more room, so that the columns end at about the same height. `heights` tells how many
 * rows stand in each column already.
 */
export function inColumns(sections: readonly Section[], perRow: number, heights: readonly number[]): Section[][] {
  const columns = heights.map((height) => ({ height, sections: [] as Section[] }));
  for (const section of sections) {
    const shortest = columns.reduce((a, b) => (b.height < a.height ? b : a));
    shortest.sections.push(section);
    shortest.height += 1 + Math.ceil(section.menus.length / perRow);
  }
  return columns.map((column) => column.sections);
}
