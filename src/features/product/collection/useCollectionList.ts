import { useRef, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { useOwnRows } from '#/components/list/useOwnRows';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { all } from './collectionConstants';
import type { CollectionGroup } from './productCollectService';

type Id = CollectionGroup['id'];

const collection = () => getStore().getState().ProductCollection;

/** What the page of collected products asks for: a tab, a word, and one page after another. */
export function useCollectionList() {
  const [selectedTab, setSelectedTab] = useState<Id>(all);
  /** As it is typed; it counts once it has been sent. */
  const [word, setWord] = useState('');
  /** Another tab's rows are on their way. */
  const [isReplacing, setReplacing] = useState(false);
  const newest = useRef<object>(undefined);
  const sentWord = useRef('');

  /** Begins again from the first page. */
  const queryAnew = async (tab: Id, skuSearchParam: string, size = 10) => {
    // A page that was opened from here may close after this one.
    if (!areOwn()) return;
    const searchRequest = { page: 1, size, groupIdList: tab === all ? [] : [tab], skuSearchParam };
    newest.current = searchRequest;
    sentWord.current = skuSearchParam;
    await dispatch({ type: 'ProductCollection/queryCollectProduct', searchRequest, refreshFlag: true });
    if (newest.current === searchRequest) setReplacing(false);
  };
  const onRefresh = useSteady((skuSearchParam: string = word) => {
    if (!areOwn()) return;
    dispatch({ type: 'ProductCollection/setRefreshing', refreshing: true });
    void queryAnew(selectedTab, skuSearchParam);
  });
  /** Shows what has changed on another page, and keeps the place: as much as is there comes as one page. */
  const renew = useSteady(() => {
    const { page, size } = collection().searchRequest;
    void queryAnew(selectedTab, word, word === sentWord.current ? page * size : undefined);
  });
  const changeTab = useSteady((tab: Id) => {
    setSelectedTab(tab);
    setReplacing(true);
    void queryAnew(tab, word);
  });

  /** A group that is gone takes its tab along. */
  const queryGroupList = useSteady(() =>
    dispatch({
      type: 'ProductCollection/queryCollectProductGroup',
      callBack(groups) {
        if (selectedTab !== all && !groups.some(({ id }) => id === selectedTab)) changeTab(all);
      },
    }),
  );

  const areOwn = useOwnRows('ProductCollection', {
    begin() {
      dispatch({ type: 'ProductCollection/setListInit' });
      void queryAnew(selectedTab, word);
      void KivLoading.during(queryGroupList);
    },
    end() {
      // The groups may still be on their way, and the page below has nothing to wait for.
      KivLoading.hide();
      dispatch({ type: 'ProductCollection/setListInit' });
    },
  });

  return {
    selectedTab,
    changeTab,
    word,
    setWord,
    /** Whether the word has been looked for already. */
    isSent: (text: string) => text === sentWord.current,
    isReplacing,
    onRefresh,
    renew,
    queryGroupList,
    onEndReached() {
      const { searchRequest, totalPages, loadingState } = collection();
      if (loadingState === ListLoadingStateEnum.loading || loadingState === ListLoadingStateEnum.complete) return;
      const page = searchRequest.page + 1;
      if (page > totalPages) {
        dispatch({ type: 'ProductCollection/setLoadingState', loadingState: ListLoadingStateEnum.complete });
        return;
      }
      void dispatch({ type: 'ProductCollection/queryCollectProduct', searchRequest: { ...searchRequest, page } });
    },
    /** Back from the page of the groups, whose list is up to date. */
    returnFromGroups() {
      const isThere = collection().groupList.some(({ id }) => id === selectedTab);
      changeTab(isThere ? selectedTab : all);
    },
  };
}
