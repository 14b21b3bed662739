/*
 * Tells how and when goods arrive, for an order as a whole in `DeliveryFloor` and for one seller's
 * group in `MerchantGoods`. Both work out a way, whether it can be chosen, and the lines for the
 * days, then leave the drawing to `DeliveryRow`. A press there passes the address check of
 * `useWithAddress` before the page for the choice opens.
 */
import { Text, View } from 'react-native';
import { oneRowEach } from '#/components/list/recordPages';
import { makeStyles, useCommonStyles } from '#/components/styles';
import type { SettleGroup } from '#/features/cart/merchant/merchantRecords';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { openPage } from '#/features/product/detail/openPage';
import { PopMerchantHeader } from '#/features/product/parts/PopMerchantHeader';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import type { DeliveryPlan, MerchantDelivery } from '../deliveryRecords';
import { allDeliveryKinds, deliveryKinds, skusOf } from '../model/deliveryKinds';
import { getPopGroupDeliveryDisplay } from '../model/merchantDelivery';
import { shopAddressOf } from '../model/shopAddress';
import type { Settlement } from '../settlementRecords';
import { useCheckoutPage } from './CheckoutContext';
import { type DeliveryLine, dayLines, deliveryLines, hasGroupDeliverySkus, installableKinds } from './deliveryLines';
import { FloorRow, useWithAddress } from './FloorRow';
import { GoodsList } from './goods/GoodsList';
import { sendTypeOf, sendTypes } from './sale';
import { useCheckout } from './useCheckout';

/** One of `sendTypes`, in words. */
export function sendTypeText(type: number): string {
  // Whatever is neither `both` nor `home` reads as pickup, so a new send type needs its own case
  // here.
  if (type === sendTypes.both) return t('expressDeliveryStorePickup');
  return t(type === sendTypes.home ? 'expressDelivery' : 'pickUpInStore');
}

interface RowProps {
  /** One of `sendTypes`. */
  way?: number;
  /** The goods take a choice of how and when they are delivered. */
  canChoose: boolean;
  /** The merchant whose goods it is about. */
  popShopId?: string | number | null;
  /**
   * Plain text, or a tuple of day, weekday and time that `DayOf` draws in parts.
   */
  lines: readonly DeliveryLine[];
}

function DeliveryRow({ way, canChoose, popShopId, lines }: RowProps) {
  const s = useCommonStyles();
  const { settleType } = useCheckoutPage();
  const kind = useSaleKind();
  const withAddress = useWithAddress();
  // Tells whether there is an address, not which one, since the row needs no more than that.
  const hasAddress = useCheckout((checkout) => checkout.checkAddress !== null);
  // `withAddress` shows a toast instead of opening the page while no address is chosen. That is
  // why a row without a choice can still be pressed then.
  const choose = () =>
    withAddress(() => {
      // Read at the moment of the press, so the page gets the shop as it is then, not as it was
      // when the row was drawn.
      const appendParams = { shopAddressVO: shopAddressOf(getStore().getState().Common.shopInfo) };
      const page = kind.isDeposit ? 'DeliveryDistribution' : 'distribution';
      // Spreading an empty `popShopId` adds nothing, so the key is absent for the store's own
      // goods instead of being sent as undefined.
      openPage(page, { onSureExpress: () => {}, settleType, appendParams, ...(popShopId && { popShopId }) });
    });
  // A row can have no way at all, when a seller describes the delivery but offers nothing to
  // select. The right side then stays blank.
  const value = way === undefined ? undefined : sendTypeText(way);
  return (
    <FloorRow
      label={t('delivery')}
      value={value}
      // Goods that come in two ways are easily missed.
      right={way === sendTypes.both ? <Text style={s.fontRed16}>{value}</Text> : undefined}
      hasArrow={canChoose}
      // Without an address, it says that one is needed.
      onPress={canChoose || !hasAddress ? choose : undefined}
    >
      <DayLines lines={lines} />
    </FloorRow>
  );
}

/** When the goods come, below the row that says how. */
export function DayLines({ lines }: { lines: readonly DeliveryLine[] }) {
  // `String` joins the parts of a tuple with commas. The same text is the React key of the row, so
  // two rows with equal text must not get this far.
  const s = useStyles();
  if (!lines.length) return null;
  return (
    <View style={s.lines}>
      {oneRowEach(lines, String).map((line) => (
        <Text key={String(line)} style={s.fontSubtitle14}>
          {typeof line === 'string' ? line : <DayOf line={line} />}
        </Text>
      ))}
    </View>
  );
}

/**
 * The three parts share one line, with the weekday in red. An empty weekday adds no nested text.
 */
function DayOf({ line: [day, weekday, time] }: { line: Exclude<DeliveryLine, string> }) {
  const s = useCommonStyles();
  return (
    <>
      {day}
      {weekday !== '' && <Text style={s.fontRed14}>{weekday}</Text>}
      {time}
    </>
  );
}

/** How and when the goods reach the customer. For what was paid ahead that is agreed already. */
export function DeliveryFloor() {
  // A choice needs goods of at least one delivery kind in the settlement, and an order type other
  // than `deliveryDepositTransfer`. Before there is a settlement, no kind has goods and the arrow
  // stays away.
  const { settleType } = useCheckoutPage();
  const checkout = useCheckout((checkout) => checkout);
  const settlement = checkout.orderCheck;
  return (
    <DeliveryRow
      way={sendTypeOf(settlement)}
      canChoose={
        settleType !== orderTypeEnum.deliveryDepositTransfer &&
        allDeliveryKinds.some((kind) => skusOf(kind, settlement?.[deliveryKinds[kind].goods]).length)
      }
      lines={deliveryLines(settlement, installableKinds(checkout))}
    />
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

/** How the goods of one seller reach the customer; where they don't tell, as the whole order does. */
function wayOf(goods: DeliveryPlan | null, settlement: Settlement | null): number {
  // Gathers the ways of this seller's goods across the delivery kinds. `??` keeps a way of 0 and
  // turns a missing one into nothing, so goods with 0, 1, 1 and null give the set 0 and 1.
  const skus = allDeliveryKinds.flatMap((kind) => skusOf(kind, goods?.[deliveryKinds[kind].goods]));
  const ways = new Set(skus.flatMap(({ shipmentSelect }) => shipmentSelect ?? []));
  // An empty set means that the goods name no way, and then the order's own `shipmentTypeSet`
  // decides.
  return sendTypeOf(ways.size ? { shipmentTypeSet: [...ways] } : settlement);
}

function GroupDelivery({ group }: { group: SettleGroup }) {
  const checkout = useCheckout((checkout) => checkout);
  const settlement = checkout.orderCheck;
  const delivery = group as MerchantDelivery;
  // The store's own group leaves out what comes from the factory.
  const way = wayOf(group.isPop ? delivery : settlement, settlement);
  const canChoose = hasGroupDeliverySkus(delivery);
  const { calendarDesc, selectedCalendars, hasSelectableDelivery } = getPopGroupDeliveryDisplay(delivery);
  const description = calendarDesc ? [calendarDesc] : [];
  if (!group.isPop) {
    // The kinds of goods come from the whole settlement, but the days from this group, as the
    // group carries its own selection. Without a settlement this stays null.
    const own = settlement && { ...settlement, selectedSettleCalendarVOs: delivery.selectedSettleCalendarVOs };
    const lines = [...description, ...deliveryLines(own, installableKinds(checkout))];
    return <DeliveryRow way={way} canChoose={canChoose} lines={lines} />;
  }
  // A seller with neither something to select nor a description gets no row. With a description
  // alone the row appears, but without a way and without an arrow.
  if (!hasSelectableDelivery && !calendarDesc) return null;
  return (
    <DeliveryRow
      way={hasSelectableDelivery ? way : undefined}
      canChoose={hasSelectableDelivery && canChoose}
      popShopId={group.storeId || group.shopId}
      lines={[...description, ...selectedCalendars.flatMap(dayLines)]}
    />
  );
}

const useStyles = makeStyles((c) => ({
  band: { marginBottom: 12, backgroundColor: c.card },
  seller: { paddingHorizontal: 12, paddingTop: 12 },
  lines: { alignItems: 'flex-end', gap: 4, paddingHorizontal: 12, paddingBottom: 12, backgroundColor: c.card },
}));
