/*
 * Lays out a page of store records: pills for the period and the cards, the list, a button at the
 * foot, a filter drawer and a sheet with the details of one record. useRecords holds the filter in
 * force as query; the pills and the drawer show it and change it through list.ask. The caller
 * decides how records are loaded, drawn and explained, and what the foot button does. Opening a
 * record or the drawer is state of this component alone.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { ChoicePill, PeriodPill } from '#/components/filter/FilterPills';
import { emptyIcon2 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import type { PageAnswer } from '#/components/list/recordPages';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { useReturn } from '#/shell/useReturn';
import { useSteady } from '#/shell/useSteady';
import { DetailSheet, type Fact } from '../parts/DetailSheet';
import { getDefaultMonthRange, isThisMonth, monthFrom, periodText } from '../period';
import { noRecord, type PointsRecord, recordKey } from '../pointsRecords';
import { type CardOption, type RecordFilter, RecordFilterDrawer } from './RecordFilterDrawer';

interface Props {
  title: string;
  /**
   * Is given the function that opens the drawer, so that a button in the header can do the same as
   * the pills.
   */
  rightCon?: (showFilter: () => void) => ReactNode;
  load: (filter: RecordFilter, page: number) => Promise<PageAnswer<PointsRecord>>;
  /** Kinds to narrow the records to. */
  cardTypeList?: readonly CardOption[];
  /**
   * Called just before the drawer opens, whether from a pill or from the header; a place to
   * refresh the kinds of cards.
   */
  onShowFilter?: () => void;
  timeTitle: string;
  renderCard: (record: PointsRecord, open: () => void) => ReactNode;
  detail: { title: string; button: string; facts: (record: PointsRecord) => ReadonlyArray<Fact | false> };
  action: { title: string; onPress: () => void };
}

/** What a manager has booked for the colleagues of the store, and the way to book more. */
export function StoreRecords(props: Props) {
  const { title, rightCon, load, cardTypeList, timeTitle, renderCard, detail, action } = props;
  const s = useStyles();
  const isWide = useColumns() > 1;
  // The function runs at the first rendering only, so the starting filter stays the same object
  // later on, even if a new month has begun.
  const [first] = useState<RecordFilter>(() => ({ ...getDefaultMonthRange(), detailCodes: [] }));
  const list = useRecords({ load, first, keyOf: recordKey });
  // Stepping through the months starts from this filter as well, by -1 or 1. While it is the
  // current month, PeriodPill gets no onLater, so the pill does not lead into the future.
  const { query } = list;
  const [showFilter, setShowFilter] = useState(false);
  const openFilter = () => {
    props.onShowFilter?.();
    setShowFilter(true);
  };
  // Undefined hides the sheet. DetailSheet is rendered all the same, so detail.facts must cope
  // with noRecord.
  const [opened, setOpened] = useState<PointsRecord>();
  useReturn(list.renew);

  // EmployeePointsIssueRecord passes a new renderCard at every rendering; useSteady gives the rows
  // one function to hold on to.
  const renderRecord = useSteady((record: PointsRecord) => renderCard(record, () => setOpened(record)));
  const close = () => setOpened(undefined);
  // Undefined without a cardTypeList, and then there is no pill for cards. An empty array still
  // shows the pill, with the words for all cards. Names follow the order of cardTypeList, not that
  // of choosing: with A and B on offer, choosing B and then A reads "A、B".
  const chosenCards = cardTypeList?.filter(({ value }) => query.detailCodes.includes(value)).map(({ name }) => name);
  return (
    <View style={s.flex1}>
      <PageContainer title={title} rightCon={rightCon?.(openFilter)} hasBottomTabBar style={s.bgColorGray}>
        <View style={[s.filter, isWide && s.ph24]}>
          <PeriodPill
            text={periodText(query)}
            onEarlier={() => void list.ask(monthFrom(query, -1))}
            onLater={isThisMonth(query) ? undefined : () => void list.ask(monthFrom(query, 1))}
            onPress={openFilter}
          />
          {chosenCards && <ChoicePill text={chosenCards.join('、') || t('pointsAllCards')} onPress={openFilter} />}
        </View>
        <RecordRows
          list={list}
          keyOf={recordKey}
          renderRecord={renderRecord}
          onRefresh={list.onRefresh}
          empty={{ type: emptyIcon2, text: t('noPointsRecords') }}
        />
        <FootButton title={action.title} onPress={action.onPress} />
      </PageContainer>
      <RecordFilterDrawer
        visible={showFilter}
        initialParams={query}
        cardTypeList={cardTypeList}
        timeTitle={timeTitle}
        onConfirm={(filter) => {
          // The drawer closes at once and does not wait for the records.
          setShowFilter(false);
          void list.ask(filter);
        }}
        onClose={() => setShowFilter(false)}
      />
      <SheetPanel visible={Boolean(opened)} title={detail.title} onClose={close}>
        <DetailSheet
          title={detail.title}
          facts={detail.facts(opened ?? noRecord)}
          button={detail.button}
          onPress={close}
          onClose={close}
        />
      </SheetPanel>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  filter: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
}));
