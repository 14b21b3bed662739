/*
 * Shows one order under its channel number, together with the customer, the goods, the times and
 * the numbers it goes by. The order comes from the RapidDeliveryOrderDetailQo model through
 * useShownOrder, and NoOrder fills the page until it is there. Expansion, revealed phones and the
 * pick-up code panel are held in this component's hooks and handed to the sections, which only
 * draw. Claiming and the link to the store's own order use innerOrderId, not the channel number
 * from the route.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { StateFrame } from '#/components/page/StateFrame';
import { useCommonStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { setMsOrderMsDetailsPV } from '#/shell/tracks/orders';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSteady } from '#/shell/useSteady';
import { useBarcode } from '../detail/floors/OrderNoBarcodeFloor';
import { OfferBar } from '../detail/OfferBar';
import {
  CustomerSection,
  GoodsSection,
  InvoiceSection,
  NumbersSection,
  StatusHeader,
  TimeSection,
} from './channelSections';
import { PickupCodeModal } from './components';
import { NoOrder } from './NoOrder';
import { channelOffers, channelOfferTexts } from './offers';
import { getOrderStatusText, OrderStatusEnum } from './rapidEnums';
import type { ChannelLine, ChannelOrder } from './rapidRecords';
import { useClaim } from './useClaim';
import { hiddenPhone, usePhones } from './usePhones';
import { usePickupCodes } from './usePickupCodes';
import { useShownOrder } from './useShownOrder';

/**
 * Defined outside the component so that the memoised GoodsSection receives the same function on
 * every render.
 */
const openProduct = (line: ChannelLine) => openPage('RapidProductDetailQo', line);

/** An order as the instant-delivery channel knows it. */
export default function RapidDeliveryOrderDetailQo({ channelOrderId }: { channelOrderId: string }) {
  const s = useCommonStyles();
  const held = useSelect((state) => state.RapidDeliveryOrderDetailQo.orderDetail);
  // Tells whether the model's detail belongs to this route. A detail without a channelOrderId does
  // not match, so it is not taken for this order.
  const isOwn = (one: Partial<ChannelOrder>): one is ChannelOrder => one.channelOrderId === channelOrderId;
  const { order, isLoading, reload } = useShownOrder(held, isOwn, () =>
    dispatch({ type: 'RapidDeliveryOrderDetailQo/getOrderDetail', payload: { channelOrderId } }),
  );
  const [isExpanded, setExpanded] = useState(false);
  // Phones are kept by channelOrderId, the same key under which this page looks its entry up
  // below.
  const { phones, toggle } = usePhones();
  const { showPickupCodes, panel } = usePickupCodes();
  const claim = useClaim('RapidDeliveryOrderDetailQo/claimPerformance', reload);
  // The hook gives bare base64, to which the data URI prefix is added below. The prefix is added
  // just when there is something to show, because a prefix alone would pass as a picture in
  // NumbersSection.
  const bars = useBarcode(channelOrderId);
  useEffect(() => setMsOrderMsDetailsPV(), []);
  // Clears the model only while it holds this page's order, so another order loaded since then
  // stays.
  useRouteClosed(() => {
    if (isOwn(held)) dispatch({ type: 'RapidDeliveryOrderDetailQo/clearData' });
  });

  // These handlers go to memoised sections, where a function that is new on each render would
  // defeat the memo. This one ignores the encrypted number the section passes and hands over the
  // whole order. The check is needed because the hooks also run before there is an order.
  const onToggleDecrypt = useSteady(() => void (order && toggle(order)));
  const onToggleExpand = useSteady(() => setExpanded(!isExpanded));
  // The order may be undefined when this line runs, hence the optional access. The row that calls
  // it is drawn just when innerOrderId is present.
  const onJumpToOldDetail = useSteady(() => openPage('RapidDeliveryOrderDetail', { orderId: order?.innerOrderId }));

  // Keep this below the hooks: returning earlier would change their number between renders.
  if (!order) return <NoOrder isLoading={isLoading} onReload={reload} />;
  // An order whose phone was not asked for has no entry, so the shared hidden state stands in for
  // it.
  const shown = phones[channelOrderId] ?? hiddenPhone;
  // CANCELED is a list of codes here, hence the search with some, whereas the page of the store's
  // own order compares against a single code. An empty status text is turned into undefined, so
  // that the frame is told there is no state.
  return (
    <View style={s.flex1}>
      <StateFrame
        title={t('orderDetails')}
        state={getOrderStatusText(order.orderStatus) || undefined}
        isCancelled={OrderStatusEnum.CANCELED.some((code) => code === order.orderStatus)}
        aside={
          <>
            <CustomerSection
              orderDetail={order}
              isDecrypted={shown.isRevealed}
              decryptedPhone={shown.phone}
              onToggleDecrypt={onToggleDecrypt}
            />
            <NumbersSection
              orderDetail={order}
              barCodeBase64={bars && `data:image/jpeg;base64,${bars}`}
              copyToClipboard={copyToClipboard}
              onJumpToOldDetail={onJumpToOldDetail}
            />
            <InvoiceSection orderDetail={order} />
          </>
        }
        foot={
          <OfferBar
            offers={channelOffers(order)}
            texts={channelOfferTexts}
            main="claim"
            onPress={(offer) => (offer === 'claim' ? claim(order.innerOrderId) : void showPickupCodes(order))}
          />
        }
      >
        <StatusHeader orderDetail={order} />
        <GoodsSection
          orderDetail={order}
          isExpanded={isExpanded}
          onToggleExpand={onToggleExpand}
          onProductPress={openProduct}
        />
        <TimeSection orderDetail={order} />
      </StateFrame>
      <PickupCodeModal {...panel} />
    </View>
  );
}
