/*
 * Draws a favourite as a square with picture and name, and a placeholder of the same size for one
 * still being loaded. Both take their height from one shared style, so a row doesn't change its
 * height when the real tiles replace the placeholders.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { menuPictureOf } from '../newHome/menus/MenuTile';
import { isAddTile } from './addTile';

interface Props {
  menu: MenuItem;
  style?: StyleProp<ViewStyle>;
  onPress: (menu: MenuItem) => void;
}

/** A favourite as a white square, its icon pale when it is no longer granted. */
export function MenuSquare({ menu, style, onPress }: Props) {
  const s = useStyles();
  // Only an explicit false makes the icon pale; a menu without `hasAuth` looks granted. A pale one
  // can still be pressed, so `onPress` has to deal with it.
  return (
    <KivTouchableOpacity style={[s.square, style]} onPress={() => onPress(menu)}>
      <View style={menu.hasAuth === false && s.lost}>
        <Picture source={menuPictureOf(menu)} size={48} />
      </View>
      <Text numberOfLines={2} style={[s.name, isAddTile(menu) && s.more]}>
        {getLocalizedDisplayName(menu.powerName, menu.moduleNameKey)}
      </Text>
    </KivTouchableOpacity>
  );
}

/** Keeps the place of a favourite that is on its way. */
export function SquarePlaceholder({ style }: Pick<Props, 'style'>) {
  const s = useStyles();
  return (
    <View aria-busy style={[s.square, style]}>
      <PlaceholderBlock style={s.img48} />
      <PlaceholderBlock style={s.nameBlock} />
    </View>
  );
}

/**
 * The height is fixed for the longest case: a picture of 48, a gap of 8 and two lines of 24 make
 * 104, which fits into 114.
 */
const useStyles = makeStyles((c) => ({
  square: {
    height: 114,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 4,
    borderRadius: 12,
    backgroundColor: c.card,
  },
  lost: { opacity: 0.4 },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '500', textAlign: 'center', color: c.text },
  more: { color: c.text2 },
  nameBlock: { width: 64, height: 16, marginVertical: 2 },
}));
