import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { PageContainer } from '#/components/common/PageContainer';
import type { SearchEvent } from '#/components/common/SearchBox';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { OrderRows } from '../list/OrderRows';
import { EmptyShipment } from './pictures';
import { RecordCard } from './RecordCard';
import type { RecordSearch, ShipmentRecord } from './records';

interface Props {
  /** Stands in the search box; all records show. */
  doNo?: string;
  refresh?: boolean;
}

const known = () => getStore().getState().Shipment.searchParams;

function firstPage(): RecordSearch {
  const { tenantId, pin } = getStore().getState().Common.userInfo;
  return { tenantId, operator: pin, pageNo: 1, pageSize: 10 };
}

const ask = (refresh: boolean | undefined, searchParams: RecordSearch) =>
  void dispatch({ type: 'Shipment/getCheckOut', refresh, searchParams });

function openRecord(checkOutDetail: ShipmentRecord): void {
  dispatch({ type: 'Shipment/setCheckOutDetail', checkOutDetail });
  Actions.push({ routeName: 'ShipmentRecordDetail' });
}

const renderRecord = (record: ShipmentRecord) => <RecordCard record={record} onPress={() => openRecord(record)} />;
const keyOf = ({ doNo }: ShipmentRecord) => doNo;

function loadMore(): void {
  const { searchParams, recordsState, askedRecords } = getStore().getState().Shipment;
  const { pageNo = 0, pages = 0 } = searchParams;
  // What has failed is asked again, be it a search or a page.
  if (recordsState === ListLoadingStateEnum.error && askedRecords) ask(askedRecords.refresh, askedRecords.searchParams);
  else if (pageNo < pages) ask(false, { ...firstPage(), ...searchParams, pageNo: pageNo + 1 });
}

function reload(): void {
  const { refreshing, recordsState, checkOut } = getStore().getState().Shipment;
  // The sign that a search is under way counts as a pull for some lists.
  if (refreshing) return;
  if (recordsState === ListLoadingStateEnum.error && !checkOut.length) loadMore();
  else ask(true, firstPage());
}

/** What has left the store. */
export default function ShipmentList({ doNo, refresh }: Props) {
  const s = useStyles();
  const [text, setText] = useState(doNo ?? '');
  const checkOut = useSelect((state) => state.Shipment.checkOut);
  const recordsState = useSelect((state) => state.Shipment.recordsState);
  const refreshing = useSelect((state) => state.Shipment.refreshing);
  const begin = useEffectEvent(() => ask(refresh, firstPage()));
  useEffect(() => begin(), []);

  function search({ type, context }: SearchEvent): void {
    if (type === 'input') setText(context);
    else if (type === 'onSubmitEditing') ask(true, { ...known(), doNo: context.trim(), ...firstPage() });
  }
  return (
    <PageContainer
      searchFunc={search}
      searchValue={text}
      searchPlaceholder={t('searchByApplicationNumber')}
      style={s.bgColorGray}
    >
      <OrderRows
        orders={checkOut}
        keyOf={keyOf}
        renderOrder={renderRecord}
        orderListLoadingState={recordsState}
        refreshing={refreshing}
        onRefresh={reload}
        onEndReached={loadMore}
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
