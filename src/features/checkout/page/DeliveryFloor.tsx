import { Text, View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import type { SettleGroup } from '#/features/cart/merchant/records';
import { openPage } from '#/features/product/detail/openPage';
import { PopMerchantHeader } from '#/features/product/parts/PopMerchantHeader';
import { t } from '#/i18n/i18n';
import { getStore, useSelect } from '#/shell/store';
import type { ChosenDelivery, MerchantDelivery } from '../deliveryRecords';
import { allDeliveryKinds, deliveryKinds, skusOf } from '../model/deliveryKinds';
import { getPopGroupDeliveryDisplay } from '../model/merchantDelivery';
import { shopAddressOf } from '../model/shopAddress';
import type { Settlement } from '../records';
import { useCheckoutPage } from './CheckoutContext';
import { dayLines, deliveryLines, hasGroupDeliverySkus } from './deliveryLines';
import { FloorRow, withAddress } from './floors/FloorRow';
import { GoodsList } from './goods/GoodsList';
import { sendTypeOf, sendTypes } from './sale';

function sendTypeText(settlement: Settlement | null): string {
  const type = sendTypeOf(settlement);
  if (type === sendTypes.both) return t('expressDeliveryStorePickup');
  return t(type === sendTypes.home ? 'expressDelivery' : 'pickUpInStore');
}

function useOpenDistribution() {
  const { settleType } = useCheckoutPage();
  return (popShopId?: string | number | null) =>
    withAddress(() => {
      const appendParams = { shopAddressVO: shopAddressOf(getStore().getState().Common.shopInfo) };
      openPage('distribution', { onSureExpress: () => {}, settleType, appendParams, ...(popShopId && { popShopId }) });
    });
}

const Lines = ({ lines }: { lines: readonly string[] }) => {
  const s = useStyles();
  if (!lines.length) return null;
  return (
    <View style={s.lines}>
      {lines.map((line) => (
        <Text key={line} style={s.fontSubtitle14}>
          {line}
        </Text>
      ))}
    </View>
  );
};

/** How and when the goods reach the customer. */
export function DeliveryFloor() {
  const settlement = useSelect((state) => state.orderCheck.orderCheck);
  const openDistribution = useOpenDistribution();
  const hasGoods = allDeliveryKinds.some((kind) => skusOf(kind, settlement?.[deliveryKinds[kind].goods]).length);
  return (
    <FloorRow
      label={t('delivery')}
      value={sendTypeText(settlement)}
      onPress={hasGoods ? () => openDistribution() : undefined}
    >
      <Lines lines={deliveryLines(settlement)} />
    </FloorRow>
  );
}

/** The goods of one seller, with their delivery. */
export function MerchantGoods({ group }: { group: SettleGroup }) {
  const s = useStyles();
  return (
    <View style={s.band}>
      <PopMerchantHeader isPop={group.isPop} shopName={group.shopName} style={s.seller} />
      <GroupDelivery group={group} />
      <GoodsList lines={group.productInfos} />
    </View>
  );
}

function GroupDelivery({ group }: { group: SettleGroup }) {
  const settlement = useSelect((state) => state.orderCheck.orderCheck);
  const openDistribution = useOpenDistribution();
  const delivery = group as MerchantDelivery;
  const canChoose = hasGroupDeliverySkus(delivery);
  if (!group.isPop) {
    return (
      <FloorRow
        label={t('delivery')}
        value={sendTypeText(settlement)}
        onPress={canChoose ? () => openDistribution() : undefined}
      >
        <Lines lines={deliveryLines(settlement)} />
      </FloorRow>
    );
  }
  const { calendarDesc, selectedCalendars, hasSelectableDelivery } = getPopGroupDeliveryDisplay(delivery);
  if (!hasSelectableDelivery && !calendarDesc) return null;
  const days = selectedCalendars.filter(({ shipmentDate }: ChosenDelivery) => shipmentDate).flatMap(dayLines);
  return (
    <FloorRow
      label={t('delivery')}
      value={hasSelectableDelivery ? sendTypeText(settlement) : undefined}
      onPress={hasSelectableDelivery && canChoose ? () => openDistribution(group.storeId || group.shopId) : undefined}
    >
      <Lines lines={calendarDesc ? [calendarDesc, ...days] : days} />
    </FloorRow>
  );
}

const useStyles = makeStyles((c) => ({
  band: { marginBottom: 12, backgroundColor: c.card },
  seller: { paddingHorizontal: 12, paddingTop: 12 },
  lines: { alignItems: 'flex-end', gap: 4, paddingHorizontal: 12, paddingBottom: 12, backgroundColor: c.card },
}));
