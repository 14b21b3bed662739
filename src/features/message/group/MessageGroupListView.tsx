/*
 * Lists the messages of the selected group under three tabs: all, unread and read. The list,
 * filter, search request and page count live in the messageCenter model; this page dispatches
 * changes and draws what comes back. Opening it resets the filter and loads page 0, a tab change
 * does the same with another filter, and the end of the list asks for the next page. While open,
 * it also replaces the model's callback for the app's return to the foreground.
 */
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { emptyMessage } from '#/components/images/icons';
import { CardList } from '#/components/list/CardList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ScrollTabBar, TabsContext } from '#/kit/ScrollTabBar';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSteady } from '#/shell/useSteady';
import { openMessage } from '../list/openMessage';
import type { Message } from '../messageRecords';
import { GroupMessageCard } from './GroupMessageCard';

/**
 * Reads the search request from the store at the time of the call and replaces just its page.
 * Pages count from 0, and page 0 is sent as a refresh.
 */
const loadPage = (page: number) => {
  const { searchRequest } = getStore().getState().messageCenter;
  return dispatch({
    type: 'messageCenter/queryMessageList',
    searchRequest: { ...searchRequest, page },
    refreshFlag: page === 0,
  });
};

const keyOf = ({ id }: Message) => String(id);

/** Shows all, the unread or the read messages. */
async function showOnly(readStatusFilter: number): Promise<void> {
  // The filter must be in the model before the load, since the request sent by loadPage doesn't
  // carry it. Emptying the list keeps messages of the former tab from standing under the new one.
  dispatch({ type: 'messageCenter/updateState', payload: { readStatusFilter, messageList: [] } });
  await loadPage(0);
}

async function openFromList(message: Message, refresh: () => void): Promise<void> {
  // Comes first, because the detail page takes its message from selectedMessage when it opens.
  dispatch({ type: 'messageCenter/updateState', payload: { selectedMessage: message } });
  await openMessage(message, 'groupList', refresh);
}

/** After a while in the background the list loads again; whoever has read far into it is asked first. */
function useReturn(): { isAsking: boolean; answer: (reloads: boolean) => void } {
  const [isAsking, setAsking] = useState(false);
  // Read during the first render, before the effect below puts this page's own callback in its
  // place; later it would be too late to restore the former one.
  const [before] = useState(() => getStore().getState().messageCenter.onAppActiveCallback);
  const start = useEffectEvent(() => {
    // Pages count from 0, so the question comes once page 2, the third, has been reached. On pages
    // 0 and 1 the list reloads without asking.
    const onAppActiveCallback = () => {
      if (getStore().getState().messageCenter.searchRequest.page > 1) setAsking(true);
      else void loadPage(0);
    };
    // Also resets the filter, which the model may still hold from an earlier visit.
    dispatch({ type: 'messageCenter/updateState', payload: { onAppActiveCallback } });
    void showOnly(0);
  });
  useEffect(() => start(), []);
  // The message center below has one of its own.
  useRouteClosed(() => dispatch({ type: 'messageCenter/updateState', payload: { onAppActiveCallback: before } }));
  // Closes the dialog in either case; declining leaves the list as it is.
  const answer = (reloads: boolean) => {
    setAsking(false);
    if (reloads) void loadPage(0);
  };
  return { isAsking, answer };
}

/** The messages of one group or of one kind. */
export default function MessageGroupListView() {
  const s = useStyles();
  const colors = useColors();
  const center = useSelect((state) => state.messageCenter);
  const { readStatusFilter, selectedGroupCode: groupCode, selectedGroupName: groupName } = center;
  const [refreshing, setRefreshing] = useState(false);
  const { isAsking, answer } = useReturn();

  const refresh = useSteady(async () => {
    setRefreshing(true);
    await loadPage(0);
    setRefreshing(false);
  });
  const loadMore = () => {
    // The last page is totalPage - 1. With a totalPage of 3, page 1 leads to page 2, while on page
    // 2 the next would be 3 and nothing is asked for.
    const next = center.searchRequest.page + 1;
    if (next < center.totalPage) void loadPage(next);
  };
  // Marks appear under the "all" tab alone, since under the other two the messages share one read
  // status.
  const renderMessage = useCallback(
    (message: Message) => (
      <GroupMessageCard
        message={message}
        groupCode={groupCode}
        hasMarks={readStatusFilter === 0}
        onOpen={(one) => void openFromList(one, refresh)}
      />
    ),
    [groupCode, readStatusFilter, refresh],
  );
  // The position of a label is its readStatusFilter: 0 all, 1 unread, 2 read. Reordering the
  // labels would change what is asked for.
  const tabs = {
    labels: [t('all'), t('unread'), t('read')],
    current: readStatusFilter,
    // Pressing the current tab does nothing; otherwise it would empty the list and load it anew.
    goToPage: (tab: number) => {
      if (tab !== readStatusFilter) void showOnly(tab);
    },
  };
  // The list is keyed by the filter, so a tab change mounts a new one that keeps no scroll
  // position of the former.
  return (
    <PageContainer title={groupName || t('message')} style={s.bgColorGray}>
      <TabsContext value={tabs}>
        <ScrollTabBar
          style={s.tabs}
          tabsContainerStyle={s.tabRow}
          tabStyle={s.flex1}
          activeTextColor={colors.text}
          inactiveTextColor={colors.text2}
        />
      </TabsContext>
      <View style={s.flex1}>
        <CardList
          key={readStatusFilter}
          data={center.messageList}
          keyExtractor={keyOf}
          renderItem={renderMessage}
          loadingState={center.loadingState}
          onLoadMore={loadMore}
          onRefresh={refresh}
          refreshing={refreshing}
          empty={<ListEmptyImage type={emptyMessage} text={t('youHaveNot') + groupName + t('messageTilde')} />}
        />
      </View>
      <KivDialog
        show={isAsking}
        titleText={t('tips')}
        contentText={t('reloadMessages')}
        confirmText={t('reload')}
        onClose={() => answer(false)}
        onConfirm={() => answer(true)}
      />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  tabs: { backgroundColor: c.card },
  tabRow: { maxWidth: 560, marginHorizontal: 'auto' },
}));
