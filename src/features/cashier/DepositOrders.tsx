/*
 * Shows the store's daily deposits in two tabs, unpaid and paid, inside the common cashier page.
 * One useDocuments list feeds the rows; the tabs and the search put new questions to it, and a
 * payment gets its renew function. The cards receive a steady renderer, so a change of tab or
 * search text alone gives them no new one.
 */
import { useCallback, useState } from 'react';
import { emptyIcon1 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { type Deposit, depositStatusEnum as STATE } from '#/features/deposit/daily/depositRecords';
import { getOrderList } from '#/features/deposit/daily/depositService';
import { payDaily } from '#/features/deposit/daily/payDaily';
import { useDocuments } from '#/features/deposit/documents/useDocuments';
import { t } from '#/i18n/i18n';
import { CashierDepositCard } from './CashierDepositCard';
import { CashierPage, type KindProps } from './CashierPage';

/** What waits for money, and what is paid. */
const tabs = [
  { status: [STATE.PENDING_PAYMENT], queryScene: 2 },
  { status: [STATE.UNUSED, STATE.PARTIAL_USAGE, STATE.FULL_USAGE], queryScene: 3 },
] as const;

/**
 * Outside the component, so that the hook and the rows get the same function on every render.
 */
const keyOf = ({ id }: Deposit) => String(id);
/**
 * Matches the tab selected at first, so the first load and the highlighted tab agree: unpaid
 * deposits with scene 2 and no search.
 */
const first = { ...tabs[0], searchKeyWord: '', customerName: '' };

/** Daily deposits. */
export function DepositOrders({ changeOrderType }: KindProps) {
  const [selectedTab, setSelectedTab] = useState(0);
  const list = useDocuments({ load: getOrderList, keyOf, first });
  // Taken out of list so that the renderer below depends on this function alone and not on the
  // whole list object.
  const { renew } = list;
  const search = useListSearch(list, (customerName) => ({ customerName }));

  function changeTabType(tab: number): void {
    // A press on the tab already on show must not load it again.
    if (tab === selectedTab) return;
    setSelectedTab(tab);
    void list.ask({ ...tabs[tab] });
  }
  const renderDeposit = useCallback(
    (deposit: Deposit) => <CashierDepositCard deposit={deposit} onPay={(one) => payDaily(one, renew)} />,
    [renew],
  );
  return (
    <CashierPage
      kind="dailyDepositOrder"
      changeOrderType={changeOrderType}
      searchValue={search.text}
      searchPlaceholder="searchByCustomerName"
      onChangeSearch={search.type}
      onSearch={search.submit}
      selectedTab={selectedTab}
      onChangeTab={changeTabType}
    >
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderDeposit}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon1, text: t('emptyNoOrderTip') }}
        endText="showAllItems"
      />
    </CashierPage>
  );
}
