/*
 * Draws the two rows of tabs above the message list, one for groups and one for the kinds within a
 * group. Both hold no choice of their own: the chosen code comes in, is turned into a place for
 * `ScrollTabBar` by way of `TabsContext`, and a pressed place is turned back into a code for
 * `onChoose`. The owner has to pass the new code back in before another tab looks chosen.
 */
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ScrollTabBar, TabsContext } from '#/kit/ScrollTabBar';
import { VexaImage } from '#/kit/VexaImage';
import { countText } from '../countText';
import { defaultGroupIcon } from '../messageEnums';
import type { GroupSummary, MessageSetting } from '../messageRecords';

interface GroupTabsProps {
  groups: readonly GroupSummary[];
  chosen: string;
  /**
   * Also called for the tab that is already chosen.
   */
  onChoose: (groupCode: string) => void;
}

/** The groups of messages, each with the number of unread ones. */
export function GroupTabs({ groups, chosen, onChoose }: GroupTabsProps) {
  const s = useStyles();
  // -1 when no group has the chosen code; then no label is drawn as chosen.
  const current = groups.findIndex(({ groupCode }) => groupCode === chosen);
  const labels = groups.map((group, place) => (
    <GroupLabel key={group.groupCode} group={group} isChosen={place === current} />
  ));
  // Pressed once more, a tab loads again.
  const goToPage = (place: number) => onChoose(groups[place]?.groupCode ?? '');
  return (
    <TabsContext value={{ labels, current, goToPage }}>
      <ScrollTabBar
        style={s.groups}
        tabsContainerStyle={s.groupRow}
        tabStyle={s.group}
        underlineStyle={s.noUnderline}
      />
    </TabsContext>
  );
}

/**
 * The label marks the choice itself, by weight, color and picture, since the row's underline has
 * no height.
 */
function GroupLabel({ group, isChosen }: { group: GroupSummary; isChosen: boolean }) {
  const s = useStyles();
  const colors = useColors();
  // A missing count is taken as 0, and 0 shows no badge.
  const { groupName, unreadMessageCount = 0 } = group;
  // The server may give a picture for each of the two states. If the one needed is missing, the
  // default icon is drawn in `color`; a loaded picture keeps its own colors.
  const uri = isChosen ? group.iconUrlSelected : group.iconUrlUnselected;
  const color = isChosen ? colors.actionText : colors.text2;
  return (
    <View style={s.label}>
      <Text numberOfLines={1} style={isChosen ? s.nameOn : s.name}>
        {groupName}
      </Text>
      <View style={s.icon}>
        {uri ? (
          <VexaImage source={{ uri }} placeholder={defaultGroupIcon} style={s.img24} />
        ) : (
          <Picture source={defaultGroupIcon} color={color} />
        )}
        {unreadMessageCount > 0 && (
          <View style={s.badge}>
            <Text style={s.count}>{countText(unreadMessageCount)}</Text>
          </View>
        )}
      </View>
    </View>
  );
}

interface KindTabsProps {
  kinds: readonly MessageSetting[];
  /** Empty for all. */
  chosen: string;
  onChoose: (messageCode: string) => void;
}

/** The kinds of message in a group, behind a tab for all of them. */
export function KindTabs({ kinds, chosen, onChoose }: KindTabsProps) {
  const s = useStyles();
  const colors = useColors();
  // The tab for all stands first with an empty code, which moves each kind one place on. For kinds
  // A and B, a `chosen` of '' gives place 0 and B gives place 2, and pressing place 2 hands B
  // back. A place outside the row falls back to '', which means all.
  const tabs = [{ messageCode: '', messageName: t('all') }, ...kinds];
  const labels = tabs.map(({ messageName }) => messageName);
  const current = tabs.findIndex(({ messageCode }) => messageCode === chosen);
  return (
    <TabsContext value={{ labels, current, goToPage: (place) => onChoose(tabs[place]?.messageCode ?? '') }}>
      <ScrollTabBar
        style={s.kinds}
        tabsContainerStyle={s.kindRow}
        activeTextColor={colors.actionText}
        inactiveTextColor={colors.text2}
        textStyle={s.kind}
        underlineStyle={s.underline}
      />
    </TabsContext>
  );
}

/**
 * The badge hangs over the corner of the 24-wide icon: it starts 14 from the left and is at least
 * 16 wide, so it reaches 6 past the right edge, and it stands 6 above the top. A longer count
 * widens it to the right. Its radius is half its height, which keeps the ends round; change the
 * two together.
 */
const useStyles = makeStyles((c) => ({
  groups: { height: 76, backgroundColor: c.card },
  groupRow: { justifyContent: 'flex-start', paddingHorizontal: 4 },
  group: { minWidth: 76, paddingHorizontal: 8 },
  noUnderline: { height: 0 },
  /** The name is read first, and stands below the picture. */
  label: { flexDirection: 'column-reverse', alignItems: 'center', gap: 4 },
  icon: { width: 24, height: 24 },
  badge: {
    position: 'absolute',
    top: -6,
    left: 14,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    backgroundColor: c.action,
  },
  count: { fontSize: 11, lineHeight: 16, fontWeight: '600', color: c.onAction },
  name: { fontSize: 14, lineHeight: 20, color: c.text2 },
  nameOn: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: c.text },
  kinds: { height: 44, backgroundColor: c.card, borderTopWidth: 1, borderTopColor: c.line },
  kindRow: { justifyContent: 'flex-start' },
  kind: { fontSize: 14, lineHeight: 20 },
  underline: { width: 24, height: 2, backgroundColor: c.mark },
}));
