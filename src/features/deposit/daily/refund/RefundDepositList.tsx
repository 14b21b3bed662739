/*
 * Lists the refunds of deposits in tabs by state, with a search, and opens one by its refund
 * number. `useDocuments` holds the query and the loaded records, `DocumentList` draws them, and
 * `renderRefund` makes a card of each.
 */
import { useEffect } from 'react';
import { Actions } from '#/shell/Actions';
import { setDepositListReverseSearch, setRefundDepositList } from '#/shell/tracks/deposits';
import { customerOfRefund } from '../../documents/customers';
import { DocumentCard } from '../../documents/DocumentCard';
import { DocumentList } from '../../documents/DocumentList';
import { useDocuments } from '../../documents/useDocuments';
import { iconOfRefund } from '../depositLook';
import { type DepositRefund, refundStatusEnum as STATE } from '../depositRecords';
import { getOrderListRefund } from '../depositService';
import { piecesOf } from '../list/DepositCard';

/**
 * Each tab but the first narrows the query to one state; the empty `status` of the first is also
 * what `first` begins with.
 */
const tabs = [
  { label: 'all', status: [] },
  { label: 'pendingApprovalSimple', status: [STATE.PENDING_APPROVAL] },
  { label: 'pendingRefund', status: [STATE.PENDING_REFUND] },
  { label: 'refunded', status: [STATE.REFUNDED] },
  { label: 'applyClose', status: [STATE.CLOSED] },
] as const;

const keyOf = ({ id }: DepositRefund) => String(id);
const first = { searchKeyWord: '', status: [] };

/**
 * It needs nothing from the component, so it stands outside and stays the same function across
 * renders. The first of the goods gives the card its picture and title, while `piecesOf` gets them
 * all for the count. Without a deposit these stay empty and the card can still be opened.
 */
function renderRefund(refund: DepositRefund) {
  const { refundNum, depositDetail } = refund;
  const goods = depositDetail?.depositProductList;
  return (
    <DocumentCard
      number={refundNum}
      stateName={refund.statusName}
      icon={iconOfRefund(refund.statusCode)}
      picture={goods?.[0]?.skuImage}
      title={goods?.[0]?.skuName}
      count={piecesOf(goods)}
      amount={refund.refundAmount ?? depositDetail?.totalAmount}
      customer={customerOfRefund(refund)}
      onOpen={() => Actions.push({ routeName: 'DepositRefundDepositDetails', props: { refundNum } })}
    />
  );
}

/** Deposits that go back to their customers. */
export default function RefundDepositList() {
  const list = useDocuments({ load: getOrderListRefund, keyOf, first });
  useEffect(() => setRefundDepositList(), []);
  return (
    <DocumentList
      tabs={tabs}
      list={list}
      keyOf={keyOf}
      renderDocument={renderRefund}
      onSearch={(searchValue) => setDepositListReverseSearch({ searchValue })}
    />
  );
}
