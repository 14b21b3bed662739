/*
 * Lays out the detail of an order from state that its caller holds: the results of useMasterOrder
 * and useMasterOperations come in as props, and bar and goods fill the places that differ between
 * kinds of order. Until there is an order, a placeholder or an error with a reload stands in for
 * the page. After that the operations feed the back button, the delivery floor and the cancel
 * dialog, while only the visibility of the invoice panel is kept here.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { FollowUpPlace } from '#/features/followUp/panel/FollowUpPlace';
import { t } from '#/i18n/i18n';
import { CancelDialog } from '../../list/CancelDialog';
import type { MasterOrderDetail } from '../../orderRecords';
import { masterStateTitle } from '../../rules/orderStates';
import { DeliveryAndInstallContent } from '../floors/DeliveryAndInstallContent';
import { InvoicePanel, invoiceOfOrder } from '../InvoicePanel';
import { CustomerCard } from './CustomerCard';
import { DetailFrame } from './DetailFrame';
import { MasterHead } from './MasterHead';
import { OrderInfoCard } from './OrderInfoCard';
import type { useMasterOperations } from './useMasterOperations';
import type { useMasterOrder } from './useMasterOrder';

interface Props {
  loaded: ReturnType<typeof useMasterOrder>;
  operations: ReturnType<typeof useMasterOperations>;
  /** What can be done, at the foot of the page. */
  bar: (order: MasterOrderDetail) => ReactNode;
  /** What was sold. */
  goods: (order: MasterOrderDetail) => ReactNode;
}

/** An order that isn't of ordinary goods: how it stands, what was sold, to whom and how. */
export function OrderPage({ loaded, operations, bar, goods }: Props) {
  const s = useStyles();
  // With more than one column the goods stand beside the customer and order cards, each side
  // taking half; otherwise they are stacked.
  const isWide = useColumns() > 1;
  const [showInvoice, setShowInvoice] = useState(false);
  const { order } = loaded;
  // Decided by the order and not by loadRefresh, so a reload leaves an order that is already there
  // on screen. The hooks stand above this return because React needs them to run in the same order
  // on every render.
  if (!order) {
    return (
      <PageContainer title={t('orderDetails')} leftFunc={operations.backFunc} style={s.bgColorGray}>
        {loaded.loadRefresh ? <PlaceholderRows /> : <ErrorState onReload={loaded.refresh} />}
      </PageContainer>
    );
  }
  // A state without a title gives undefined, which is passed on instead of being translated.
  const title = masterStateTitle(order.orderState);
  return (
    <FollowUpPlace>
      <DetailFrame
        title={title && t(title)}
        onBack={operations.backFunc}
        head={<MasterHead order={order} />}
        foot={bar(order)}
      >
        <View style={s.floors}>
          <DeliveryAndInstallContent
            itemDetail={order}
            toDeliveryAndInstallDetails={operations.toDeliveryAndInstallDetails}
          />
          <View style={[s.cards, isWide && s.wide]}>
            <View style={[s.column, isWide && s.flex1]}>{goods(order)}</View>
            <View style={[s.column, isWide && s.flex1]}>
              <CustomerCard order={order} />
              <OrderInfoCard order={order} onInvoice={() => setShowInvoice(true)} />
            </View>
          </View>
        </View>
      </DetailFrame>
      <CancelDialog {...operations.cancelDialog} />
      <InvoicePanel invoice={invoiceOfOrder(order)} visible={showInvoice} onClose={() => setShowInvoice(false)} />
    </FollowUpPlace>
  );
}

const useStyles = makeStyles(() => ({
  floors: { paddingVertical: 8 },
  cards: { gap: 8, paddingHorizontal: 12 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  column: { gap: 8 },
}));
