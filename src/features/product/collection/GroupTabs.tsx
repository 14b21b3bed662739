/*
 * Draws a scrolling bar of tabs, the default one first and then one for each group in the store.
 * The caller holds the selected id and learns of presses through `onPress`, including those on the
 * tab already selected. Groups added to or removed from the store change the bar without a new
 * prop.
 */
import { ScrollView, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { useSelect } from '#/shell/store';
import { tabNameOf } from './choice';
import { defaultGroupTab } from './collectionConstants';
import type { CollectionGroup } from './productCollectService';

interface Props {
  /**
   * The id of a group or of the default tab. If its group has gone, no tab is marked.
   */
  selectedTab: CollectionGroup['id'];
  onPress: (tab: CollectionGroup['id']) => void;
}

/** All products, and each group. */
export function GroupTabs({ selectedTab, onPress }: Props) {
  const s = useStyles();
  const groupList = useSelect((state) => state.ProductCollection.groupList);
  return (
    <View style={s.bar}>
      <ScrollView horizontal role="tablist" showsHorizontalScrollIndicator={false} contentContainerStyle={s.tabs}>
        {[defaultGroupTab(), ...groupList].map(({ id, groupName }) => {
          // Strict equality: an id of 7 does not match '7'.
          const isSelected = id === selectedTab;
          return (
            <KivButton
              key={id}
              role="tab"
              aria-selected={isSelected}
              aria-label={groupName}
              title={tabNameOf(groupName)}
              timeOut={500}
              hitSlop={6}
              contentContainerStyle={[s.tab, isSelected && s.selected]}
              textStyle={[s.word, isSelected && s.selectedWord]}
              onPress={() => onPress(id)}
            />
          );
        })}
      </ScrollView>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 1, borderBottomColor: c.line, backgroundColor: c.card },
  tabs: { height: 52, paddingHorizontal: 12, alignItems: 'center', gap: 8 },
  tab: { height: 32, paddingHorizontal: 12, borderRadius: 4, backgroundColor: c.field },
  selected: { backgroundColor: c.chosen },
  word: { fontSize: 14, lineHeight: 20, color: c.text },
  selectedWord: { fontWeight: '500', color: c.onChosen },
}));
