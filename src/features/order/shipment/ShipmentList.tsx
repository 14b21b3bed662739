/*
 * Lists the shipment records of the signed-in user page by page, with a search by doNo. useRecords
 * calls loadRecords for the pages and holds the records; useListSearch turns the text of the
 * search box into the filter that loadRecords gets. Pressing a card puts its record in the store
 * and opens the detail page, which reads it from there.
 */
import { View } from 'react-native';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import type { PageAnswer } from '#/components/list/recordPages';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { OrderRows } from '../list/OrderRows';
import { EmptyShipment } from './pictures';
import { RecordCard } from './RecordCard';
import type { ShipmentRecord } from './shipmentRecords';
import { getCheckOutRecord } from './shipmentService';

interface Props {
  /** Stands in the search box; all records show. */
  doNo?: string;
}

/** What the user has let out. */
async function loadRecords({ doNo }: { doNo?: string }, page: number): Promise<PageAnswer<ShipmentRecord>> {
  const { tenantId, pin: operator } = getStore().getState().Common.userInfo;
  // The list counts pages from 0 and the service from 1: page 0 asks for pageNo 1, and page 2 for
  // pageNo 3, which holds records 21 to 30.
  const { data, ...answer } = await getCheckOutRecord({ tenantId, operator, pageNo: page + 1, pageSize: 10, doNo });
  // The other fields of the answer pass through as they came; data is reshaped to what the list
  // expects, and a missing data gives undefined for both fields instead of throwing.
  return { ...answer, data: { content: data?.records, totalPages: data?.pages } };
}

function openRecord(checkOutDetail: ShipmentRecord): void {
  // The record must be in the store before the page is pushed, since the route carries no props to
  // find it by.
  dispatch({ type: 'Shipment/setCheckOutDetail', checkOutDetail });
  Actions.push({ routeName: 'ShipmentRecordDetail' });
}

const renderRecord = (record: ShipmentRecord) => <RecordCard record={record} onPress={() => openRecord(record)} />;
const keyOf = ({ doNo }: ShipmentRecord) => doNo;

/** What has left the store. */
export default function ShipmentList({ doNo }: Props) {
  const s = useStyles();
  const list = useRecords({ load: loadRecords, first: {}, keyOf });
  // The first filter is empty while firstText is doNo, so the box can open with "DO5" in it and
  // the list still loads unfiltered.
  const search = useListSearch(list, (word) => ({ doNo: word }), {
    firstText: doNo,
    waitsEmptied: true,
    staysBehind: true,
  });

  /** A pull brings everything back, whatever was searched for. */
  function onRefresh(): void {
    // The filter is dropped before the refresh starts; the other way round, the refresh could
    // still ask for the old word.
    list.note({ doNo: undefined });
    list.onRefresh();
  }
  return (
    <PageContainer {...search.box} searchPlaceholder={t('searchByApplicationNumber')} style={s.bgColorGray}>
      <OrderRows
        orders={list.records}
        keyOf={keyOf}
        renderOrder={renderRecord}
        orderListLoadingState={list.loadingState}
        refreshing={list.refreshing}
        onRefresh={onRefresh}
        onEndReached={list.onLoadMore}
        empty={
          <View style={s.nothing}>
            <ListEmptyImage
              type={EmptyShipment}
              position={ListEmptyImage.Position.top}
              text={t('noVerificationRecords')}
            />
          </View>
        }
      />
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({ nothing: { flex: 1, paddingTop: 160 } }));
