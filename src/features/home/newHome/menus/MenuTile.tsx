/*
 * Draws a menu as a tile for a grid of five in a row, and a placeholder of the same measure for
 * the time before the menus are there. It also chooses the picture of a menu, for tiles and for
 * rows. What a press does is left to the caller, who gets the whole menu back.
 */
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { homeItemDefaultIcon } from '#/components/images/icons';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { MenuName } from '#/components/list/GridView';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { menuIconOf } from '#/features/permissions/menuIcons';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { MenuItem } from '#/features/permissions/powerInfoModel';

/**
 * The menu's own address comes first, then the icon found for the menu, then the default. An empty
 * address counts as none.
 */
export const menuPictureOf = (menu: MenuItem): PictureSource =>
  menu.moduleIcon ? { uri: menu.moduleIcon } : (menuIconOf(menu) ?? homeItemDefaultIcon);

interface Props {
  menu: MenuItem;
  onPress: (menu: MenuItem) => void;
}

/** A menu as a tile: its icon above its name, pale when it is no longer granted. */
export function MenuTile({ menu, onPress }: Props) {
  const s = useStyles();
  // Only an explicit false makes the tile pale; a menu without `hasAuth` looks granted. A pale
  // tile can still be pressed, so `onPress` has to cope with such menus.
  return (
    <KivTouchableOpacity style={[s.tile, menu.hasAuth === false && s.lost]} onPress={() => onPress(menu)}>
      <Picture source={menuPictureOf(menu)} size={32} />
      <MenuName name={getLocalizedDisplayName(menu.powerName, menu.moduleNameKey)} />
    </KivTouchableOpacity>
  );
}

/** Keeps the place of a tile that is on its way. */
export function TilePlaceholder() {
  const s = useStyles();
  return (
    <View style={s.tile}>
      <PlaceholderBlock style={s.icon} />
      <PlaceholderBlock style={s.word} />
    </View>
  );
}

/**
 * The placeholder comes to 8 + 32 + 8 + 18 + 8 = 74, the word taking 12 and twice 3, so the least
 * height of 75 decides. Change these numbers together, or the grid jumps when the tiles arrive.
 */
const useStyles = makeStyles(() => ({
  tile: { width: '20%', minHeight: 75, paddingVertical: 8, alignItems: 'center', gap: 8 },
  lost: { opacity: 0.4 },
  icon: { width: 32, height: 32 },
  word: { width: 40, height: 12, marginVertical: 3 },
}));
