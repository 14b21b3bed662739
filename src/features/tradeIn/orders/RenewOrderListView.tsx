/*
 * Shows two kinds of order in one searchable, paged list: old products that the store collects,
 * and orders that came from elsewhere. The whole question (kind, status tab and word) is the query
 * held by useRecords. Tabs, chips and search box change it through that list, and loadOrders turns
 * it into one of two service calls. The kind also decides the search hint and the card that draws
 * a row.
 */
import { emptyIcon1 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { StatusChips } from '#/components/list/StatusChips';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useReturn } from '#/shell/useReturn';
import type { RenewOrder, VIZOrder } from '../tradeInRecords';
import { getRenewOrderList, getVIZOrderList } from '../tradeInService';
import { RenewOrderCard, VIZOrderCard } from './OrderCard';
import { ALL, codesOf, ORDERS, type Orders, statusNames } from './orderTabs';

interface Search {
  topTabNum: Orders;
  tabNum: number;
  /** The phone number of whom the visitor asks for, or the number of an order from elsewhere. */
  word: string;
}

const SIZE = 10;
const firstOf = (topTabNum: Orders): Search => ({ topTabNum, tabNum: ALL, word: '' });

/**
 * The chip's index becomes status codes through codesOf: tab 1 asks for 10 and 20 among renewals
 * but only for 10 among VIZ orders. A tab outside the table gives an empty list of codes.
 */
const loadOrders = ({ topTabNum, tabNum, word }: Search, page: number) => {
  const codes = codesOf(topTabNum, tabNum);
  return topTabNum === ORDERS.viz
    ? getVIZOrderList({ page, size: SIZE, orderStatus: codes, orderNo: word })
    : getRenewOrderList({ page, size: SIZE, orderStatusList: codes, receiverMobile: word });
};

const keyOf = ({ orderNo }: RenewOrder | VIZOrder) => orderNo;
const renderRenewal = (order: RenewOrder) => <RenewOrderCard order={order} />;
/**
 * The cast rests on the list holding VIZ orders whenever topTabNum is viz; the types do not check
 * it.
 */
const renderVIZ = (order: RenewOrder | VIZOrder) => <VIZOrderCard order={order as VIZOrder} />;

/** What becomes of the old products that the staff member has taken in. */
export default function RenewOrderListView({ topTabNum: firstTab = ORDERS.renewal }: { topTabNum?: Orders }) {
  const s = useCommonStyles();
  const list = useRecords<RenewOrder | VIZOrder, Search>({ load: loadOrders, first: firstOf(firstTab), keyOf });
  const search = useListSearch(list, (word) => ({ word }));
  const { topTabNum, tabNum } = list.query;
  useReturn(list.renew);

  function changeTopTab(next: Orders): void {
    // Pressing the open tab again would otherwise wipe the word and the status and ask anew.
    if (next === topTabNum) return;
    // The box has a text of its own. firstOf empties only the word in the query, so without this
    // the old text would stand above results that were not searched for it.
    search.setText('');
    void list.ask(firstOf(next));
  }
  return (
    <PageContainer
      {...search.box}
      searchPlaceholder={t(topTabNum === ORDERS.viz ? 'searchByOrderNumberDes' : 'searchByContactMobile')}
      style={s.bgColorGray}
    >
      <ListTabs
        tabs={[
          { name: t('recycleOrders'), value: ORDERS.renewal },
          { name: t('vizOrders'), value: ORDERS.viz },
        ]}
        chosen={topTabNum}
        onChoose={changeTopTab}
      />
      <StatusChips
        entries={statusNames.map((name, flag) => ({ name: t(name), flag }))}
        chosen={tabNum}
        onChoose={(flag) => void (flag !== tabNum && list.ask({ tabNum: flag }))}
      />
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={topTabNum === ORDERS.viz ? renderVIZ : renderRenewal}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon1, text: t('noOrdersYet') }}
      />
    </PageContainer>
  );
}
