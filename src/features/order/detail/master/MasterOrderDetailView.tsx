/*
 * Builds the page of one order from what useMasterOrder loads and useMasterOperations lets the
 * user do. Until an order is there it shows placeholders or, when loading has ended without one,
 * an error with a way to retry. After that DetailFrame carries the head, the floors and the bar of
 * offers, while dialogs and panels stand beside it and open through state kept here. Floors hands
 * presses up through callbacks, and these set that state, load the order again or start an
 * operation.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { FollowUpPlace } from '#/features/followUp/panel/FollowUpPlace';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { setMasterOrderDetailPV } from '#/shell/tracks/orders';
import { REORDER_GUIDE_STORAGE_KEY } from '../../guides/guideKeys';
import { ReorderGuide } from '../../guides/ReorderGuide';
import { CancelDialog } from '../../list/CancelDialog';
import type { MasterOrderDetail } from '../../orderRecords';
import { OrderPhotosCard } from '../../photos/OrderPhotosCard';
import { masterOffers, masterOfferTexts } from '../../rules/masterOffers';
import { masterStateTitle } from '../../rules/orderStates';
import { AlreadySoldNotPickedInfoByTenant } from '../floors/AlreadySoldNotPickedInfo';
import { DeliveryAndInstallContent, type TrackedPart } from '../floors/DeliveryAndInstallContent';
import { OrderNoBarcodeFloorByTenant } from '../floors/OrderNoBarcodeFloor';
import { InvoicePanel, invoiceOfOrder } from '../InvoicePanel';
import { OfferBar } from '../OfferBar';
import { repeatOrder } from '../repeatOrder';
import { BoundWarranties } from './BoundWarranties';
import { CustomerCard } from './CustomerCard';
import { DetailFrame } from './DetailFrame';
import { GoodsCard } from './GoodsCard';
import { MasterHead } from './MasterHead';
import type { MasterOrderDetailProps } from './masterOrderProps';
import { NumberPanels } from './NumberPanels';
import { OrderInfoCard } from './OrderInfoCard';
import { PreOccupyExplainPanel } from './PreOccupyExplainPanel';
import { ServiceOffers } from './ServiceOffers';
import { SumCard } from './SumCard';
import { useMasterOperations } from './useMasterOperations';
import { useMasterOrder } from './useMasterOrder';

/** One order: how it stands, what was sold, and what can be done with it now. */
export default function MasterOrderDetailView(props: MasterOrderDetailProps) {
  const s = useStyles();
  // The order is loaded first because the operations work on the result, including its way to load
  // again.
  const loaded = useMasterOrder(props);
  const operations = useMasterOperations(props, loaded);
  const [showInvoice, setShowInvoice] = useState(false);
  const [showPreOccupyExplain, setShowPreOccupyExplain] = useState(false);
  // The line whose serial numbers are open. GoodsCard sets it through Floors, and closing the
  // panels puts it back to undefined.
  const [currSkuUuid, setCurrSkuUuid] = useState<string | null>();
  // Set and read by NumberPanels; it lives here, next to the line that the panels belong to.
  const [isScanning, setScanning] = useState(false);
  const pin = useSelect((state) => state.Common.userInfo.pin);
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  // Counts one view for each time the page is mounted; loading the order again adds none.
  useEffect(() => setMasterOrderDetailPV(), []);

  const { order, queryMasterOrderDetail } = loaded;
  // The hooks of this component must stay above this return. React needs them in the same order on
  // each render, and the order is missing at first.
  if (!order) {
    // Going back works here too, so a page that can't load doesn't hold the user.
    return (
      <PageContainer title={t('orderDetails')} leftFunc={operations.backFunc} style={s.bgColorGray}>
        {loaded.loadRefresh ? <PlaceholderRows /> : <ErrorState onReload={() => void queryMasterOrderDetail()} />}
      </PageContainer>
    );
  }
  // Some states may have no title. The frame then puts a blank in the bar until the page has
  // scrolled.
  const title = masterStateTitle(order.orderState);
  const closeExplanation = () => setShowPreOccupyExplain(false);
  // Decides for the button and its guide alike, so the guide isn't told of a button that is
  // missing. An order opened as a store order can't be repeated from here.
  const canRepeat = Boolean(order.oneMoreOrderFlag) && !props.isStoreOrder;
  // FollowUpPlace goes around everything because CustomerCard, deep inside, calls useFollowUp. In
  // the offers the user's own pin is written after the place's fields and so wins over them;
  // without one it is the empty text. A new photo loads the order at once, while leaving for a
  // service calls expire instead.
  return (
    <FollowUpPlace>
      <DetailFrame
        title={title && t(title)}
        onBack={operations.backFunc}
        onRepeat={canRepeat ? () => repeatOrder(order.pin, repeatedGoodsOf(order)) : undefined}
        head={<MasterHead order={order} />}
        foot={
          <OfferBar
            offers={masterOffers(order, { ...operations.place, pin: pin ?? '' })}
            texts={masterOfferTexts}
            main="pay"
            onPress={operations.operate}
          />
        }
      >
        <Floors
          order={order}
          queryScene={props.queryScene}
          onDelivery={operations.toDeliveryAndInstallDetails}
          onInvoice={() => setShowInvoice(true)}
          onNumbers={setCurrSkuUuid}
          onPreOccupied={() => setShowPreOccupyExplain(true)}
          onPhoto={() => void queryMasterOrderDetail()}
          onServices={loaded.expire}
        />
      </DetailFrame>
      <CancelDialog {...operations.cancelDialog} />
      <NumberPanels
        order={order}
        currSkuUuid={currSkuUuid}
        isHidden={isScanning}
        hide={setScanning}
        onClose={() => setCurrSkuUuid(undefined)}
        queryMasterOrderDetail={queryMasterOrderDetail}
      />
      <InvoicePanel invoice={invoiceOfOrder(order)} visible={showInvoice} onClose={() => setShowInvoice(false)} />
      <SheetPanel visible={showPreOccupyExplain} title={t('preOccupyProduct')} onClose={closeExplanation}>
        <PreOccupyExplainPanel commonModelStyles={commonModelStyles} onClose={closeExplanation} />
      </SheetPanel>
      <ReorderGuide showReorderButton={canRepeat} storageKey={REORDER_GUIDE_STORAGE_KEY.MASTER_ORDER} />
    </FollowUpPlace>
  );
}

/** Gifts and services come with their goods. */
const repeatedGoodsOf = ({ customerOrderSubs }: MasterOrderDetail) =>
  (customerOrderSubs ?? [])
    .filter(({ giftType }) => !giftType)
    .map(({ skuId, skuName, imgUrl, vexaPrice, itemCount }) => ({
      skuId,
      skuName,
      imgUrl,
      price: vexaPrice,
      num: itemCount,
    }));

/**
 * Presses that the page answers; the floors keep no state about panels themselves.
 */
interface FloorsProps {
  order: MasterOrderDetail;
  /**
   * Goes on to ServiceOffers unchanged.
   */
  queryScene?: number;
  /**
   * Gets the part that was pressed, so one handler can serve delivery and installation.
   */
  onDelivery: (part: TrackedPart) => void;
  onInvoice: () => void;
  /**
   * Takes the id of the line, not the line itself. The panels get the current order beside it, so
   * they can find the line again after a reload.
   */
  onNumbers: (skuUuid?: string | null) => void;
  onPreOccupied: () => void;
  /** The order has got a photo. */
  onPhoto: () => void;
  /** It may get a service. */
  onServices: () => void;
}

/** One below the other; where there is room, what was sold stands beside how it was sold. */
function Floors({ order, queryScene, onDelivery, onInvoice, onPhoto, onServices, ...goods }: FloorsProps) {
  const s = useStyles();
  // Just the direction of the cards changes with the width. In one column the customer, the photos
  // and the order's data follow below the goods and the sums.
  const isWide = useColumns() > 1;
  // An empty orderIdStr gives way to orderId, just as a missing one does. The rest props in goods
  // carry the two callbacks meant for GoodsCard, and the one for numbers is narrowed there from
  // the line to its skuUuid.
  return (
    <View style={s.floors}>
      <DeliveryAndInstallContent itemDetail={order} toDeliveryAndInstallDetails={onDelivery} />
      <OrderNoBarcodeFloorByTenant orderNo={order.orderIdStr || order.orderId} />
      <View style={[s.cards, isWide && s.wide]}>
        <View style={[s.column, isWide && s.flex1]}>
          <AlreadySoldNotPickedInfoByTenant orderDetail={order} />
          <GoodsCard
            order={order}
            onNumbers={({ skuUuid }) => goods.onNumbers(skuUuid)}
            onPreOccupied={goods.onPreOccupied}
          />
          <SumCard order={order} />
          <ServiceOffers order={order} queryScene={queryScene} onLeave={onServices} />
          <BoundWarranties order={order} />
        </View>
        <View style={[s.column, isWide && s.flex1]}>
          <CustomerCard order={order} />
          <OrderPhotosCard order={order} refresh={onPhoto} />
          <OrderInfoCard order={order} onInvoice={onInvoice} />
        </View>
      </View>
    </View>
  );
}

/**
 * The wide style comes after cards in the style list, so its gap of 16 replaces the 8 used when
 * the columns are stacked. With flex-start each column keeps its own height instead of stretching
 * to the taller one.
 */
const useStyles = makeStyles(() => ({
  floors: { paddingVertical: 8 },
  cards: { gap: 8, paddingHorizontal: 12 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  column: { gap: 8 },
}));
