/*
 * Lists menus group by group on one card, each group with a heading and a grid, and a line between
 * neighbours. It also declares the props that the terminal home hands to whichever of its two
 * modes is showing.
 */
import type { ComponentProps } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { GridView } from '#/components/list/GridView';
import { makeStyles, useColors } from '#/components/styles';
import { SpliteLine } from '#/components/text/dividers';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import type { Section } from '../menuSections';

export interface ModeProps {
  sections: readonly Section[];
  onPress: (menu: MenuItem) => void;
  /** Loads the favourites again. */
  onReload: () => Promise<unknown>;
}

interface Props extends Pick<ModeProps, 'sections' | 'onPress'> {
  /** How the grids are drawn when not with five menus to a row. */
  grid?: Pick<ComponentProps<typeof GridView>, 'column' | 'itemStyle' | 'iconStyle' | 'textStyle'>;
  style?: StyleProp<ViewStyle>;
}

/** All menus by group, on one card. */
export function MenuGroups({ sections, grid, style, onPress }: Props) {
  const s = useStyles();
  const colors = useColors();
  // The order of the grid's props matters: whatever `grid` brings replaces the five columns and
  // the item style instead of being merged with them, while the data and the press handler come
  // after it and can't be replaced. The dividing line belongs to the lower group, so none stands
  // above the first.
  return (
    <View style={[s.card, style]}>
      {sections.map(({ key, title, menus }, place) => (
        <View key={key}>
          {place > 0 && <SpliteLine lineHeight={1} color={colors.line} contentStyle={s.line} />}
          <Text role="heading" aria-level={2} style={s.title}>
            {title}
          </Text>
          <GridView column={5} itemStyle={s.menu} {...grid} data={menus} onPress={onPress} />
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { marginTop: 8, marginBottom: 36, paddingVertical: 4, borderRadius: 12, backgroundColor: c.card },
  line: { marginHorizontal: 12 },
  menu: { paddingVertical: 8 },
  title: { margin: 12, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
}));
