/*
 * Lists the orders behind one day's sales, for the signed-in staff member and one role. On
 * mounting, the page dispatches a single request to the SalesPerformance model; its callbacks fill
 * the local list or set the error state. The list component can call the same `load` again, which
 * replaces the rows and adds no page to them.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { emptyIcon1 } from '#/components/images/icons';
import { CardList } from '#/components/list/CardList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, useSelect } from '#/shell/store';
import { formatDateDisplay } from './dates';
import { OrderCard } from './OrderCard';
import type { OrderLine } from './salesService';

interface Props {
  /** "YYYY-MM-DD". */
  businessDate?: string;
  /** Code of the role under which the sales count. */
  tagPerson?: string;
}

const { loading, complete, error } = ListLoadingStateEnum;

/**
 * Kept outside the component, so the list gets the same function on each render.
 */
const renderLine = (line: OrderLine) => <OrderCard line={line} />;

/** What a day's sales are made of: order by order, also those that were taken back. */
export default function SalesOrderDetailView({ businessDate = '', tagPerson = '' }: Props) {
  const s = useCommonStyles();
  const staffCode = useSelect((state) => state.Common.userInfo.pin) ?? '';
  const [lines, setLines] = useState<readonly OrderLine[]>([]);
  // Without a day there is nothing to ask for, so the page starts as complete with no rows and not
  // as loading.
  const [loadingState, setLoadingState] = useState<ListLoadingStateEnum>(businessDate ? loading : complete);

  function load(): void {
    setLoadingState(loading);
    void dispatch({
      type: 'SalesPerformance/getStaffDayGroupDetail',
      payload: { staffCode, type: 0, businessDate, tagPerson },
      successCallback(all) {
        setLines(all);
        setLoadingState(complete);
      },
      // A failure changes only the state; rows from an earlier answer stay in `lines`.
      failCallback: () => setLoadingState(error),
    });
  }
  // As an effect event it may read the current props and staff code without being a dependency.
  // The effect therefore runs on mounting only, and a later change of `businessDate` doesn't start
  // a request by itself.
  const begin = useEffectEvent(() => businessDate && load());
  useEffect(() => void begin(), []);
  return (
    <PageContainer title={`${t('salesOrderDetailTitle')} ${formatDateDisplay(businessDate)}`} style={s.bgColorGray}>
      <CardList
        data={lines}
        keyExtractor={({ id }, at) => id ?? String(at)}
        renderItem={renderLine}
        loadingState={loadingState}
        onLoadMore={load}
        empty={<ListEmptyImage type={emptyIcon1} text={t('salesOrderDetailEmpty')} />}
      />
    </PageContainer>
  );
}
