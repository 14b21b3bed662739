/*
 * Draws up to eight favourites and an add tile as large squares, and below them the menu groups,
 * four to a row. The squares' size and the window's width give one gap, which then serves as row
 * spacing, as margin of the error and as margin of the groups, so that their edges line up. The
 * favourites come from the store, the sections from the parent.
 */
import Plus from 'lucide-react-native/icons/plus';
import { Text, useWindowDimensions, View } from 'react-native';
import { GridView } from '#/components/list/GridView';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { MenuError } from '../MenuSection';
import { addTile } from './addTile';
import { MenuGroups, type ModeProps } from './MenuGroups';
import { MenuSquare, SquarePlaceholder } from './MenuSquare';

/**
 * Eight and the add tile fill three rows of three, the number of rows that the minimum height
 * below counts on.
 */
const MOST_TOOLS = 8;
const SIDE = 114;

/** For those who know their way: the first favourites large, everything else below. */
export function ExpertMode({ sections, onPress, onReload }: ModeProps) {
  const s = useStyles();
  const { width } = useWindowDimensions();
  const { usualPower, usualPowerLoaded, usualPowerKnown } = useSelect((state) => state.PowerInfo);
  const square = { width: px2dp(SIDE), height: px2dp(SIDE), alignSelf: 'center' } as const;
  /** An eighth of the room that three squares leave; two of them lie between any two squares. */
  const inset = (width - 3 * square.width) / 8;
  // If the window is 390 wide and a square 114, the squares leave 48: the inset is 6 and the gap
  // 12. Three squares and four gaps, two between them and one at each edge, then make 390 again.
  const gap = 2 * inset;
  const add = addTile(t('addFrequent'), { icon: Plus });
  // While this holds, the add tile is repeated nine times as mere data, and each entry is drawn as
  // a grey square.
  const isWaiting = !usualPowerLoaded && usualPower.length === 0;
  // The minimum height applies only until the favourites are known; after that a short list takes
  // no more room than it needs. In the example of 114 and 12 it is 3 * 126 = 378.
  return (
    <>
      <Text role="heading" aria-level={2} style={s.title}>
        {t('frequentTools')}
      </Text>
      <View style={s.bar} />
      {/* What failed to load is as high as what was awaited; the grid by itself would fill it. */}
      <View style={!usualPowerKnown && { minHeight: 3 * (square.height + gap) }}>
        <View>
          {usualPowerLoaded && !usualPowerKnown && (
            <MenuError title={t('frequent')} style={[s.error, { marginHorizontal: gap }]} onReload={onReload} />
          )}
          <GridView
            data={
              isWaiting ? Array.from({ length: MOST_TOOLS + 1 }, () => add) : [...usualPower.slice(0, MOST_TOOLS), add]
            }
            column={3}
            lineSpace={gap}
            style={{ paddingHorizontal: inset }}
            renderItem={(menu) =>
              'id' in menu &&
              (isWaiting ? (
                <SquarePlaceholder style={square} />
              ) : (
                <MenuSquare menu={menu} style={square} onPress={onPress} />
              ))
            }
          />
        </View>
      </View>
      <MenuGroups
        sections={sections}
        grid={{ column: 4, itemStyle: s.menu, iconStyle: s.img48, textStyle: s.name }}
        style={{ marginTop: 0, marginHorizontal: gap }}
        onPress={onPress}
      />
    </>
  );
}

const useStyles = makeStyles((c) => ({
  title: { marginTop: 8, fontSize: 18, lineHeight: 26, fontWeight: '500', textAlign: 'center', color: c.text },
  bar: {
    width: 36,
    height: 4,
    marginTop: 8,
    marginBottom: 12,
    alignSelf: 'center',
    borderRadius: 3,
    backgroundColor: c.action,
  },
  error: { marginBottom: 12, borderRadius: 12 },
  menu: { paddingVertical: 12 },
  name: { fontSize: 14, lineHeight: 20 },
}));
