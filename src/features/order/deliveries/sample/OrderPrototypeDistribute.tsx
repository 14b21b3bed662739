/*
 * Shows one of two pages about a display sample: a form to ask for its delivery, or the details of
 * one already asked for. The form takes its state and actions from `useSampleDelivery`: the
 * receiver card starts the choice of an address, the time row opens `DatePanel` or asks again, and
 * the foot button sends the request. The details page only draws what it is given.
 */
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { times } from '#/shell/utils/amounts';
import type { ArrangedDelivery, MasterOrderDetail } from '../../orderRecords';
import { DatePanel } from '../DatePanel';
import { dayText } from '../dayText';
import { shopIcon } from '../icons';
import { PressRow, Row } from '../parts';
import { ReceiverCard } from '../ReceiverCard';
import { type SampleRequest, useSampleDelivery } from './useSampleDelivery';

/**
 * `masterOrderDetail` decides between the pages and wins when both are given. With neither, the
 * details page opens with no data, since spreading null adds no props.
 */
interface Props {
  /** To be delivered. */
  masterOrderDetail?: MasterOrderDetail;
  /** A delivery that has been asked for, to be looked at. */
  prototypeDistributeInfo?: ArrangedDelivery | null;
  /** One of `OrderDetailQuerySceneEnum`. */
  queryScene?: number;
  /** Loads what the opener shows once more. */
  refreshCallBack?: () => void;
}

/** Brings a display sample to its customer, or shows when it comes. */
export default function OrderPrototypeDistribute({ masterOrderDetail, prototypeDistributeInfo, ...opener }: Props) {
  return masterOrderDetail ? (
    <Request order={masterOrderDetail} {...opener} />
  ) : (
    <Arranged {...prototypeDistributeInfo} />
  );
}

/**
 * A component of its own, so that `useSampleDelivery` runs only when there is an order; a hook
 * can't be called under a condition.
 */
function Request({ order, ...opener }: SampleRequest) {
  const s = useStyles();
  const delivery = useSampleDelivery({ order, ...opener });
  // Stands in when the order doesn't name its shop.
  const shopName = useSelect((state) => state.Common.shopInfo.name);
  const { address, offer, isAsking, choice, popup } = delivery;
  const { deliveryDate, deliveryTime } = choice;

  // The order of the checks matters, as each answer depends on the one before: an address is
  // needed to ask, an answer to know whether it is supported, and support to have days. Only the
  // last line shows a chosen day.
  function renderShipmentTimeText(): string {
    if (!address) return t('selectDeliveryAddress');
    // With an address but no offer, the question is either still on its way or has failed;
    // `isAsking` tells which.
    if (!offer) return t(isAsking ? 'checkingDelivery' : 'loadFailedRetry');
    // A null list counts as not supported, while an empty one goes on to the text for no days.
    if (!offer.supportShip || !offer.reservedCalendarList) return t('curAddressNotSupForDelivery');
    return dayText(deliveryDate, deliveryTime) || t('noDeliveryDays');
  }
  // The time row can be pressed in two cases: with days it opens the popup, and after a failed
  // question it asks again. While asking, without an address or without days it is a plain row,
  // since a press would lead nowhere.
  const hasDays = Boolean(offer?.reservedCalendarList?.length);
  return (
    <View style={s.flex1}>
      <PageContainer title={t('sampleDelivery')} style={s.bgColorGray} hasBottomTabBar>
        <ScrollView style={s.flex1} contentContainerStyle={s.cards}>
          <ReceiverCard address={address} onPress={delivery.getAddressInfo} />
          <View style={s.card}>
            {hasDays || (address && !offer && !isAsking) ? (
              <PressRow
                label={t('deliveryTime')}
                value={renderShipmentTimeText()}
                onPress={hasDays ? popup.open : delivery.queryAgain}
              />
            ) : (
              <Row label={t('deliveryTime')} value={renderShipmentTimeText()} />
            )}
          </View>
          <View style={s.card}>
            <View style={s.shop}>
              <Picture source={shopIcon} size={16} />
              <Text style={[s.fontTitle14, s.fontMedium]}>{order.shopName ?? shopName}</Text>
            </View>
            {order.customerOrderSubs?.map((line) => (
              <View key={line.skuUuid ?? line.skuId} style={s.line}>
                <Text numberOfLines={2} style={[s.fontTitle16, s.flex1]}>
                  {line.skuName}
                </Text>
                <Text style={s.fontSubtitle14}>{times(line.itemCount ?? 1)}</Text>
              </View>
            ))}
          </View>
        </ScrollView>
        <FootButton
          title={t('requestDelivery')}
          disabled={!delivery.canClick}
          onPress={() => void delivery.createPrototypeDistribution()}
        />
      </PageContainer>
      <DatePanel
        {...choice}
        visible={popup.visible}
        reservedCalendarList={offer?.reservedCalendarList}
        onHide={popup.onHide}
        onSureExpressDate={popup.onSureExpressDate}
      />
    </View>
  );
}

/**
 * Missing fields are allowed: the time falls back to a text for no data, and a missing name or
 * phone is filtered out so that no stray space is left.
 */
function Arranged({ deliveryDate, deliveryTime, shippingAddress, customerName, customerPhone }: ArrangedDelivery) {
  const s = useStyles();
  return (
    <PageContainer title={t('deliveryDetails')} style={s.bgColorGray}>
      <View style={s.cards}>
        <View style={s.card}>
          <Row label={t('deliveryTime')} value={dayText(deliveryDate, deliveryTime) || t('noData')} />
          <Row label={t('recipientName')} value={[customerName, customerPhone].filter(Boolean).join(' ')} />
          <Row label={t('receiverAddress')} value={shippingAddress} />
        </View>
      </View>
    </PageContainer>
  );
}

/**
 * The rows bring a vertical padding of 8 themselves, so the card adds only 4 above and below.
 */
const useStyles = makeStyles((c) => ({
  cards: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12, padding: 12 },
  card: { paddingVertical: 4, paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  shop: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 4 },
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
}));
