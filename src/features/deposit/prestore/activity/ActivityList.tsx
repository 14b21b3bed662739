import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { useState } from 'react';
import type { SearchEvent } from '#/components/form/SearchBox';
import { emptyIcon1 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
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

const keyOf = ({ code }: PrestoreActivity) => code;

function ofThisStore(): ActivitySearch {
  const { id } = getStore().getState().Common.shopInfo;
  return { storeList: id ? [id] : [], name: '', startDateType: null };
}

/** Activities under which customers pay ahead. */
export default function ActivityList({ shareSource, shareSourceSign }: ShareSource) {
  const s = useCommonStyles();
  const [first] = useState(ofThisStore);
  const [word, setWord] = useState('');
  const list = useRecords({ load: getActivityList, first, keyOf });

  function searchFunc({ type, context }: SearchEvent): void {
    if (type === 'input') {
      setWord(context);
      list.note({ name: context.trim() });
    }
    if (type === 'onSubmitEditing' || (type === 'input' && !context)) void list.ask({ name: context.trim() });
  }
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
      searchValue={word}
      searchPlaceholder={t('searchActivity')}
      searchFunc={searchFunc}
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
