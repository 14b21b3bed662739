/*
 * Shows one furniture order with its goods, its data and a bar for paying, and starts the payment.
 * useMasterOrder loads the order from the props; until there is one, the page shows placeholders
 * or an error with a retry. PayBar only reports the press, while this view dispatches the payment
 * and then either goes back to the list or loads the order again. The invoice panel lies beside
 * the frame and is opened from the info card.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { backToList } from '#/shell/backToList';
import { dispatch } from '#/shell/store';
import { setHouseOrderDetailPV } from '#/shell/tracks/orders';
import { useBackKey } from '#/shell/useBackKey';
import { InvoicePanel, invoiceOfOrder } from '../detail/InvoicePanel';
import { DetailFrame } from '../detail/master/DetailFrame';
import { MasterHead } from '../detail/master/MasterHead';
import type { MasterOrderDetailProps } from '../detail/master/masterOrderProps';
import { OrderInfoCard } from '../detail/master/OrderInfoCard';
import { useMasterOrder } from '../detail/master/useMasterOrder';
import type { MasterOrderDetail } from '../orderRecords';
import { isToPay } from '../rules/masterOffers';
import { masterStateTitle } from '../rules/orderStates';
import { HouseGoods } from './HouseGoods';
import { PayBar } from './PayBar';

/** A furniture order at the cashier's: what it comes to, and its payment. */
export default function HouseOrderDetailView(props: MasterOrderDetailProps) {
  const s = useStyles();
  const { order, loadRefresh, queryMasterOrderDetail } = useMasterOrder(props);
  const [showInvoice, setShowInvoice] = useState(false);
  useEffect(() => setHouseOrderDetailPV(), []);
  // The back key pops the page just as the back button of the frame does.
  useBackKey(() => {
    Actions.pop();
    return true;
  });

  /** Paid or not: where the order was opened from shows what became of it. */
  function afterPayment(): void {
    // The payment may end after this page has gone, so the stack is checked before anything else.
    // If backToList reports no success, the page stays and loads the order anew.
    if (Actions.has('HouseOrderDetailView') && !backToList(props.from, 'OrderList', 'XSDD'))
      void queryMasterOrderDetail();
  }
  const masterPay = ({ orderId, pin }: MasterOrderDetail) =>
    void dispatch({
      type: 'Pay/commonPay',
      payload: { orderType: 1, orderNum: orderId, pin, noPinToQuery: true },
      callback: afterPayment,
      // A failure skips the way back to the list and only loads the order again.
      failedCallBack: () => void queryMasterOrderDetail(),
    });

  // Everything below relies on a loaded order, so both the wait and the failed load end here.
  if (!order) {
    return (
      <PageContainer title={t('orderDetails')} style={s.bgColorGray}>
        {loadRefresh ? <PlaceholderRows /> : <ErrorState onReload={() => void queryMasterOrderDetail()} />}
      </PageContainer>
    );
  }
  // An order that is to be paid gets the pending title whatever its state says. Without a title
  // for the state, t is not called and the frame gets the empty value.
  const title = isToPay(order) ? 'pendingPayment' : masterStateTitle(order.orderState);
  return (
    <View style={s.flex1}>
      <DetailFrame
        title={title && t(title)}
        onBack={Actions.pop}
        head={<MasterHead order={order} />}
        foot={<PayBar order={order} onPay={() => masterPay(order)} />}
      >
        <View style={s.cards}>
          <HouseGoods order={order} />
          <OrderInfoCard order={order} onInvoice={() => setShowInvoice(true)} />
        </View>
      </DetailFrame>
      <InvoicePanel invoice={invoiceOfOrder(order)} visible={showInvoice} onClose={() => setShowInvoice(false)} />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  cards: { width: '100%', maxWidth: 720, alignSelf: 'center', gap: 8, padding: 12 },
}));
