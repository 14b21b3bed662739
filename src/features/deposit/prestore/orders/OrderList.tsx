/*
 * Lists prepayments by state, in tabs, and lets the user open, pay or cancel them. `useDocuments`
 * holds the search and the records, `DocumentList` draws them, and each card offers its buttons
 * only while the order counts as unpaid. Paying goes straight to `payPrestore`; cancelling first
 * stores the order's number, which opens the dialog, and runs once that is confirmed. Both renew
 * the list afterwards.
 */
import { useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { RowButtons } from '#/components/list/ListCard';
import { BarButton } from '#/components/page/NavigationBar';
import { AREA_CODE_SCENE_TYPE } from '#/features/customer/areaCode/areaCodes';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { customerOfPrestore } from '../../documents/customers';
import { DocumentCard } from '../../documents/DocumentCard';
import { DocumentList } from '../../documents/DocumentList';
import { useDocuments } from '../../documents/useDocuments';
import { gradeText } from '../gradeText';
import { PrestorePicture } from '../PrestorePicture';
import { type Prestore, prestoreStatusEnum as STATE } from '../prestoreRecords';
import { getOrderList, type PrestoreSearch } from '../prestoreService';
import { isToPay, payPrestore } from './payPrestore';
import { iconOfPrestore } from './prestoreLook';

/**
 * A tab with one state lets `getOrderList` fill in that state where a record lacks it. Under 'all'
 * nothing can be filled in: a record without a state then gets the icon 'onWay', and `isToPay`
 * counts it as waiting for payment.
 */
const tabs = [
  { label: 'all', status: [] },
  { label: 'pendingPayment', status: [STATE.PENDING_PAYMENT] },
  { label: 'unused', status: [STATE.UNUSED] },
  { label: 'partialUsage', status: [STATE.PARTIAL_USAGE] },
  { label: 'fullUsage', status: [STATE.FULL_USAGE] },
  { label: 'canceled', status: [STATE.CANCELLED] },
  { label: 'fullRefund', status: [STATE.REFUNDED] },
] as const;

const keyOf = ({ depositNum }: Prestore) => depositNum;
/**
 * These are also the keys of `texts`, so a new offer needs a text there and a branch in `onPress`,
 * where everything but 'pay' means cancel.
 */
const offers = ['cancel', 'pay'] as const;
const texts = { cancel: 'cancelOrder', pay: 'goToPayment' } as const;

interface Props {
  /** Only what was paid under this activity. */
  activityCode?: string;
}

/** What customers have paid ahead under activities. */
export default function OrderList({ activityCode = '' }: Props) {
  // State without a setter keeps this one object through all renders. A later change of
  // `activityCode` therefore doesn't reach it.
  const [first] = useState({ searchKeyWord: '', status: [], activityCode });
  const list = useDocuments<Prestore, PrestoreSearch>({ load: getOrderList, keyOf, first });
  // The order whose cancelling waits for a yes. It opens the dialog as well: undefined means
  // closed.
  const [depositNum, setDepositNum] = useState<string>();

  async function cancel(): Promise<void> {
    if (!depositNum) return;
    // Read at the moment of cancelling, so the page needn't follow the user's record in the store.
    const cancelUserName = getStore().getState().Common.userInfo.userName ?? '';
    const isDone = await dispatch({ type: 'PrestoreSubmit/cancelSubmit', payload: { depositNum, cancelUserName } });
    // A refusal keeps the number, and with it the dialog, so the user can try again or close it.
    if (isDone) setDepositNum(undefined);
    // After a refusal, too: somebody else may have changed it.
    list.renew();
  }
  // Opening passes the whole order along, because its state may have been filled in from the tab
  // and be missing from the loaded details. A quantity of 0 or none drops out of the note instead
  // of showing as "x0".
  const renderOrder = useSteady((order: Prestore) => (
    <DocumentCard
      number={order.depositNum}
      stateName={order.statusName}
      icon={iconOfPrestore(order.statusCode)}
      drawing={<PrestorePicture />}
      title={order.activityName}
      note={[gradeText(order), order.totalQuantity && `x${order.totalQuantity}`].filter(Boolean).join('  ')}
      amount={order.totalAmount}
      customer={customerOfPrestore(order)}
      onOpen={() => Actions.push({ routeName: 'PrestoreOrderDetails', props: { depositNum: order.depositNum, order } })}
    >
      {isToPay(order) && (
        <RowButtons
          offers={offers}
          texts={texts}
          main="pay"
          onPress={(offer) => {
            // The list is renewed whatever result the callback gets, paid or not.
            if (offer === 'pay') payPrestore(order, list.renew);
            else setDepositNum(order.depositNum);
          }}
        />
      )}
    </DocumentCard>
  ));
  return (
    <>
      <DocumentList
        tabs={tabs}
        list={list}
        keyOf={keyOf}
        renderDocument={renderOrder}
        sceneType={AREA_CODE_SCENE_TYPE.PRE_DEPOSIT}
        rightCon={
          <BarButton
            label={t('refundRecords')}
            onPress={() => Actions.push({ routeName: 'PrestoreRefundOrderList', props: { activityCode } })}
          />
        }
      />
      <KivDialog
        show={depositNum !== undefined}
        showCloseIcon
        titleText={t('tips')}
        contentText={t('confirmCancelPrestore')}
        cancelText={t('cancel')}
        confirmText={t('confirmation')}
        onClose={() => setDepositNum(undefined)}
        onConfirm={() => void cancel()}
      />
    </>
  );
}
