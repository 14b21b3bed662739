/*
 * Lists the verified coupons, with a search by phone number, status tabs and a filter drawer. All
 * three narrow the same query, which the records hook holds: each passes just its own fields, so
 * the others stay as they are. Records can be revoked from their card or opened in the detail
 * view, and both ways lead back to the same reload, which gets the record concerned.
 */
import { useEffect, useState } from 'react';
import { emptyIcon2 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { isWholePhone } from '../../isWholePhone';
import type { RecordsQuery, VerificationRecord } from '../couponRecords';
import { verifyStatusEnum } from '../enums';
import { useRevoke } from '../useRevoke';
import { getVerifyCouponList } from '../verifyCouponService';
import { FilterDrawer } from './FilterDrawer';
import { VerificationCard } from './VerificationCard';

const first: RecordsQuery = {
  searchKeyWord: '',
  verifyStatus: null,
  activityTypeCode: '',
  channelId: '',
  verifyTimeStart: '',
  verifyTimeEnd: '',
};
/**
 * As a string, an id gives the same key whether it arrives as a number or as text.
 */
const keyOf = ({ verificationId }: VerificationRecord) => String(verificationId);

/** The coupons that the store has verified. */
export default function VerifyCouponListView() {
  const s = useCommonStyles();
  const list = useRecords({ load: getVerifyCouponList, first, keyOf });
  const { query } = list;
  // A search word goes into the query as searchKeyWord; isWholePhone decides whether typed text
  // may be asked for.
  const search = useListSearch(list, (searchKeyWord) => ({ searchKeyWord }), { mayAsk: isWholePhone });
  const [showFilterDrawer, setShowFilterDrawer] = useState(false);
  const reload = useSteady(list.reload);
  const { toCancel, dialog } = useRevoke<VerificationRecord>(reload);
  // Marks the filter button as in use. Days count when both ends are set, and the status is left
  // out because the tabs already show it.
  const isFilter = Boolean(query.activityTypeCode || query.channelId || (query.verifyTimeStart && query.verifyTimeEnd));
  // Fetches the options that the filter drawer offers, ahead of its first opening.
  useEffect(() => void dispatch({ type: 'VerifyCoupon/getBaseDataVerifyCoupon' }), []);

  function openFilterDrawer(): void {
    setShowFilterDrawer(true);
    // Perhaps the line was down when the list opened.
    const { platform } = getStore().getState().VerifyCoupon.verifyCouponBaseData;
    // An empty platform list is taken as base data that never arrived, so opening the drawer asks
    // for it again. The store is read directly at this moment, which needs no subscription in the
    // list.
    if (!platform.length) void dispatch({ type: 'VerifyCoupon/getBaseDataVerifyCoupon' });
  }

  // The whole record travels along, not just its ids, because the detail view takes from it what
  // the loaded detail leaves out, such as revokeAble. A change there reloads the list with this
  // same record.
  const openRecord = useSteady((verificationItem: VerificationRecord) =>
    Actions.push({
      routeName: 'VerifyCouponDetail',
      props: { verificationItem, onChange: () => void reload(verificationItem) },
    }),
  );
  // Revoking from a card starts with toCancel, whose dialog is rendered at the end of the page and
  // not inside the row.
  const renderRecord = useSteady((record: VerificationRecord) => (
    <VerificationCard record={record} onPress={() => openRecord(record)} onRevoke={() => toCancel(record)} />
  ));
  return (
    <PageContainer
      {...search.box}
      searchPlaceholder={t('searchByCustomerPINMobile')}
      searchInputProps={{ inputMode: 'numeric' }}
      style={s.bgColorGray}
    >
      <ListTabs
        tabs={[
          { name: t('all'), value: null },
          { name: t('redeemed'), value: verifyStatusEnum.VERIFIED },
          { name: t('canceledSimple'), value: verifyStatusEnum.REVOKED },
        ]}
        chosen={query.verifyStatus}
        onChoose={(verifyStatus) => {
          // Pressing the tab that is already chosen sends no request. The value null stands for
          // all states.
          if (verifyStatus !== query.verifyStatus) void list.ask({ verifyStatus });
        }}
        isFiltered={isFilter}
        onShowFilter={openFilterDrawer}
      />
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderRecord}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon2, text: t('noVerificationRecord') }}
      />
      <FilterDrawer
        visible={showFilterDrawer}
        query={query}
        onConfirm={(choice) => {
          setShowFilterDrawer(false);
          // The choice holds the kind, the platform and the two days, so the search word and the
          // chosen tab stay in force.
          void list.ask(choice);
        }}
        closeFilterDrawer={() => setShowFilterDrawer(false)}
      />
      {dialog}
    </PageContainer>
  );
}
