/*
 * Shows the first favourites as squares, three to a row, followed by a tile that leads to all
 * menus. The PowerInfo flags choose between grey squares, an error above the grid, and the grid
 * alone. Favourites and the last tile share one press handler, which ends in homeMenuItemClick.
 */
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import { View } from 'react-native';
import { GridView } from '#/components/list/GridView';
import { makeStyles } from '#/components/styles';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { MenuError } from '../MenuSection';
import { homeMenuItemClick } from '../menuDispatch';
import { addTile } from './addTile';
import { MenuSquare, SquarePlaceholder } from './MenuSquare';
import { useHomeSkin } from './skin';

/**
 * With the tile for all menus that makes nine, three full rows of three.
 */
const MOST_TOOLS = 8;

/** The first favourites, and the way to all menus. */
export function CommonMenu({ onReload }: { onReload: () => Promise<unknown> }) {
  const s = useStyles();
  const { usualPower, usualPowerLoaded, usualPowerKnown } = useSelect((state) => state.PowerInfo);
  const userInfo = useSelect((state) => state.Common.userInfo);
  const { moreModulesIcon } = useHomeSkin();
  const more = addTile(t('moreTools'), { moduleIcon: moreModulesIcon, icon: LayoutGrid, routeName: 'Workbenche' });
  const open = (menu: MenuItem) => void homeMenuItemClick(menu, { dispatch, Common: { userInfo } });
  // Favourites that are already there stay visible during a load; only an empty list is replaced
  // by grey squares.
  const isWaiting = !usualPowerLoaded && usualPower.length === 0;
  if (isWaiting) {
    // As many as a full grid has, so a full set of favourites takes the same room.
    const places = Array.from({ length: MOST_TOOLS + 1 }, (_, place) => ({ key: `${place}` }));
    return <GridView data={places} column={3} style={s.grid} renderItem={() => <SquarePlaceholder style={s.tile} />} />;
  }
  // The error stands above the grid and doesn't replace it, so the way to all menus stays open
  // after a failure.
  return (
    <>
      {usualPowerLoaded && !usualPowerKnown && (
        <View style={s.error}>
          <MenuError title={t('frequent')} style={s.errorCard} onReload={onReload} />
        </View>
      )}
      <GridView
        data={[...usualPower.slice(0, MOST_TOOLS), more]}
        column={3}
        dataCanEmpty
        style={s.grid}
        renderItem={(menu) => 'id' in menu && <MenuSquare menu={menu} style={s.tile} onPress={open} />}
      />
    </>
  );
}

/**
 * On the right, 4 from the grid and 8 from the last tile make 12, the same as on the left.
 */
const useStyles = makeStyles(() => ({
  // Each tile has its gap behind and below it.
  grid: { paddingLeft: 12, paddingRight: 4, paddingTop: 12, paddingBottom: 4 },
  tile: { marginRight: 8, marginBottom: 8 },
  error: { marginHorizontal: 12, marginTop: 12 },
  errorCard: { borderRadius: 8 },
}));
