/*
 * Lists the leads of one tab and narrows them by source chip, phone or drawer. All three go
 * through list.ask, and `query` of the same list feeds the chips, the filter button and the
 * drawer, so they show the same search. Pressing a lead opens it and notes that, and the list is
 * renewed on return.
 */
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { FilterButton } from '#/components/filter/FilterButton';
import { emptyIcon1 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import { StatusChips } from '#/components/list/StatusChips';
import { useRecords } from '#/components/list/useRecords';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { useReturn } from '#/shell/useReturn';
import { type Lead, TrackingPackageStatusEnum } from '../followUpRecords';
import { FilterDrawer } from './FilterDrawer';
import {
  type BaseData,
  isNarrowed,
  type LeadFilter,
  type LeadSearch,
  type LeadTab,
  noFilter,
  pressSource,
  sourcesOf,
} from './leadSearch';
import { getTrackingList } from './leadService';
import { openLead } from './openLead';
import { SearchPhone } from './SearchPhone';
import { TrackingListItem } from './TrackingListItem';

const keyOf = ({ trackCode }: Lead) => trackCode;

/**
 * One shared object, because it is also compared by identity: it means that the filter data isn't
 * known yet, unlike an empty object that was really received. A new object at each render would
 * also make renderLead anew each time.
 */
const nothing: BaseData = {};

interface Props {
  tab: LeadTab;
  /** What they can be narrowed to, once that is known. */
  filterData?: BaseData;
  /** What it begins with. */
  first?: LeadFilter;
  /**
   * Told true when a finger touches the chips, and false when it lifts or when the touch is
   * cancelled, so that the caller isn't left at true.
   */
  onTouchChips?: (isTouched: boolean) => void;
}

/** The leads of a tab. */
export function LeadList({ tab, filterData = nothing, first = noFilter(tab, nothing), onTouchChips }: Props) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const [showFilterPanel, setShowFilterPanel] = useState(false);
  const list = useRecords<Lead, LeadSearch>({
    load: getTrackingList,
    first: { tab, ...first },
    keyOf,
  });
  const { query } = list;
  // A ref, since noting the press needs no new render.
  const wasOpened = useRef(false);
  // Its customers may have been called meanwhile.
  useReturn((isLate) => {
    // Coming back from elsewhere, such as a page that wasn't opened from a lead here, renews
    // nothing unless the return is reported as late. The mark is cleared afterwards, so one
    // opening renews once.
    if (wasOpened.current || isLate) list.renew();
    wasOpened.current = false;
  });

  const sources = sourcesOf(filterData);
  // Made again when filterData arrives, so that rows already shown get the name of their source.
  const renderLead = useCallback(
    (lead: Lead) => (
      <TrackingListItem
        info={lead}
        packageStatus={tab}
        sourceName={sourcesOf(filterData).find(({ value }) => value === lead.sourceType)?.name}
        onPress={() => {
          // Set before the lead opens, so that the return finds it.
          wasOpened.current = true;
          openLead(lead, 'TrackingListView');
        }}
      />
    ),
    [tab, filterData],
  );
  function chooseSource(source: number): void {
    const choice = pressSource(tab, filterData, query.sourceType, source);
    // Without a choice from pressSource nothing changes, and the list isn't asked.
    if (choice) void list.ask(choice);
  }
  // The bar stands while the filter data is unknown and goes once it is known to hold no sources.
  // The phone search is left out for leads that still wait for a call.
  return (
    <>
      {(sources.length > 0 || filterData === nothing) && (
        <View style={[s.bar, isWide && s.pr12]}>
          <View
            style={s.chips}
            onTouchStart={() => onTouchChips?.(true)}
            onTouchEnd={() => onTouchChips?.(false)}
            onTouchCancel={() => onTouchChips?.(false)}
          >
            <StatusChips
              entries={sources.map(({ value: flag, name }) => ({ name, flag }))}
              chosen={query.sourceType}
              onChoose={(source) => source !== undefined && chooseSource(source)}
            />
          </View>
          <FilterButton isFiltered={isNarrowed(query)} onPress={() => setShowFilterPanel(true)} />
        </View>
      )}
      {tab !== TrackingPackageStatusEnum.waiting && (
        <View style={[s.search, isWide && s.wide]}>
          <SearchPhone onSubmitSearchPhone={(phone) => void list.ask({ phone })} />
        </View>
      )}
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderLead}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon1, text: t('noValidTrackingPackage') }}
        endText="showAllItems"
      />
      <FilterDrawer
        visible={showFilterPanel}
        status={tab}
        filterData={filterData}
        data={query}
        onConfirm={(filter) => {
          // The drawer gives back its whole filter, whereas the phone search passes only `phone`.
          setShowFilterPanel(false);
          void list.ask(filter);
        }}
        onDrawerClose={() => setShowFilterPanel(false)}
      />
    </>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { minHeight: 50, flexDirection: 'row', alignItems: 'flex-start', backgroundColor: c.card },
  chips: { flex: 1, minWidth: 0 },
  search: { flexDirection: 'row', paddingHorizontal: 12, paddingBottom: 4, backgroundColor: c.card },
  wide: { paddingHorizontal: 24 },
}));
