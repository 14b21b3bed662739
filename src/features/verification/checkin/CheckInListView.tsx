/*
 * Shows past check-ins page by page and opens the booking behind a tapped row. useRecords loads
 * pages through queryCheckInHistory, RecordRows draws each record as a RecordCard, and a tap
 * dispatches getCheckInInfo with the row's whole code. That effect asks the server and pushes the
 * booking page itself; this view only tells it, through isWanted, whether the answer still
 * matters.
 */
import { useState } from 'react';
import { emptyIcon2 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getCurrentRouteName } from '#/shell/Actions';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { RecordCard } from '../RecordCard';
import type { CheckInRow } from './appointment';
import { queryCheckInHistory } from './checkInService';

const keyOf = ({ fullVoucherCode }: CheckInRow) => fullVoucherCode;
/**
 * Kept outside the component so that each render hands over the same object. queryCheckInHistory
 * ignores it and sends the page number alone.
 */
const all = {};

/** The customers who were checked in. */
export default function CheckInListView() {
  const s = useCommonStyles();
  const list = useRecords({ load: queryCheckInHistory, first: all, keyOf });
  const [requests] = useState(newestOnly);
  const jumpToCheckInDetail = useSteady(({ fullVoucherCode }: CheckInRow) => {
    const isNewest = requests.begin();
    void dispatch({
      type: 'AppointmentCheckIn/getCheckInInfo',
      params: { fullVoucherCode },
      // The effect calls this after its request, so the top route is read at that moment: an
      // answer that comes once staff have left the list opens nothing.
      isWanted: () => isNewest() && getCurrentRouteName().at(-1) === 'CheckInList',
    });
  });
  const renderRecord = useSteady((record: CheckInRow) => (
    <RecordCard
      title={record.activityName}
      date={t('checkInDate') + (record.verifyTime ?? '')}
      code={t('checkInCode') + (record.voucherCode ?? '')}
      onOpen={() => jumpToCheckInDetail(record)}
    />
  ));
  return (
    <PageContainer title={t('checkInRecord')} style={s.bgColorGray}>
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderRecord}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon2, text: t('noCheckInRecord') }}
      />
    </PageContainer>
  );
}
