/*
 * Shows one order of the store, found by its orderId. The order is fetched into the
 * RapidDeliveryOrder model and read back from there, and until it is present NoOrder takes the
 * whole page. The loaded order then feeds the status, the cards, the invoice panel and the offers
 * at the foot. Claiming runs through useClaim, while a pick-up code is drawn here and opened in
 * the dialog. Closing the route empties the model's detail again.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { StateFrame } from '#/components/page/StateFrame';
import { useCommonStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { t } from '#/i18n/i18n';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import { dispatch, useSelect } from '#/shell/store';
import { setMsOrderDetailsPV } from '#/shell/tracks/orders';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { MasterOrderInvoiceFloorByTenant } from '../detail/floors/MasterOrderInvoiceFloor';
import { InvoicePanel, invoiceOfOrder } from '../detail/InvoicePanel';
import { OfferBar } from '../detail/OfferBar';
import { BuyerCard, DeliveryCard, GoodsCard, InfoCard } from './innerSections';
import { NoOrder } from './NoOrder';
import { channelOfferTexts, innerOffers } from './offers';
import { PickupDialog } from './PickupDialog';
import { getOrderStatusTextOld, OrderStatusEnumOld } from './rapidEnums';
import type { InnerOrder } from './rapidRecords';
import { useClaim } from './useClaim';
import { drawBarCode } from './usePickupCodes';
import { useShownOrder } from './useShownOrder';

/** The store's own order behind one of the instant-delivery channel. */
export default function RapidDeliveryOrderDetail({ orderId }: { orderId: string }) {
  const s = useCommonStyles();
  const held = useSelect((state) => state.RapidDeliveryOrder.orderDetail);
  // The id from the route is a string, so the held one is converted before comparing: 123 matches
  // '123'. An emptied detail, {}, gives 'undefined' and so does not count as this order.
  const isOwn = (one: Partial<InnerOrder>): one is InnerOrder => String(one.orderId) === orderId;
  // The model has one place for a detail, which may still hold another order. That is why the
  // guard goes along with the held value and the request.
  const { order, isLoading, reload } = useShownOrder(held, isOwn, () =>
    dispatch({
      type: 'RapidDeliveryOrder/getOrderDetail',
      payload: { orderId, queryScene: OrderDetailQuerySceneEnum.SOP },
    }),
  );
  // The claim gets reload as its callback, through which the order can be fetched anew.
  const claim = useClaim('RapidDeliveryOrder/claimPerformance', reload);
  // Code and picture are set together, and undefined means that the dialog is closed.
  const [pickup, setPickup] = useState<{ pickupCode: string; image: string }>();
  const [showInvoice, setShowInvoice] = useState(false);
  useEffect(() => setMsOrderDetailsPV(), []);
  // The held order is checked first, so that closing this page does not wipe the detail of another
  // order that has taken its place.
  useRouteClosed(() => {
    // The list below lives in the same model.
    if (isOwn(held)) dispatch({ type: 'RapidDeliveryOrder/setOrderDetail', payload: {} });
  });

  // Takes the order's goodsCode as the pick-up code. A missing or empty code ends in a toast. The
  // bar code is drawn before the state is set, so a failed drawing gives a toast and leaves the
  // dialog closed instead of opening it without bars. The 241 passed here equals the picture width
  // in PickupDialog, so change the two together.
  async function showPickupCode(pickupCode?: string): Promise<void> {
    if (!pickupCode) return toast(t('rapidNoPickupCode'));
    try {
      setPickup({ pickupCode, image: await drawBarCode(pickupCode, 241) });
    } catch {
      toast(t('rapidPickupCodeGenerateFailed'));
    }
  }

  // This return has to stay below the hooks, as React needs them to run in the same order on every
  // render, with or without an order.
  if (!order) return <NoOrder isLoading={isLoading} onReload={reload} />;
  return (
    <View style={s.flex1}>
      <StateFrame
        title={t('orderDetails')}
        state={order.orderState ? getOrderStatusTextOld(order.orderState) : undefined}
        isCancelled={order.orderState === OrderStatusEnumOld.CANCELED}
        aside={
          <>
            <InfoCard orderDetail={order} copyToClipboard={copyToClipboard} />
            <MasterOrderInvoiceFloorByTenant
              styles={s}
              masterOrderDetail={order}
              onPressInvoice={() => setShowInvoice(true)}
            />
          </>
        }
        foot={
          <OfferBar
            offers={innerOffers(order)}
            texts={channelOfferTexts}
            main="claim"
            onPress={(offer) => (offer === 'claim' ? claim(orderId) : void showPickupCode(order.goodsCode))}
          />
        }
      >
        <BuyerCard orderDetail={order} />
        <DeliveryCard orderDetail={order} />
        <GoodsCard orderDetail={order} />
      </StateFrame>
      <InvoicePanel invoice={invoiceOfOrder(order)} visible={showInvoice} onClose={() => setShowInvoice(false)} />
      <PickupDialog
        visible={pickup !== undefined}
        pickupCodeInfo={pickup}
        barCodeBase64={pickup?.image}
        onClose={() => setPickup(undefined)}
      />
    </View>
  );
}
