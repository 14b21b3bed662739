/*
 * Shows the searchable, tabbed list of deposits, from which one can be paid, a new one begun or
 * the refund records opened. The outer component only tracks the opening and keys the inner one,
 * which loads the pages through `useDocuments` and hands them to `DocumentList`. A payment started
 * on a card comes back as a call of the list's `renew`.
 */
import Plus from 'lucide-react-native/icons/plus';
import { useCallback, useEffect } from 'react';
import { FootButton } from '#/components/button/FootButton';
import { BarButton } from '#/components/page/NavigationBar';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { setDepositList, setDepositListForwardSearch } from '#/shell/tracks/deposits';
import { DocumentList } from '../../documents/DocumentList';
import { useDocuments } from '../../documents/useDocuments';
import { type Deposit, depositStatusEnum as STATE } from '../depositRecords';
import { getOrderList } from '../depositService';
import { payDaily } from '../payDaily';
import { beginDeposit } from '../search/beginDeposit';
import { getAddDepositTextConfigByTenant } from '../tenantSwitches';
import { DepositCard } from './DepositCard';

/**
 * The first tab carries the same empty `status` as `first`, so the list opens on the query of that
 * tab.
 */
const tabs = [
  { label: 'all', status: [] },
  { label: 'pendingPayment', status: [STATE.PENDING_PAYMENT] },
  { label: 'unused', status: [STATE.UNUSED] },
  { label: 'partialUsage', status: [STATE.PARTIAL_USAGE] },
  { label: 'fullUsage', status: [STATE.FULL_USAGE] },
] as const;

const keyOf = ({ id }: Deposit) => String(id);
const first = { searchKeyWord: '', status: [] };

interface Props {
  /** When one was taken: the list begins anew, as its state or search may leave that one out. */
  takenAt?: number;
}

/** Money that customers have left in the store. */
export default function DepositList({ takenAt }: Props) {
  // It stands outside `Deposits`, so a remount under a new key doesn't run it again.
  useEffect(() => setDepositList(), []);
  // A changed `takenAt` makes React drop the old `Deposits` with its query and records and mount a
  // fresh one; an unchanged value keeps both.
  return <Deposits key={takenAt} />;
}

function Deposits() {
  const list = useDocuments({ load: getOrderList, keyOf, first });
  const { renew } = list;
  // The renderer stays the same function for as long as `renew` does, so a redraw of the page
  // alone gives the rows no new one.
  const renderDeposit = useCallback(
    (deposit: Deposit) => <DepositCard deposit={deposit} onPay={(one) => payDaily(one, renew)} />,
    [renew],
  );
  return (
    <DocumentList
      tabs={tabs}
      list={list}
      keyOf={keyOf}
      renderDocument={renderDeposit}
      onSearch={(searchValue) => setDepositListForwardSearch({ searchValue })}
      rightCon={
        <BarButton label={t('refundRecords')} onPress={() => Actions.push({ routeName: 'DepositRefundDepositList' })} />
      }
      foot={<FootButton icon={Plus} title={t(getAddDepositTextConfigByTenant())} onPress={beginDeposit} />}
    />
  );
}
