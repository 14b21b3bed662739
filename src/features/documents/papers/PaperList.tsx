/*
 * Lists filed papers page by page, with a search box, a tab for each state and a button to add
 * one. The caller brings what differs between kinds of paper: the loader, the states, the titles
 * and the approval route. Tabs and search box each hand only their own part of the search, status
 * or word, to the one list held by `useRecords`. A changed `needReloadId` goes back to the first
 * tab.
 */
import Plus from 'lucide-react-native/icons/plus';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { FootButton } from '#/components/button/FootButton';
import { emptyIcon1 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import type { PageAnswer } from '#/components/list/recordPages';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { TabBar } from '#/components/page/TabBar';
import { makeStyles } from '#/components/styles';
import { type ApprovalTarget, toMobileApprovalDetail } from '#/features/miniapp/toMobileApprovalDetail';
import { type MessageKey, t } from '#/i18n/i18n';
import { TabsContext } from '#/kit/ScrollTabBar';
import { useReturn } from '#/shell/useReturn';
import { PaperCard } from './PaperCard';
import type { PaperState } from './paperStates';

/** What all papers have. */
interface PaperRow {
  formNum: string;
  createTime?: string;
  status?: number;
  statusName?: string;
  approveProcessId?: string;
  approveProcessKey?: string;
}

export interface PaperSearch {
  /** A part of the number that the list is searched by. */
  word: string;
  /** Empty for all. */
  status: number | '';
}

/**
 * Rows asked for in one page. `getApplyList` sends it as the page size.
 */
export const PAPERS = 20;

/** Functions and `states` stay the same between renders. */
interface Props<R> {
  load: (search: PaperSearch, page: number) => Promise<PageAnswer<R>>;
  searchPlaceholder: string;
  /**
   * Their order is the order of the tabs, which follow the one for all.
   */
  states: ReadonlyArray<readonly [status: number, state: PaperState]>;
  titleOf: (paper: R) => string;
  /** The screen that stands for its approval. */
  approvalRoute: string;
  emptyText: string;
  addText: string;
  onAdd: () => void;
  /** With what opens its approval: only a row names that. */
  onOpen: (formNum: string, approval: ApprovalTarget) => void;
  /** A new value shows the first tab anew. */
  needReloadId?: number;
}

/**
 * A `Record` over `PaperState`, so a state added there doesn't compile until it has a label here.
 */
const tabs: Readonly<Record<PaperState, MessageKey>> = {
  pending: 'pendingApprovalSimple',
  completed: 'completed',
  rejected: 'rejectedApproval',
  voided: 'voided',
};
const keyOf = ({ formNum }: PaperRow) => formNum;

/** The papers that staff have filed, by state and number. */
export function PaperList<R extends PaperRow>(props: Props<R>) {
  const { load, searchPlaceholder, states, titleOf, approvalRoute, onOpen, needReloadId } = props;
  const s = useStyles();
  const [selectPage, setSelectPage] = useState(0);
  const list = useRecords<R, PaperSearch>({ load, first: { word: '', status: '' }, keyOf });
  const search = useListSearch(list, (word) => ({ word }));

  // Tab 0 is for all, so tab `page` belongs to `states[page - 1]`. With the education states, tab
  // 2 reads index 1 and asks for status 20, while tab 0 reads index -1, finds nothing and asks
  // without a status.
  function show(page: number): void {
    setSelectPage(page);
    void list.ask({ status: states[page - 1]?.[0] ?? '' });
  }
  // An effect event, so the effect below calls the latest `show` without having to run again
  // whenever that function is made anew.
  const showAll = useEffectEvent(() => show(0));
  const shown = useRef(needReloadId);
  // `shown` starts with the value of the first render, so opening the page doesn't count as a
  // change. `toApplyList` passes the current time, which differs from one return to the next.
  useEffect(() => {
    if (shown.current !== needReloadId) showAll();
    shown.current = needReloadId;
  }, [needReloadId]);
  useReturn(list.renew);
  // Stays the same function while these four props do, which is why `Props` wants them stable: one
  // written inline by the caller would give the rows a new `renderRecord` on every render.
  const renderPaper = useCallback(
    (paper: R) => {
      // Renamed to the fields of `ApprovalTarget`. The card's button and `onOpen` get the same
      // target, since the details page can't find these ids by itself.
      const { approveProcessId: instanceId, approveProcessKey: flowKey } = paper;
      const approval = { instanceId, flowKey, routeName: approvalRoute };
      return (
        <PaperCard
          title={titleOf(paper)}
          createTime={paper.createTime}
          state={states.find(([status]) => status === paper.status)?.[1]}
          stateName={paper.statusName}
          onOpen={() => onOpen(paper.formNum, approval)}
          onViewProcess={() => toMobileApprovalDetail(approval)}
        />
      );
    },
    [titleOf, states, onOpen, approvalRoute],
  );
  // The label for all stands first; `show` relies on that when it takes one off the tab's index.
  const labels = [t('all'), ...states.map(([, state]) => t(tabs[state]))];
  // Pressing the tab that is already open asks for nothing.
  return (
    <PageContainer {...search.box} searchPlaceholder={searchPlaceholder} navigationBarStyle={s.bar} style={s.page}>
      <TabsContext.Provider
        value={{ labels, current: selectPage, goToPage: (page) => page !== selectPage && show(page) }}
      >
        <TabBar />
      </TabsContext.Provider>
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderPaper}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon1, text: props.emptyText }}
        endText="showAllItems"
      />
      <FootButton icon={Plus} title={props.addText} onPress={props.onAdd} />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
