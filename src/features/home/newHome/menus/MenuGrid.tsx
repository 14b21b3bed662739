/*
 * Draws the home's menus as a wrapping grid that ends with a fixed tile leading to all menus. As
 * long as there is neither a tile nor a finished load, placeholders take the places, as many as
 * the last known count asks for, so that the fixed tile and all below it keep their position.
 * First load and refresh dispatch the same query; its result comes back through the store, from
 * which the tiles are worked out again. In one column the grid lies on a fading ground, in several
 * it is a card.
 */
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import { useId, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { dispatch, useSelect } from '#/shell/store';
import { homeMenuItemClick } from '../../menuDispatch';
import { useRegisterRefresh } from '../refresh';
import type { SectionProps } from '../sectionProps';
import { MenuTile, TilePlaceholder } from './MenuTile';
import { tilesOf } from './menuTiles';
import { useTileCount } from './useTileCount';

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
  // Both conditions count: favourites already in the store are shown even while a load is running,
  // and a finished load without any tile leaves just the fixed one, not placeholders for ever.
  const isWaiting = tiles.length === 0 && !powerInfo.usualPowerLoaded;
  // The count is 0 until the favourites are known, and the hook doesn't store a 0. Without this,
  // the empty list at the start could replace the number remembered from last time.
  const expected = useTileCount(powerInfo.usualPowerKnown ? tiles.length : 0);
  const isWide = useColumns() > 1;
  useRegisterRefresh('menuGrid', { onInit: load, onRefresh: load });
  const open = (menu: MenuItem) => void homeMenuItemClick(menu, { dispatch, Common: { userInfo } });
  return (
    <View style={[s.grid, isWide && s.card, { marginTop: topSpacing }]}>
      {!isWide && <Ground />}
      {isWaiting &&
        // biome-ignore lint/suspicious/noArrayIndexKey: they are alike and never move
        Array.from({ length: expected }, (_, place) => <TilePlaceholder key={place} />)}
      {[...tiles, more].map((menu, place) => (
        <MenuTile key={`menu_${menu.id || menu.moduleCode || place}`} menu={menu} onPress={open} />
      ))}
    </View>
  );
}

/** White below the dark head, and gone where the page begins. */
function Ground() {
  const s = useStyles();
  const { card } = useColors();
  // The fill finds its gradient by id, so each ground needs an id of its own; a shared one could
  // lead to the gradient of another drawing.
  const id = useId();
  return (
    <>
      <View style={s.head} />
      <View style={s.ground}>
        <Svg width="100%" height="100%">
          <Defs>
            <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0.72" stopColor={card} />
              <Stop offset="1" stopColor={card} stopOpacity="0" />
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${id})`} />
        </Svg>
      </View>
    </>
  );
}

/**
 * The least height is that of two rows: 2 × 75 for the tiles and 8 + 8 for the padding give 166.
 * The ground is laid over the whole grid absolutely, so it takes no place among the tiles.
 */
const useStyles = makeStyles((c) => ({
  grid: { minHeight: 166, paddingVertical: 8, flexDirection: 'row', flexWrap: 'wrap' },
  card: { borderRadius: 8, backgroundColor: c.card },
  /** Shows beside the round corners. */
  head: { position: 'absolute', top: 0, left: 0, right: 0, height: 12, backgroundColor: c.ink },
  ground: { ...StyleSheet.absoluteFill, borderTopLeftRadius: 12, borderTopRightRadius: 12, overflow: 'hidden' },
}));
