/*
 * Shows the messages held in the store's `messageCenter` slice as group tabs, kind tabs and a
 * paged list. `useCenterLoad` makes the first load, and its outcome decides whether the slice may
 * be shown yet; afterwards tabs, scrolling and pulling dispatch requests to the model, and the
 * results come back through the same slice. While the screen is open, its `load` is also
 * registered there as the callback for the application becoming active, and the former callback
 * returns when it closes.
 */
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { emptyMessage, icon_clean_black } from '#/components/images/icons';
import { CardList } from '#/components/list/CardList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { isChinese, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { isNewHomeEnabled } from '#/shell/edition';
import { ListLoadingStateEnum } from '#/shell/enums';
import { isHome, MY_ROUTE } from '#/shell/footerMenu';
import { Global } from '#/shell/Global';
import { openHome } from '#/shell/openHome';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { setMessageCenterPV } from '#/shell/tracks/staff';
import { useBackKey } from '#/shell/useBackKey';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSteady } from '#/shell/useSteady';
import { countText } from '../countText';
import { MessageCard } from '../list/MessageCard';
import { openMessage } from '../list/openMessage';
import { PUSH_TARGET } from '../messageEnums';
import type { Message } from '../messageRecords';
import { GroupTabs, KindTabs } from './tabs';
import { useCenterLoad } from './useCenterLoad';

/**
 * The value is only compared with the one before, so anything that differs will do.
 */
interface Props {
  /** A new value makes it load again. */
  needReloadId?: unknown;
}

const pushTarget = PUSH_TARGET;
const keyOf = ({ id }: Message) => String(id);

/** A notice may have opened this screen in place of the home. */
function leave(): void {
  // With a single route there is nothing to go back to, so the home replaces this screen instead.
  if (Actions.getCurrentRoutes().length > 1) Actions.pop();
  else Actions.resetTo({ routeName: openHome() });
}

/** A notice may also have opened it above something that staff were busy with: the bar's tabs don't lead back there. */
function liesAboveWork(): boolean {
  // `at(-2)` is the route directly below this one, and undefined when this one stands alone. The
  // home and `MY_ROUTE` don't count as work.
  const below = Actions.getCurrentRoutes().at(-2)?.routeName;
  return below !== undefined && below !== MY_ROUTE && !isHome(below);
}

/**
 * With 5 unread the heading ends in "(5)", set off by a space except in Chinese; with none, only
 * the word stands.
 */
function Title({ unreadCount, isTab }: { unreadCount: number; isTab: boolean }) {
  const s = useStyles();
  return (
    <Text role="heading" aria-level={1} numberOfLines={1} style={[s.title, isTab && s.ml12]}>
      {t('message')}
      {unreadCount > 0 && `${isChinese() ? '' : ' '}(${countText(unreadCount)})`}
    </Text>
  );
}

/** All messages of the staff member, by group and kind. */
export default function MessageCenterView({ needReloadId }: Props) {
  const s = useStyles();
  const center = useSelect((state) => state.messageCenter);
  const { selectedFirstLevelCode: firstLevelCode, selectedSecondLevelCode: secondLevelCode, groupPageInfo } = center;
  const [showCleanDialog, setShowCleanDialog] = useState(false);
  const [refreshing, setRefreshing] = useState(false);
  const { outcome, load } = useCenterLoad();
  // Asked once, on the first render: routes opened later above this screen would change what
  // `at(-2)` finds.
  const [hasWayBack] = useState(liesAboveWork);
  // Read during the first render, before the effect below registers this screen's own `load`. Read
  // any later, it would hold that `load`, and closing would leave a closed screen's callback in
  // the store.
  const [before] = useState(() => getStore().getState().messageCenter.onAppActiveCallback);

  // An effect event sees the current `load` without being a dependency, so the effect runs again
  // only for a new `needReloadId`, not for a new function.
  const open = useEffectEvent(() => {
    dispatch({ type: 'messageCenter/updateState', payload: { onAppActiveCallback: load } });
    void load();
  });
  useEffect(() => setMessageCenterPV(), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new value asks for a new load
  useEffect(() => open(), [needReloadId]);
  // A notice may have opened it above another one.
  useRouteClosed(() => dispatch({ type: 'messageCenter/updateState', payload: { onAppActiveCallback: before } }));

  useBackKey(() => {
    leave();
    return true;
  });

  // Pages count from 0, and page 0 carries `refreshFlag`, which tells the model that the list
  // starts anew. Group and kind come from the current render.
  const loadPage = (page: number, size?: number) =>
    dispatch({
      type: 'messageCenter/fetchMessageListByGroup',
      payload: { pushTarget, firstLevelCode, secondLevelCode, page, size, refreshFlag: page === 0 },
    });
  // Without a chosen group there is no list to ask for, so the groups themselves are loaded again.
  // Otherwise only the first page of the open list is fetched, and the spinner lasts until it has
  // come.
  const refresh = useSteady(async () => {
    if (!firstLevelCode) return load();
    setRefreshing(true);
    await loadPage(0);
    setRefreshing(false);
  });
  const loadMore = () => {
    // With `totalPage` 3 the pages are 0, 1 and 2: at page 1 the next is 2 and loads, at page 2 it
    // would be 3 and nothing is asked. The size from the model goes along, so that the next page
    // is cut like those before it.
    const next = groupPageInfo.page + 1;
    if (next < groupPageInfo.totalPage) void loadPage(next, groupPageInfo.size);
  };
  /** Shows what has been read, and keeps the place: as much as is there comes as one page. */
  const renew = useSteady(() => {
    // On page 2 with a size of 20, this asks for page 0 with a size of 60, so the rows already
    // scrolled past stay in the list.
    const { page, size } = groupPageInfo;
    void (firstLevelCode ? loadPage(0, (page + 1) * size) : load());
  });
  // The dialog closes at once. The load waits for the report, so that the new counts already take
  // it into account.
  const cleanUnreadMessage = async () => {
    setShowCleanDialog(false);
    await dispatch({ type: 'messageCenter/reportRead' });
    void load();
  };
  // Keeps its identity as long as `renew` does, so rows needn't be drawn again just because the
  // screen was.
  const renderMessage = useCallback(
    (message: Message) => (
      <MessageCard message={message} onOpen={(one) => void openMessage(one, 'messageCenter', renew)} />
    ),
    [renew],
  );

  // True under the old home, or for a user who has only CPOS. The screen then keeps the bottom bar
  // and hides the back arrow, unless it was opened above work.
  const isTab = !isNewHomeEnabled() || Boolean(Global.isCposOnlyUser);
  // When no group matches the chosen code, `kinds` is empty and the row of kinds stays away, as it
  // does for a single kind.
  const group = center.groupSummaryList.find(({ groupCode }) => groupCode === firstLevelCode);
  const kinds = group?.messageSettingItems ?? [];
  // Until the first answer, the model may still hold what was there for another store.
  const isKnown = outcome === 'done';
  // Before the first load is done, the list gets no rows and shows an error if that load failed,
  // or loading otherwise. Pulling down then runs the whole `load` instead of fetching a page.
  const { loading, error } = ListLoadingStateEnum;
  return (
    <PageContainer
      titlePosition="left"
      titleView={<Title unreadCount={center.unreadMessageCountAll} isTab={isTab} />}
      hideLeftIcon={isTab && !hasWayBack}
      leftFunc={leave}
      rightCon={
        <>
          {Boolean(center.displayDayStr) && <Text style={s.days}>{center.displayDayStr}</Text>}
          <BarButton icon={icon_clean_black} label={t('clearUnread')} onPress={() => setShowCleanDialog(true)} />
        </>
      }
      hasBottomTabBar={isTab}
      style={s.bgColorGray}
    >
      {isKnown && center.groupSummaryList.length > 0 && (
        <GroupTabs
          groups={center.groupSummaryList}
          chosen={firstLevelCode}
          onChoose={(code) =>
            void dispatch({ type: 'messageCenter/switchFirstLevel', payload: { pushTarget, firstLevelCode: code } })
          }
        />
      )}
      {isKnown && kinds.length > 1 && (
        <KindTabs
          key={firstLevelCode}
          kinds={kinds}
          chosen={secondLevelCode}
          onChoose={(code) =>
            void dispatch({
              type: 'messageCenter/switchSecondLevel',
              payload: { pushTarget, firstLevelCode, secondLevelCode: code },
            })
          }
        />
      )}
      <View style={s.flex1}>
        <CardList
          key={`${firstLevelCode} ${secondLevelCode}`}
          data={isKnown ? center.messageListByGroup : []}
          keyExtractor={keyOf}
          renderItem={renderMessage}
          loadingState={isKnown ? center.groupListLoadingState : outcome === 'failed' ? error : loading}
          onLoadMore={loadMore}
          onRefresh={isKnown ? refresh : load}
          refreshing={refreshing}
          empty={<ListEmptyImage type={emptyMessage} text={t('noMessage')} />}
        />
      </View>
      <KivDialog
        show={showCleanDialog}
        titleText={t('tips')}
        contentText={t('confirmClearAllUnread')}
        onClose={() => setShowCleanDialog(false)}
        onConfirm={cleanUnreadMessage}
      />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  title: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  days: { fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
