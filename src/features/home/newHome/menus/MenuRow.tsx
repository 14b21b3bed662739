/*
 * Draws one menu as a row with its icon and localized name, and leaves room before the icon and
 * behind the name for what the calling screen wants there, such as a remove button. The picture is
 * chosen by the same function as for the tiles, so a menu looks alike in both.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { menuPictureOf } from './MenuTile';

interface Props {
  menu: MenuItem;
  /** What stands before and behind it. */
  left?: ReactNode;
  right?: ReactNode;
}

/** A menu as a row of the screens that edit the favourites. */
export function MenuRow({ menu, left, right }: Props) {
  const s = useStyles();
  return (
    <View style={s.row}>
      {left}
      <Picture source={menuPictureOf(menu)} size={32} />
      <View style={s.text}>
        <Text numberOfLines={1} style={[s.fontTitle16, s.flex1]}>
          {getLocalizedDisplayName(menu.powerName, menu.moduleNameKey)}
        </Text>
        {right}
      </View>
    </View>
  );
}

/**
 * The dividing line is a border of the text part and not of the row, so it begins to the right of
 * the icon.
 */
const useStyles = makeStyles((c) => ({
  row: { paddingLeft: 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: {
    flex: 1,
    minHeight: 64,
    paddingRight: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
}));
