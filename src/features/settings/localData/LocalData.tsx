/*
 * Lays out the landscape page on which a store's content is downloaded or cleared, with one tab
 * for each. `useLocalData` supplies the tab, the groups, the total and the handlers; pressing a
 * tab goes back to it through `pressTab`, and both cards below are drawn from its result. The
 * container's navigation bar is hidden, so the page draws its own bar with the way back and the
 * tabs.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { PageContainerLandscape } from '#/components/page/PageContainerLandscape';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { LOCAL_DATA_TITLE_ARRAY } from './categories';
import { SelectionCard } from './SelectionCard';
import { SpaceCard } from './SpaceCard';
import { useLocalData } from './useLocalData';

/**
 * Shared with `PersonalCenterLandscape`, which hands its own `storeId` on when it opens this page.
 */
export interface LocalDataProps {
  storeId?: string | number;
}

/** Downloads the store's content ahead of time, and frees its space again. */
export default function LocalData({ storeId }: LocalDataProps) {
  const s = useStyles();
  const { onAction } = useColors();
  // Called once here and handed down, so that the space shown and the kinds offered belong to the
  // same tab. `SelectionCard` takes its props type from this hook, so a change to the result shows
  // up there.
  const data = useLocalData(storeId);
  return (
    <PageContainerLandscape hideNavigationBar>
      <View style={s.bar}>
        <KivTouchableOpacity
          role="button"
          aria-label={t('back')}
          style={s.back}
          onPress={() => Actions.popTo('PersonalCenterLandscape')}
        >
          <Picture source={ChevronLeft} size={28} color={onAction} />
        </KivTouchableOpacity>
        <View role="tablist" style={s.tabs}>
          {LOCAL_DATA_TITLE_ARRAY().map(({ title, key }) => {
            const isCurrent = key === data.currentTab;
            return (
              <KivTouchableOpacity
                key={key}
                role="tab"
                aria-selected={isCurrent}
                style={[s.tab, isCurrent && s.currentTab]}
                onPress={() => data.pressTab(key)}
              >
                <Text style={[s.fontWhite20, isCurrent && s.fontMedium]}>{title}</Text>
              </KivTouchableOpacity>
            );
          })}
        </View>
      </View>
      <ScrollView contentContainerStyle={s.cards}>
        <SpaceCard tab={data.currentTab} groups={data.groups} total={data.total} />
        <SelectionCard data={data} />
      </ScrollView>
    </PageContainerLandscape>
  );
}

/**
 * Every tab carries the 3 wide bottom border, transparent unless it is current. `currentTab`
 * changes only its colour, so the titles don't move when the tab changes.
 */
const useStyles = makeStyles((c) => ({
  bar: { height: 96, paddingHorizontal: 32, flexDirection: 'row', alignItems: 'center', gap: 24 },
  back: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  tabs: { flexDirection: 'row', gap: 32 },
  tab: { height: 48, justifyContent: 'center', borderBottomWidth: 3, borderBottomColor: 'transparent' },
  currentTab: { borderBottomColor: c.mark },
  cards: { paddingHorizontal: 32, paddingBottom: 32, gap: 16 },
}));
