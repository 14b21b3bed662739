/*
 * Shows the user's approvals in three tabs with search and filter; on a wide window the approval
 * being read stands beside them. Rows and the current question live in the `FlowApproval` state,
 * while the typed text, the chosen flow and the newest question belong to this page. Each new
 * question goes through `ask`, which dispatches it, and the rows come back through `useSelect`.
 * `refresh` loads again without a new question. Before either, the code decides whether the flow
 * being read is kept or dropped.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { SearchBox, type SearchEvent } from '#/components/form/SearchBox';
import { emptyIcon2 } from '#/components/images/icons';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { useOwnRows } from '#/components/list/useOwnRows';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { useIsDialogUp } from '#/kit/dialogsUp';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { setFlowApprovalListPV } from '#/shell/tracks/staff';
import { useReturn } from '#/shell/useReturn';
import { useSteady } from '#/shell/useSteady';
import type { FlowInstance } from '../flow/flowRecords';
import { FlowCard } from './FlowCard';
import { FlowFilterDrawer } from './FlowFilterDrawer';
import { FlowPane } from './FlowPane';
import type { FlowListSearch } from './flowApprovalModel';
import { screenFor, toFlowDetailPage } from './openFlow';

const keyOf = ({ instanceId }: FlowInstance) => instanceId;

/** Of the list beside the approval, on every scale. */
const LIST = 400;
const EDGE = 24;
/**
 * In a window 1280 wide the pane gets 1280 - 2 * 24 - 400 - 16 = 816.
 */
const GAP = 16;

const refresh = () => void dispatch({ type: 'FlowApproval/refreshFlowList' });

/** The approvals that wait for the user, those they have decided, and those they have asked for. */
export default function FlowApprovalListPage({ needReloadId }: { needReloadId?: number }) {
  const s = useStyles();
  const window = useWindowDimensions();
  const columns = useColumns();
  const isDialogUp = useIsDialogUp();
  const [shownColumns, setShownColumns] = useState(columns);
  // A dialog goes with the approval beside the list, and what was typed in it would, too.
  if (shownColumns !== columns && !isDialogUp) setShownColumns(columns);
  const isWide = shownColumns > 1;
  const { searchRequest, flowListInfo, refreshing, ...list } = useSelect((state) => state.FlowApproval);
  // Nothing has been asked for yet.
  const isNew = list.loadingState === ListLoadingStateEnum.end && !flowListInfo.length;
  // An ended load with no rows would show the empty picture before the first answer, so it counts
  // as loading.
  const loadingState = isNew ? ListLoadingStateEnum.loading : list.loadingState;
  const { flowType, flowKey, pageNum } = searchRequest;
  const [text, setText] = useState(searchRequest.keyWord);
  const keyWord = text.trim();
  const [showFilterDrawer, setShowFilterDrawer] = useState(false);
  const [chosen, setChosen] = useState<FlowInstance>();

  /** The newest question, also while another list lies above. */
  const asked = useRef(searchRequest);
  // Any change starts again at page 1 unless it names a page itself, as loading more does. It
  // builds on the ref and not on the shared state, which another list may have changed.
  const ask = (change: Partial<FlowListSearch>) => {
    asked.current = { ...asked.current, pageNum: 1, ...change };
    void dispatch({ type: 'FlowApproval/queryFlowList', searchRequest: asked.current });
  };
  // For another tab or filter. A word that was typed but not yet submitted goes along.
  const askAnew = (change: Partial<FlowListSearch>) => {
    setChosen(undefined);
    ask({ keyWord, ...change });
  };
  /** What is being read stays, whatever comes in above it. */
  const keepShown = () => {
    // Until something is chosen, the pane follows the first row that has a screen. This turns that
    // row into a real choice before new rows can move it. The rows are read from the store, as
    // those of the last render may be old.
    if (isWide) setChosen(chosen ?? getStore().getState().FlowApproval.flowListInfo.find(screenFor));
  };
  const isAsked = (word = keyWord) => word === asked.current.keyWord;
  /** Whoever looks for a word wants something else than what they have read, unless they still press a button of that. */
  const searchFor = (word: string, isReading = !word) => {
    if (isReading) keepShown();
    else setChosen(undefined);
    ask({ keyWord: word });
  };

  useOwnRows('FlowApproval', {
    begin(isBack) {
      // Coming back puts this page's own question into the shared state again and empties the
      // rows, which shows as loading until new ones arrive.
      if (!isBack) return;
      const payload = { searchRequest: asked.current, flowListInfo: [], loadingState: ListLoadingStateEnum.end };
      dispatch({ type: 'FlowApproval/updateState', payload });
    },
    end: () => dispatch({ type: 'FlowApproval/setStateInit' }),
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: who comes back from a decision brings a new one
  useEffect(refresh, [needReloadId]);
  useEffect(() => {
    setFlowApprovalListPV();
    void dispatch({ type: 'FlowApproval/getFlowKinds' });
  }, []);
  useReturn(() => {
    // A word still waiting in the box is searched for now; otherwise the same question is loaded
    // again under the flow being read.
    if (!isAsked()) return askAnew({});
    keepShown();
    refresh();
  });

  function searchFunc({ type, context }: SearchEvent): void {
    if (type === 'input') setText(context);
    // Typing only changes the text. Clearing the box goes on and asks for the whole list.
    if (type === 'onFocus' || (type === 'input' && context)) return;
    const word = context.trim();
    // Submitting asks even for the same word. Other events, such as leaving the box, ask only when
    // the trimmed word is new, so Enter followed by leaving searches once.
    if (type === 'onSubmitEditing' || !isAsked(word)) searchFor(word);
  }
  // Beside the list stands what was chosen, else the first that can stand there.
  const shown = isWide ? (chosen ?? flowListInfo.find(screenFor)) : undefined;
  const shownId = shown?.instanceId;
  const open = useSteady((flow: FlowInstance) => {
    // A flow without a screen can't stand in the pane and opens as a page even on a wide window.
    if (isWide && screenFor(flow)) setChosen(flow);
    else toFlowDetailPage(flow);
  });
  // `shownId` is among the dependencies because the mark on the chosen card would otherwise stay
  // where it was.
  const renderFlow = useCallback(
    (flow: FlowInstance) => (
      <FlowCard flow={flow} flowType={flowType} isChosen={flow.instanceId === shownId} onPress={() => open(flow)} />
    ),
    [flowType, shownId, open],
  );
  const search = { searchFunc, searchValue: text, searchPlaceholder: t('enterKeywordSearch') };
  const tabs = (
    <ListTabs
      columns={1}
      tabs={[
        { name: t('pendingApprovalSimple'), value: 'pending' },
        { name: t('haveApproved'), value: 'approved' },
        { name: t('iApply'), value: 'my' },
      ]}
      chosen={flowType}
      onChoose={(value) => {
        if (value !== flowType) askAnew({ flowType: value });
      }}
      isFiltered={flowKey !== ''}
      onShowFilter={() => {
        setShowFilterDrawer(true);
        // Asks again for the kinds only when the drawer would open without any.
        if (!getStore().getState().FlowApproval.flowTypeFilterList.length)
          void dispatch({ type: 'FlowApproval/getFlowKinds', isAwaited: true });
      }}
    />
  );
  const rows = (
    <RecordRows
      list={{ records: flowListInfo, loadingState, refreshing, onLoadMore: () => ask({ pageNum: pageNum + 1 }) }}
      keyOf={keyOf}
      renderRecord={renderFlow}
      onRefresh={() => {
        dispatch({ type: 'FlowApproval/updateState', payload: { refreshing: true } });
        // Pulling down with a new word in the box is a search and drops what was being read,
        // unless the box was emptied.
        if (!isAsked()) return searchFor(keyWord);
        keepShown();
        ask({});
      }}
      columns={1}
      empty={{ type: emptyIcon2, text: t('noApprovals') }}
    />
  );
  const drawer = (
    <FlowFilterDrawer
      visible={showFilterDrawer}
      flowKey={flowKey}
      onConfirm={(key) => {
        setShowFilterDrawer(false);
        // Confirming the filter that is already set only closes the drawer and keeps the rows.
        if (key !== flowKey) askAnew({ flowKey: key });
      }}
    />
  );
  if (!isWide)
    return (
      <PageContainer {...search} style={s.bgColorGray}>
        {tabs}
        {rows}
        {drawer}
      </PageContainer>
    );
  // With no rows and nothing chosen the pane is left out, and the list alone says that there are
  // no approvals.
  return (
    <PageContainer title={t('approvals')} style={s.bgColorGray}>
      <View style={[s.columns, { gap: GAP, padding: EDGE }]}>
        <View style={{ width: LIST }}>
          <View style={s.head}>
            <View style={s.search}>
              <SearchBox {...search} />
            </View>
            {tabs}
          </View>
          <View style={s.rows}>{rows}</View>
        </View>
        {(shown || flowListInfo.length > 0) && (
          <View
            style={s.pane}
            // Comes before the search box is left, which would change what is being pressed.
            onStartShouldSetResponderCapture={() => {
              // `true` keeps the flow although the word is new. The word counts as asked from here
              // on, so leaving the box doesn't search again and drop it. Returning false lets the
              // press go on to the button.
              if (!isAsked()) searchFor(keyWord, true);
              return false;
            }}
          >
            {shown ? (
              <FlowPane
                flow={shown}
                width={window.width - 2 * EDGE - LIST - GAP}
                onDecided={() => {
                  // Fixes the decided flow first, since the refresh may take it out of this list
                  // and the pane would move on to another.
                  setChosen(shown);
                  refresh();
                }}
              />
            ) : (
              <ListEmptyImage type={emptyIcon2} text={t('chooseApproval')} />
            )}
          </View>
        )}
      </View>
      {drawer}
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  columns: { flex: 1, flexDirection: 'row' },
  head: { borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  search: { height: 48, paddingTop: 4, paddingHorizontal: 12 },
  // The cards are as wide as the head above them.
  rows: { flex: 1, marginHorizontal: -12 },
  pane: { flex: 1, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
}));
