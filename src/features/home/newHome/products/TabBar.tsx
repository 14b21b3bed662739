/*
 * Draws tabs in a row that scrolls sideways when they don't fit. The parent owns the active tab,
 * and a press only reports the pressed key. The active tab's position is found once per render and
 * settles both which tab is raised and where the lines go.
 */
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { newHomeProductListTabChecked } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';

/**
 * K ties the three together, so onChange hands back the same type of key that the tabs carry.
 */
interface Props<K> {
  tabs: ReadonlyArray<{ key: K; label: string }>;
  activeTab: K;
  onChange: (key: K) => void;
}

/** Tabs in a row, the active one raised. Thin lines part the others. */
export function TabBar<K extends string | number>({ tabs, activeTab, onChange }: Props<K>) {
  const s = useStyles();
  // Gives -1 when no tab has the active key: none is raised then, and every gap keeps its line.
  const active = tabs.findIndex(({ key }) => key === activeTab);
  // A line belongs to the tab on its left. Of four tabs with position 2 active, 0 keeps its line,
  // 1 and 2 lose theirs because they touch the active tab, and 3 has no neighbour on its right.
  const isParted = (place: number) => place !== active && place !== active - 1 && place < tabs.length - 1;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      <View role="tablist" style={s.bar}>
        {tabs.map(({ key, label }, place) => (
          <View key={key} style={s.place}>
            <KivTouchableOpacity
              role="tab"
              aria-selected={place === active}
              timeOut={200}
              hitSlop={{ top: 4, bottom: 4, left: 0, right: 0 }}
              style={[s.tab, place === active && s.active]}
              onPress={() => onChange(key)}
            >
              <Text style={[s.label, place === active && s.activeLabel]}>{label}</Text>
              {place === active && (
                <View style={s.corner}>
                  <Picture source={newHomeProductListTabChecked} size={10} />
                </View>
              )}
            </KivTouchableOpacity>
            {isParted(place) && <View testID="divider" style={s.divider} />}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * The tab's 36 and the hitSlop of 4 above and below fill the bar's 44. The hidden overflow lets
 * the tab's round corner cut the mark that lies in it.
 */
const useStyles = makeStyles((c) => ({
  bar: { height: 44, flexDirection: 'row', alignItems: 'center' },
  place: { flexDirection: 'row', alignItems: 'center' },
  tab: { height: 36, paddingHorizontal: 12, justifyContent: 'center', borderRadius: 4, overflow: 'hidden' },
  active: { backgroundColor: c.card },
  label: { fontSize: 16, lineHeight: 24, color: c.text2 },
  activeLabel: { fontWeight: '600', color: c.text },
  corner: { position: 'absolute', right: 0, bottom: 0 },
  divider: { width: 1, height: 14, backgroundColor: c.outline },
}));
