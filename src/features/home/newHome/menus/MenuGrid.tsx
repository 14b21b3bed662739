import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import { useMemo } from 'react';
import { View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { dispatch, useSelect } from '#/shell/store';
import { homeMenuItemClick } from '../../menuDispatch';
import { useRegisterRefresh } from '../refresh';
import type { SectionProps } from '../sections';
import { MenuTile } from './MenuTile';
import { tilesOf } from './menuTiles';

/** Leads to all menus. */
const more: MenuItem = {
  id: 'add',
  powerId: 'add',
  moduleCode: 'add',
  parentPower: '',
  powerName: '更多',
  displayPowerName: '更多',
  moduleNameKey: 'menuGridMore',
  icon: LayoutGrid,
  routeName: 'Workbenche',
};

const load = () => dispatch({ type: 'PowerInfo/queryUsualPower' });

/** The staff member's tools, the favourites first. */
export function MenuGrid({ topSpacing = 0 }: SectionProps) {
  const s = useStyles();
  const powerInfo = useSelect((state) => state.PowerInfo);
  const userInfo = useSelect((state) => state.Common.userInfo);
  const tiles = useMemo(() => tilesOf(powerInfo), [powerInfo]);
  useRegisterRefresh('menuGrid', { onInit: load, onRefresh: load });
  const open = (menu: MenuItem) => void homeMenuItemClick(menu, { dispatch, Common: { userInfo } });
  return (
    <View style={[s.grid, { marginTop: topSpacing }]}>
      {[...tiles, more].map((menu, place) => (
        <MenuTile key={`menu_${menu.id || menu.moduleCode || place}`} menu={menu} onPress={open} />
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  // Two rows keep their room while the favourites are on their way.
  grid: {
    minHeight: 166,
    paddingVertical: 8,
    flexDirection: 'row',
    flexWrap: 'wrap',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: c.card,
  },
}));
