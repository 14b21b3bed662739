/*
 * Lists the activities of the current store, with a search by name and tabs by time. The tabs and
 * the search box both work on the query held by useRecords, so the list has no filter state of its
 * own. A pressed card opens the details with the code and the record already at hand.
 */
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { useState } from 'react';
import { emptyIcon1 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import type { PrestoreActivity, ShareSource } from '../prestoreRecords';
import { type ActivitySearch, getActivityList } from '../prestoreService';
import { ActivityCard } from './ActivityCard';

/**
 * Serves both the record store and the rows, so the two agree on what counts as the same activity.
 */
const keyOf = ({ code }: PrestoreActivity) => code;

/**
 * Store 5 gives storeList [5]; without a store the list is empty. The null matches the value of
 * the first tab, so the page opens on all activities.
 */
function ofThisStore(): ActivitySearch {
  const { id } = getStore().getState().Common.shopInfo;
  return { storeList: id ? [id] : [], name: '', startDateType: null };
}

/** Activities under which customers pay ahead. */
export default function ActivityList({ shareSource, shareSourceSign }: ShareSource) {
  const s = useCommonStyles();
  // The function is passed, not called, so React runs it on the first render only and the search
  // keeps its start.
  const [first] = useState(ofThisStore);
  const list = useRecords({ load: getActivityList, first, keyOf });
  const search = useListSearch(list, (name) => ({ name }));
  // The share fields go along only as a pair: if either is missing, the spread adds nothing.
  const renderActivity = useSteady((activity: PrestoreActivity) => (
    <ActivityCard
      activity={activity}
      onOpen={() =>
        Actions.push({
          routeName: 'PrestoreActivityDetails',
          props: {
            code: activity.code,
            activity,
            ...(shareSource && shareSourceSign && { shareSource, shareSourceSign }),
          },
        })
      }
    />
  ));
  return (
    <PageContainer
      {...search.box}
      searchPlaceholder={t('searchActivity')}
      rightCon={
        <BarButton
          label={t('prestoreOrders')}
          icon={ReceiptText}
          onPress={() => Actions.push({ routeName: 'PrestoreOrderList' })}
        />
      }
      style={s.bgColorGray}
    >
      <ListTabs
        tabs={[
          { name: t('allActivities'), value: null },
          { name: t('inProgress'), value: 1 },
          { name: t('comingSoon'), value: 2 },
        ]}
        chosen={list.query.startDateType}
        onChoose={(startDateType) => {
          // Pressing the tab that is already chosen asks for nothing.
          if (startDateType !== list.query.startDateType) void list.ask({ startDateType });
        }}
      />
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderActivity}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon1, text: t('noPrestoreActivities') }}
        endText="showAllItems"
      />
    </PageContainer>
  );
}
