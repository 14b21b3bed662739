/*
 * Shows the services that can be bought for the goods of the opened order, with a carousel if
 * there are several goods. On opening it fetches the order detail into the OrderManage state, from
 * which offers, chosen place and chosen SKU are read. A swipe, a press or a reload that no longer
 * fits the choice goes through one function, which writes place and SKU together. The rows below
 * belong to the chosen goods, and pressing one opens the page of that service.
 */
import { useEffect, useEffectEvent } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { KivCarouselNoLoop } from '#/components/list/KivCarouselNoLoop';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp } from '#/components/styles';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import { useSale } from '#/shell/useSale';
import { useOpenedOrder } from '../../detail/useOpenedOrder';
import type { ServiceOffers, ServiceProduct } from '../../orderRecords';
import { offersOf } from '../offersOf';
import { ServiceProductRow } from './ServiceProductRow';
import { getExtendWarrantyServiceImgByTenant } from './titlePictures';

/** So much of the next goods shows beside the current ones. */
const NEXT = 56;
/**
 * The same number as the left margin of the strip, whose width is the window less this edge. A
 * step of the carousel is shorter by the width left for the next goods: with 12 and 56 in a window
 * of 400, the strip is 388 wide and snaps every 332. Change it together with the margin.
 */
const EDGE = 12;

/**
 * Hands over the pressed service together with the goods it is meant for. A price that is missing,
 * zero or not a number becomes undefined, and the origin is named only if Actions has the cashier
 * list.
 */
function openService({ skuId, categoryCode }: ServiceProduct, { orderSubDTO }: ServiceOffers): void {
  const cashierList = 'CashierOrderList';
  openPage('ExtendeWarrantyH5Webview', {
    checkedServiceSkuId: skuId,
    checkedMainSkuId: orderSubDTO.skuId,
    checkedCategoryCode: categoryCode,
    yanBaoPrice: Number(orderSubDTO.realPrice) || undefined,
    ...(Actions.has(cashierList) && { from: cashierList }),
  });
}

/** The services on offer for the goods of an order, one after the other. */
export default function ExtendeWarrantyServiceCenter({ queryScene }: { queryScene?: number }) {
  const s = useStyles();
  const { width } = useWindowDimensions();
  const order = useOpenedOrder();
  // The place counts from 1, while the carousel and the array count from 0, hence the shifts by
  // one below.
  const { checkedTabIndex, checkedMainSku } = useSelect((state) => state.OrderManage);
  const offers = offersOf(order);
  const { dispatch } = useSale();
  // Place and SKU must always be set together, as the reload compares them. The offers are a
  // parameter because the reload has to choose from those just received, not from those of the
  // last render. Without goods at the place the SKU becomes null.
  function choose(place: number, offers: readonly ServiceOffers[]): void {
    dispatch({ type: 'OrderManage/setCheckedTabIndex', checkedTabIndex: place });
    dispatch({
      type: 'OrderManage/setCheckedMainSku',
      checkedMainSku: offers[place - 1]?.orderSubDTO.skuId ?? null,
    });
  }

  // An effect event sees the current order and choice without being a dependency, so the effect
  // below can run just once, on mounting.
  const load = useEffectEvent(() => {
    const { orderId, pin } = order;
    // Without an order there is nothing to ask for.
    if (!orderId) return;
    void dispatch({
      type: 'OrderManage/getMasterOrderDetail',
      params: {
        orderId,
        pin,
        distributeInstallQueryFlag: true,
        queryServiceProductsRelation: 1,
        queryScene: queryScene ?? OrderDetailQuerySceneEnum.COMMON,
      },
      callBack({ data }) {
        // Taken from the answer itself, as the offers of this render are still those from before
        // the request.
        const now = offersOf(data);
        const chosen = now[checkedTabIndex - 1];
        // The choice survives if the same SKU is still at its place. If place 2 held SKU a and now
        // holds b or nothing, the first goods are chosen.
        if (!chosen || chosen.orderSubDTO.skuId !== checkedMainSku) choose(1, now);
      },
    });
  });
  useEffect(() => load(), []);

  // Undefined if the order has no offers or the place lies beyond them; then neither goods alone
  // nor services are drawn.
  const current = offers[checkedTabIndex - 1];
  const services = current?.serviceProductDetailSpuDTOList ?? [];
  // Drawn in the carousel as well as alone; the goods learn which from the number of offers and
  // set their margin by it.
  const item = ({ orderSubDTO }: ServiceOffers) => (
    <MainGoods goods={orderSubDTO} imagePrefix={order.imagePrefix} isAlone={offers.length === 1} />
  );
  return (
    <PageContainer title={t('serviceCenter')} needScroll navigationBarStyle={s.bgColorGray} style={s.bgColorGray}>
      {offers.length > 1 && (
        <KivCarouselNoLoop
          carouselStyle={[s.strip, { width: width - px2dp(EDGE) }]}
          selectedIndex={checkedTabIndex - 1}
          snapToInterval={width - px2dp(EDGE) - px2dp(NEXT)}
          afterChange={(index) => choose(index + 1, offers)}
        >
          {offers.map((entry, index) => (
            <KivTouchableOpacity
              key={entry.orderSubDTO.skuId}
              role="tab"
              aria-selected={index === checkedTabIndex - 1}
              isNeedTimeOut={false}
              style={s.flex1}
              onPress={() => choose(index + 1, offers)}
            >
              {item(entry)}
            </KivTouchableOpacity>
          ))}
        </KivCarouselNoLoop>
      )}
      {offers.length === 1 && current && <View style={s.alone}>{item(current)}</View>}
      {current && services.length > 0 && (
        <View style={s.services}>
          {getExtendWarrantyServiceImgByTenant()}
          {services.map((service) => (
            <ServiceProductRow
              key={`${service.skuId}_${service.displayName}`}
              service={service}
              onPress={() => openService(service, current)}
            />
          ))}
        </View>
      )}
      {order.orderId && !services.length && <ListEmptyImage text={t('warrantyServicesNone')} />}
    </PageContainer>
  );
}

interface GoodsProps {
  goods: ServiceOffers['orderSubDTO'];
  imagePrefix?: string;
  /**
   * Without neighbours the goods need no gap on their right.
   */
  isAlone: boolean;
}

/**
 * The prefix is put only before a path that exists. Otherwise the picture would get the bare
 * prefix, or one ending in 'undefined', as its address instead of none.
 */
function MainGoods({ goods: { skuName, imgUrl }, imagePrefix = '', isAlone }: GoodsProps) {
  const s = useStyles();
  return (
    <View style={[s.goods, !isAlone && s.apart]}>
      <GoodsPicture uri={imgUrl ? imagePrefix + imgUrl : undefined} />
      <Text numberOfLines={3} style={[s.fontTitle16, s.flex1]}>
        {skuName}
      </Text>
    </View>
  );
}

/**
 * The strip and the single goods have the same height, so the services begin at the same level
 * either way. On wide windows the single goods and the services stop at 720 and are centred,
 * whereas the strip follows the window.
 */
const useStyles = makeStyles((c) => ({
  strip: { height: 120, flexGrow: 0, marginTop: 12, marginLeft: 12 },
  alone: { width: '100%', maxWidth: 720, height: 120, alignSelf: 'center', marginTop: 12, paddingHorizontal: 12 },
  goods: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  apart: { marginRight: 8 },
  services: { width: '100%', maxWidth: 720, alignSelf: 'center', gap: 8, paddingHorizontal: 12, paddingBottom: 24 },
}));
