/*
 * Lists refunds of prepayments by state, in tabs. `useDocuments` loads them through
 * `getOrderListRefund`, and `DocumentList` draws a card for each. The cards only open the details;
 * nothing can be changed from here.
 */
import { useState } from 'react';
import { AREA_CODE_SCENE_TYPE } from '#/features/customer/areaCode/areaCodes';
import { Actions } from '#/shell/Actions';
import { iconOfRefund } from '../../daily/depositLook';
import { refundStatusEnum as STATE } from '../../daily/depositRecords';
import { customerOfPrestore } from '../../documents/customers';
import { DocumentCard } from '../../documents/DocumentCard';
import { DocumentList } from '../../documents/DocumentList';
import { useDocuments } from '../../documents/useDocuments';
import { gradeText } from '../gradeText';
import { PrestorePicture } from '../PrestorePicture';
import type { PrestoreRefund } from '../prestoreRecords';
import { getOrderListRefund, type PrestoreSearch } from '../prestoreService';

/**
 * The tab for rejected requests asks for the state CLOSED.
 */
const tabs = [
  { label: 'all', status: [] },
  { label: 'pendingApproval', status: [STATE.PENDING_APPROVAL] },
  { label: 'pendingRefund', status: [STATE.PENDING_REFUND] },
  { label: 'rejectedApproval', status: [STATE.CLOSED] },
  { label: 'refunded', status: [STATE.REFUNDED] },
] as const;

const keyOf = ({ refundNum }: PrestoreRefund) => refundNum;

/**
 * Needs nothing from the component, so it can stand outside and stay the same function between
 * renders. Only the number goes to the details page, which loads the record itself.
 */
const renderRefund = (refund: PrestoreRefund) => (
  <DocumentCard
    number={refund.refundNum}
    stateName={refund.statusName}
    icon={iconOfRefund(refund.statusCode)}
    drawing={<PrestorePicture />}
    title={refund.activityName}
    note={gradeText(refund)}
    amount={refund.refundAmount}
    customer={customerOfPrestore(refund)}
    onOpen={() => Actions.push({ routeName: 'PrestoreRefundOrderDetails', props: { refundNum: refund.refundNum } })}
  />
);

/** Prepaid money that goes back to its customers. */
export default function RefundOrderList({ activityCode = '' }: { activityCode?: string }) {
  // Made once and kept for as long as the page lives, so a later `activityCode` doesn't change the
  // search it starts from.
  const [first] = useState({ searchKeyWord: '', status: [], activityCode });
  const list = useDocuments<PrestoreRefund, PrestoreSearch>({ load: getOrderListRefund, keyOf, first });
  return (
    <DocumentList
      tabs={tabs}
      list={list}
      keyOf={keyOf}
      renderDocument={renderRefund}
      sceneType={AREA_CODE_SCENE_TYPE.PRE_DEPOSIT}
    />
  );
}
