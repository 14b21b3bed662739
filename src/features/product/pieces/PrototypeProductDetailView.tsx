/*
 * Loads one piece through useProduct and shows it with its order bar, or an error with a reload,
 * or a skeleton while there is neither. The kind of sale is read from the store at mount and
 * shapes the terms of the load as well as what the floors, the bar and the order hook do. A single
 * popup state decides which sheet lies on top, and the children open sheets by setting it.
 * Pressing the order button runs the function from usePieceOrder, which works on the same product
 * object that the page shows.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useOwnCustomer } from '#/features/session/useOwnCustomer';
import { t } from '#/i18n/i18n';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { getStore, useSelect } from '#/shell/store';
import { setPrototypeProductDetailPV } from '#/shell/tracks/products';
import { useAlone } from '#/shell/useAlone';
import { DetailSheet } from '../detail/DetailSheet';
import { DetailTitle } from '../detail/DetailTitle';
import { ServiceList } from '../detail/floors/ServiceFloors';
import { businessTypesEnum } from '../detail/productRecords';
import { useProduct } from '../detail/useProduct';
import { ProductDetailSkeleton } from '../parts/ProductDetailSkeleton';
import { PromotionInfo } from '../parts/PromotionInfo';
import type { ProductItem } from '../search/searchRecords';
import { PieceBar } from './PieceBar';
import { type DeliveryPopup, deliveryPopup, PieceDeliveryPanel } from './PieceDeliveryPanel';
import { PieceFloors } from './PieceFloors';
import { usePieceOrder } from './usePieceOrder';

/** What customers agree to who take a sample or clearance goods. */
const AUTHORIZED_SCENE = 5;

interface Props {
  /**
   * Names the goods, not the piece: several pieces may share one skuId, and the sampleCode of
   * prototypeItem tells them apart.
   */
  skuId: string;
  /** The piece as its list or a scan has found it. */
  prototypeItem: ProductItem;
}

/** One machine with a code of its own, a sample or clearance goods, and the way to sell it. */
export default function PrototypeProductDetailView({ skuId, prototypeItem }: Props) {
  const s = useStyles();
  // The lazy initializer reads the store once and does not subscribe, so the page keeps its kind
  // of sale even if businessType changes in the store while it is open.
  const [isClearance] = useState(() => getStore().getState().Common.businessType === sales.CLEARANCE.key);
  // One value for all sheets, so opening one replaces another; undefined means that none is open.
  // The delivery panel gets the same value and has to cope with 'promotions' and 'services' too.
  const [popup, setPopup] = useState<DeliveryPopup | 'promotions' | 'services'>();
  const hide = () => setPopup(undefined);
  const { CLEARANCE, PROTOTYPE } = businessTypesEnum;
  // Both kinds send the sampleCode, but only a sample hands over the item itself; clearance goods
  // pass null. The optional chaining lets the page load by skuId alone if it was opened without an
  // item.
  const product = useProduct(
    { skuId },
    {
      terms: { businessTypes: isClearance ? CLEARANCE : PROTOTYPE, authorizedScene: AUTHORIZED_SCENE },
      sampleCode: prototypeItem?.sampleCode,
      prototypeItem: isClearance ? null : prototypeItem,
    },
  );
  const orderSoon = usePieceOrder(product, isClearance, useAlone());
  const { failed, promoInfos, productSuits } = useSelect((state) => state.productDetail);
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  useEffect(() => setPrototypeProductDetailPV(), []);
  useOwnCustomer();

  // A skuId in detail is the sign that there is something to show. It is tested before failed, so
  // a piece that is already on screen stays there when failed is set; the error appears only while
  // no skuId is known.
  const { detail } = product;
  return (
    <View style={s.flex1}>
      <PageContainer
        title={t('productDetail')}
        titleView={detail.skuId ? <DetailTitle skuId={detail.skuId} /> : undefined}
        style={s.page}
      >
        {detail.skuId ? (
          <>
            <PieceFloors
              product={product}
              isClearance={isClearance}
              onDelivery={() => setPopup(deliveryPopup())}
              onOpen={setPopup}
            />
            <PieceBar detail={detail} isClearance={isClearance} onOrder={orderSoon} />
            <View style={[s.bgColorWhite, { height: bottomBarHeight }]} />
          </>
        ) : failed ? (
          <ErrorState onReload={() => void product.retry()} />
        ) : (
          <ProductDetailSkeleton />
        )}
      </PageContainer>
      <PieceDeliveryPanel popup={popup} onOpen={setPopup} onClose={hide} onChange={() => void product.refresh()} />
      <DetailSheet isLong title={t('promotionLabel')} visible={popup === 'promotions'} onClose={hide}>
        <PromotionInfo promoInfos={promoInfos} productSuits={productSuits} authorizedScene={AUTHORIZED_SCENE} />
      </DetailSheet>
      <DetailSheet title={t('server')} visible={popup === 'services'} onClose={hide}>
        <ServiceList detail={detail} type="others" />
      </DetailSheet>
    </View>
  );
}

/**
 * The white strip of bottomBarHeight under the bar fills the bottom edge, so the page itself has
 * no padding there.
 */
const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
