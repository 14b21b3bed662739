/*
 * Loads an order by its code, shows its goods, and hosts the check by which they leave the store.
 * Data runs through the Shipment part of the store: getOrderInfo is sent on opening, Goods reads
 * the result, and a press on an item goes to useItemCheck, which supplies the item for the popup.
 * useItemCheck is also given initData, the same load that the reload button uses. On closing, the
 * order is cleared from the store unless another confirm page is still among the routes.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, View } from 'react-native';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { ListLoadingStateEnum } from '#/shell/enums';
import { type Sale, useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { EmptyShipment } from './pictures';
import { ShipmentAlert } from './ShipmentAlert';
import { ShipmentConfirmPopup } from './ShipmentConfirmPopup';
import { StockCard } from './StockCard';
import { CLOSED } from './shipmentModel';
import type { PickupItem } from './shipmentRecords';
import { templateOf } from './templates';
import { useItemCheck } from './useItemCheck';

interface Props {
  orderIdOrGoodsCode: string;
  /** "confirm" shows what is there already. */
  from?: string;
}

/**
 * popTo can close several pages at once; without a Shipment page to return to, a single page is
 * popped.
 */
function goBack(): void {
  if (Actions.has('Shipment')) Actions.popTo('Shipment');
  else Actions.pop();
}

function forgetOrder({ dispatch }: Sale): void {
  // The screen that takes this one's place shows the same order.
  if (Actions.has('ShipmentConfirm')) return;
  // Order and loading state are reset together, so the goods of this order are not there when the
  // next one is opened.
  dispatch({ type: 'Shipment/setOrderInfo', orderInfo: {} });
  dispatch({ type: 'Shipment/setLoadingState', loadingState: CLOSED });
}

/** The goods of an order, each of which is checked before it leaves the store. */
export default function ShipmentConfirm({ orderIdOrGoodsCode, from }: Props) {
  const s = useStyles();
  const sale = useSale();
  const initData = () => void sale.dispatch({ type: 'Shipment/getOrderInfo', orderIdOrGoodsCode });
  // useEffectEvent lets the effect read the current from and initData without listing them, so the
  // load starts once on mount and not after each render, where initData is a new function. With
  // "confirm" nothing is asked for, and Goods shows the order that the store holds.
  const begin = useEffectEvent(() => {
    if (from !== 'confirm') initData();
  });
  useEffect(() => begin(), []);
  useBackKey(() => {
    goBack();
    return true;
  });
  useRouteClosed(() => forgetOrder(sale));
  const { productItem, showPopup, scanProduct, closePopup, confirmPopup } = useItemCheck(orderIdOrGoodsCode, initData);
  return (
    <View style={s.flex1}>
      <PageContainer title={t('confirmShipment')} leftFunc={goBack} style={s.bgColorGray}>
        <Goods onCheck={scanProduct} onReload={initData} />
      </PageContainer>
      <SheetPanel visible={showPopup} title={t('confirmShipmentDes')}>
        {productItem && (
          <ShipmentConfirmPopup
            productItem={productItem}
            fontStyle={templateOf(productItem.templetType)}
            title={t('confirmShipmentDes')}
            onClose={closePopup}
            onConfirm={confirmPopup}
          />
        )}
      </SheetPanel>
      <ShipmentAlert />
    </View>
  );
}

interface GoodsProps {
  onCheck: (item: PickupItem, imagePrefix?: string) => void;
  onReload: () => void;
}

function Goods({ onCheck, onReload }: GoodsProps) {
  const s = useStyles();
  const { orderStocks, imagePrefix: prefix } = useSelect((state) => state.Shipment.orderInfo);
  const imagePrefix = prefix ?? '';
  const orderSkuTypeList = useSelect((state) => state.Shipment.orderSkuTypeList);
  const isAllTake = useSelect((state) => state.Shipment.isAllTake);
  const loadingState = useSelect((state) => state.Shipment.loadingState);
  const addressMsg = useSelect((state) => state.Shipment.addressMsg);

  // The order of these checks matters: while loading, an order still in the store stays hidden,
  // and the test for emptiness comes before isAllTake, so an order without stocks shows addressMsg
  // even when isAllTake is set.
  if (loadingState === ListLoadingStateEnum.loading)
    return <ListEmptyImage type={EmptyShipment} text={t('loadingSimple')} />;
  if (!orderStocks?.length || !orderSkuTypeList.length) {
    // Reload is offered after a failed load; an answer that is merely empty shows addressMsg with
    // no button.
    const hasFailed = loadingState === ListLoadingStateEnum.error;
    const action = hasFailed ? { title: t('reload'), onPress: onReload } : undefined;
    return <ListEmptyImage type={EmptyShipment} text={addressMsg} action={action} />;
  }
  if (isAllTake) return <ListEmptyImage type={EmptyShipment} text={t('noGoodsCanAvailable')} />;
  // Stocks without goods are left out. Boolean matters here: a bare length of 0 would be rendered
  // as a number outside a Text, which React Native does not allow.
  return (
    <ScrollView style={s.flex1} contentContainerStyle={s.cards}>
      {orderStocks.map(
        (stock) =>
          Boolean(stock.orderSubStocks?.length) && (
            <StockCard
              key={stock.orderId}
              stock={stock}
              imagePrefix={imagePrefix}
              onCheck={(item) => onCheck(item, imagePrefix)}
            />
          ),
      )}
    </ScrollView>
  );
}

const useStyles = makeStyles(() => ({ cards: { gap: 12, padding: 12 } }));
