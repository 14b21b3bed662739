/*
 * Puts a searchable list of documents on a page, with tabs for their states and a drawer for the
 * filter. Search box, tabs and drawer each send their own part of the search to `list.ask`, while
 * the chosen tab and the filter are kept here for display. The rows stand inside the follow-up
 * place, which the customer entry on a card relies on.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { FilterButton } from '#/components/filter/FilterButton';
import { emptyIcon1 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { PageContainer } from '#/components/page/PageContainer';
import { TabBar } from '#/components/page/TabBar';
import { makeStyles } from '#/components/styles';
import type { AreaCodeScene } from '#/features/customer/areaCode/areaCodes';
import { FollowUpPlace } from '#/features/followUp/panel/FollowUpPlace';
import { type MessageKey, t } from '#/i18n/i18n';
import { TabsContext } from '#/kit/ScrollTabBar';
import { DocumentFilterDrawer } from './DocumentFilterDrawer';
import type { DocumentFilter, DocumentSearch, useDocuments } from './useDocuments';

interface Props<R> {
  /** What they stand for is asked for as `status`; none of them for all. */
  tabs: ReadonlyArray<{ label: MessageKey; status: readonly number[] }>;
  /**
   * Comes from the caller, who thereby owns the rows and the search; this component asks and
   * shows.
   */
  list: ReturnType<typeof useDocuments<R, DocumentSearch>>;
  /**
   * Has to tell the rows apart, so two documents in one list must not share a key.
   */
  keyOf: (document: R) => string;
  /** Keep it the same between renders. */
  renderDocument: (document: R) => ReactNode;
  /** A search was submitted. */
  onSearch?: (word: string) => void;
  /** In the page's bar. */
  rightCon?: ReactNode;
  /** The form whose area codes the filter offers. */
  sceneType?: AreaCodeScene;
  /** Below the list. */
  foot?: ReactNode;
}

/**
 * Names every field of the filter, and the `Record` type makes the compiler ask for any field
 * added later. Spread below the chosen values, it turns those left out into an explicit undefined.
 */
const noFilter: Record<keyof DocumentFilter, undefined> = {
  createStartDate: undefined,
  createEndDate: undefined,
  customerPhone: undefined,
  customerPhoneAreaCode: undefined,
};

/** Deposits, prepayments or their refunds: by state, by customer, and by what the filter says. */
export function DocumentList<R extends object>(props: Props<R>) {
  const { tabs, list, keyOf, renderDocument, onSearch, rightCon, sceneType, foot } = props;
  const s = useStyles();
  // `mayAsk` is used to tell the caller about the word. It always agrees, so no search is held
  // back here.
  const search = useListSearch(list, (searchKeyWord) => ({ searchKeyWord }), {
    mayAsk(word) {
      onSearch?.(word);
      return true;
    },
  });
  // The first tab is marked without a request from here; `changeTab` asks only after a change.
  const [selectPage, setSelectPage] = useState(0);
  // Undefined means not narrowed. The button's look and the drawer's starting choices both depend
  // on it.
  const [orderFilterData, setOrderFilterData] = useState<DocumentFilter>();
  const [showFilterDrawer, setShowFilterDrawer] = useState(false);

  // Pressing the current tab does nothing. Otherwise the tab is marked at once, before the answer
  // comes. A position without a tab gives an empty list of states, which stands for all.
  function changeTab(at: number): void {
    if (at === selectPage) return;
    setSelectPage(at);
    void list.ask({ status: tabs[at]?.status ?? [] });
  }
  // The drawer closes in any case, also on a reset. A request goes out if there is a filter now or
  // was one before: confirming empty choices on an unfiltered list asks nothing, while clearing a
  // filter asks again. After a filter by days alone, for example, both phone fields are sent as
  // undefined.
  function filter(chosen: DocumentFilter | undefined): void {
    setShowFilterDrawer(false);
    setOrderFilterData(chosen);
    if (chosen || orderFilterData) void list.ask({ ...noFilter, ...chosen });
  }
  return (
    <FollowUpPlace>
      <PageContainer
        {...search.box}
        searchPlaceholder={t('searchByUserName')}
        rightCon={rightCon}
        navigationBarStyle={s.bar}
        style={s.page}
      >
        <View style={s.tabs}>
          <View style={s.flex1}>
            <TabsContext.Provider
              value={{ labels: tabs.map(({ label }) => t(label)), current: selectPage, goToPage: changeTab }}
            >
              <TabBar />
            </TabsContext.Provider>
          </View>
          <FilterButton
            isFiltered={orderFilterData !== undefined}
            text={t(orderFilterData ? 'filtered' : 'filter')}
            onPress={() => setShowFilterDrawer(true)}
          />
        </View>
        <RecordRows
          list={list}
          keyOf={keyOf}
          renderRecord={renderDocument}
          onRefresh={list.onRefresh}
          empty={{ type: emptyIcon1, text: t('emptyNoOrderTip') }}
          endText="showAllItems"
        />
        {foot}
        <DocumentFilterDrawer
          visible={showFilterDrawer}
          sceneType={sceneType}
          orderFilterData={orderFilterData}
          onConfirm={filter}
          closeFilterDrawer={() => setShowFilterDrawer(false)}
        />
      </PageContainer>
    </FollowUpPlace>
  );
}

/**
 * The bar loses its lower border, so it runs into the tabs below it.
 */
const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { backgroundColor: c.page, paddingBottom: 0 },
  tabs: { flexDirection: 'row', alignItems: 'center', backgroundColor: c.card },
}));
