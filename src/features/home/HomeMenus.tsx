/*
 * Turns the permission groups in the store into titled sections and lays them out, favourites
 * first, in one column or two. The parent calls useMenuSections and hands the result to HomeMenus,
 * which adds the favourites from the same PowerInfo state. Each section then goes to the column
 * that is lower so far and is drawn as menus, as an error or as a placeholder. A press on a menu
 * ends in homeMenuItemClick.
 */
import { useWindowDimensions, View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import { menuIconOf } from '#/features/permissions/menuIcons';
import { ALLOWED_MENU_ROUTERS } from '#/features/permissions/permissions';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { MenuGroup, MenuItem } from '#/features/permissions/powerInfoModel';
import { t, useLanguage } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { MenuError, MenuPlaceholder, MenuSection } from './MenuSection';
import { homeMenuItemClick } from './menuDispatch';

/** From this width on the menus stand in two columns. */
const TWO_COLUMNS = 900;
export const useIsWide = (): boolean => useWindowDimensions().width >= TWO_COLUMNS;

interface Section {
  key: string;
  title: string;
  menus: readonly MenuItem[];
}

/**
 * Copies the menu, because the object belongs to the store and must not be changed there.
 */
const withIcon = (menu: MenuItem): MenuItem => ({ ...menu, icon: menuIconOf(menu) });

/**
 * A menu without a hiddenFlag counts as visible.
 */
const isTool = ({ menuRouter, hiddenFlag }: MenuItem) => menuRouter !== ALLOWED_MENU_ROUTERS.GeneralMenu && !hiddenFlag;

/**
 * A group without children gets an empty list here, and useMenuSections then drops it.
 */
const sectionOf = (group: MenuGroup): Section => ({
  key: group.id,
  title: getLocalizedDisplayName(group.powerName, group.groupNameKey),
  menus: (group.children ?? []).filter(isTool).map(withIcon),
});

/** The groups that have something to show. */
export const useMenuSections = (): Section[] =>
  useSelect((state) => state.PowerInfo.powerInfoList)
    .map(sectionOf)
    .filter(({ menus }) => menus.length > 0);

/** Names that aren't Chinese need more room. */
const menusPerRow = (language: string) => (language.startsWith('zh') ? 5 : 4);

/** How high a column is, in rows and titles. */
const heightOf = (column: readonly Section[], perRow: number) =>
  column.reduce((rows, { menus }) => rows + 1 + Math.ceil(menus.length / perRow), 0);

/** Puts each section where there is more room, so that both columns end at about the same height. */
function inColumns(sections: readonly Section[], count: number, perRow: number): Section[][] {
  // The callback gives each column an array of its own; one shared array would put every section
  // in both.
  const columns: Section[][] = Array.from({ length: count }, () => []);
  for (const section of sections) {
    // On a tie the left column wins, so the first section lands there. With 5 to a row, sections
    // of 7, 3 and 12 menus are 3, 2 and 4 high: the first goes left, the second right (0 < 3), the
    // third right again (2 < 3).
    const shortest = columns.reduce((a, b) => (heightOf(b, perRow) < heightOf(a, perRow) ? b : a));
    shortest.push(section);
  }
  return columns;
}

interface Props {
  sections: readonly Section[];
  /** Loads the favourites again. */
  onReload: () => Promise<unknown>;
}

/** The favourites, then all menus by group. */
export function HomeMenus({ sections, onReload }: Props) {
  const s = useStyles();
  const isWide = useIsWide();
  const perRow = menusPerRow(useLanguage());
  const { usualPower, usualPowerLoaded, usualPowerKnown } = useSelect((state) => state.PowerInfo);
  const userInfo = useSelect((state) => state.Common.userInfo);
  const open = (menu: MenuItem) => void homeMenuItemClick(menu, { dispatch, Common: { userInfo } });

  // Left out only when they are known to be empty; while they load, or after a failure, the
  // section stays to show that.
  const hasFavourites = usualPower.length > 0 || !usualPowerKnown;
  const favourites = { key: 'frequent', title: t('frequent'), menus: usualPower.map(withIcon) };
  const columns = inColumns(hasFavourites ? [favourites, ...sections] : sections, isWide ? 2 : 1, perRow);

  const draw = ({ key, title, menus }: Section) => {
    const common = { title, style: isWide && s.card };
    if (menus.length > 0) return <MenuSection {...common} key={key} menus={menus} perRow={perRow} onPress={open} />;
    // Sections from useMenuSections have menus, so of those only the favourites get this far.
    // Empty and loaded means failed here, since a known empty list was left out above.
    if (usualPowerLoaded) return <MenuError {...common} key={key} onReload={onReload} />;
    return <MenuPlaceholder key={key} style={common.style} />;
  };
  return (
    <View style={[s.columns, isWide && s.wide]}>
      {isWide && <View style={s.backdrop} />}
      {columns.map((column) => (
        <View key={column[0]?.key} style={s.column}>
          {column.map(draw)}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  columns: { paddingBottom: 32 },
  wide: { flexDirection: 'row', gap: 16, paddingHorizontal: 24 },
  /** The head reaches behind the first cards. */
  backdrop: { position: 'absolute', top: -2, left: 0, right: 0, height: 98, backgroundColor: c.ink },
  column: { flex: 1, gap: 12 },
  card: { borderRadius: 8 },
}));
