/*
 * Shows the history of check-ins in the rows that orders use, and opens a booking on a tap.
 * useRecords keeps the records, the loading state and the refresh, and OrderRows takes them one by
 * one as props. CheckInCard hands its record to jumpToCheckInDetail, which leaves the request and
 * the push of the page to the getCheckInInfo effect.
 */
import { useState } from 'react';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { PageContainer } from '#/components/common/PageContainer';
import { useCommonStyles } from '#/components/common/styles';
import { emptyIcon2 } from '#/components/images/icons';
import { OrderRows } from '#/features/order/list/OrderRows';
import { t } from '#/i18n/i18n';
import { getCurrentRouteName } from '#/shell/Actions';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { useRecords } from '../../lists/useRecords';
import type { CheckInRow } from '../appointment';
import { queryCheckInHistory } from '../checkInService';
import { CheckInCard } from './CheckInCard';

/**
 * The whole code identifies a row, both for the loading of records and for the drawing of rows, so
 * the two must share this function.
 */
const keyOf = ({ fullVoucherCode }: CheckInRow) => fullVoucherCode;
/**
 * One object for the life of the module; written inline it would be a new one on each render.
 */
const all = {};

/** The customers who were checked in. */
export default function CheckInListView() {
  const s = useCommonStyles();
  const list = useRecords({ load: queryCheckInHistory, first: all, keyOf });
  const [requests] = useState(newestOnly);
  const jumpToCheckInDetail = useSteady(({ fullVoucherCode }: CheckInRow) => {
    // Begun at the tap, before the request leaves. The effect asks this check once the answer is
    // there, so it can tell a tap that a later one has overtaken.
    const isNewest = requests.begin();
    void dispatch({
      type: 'AppointmentCheckIn/getCheckInInfo',
      params: { fullVoucherCode },
      isWanted: () => isNewest() && getCurrentRouteName().at(-1) === 'CheckInList',
    });
  });
  const renderRecord = useSteady((record: CheckInRow) => <CheckInCard record={record} onOpen={jumpToCheckInDetail} />);
  return (
    <PageContainer title={t('checkInRecord')} style={s.bgColorGray}>
      <OrderRows
        orders={list.records}
        keyOf={keyOf}
        renderOrder={renderRecord}
        orderListLoadingState={list.loadingState}
        refreshing={list.refreshing}
        onRefresh={list.onRefresh}
        onEndReached={list.onLoadMore}
        empty={<ListEmptyImage type={emptyIcon2} text={t('noCheckInRecord')} />}
      />
    </PageContainer>
  );
}
