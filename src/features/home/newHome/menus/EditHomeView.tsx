/*
 * Lets the user mark menus as favourites, with a tab for each group of menus. Everything shown
 * derives from one slice of the store; the page itself holds nothing but the id of the chosen tab.
 * A button in a row dispatches an update for its menu, and the changed slice then renders the
 * strip of favourites and the buttons anew. The strip on top leads on to the list of favourites.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { MenuGroup, MenuItem, PowerInfoState } from '#/features/permissions/powerInfoModel';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, useSelect } from '#/shell/store';
import { MenuRow } from './MenuRow';
import { menuPictureOf } from './MenuTile';

/** Adds favourites and removes them, group by group. */
export default function EditHomeView() {
  const s = useStyles();
  const powerInfo = useSelect((state) => state.PowerInfo);
  const { powerInfoList } = powerInfo;
  // Keeps the id and not the group, so the lookup below finds the current version of the group
  // after each change in the store.
  const [chosen, setChosen] = useState(powerInfoList[0]?.id);
  // No group matches when the list is empty, and then the space under the tabs stays empty.
  const group = powerInfoList.find(({ id }) => id === chosen);
  return (
    <PageContainer title={t('addFrequent')} style={s.bgColorWhite}>
      <View style={[s.flex1, s.formWidth]}>
        <Favourites favourites={powerInfo.usualPower} />
        <ScrollView
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          style={s.tabs}
          contentContainerStyle={s.tabRow}
        >
          {powerInfoList.map(({ id, powerName, groupNameKey }) => (
            <KivTouchableOpacity
              key={id}
              role="tab"
              aria-selected={id === chosen}
              isNeedTimeOut={false}
              style={[s.tab, id === chosen && s.chosen]}
              onPress={() => setChosen(id)}
            >
              <Text style={id === chosen ? [s.fontTitle16, s.fontMedium] : s.fontSubtitle16}>
                {getLocalizedDisplayName(powerName, groupNameKey)}
              </Text>
            </KivTouchableOpacity>
          ))}
        </ScrollView>
        <ScrollView style={s.flex1}>{group && <Group group={group} powerInfo={powerInfo} />}</ScrollView>
      </View>
    </PageContainer>
  );
}

/**
 * Places in the strip, the one for the remaining count included.
 */
const MOST_ICONS = 9;

/** How many there are; a press leads to their list. */
function Favourites({ favourites }: { favourites: readonly MenuItem[] }) {
  const s = useStyles();
  const colors = useColors();
  const isMore = favourites.length > MOST_ICONS;
  // When there are too many, the last place goes to the count: 9 favourites show 9 icons, while 12
  // show 8 icons and '+4'.
  const icons = favourites.slice(0, isMore ? MOST_ICONS - 1 : MOST_ICONS);
  return (
    <KivTouchableOpacity style={s.strip} onPress={() => Actions.push({ routeName: 'ManagerFrequently' })}>
      <Text style={s.fontTitle14}>{t('addedCount', [favourites.length])}</Text>
      <View style={s.icons}>
        {icons.map((menu) => (
          <Picture key={menu.id} source={menuPictureOf(menu)} size={16} />
        ))}
        {isMore && <Text style={s.fontSubtitle12}>+{favourites.length - icons.length}</Text>}
      </View>
      <Picture source={ChevronRight} size={16} color={colors.text3} />
    </KivTouchableOpacity>
  );
}

function Group({ group, powerInfo }: { group: MenuGroup; powerInfo: PowerInfoState }) {
  const s = useStyles();
  const { usualPower, usualDeleteShuJu } = powerInfo;
  // These entries come from a list of their own, not from the group's children, and are assigned
  // to the group by their parent id. They stand after the children, so that they can be removed
  // here too.
  const lost = usualDeleteShuJu.filter((menu) => menu.powerParentId === group.id);
  // The two lists are compared differently: a usual favourite's powerId with the id of the menu,
  // an entry of the other list with the menu's powerId. The appended entries thus match themselves
  // and offer 'remove'.
  const isFavourite = (menu: MenuItem) =>
    usualPower.some(({ powerId }) => powerId === menu.id) ||
    usualDeleteShuJu.some(({ powerId }) => powerId === menu.powerId);
  return [...(group.children ?? []), ...lost].map((item) => {
    // The word serves twice, as the message key of the button's title and as the type in the
    // dispatched payload, so it can't be renamed for one use alone.
    const type = isFavourite(item) ? 'remove' : 'add';
    return (
      <MenuRow
        key={item.id}
        menu={item}
        right={
          <KivButton
            kind="second"
            title={t(type)}
            contentContainerStyle={s.button}
            textStyle={s.fontTitle14}
            onPress={() => dispatch({ type: 'PowerInfo/updateUsualPower', payload: { type, item } })}
          />
        }
      />
    );
  });
}

/**
 * Each tab has a transparent bottom border of 2 that the chosen one merely colours, so the text
 * doesn't move when the choice changes.
 */
const useStyles = makeStyles((c) => ({
  strip: {
    height: 48,
    marginHorizontal: 12,
    marginTop: 12,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 8,
    backgroundColor: c.field,
  },
  icons: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  tabs: { flexGrow: 0, marginTop: 12, borderBottomWidth: 1, borderBottomColor: c.line },
  tabRow: { paddingHorizontal: 12, gap: 24 },
  tab: { height: 45, justifyContent: 'center', borderBottomWidth: 2, borderBottomColor: 'transparent' },
  chosen: { borderBottomColor: c.mark },
  button: { height: 32, minWidth: 72 },
}));
