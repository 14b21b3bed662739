/*
 * Draws the menu sections one below the other, each with a heading and a grid of tools, and a
 * divider before each but the first. It holds no state of its own: the caller decides through
 * `onPress` what a press does, and through `badgeOf` whether the tiles carry badges. Without
 * `badgeOf` the tiles stay plain, which is how the workbench looks when nobody is editing.
 */
import { Text, View } from 'react-native';
import { GridView } from '#/components/list/GridView';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { SpliteLine } from '#/components/text/dividers';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { t } from '#/i18n/i18n';
import { useMenuSections } from '../menuSections';
import { ToolBadge } from './ToolBadge';

interface Props {
  columns: number;
  /** What a press on a menu does with it, while editing. */
  badgeOf?: (menu: MenuItem) => 'add' | 'remove';
  onPress: (menu: MenuItem) => void;
}

/** Every tool that the staff member has, by group. */
export function AllTools({ columns, badgeOf, onPress }: Props) {
  const s = useStyles();
  const colors = useColors();
  // Menus with a hiddenFlag are left out here, before the grids see them. When no section comes
  // back, the empty picture stands in for the whole list.
  const sections = useMenuSections(({ hiddenFlag }) => !hiddenFlag);
  return (
    <View style={s.card}>
      {sections.map(({ key, title, menus }, place) => (
        <View key={key}>
          {place > 0 && <SpliteLine lineHeight={1} color={colors.line} contentStyle={s.line} />}
          <Text role="heading" aria-level={2} style={s.title}>
            {title}
          </Text>
          <GridView
            column={columns}
            lineSpace={px2dp(16)}
            style={s.tools}
            data={menus}
            extend={(menu) => badgeOf && <ToolBadge type={badgeOf(menu)} />}
            onPress={onPress}
          />
        </View>
      ))}
      {sections.length === 0 && <ListEmptyImage type={ListEmptyImage.ImgType[2]} text={t('homeNoMenus')} />}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { paddingVertical: 16, borderRadius: 12, backgroundColor: c.card },
  line: { marginHorizontal: 16, marginBottom: 24 },
  tools: { marginHorizontal: 16 },
  title: { marginHorizontal: 16, marginBottom: 12, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
}));
