/*
 * Runs the delivery page of the checkout on sample goods and switches to the page shown after
 * submitting. The samples cover small goods, large goods, KIV large goods and factory direct
 * goods, each with its lines and calendars. Changes reported by the delivery page are written into
 * one state object, which is spread back into the page as props. Submitting only flips a flag, and
 * a button below the second page flips it back with the choices kept.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { useCommonStyles } from '#/components/common/styles';
import type { DeliveryChoices } from '#/features/checkout/delivery/chosenDelivery';
import { DeliveryPage } from '#/features/checkout/delivery/DeliveryPage';
import { SubmittedPage } from '#/features/checkout/delivery/SubmittedPage';
import type { DeliveryDay, DeliverySku } from '#/features/checkout/deliveryRecords';
import { deliveryKinds } from '#/features/checkout/model/deliveryKinds';
import { t } from '#/i18n/i18n';

/**
 * The SVG has to be encoded: a bare # in the fill colour would start a fragment and cut the data
 * URI short.
 */
const picture = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 72 72"><rect x="20" y="10" width="32" height="52" rx="3" fill="#8FA3B0"/></svg>')}`;
/**
 * The extra fields are spread last, so they override the defaults. A line without them offers
 * shipment types 0 and 1, with 1 selected.
 */
const sku = (skuId: string, name: string, more?: Partial<DeliverySku>): DeliverySku => ({
  skuId,
  name,
  skuType: 0,
  num: 1,
  imgUrl: picture,
  showPrice: 2999,
  shipmentType: [0, 1],
  shipmentSelect: 1,
  ...more,
});
/**
 * Makes nine days in a row, the first of them lying the given number of days after today, with the
 * second day selected. From 1 the offsets run from 1 to 9 and offset 2 is selected. Only when
 * times are passed does a day get a timeList, and only the first time of the selected day is
 * marked.
 */
const daysFrom = (first: number, times?: readonly string[]): DeliveryDay[] =>
  Array.from({ length: 9 }, (_, at) => {
    // Counted from the current day, so the samples never run out of date. The ones in the start
    // value are made once, when the module loads.
    const date = dayjs().add(first + at, 'day');
    // Sunday is 0 in dayjs, and the fallback turns it into 7, so that weeks run from 1 for Monday
    // to 7 for Sunday.
    return {
      dateStr: date.format('YYYY-MM-DD'),
      week: String(date.day() || 7),
      selected: at === 1,
      reservingDate: first + at,
      ...(times && { timeList: times.map((timeRange, place) => ({ timeRange, selected: at === 1 && !place })) }),
    };
  });
const times = ['09:00-15:00', '15:00-19:00', '19:00-22:00'];
/**
 * Maps a delivery offset to the three offsets that follow it for installing: 1 gives 2, 3 and 4,
 * and 9 gives 10, 11 and 12. The keys are the reservingDate values that daysFrom(1) produces.
 */
const reservingInstallDateMap = Object.fromEntries(daysFrom(1).map((_, at) => [at + 1, [at + 2, at + 3, at + 4]]));

const start: DeliveryChoices = {
  selectSmallVo: {
    smallMediumSkuVOList: [sku('100238522', '空气炸锅 5 升'), sku('100238611', '保鲜盒三件套', { skuType: 1 })],
    smallMediumCalendarVOList: [
      { calendarType: 0, selectStatus: true, sMCalendarDetailVO: { calendarList: daysFrom(1, times) } },
      { calendarType: 1, sMCalendarDetailVO: { calendarList: daysFrom(0, times.slice(1)) } },
    ],
  },
  selectLagVo: {
    largeAppliancesSkuVOList: [sku('100238417', '双变频风冷十字对开门冰箱 501 升', { kivSkuFactoryShip: true })],
    largeAppliancesCalendarVOList: [
      {
        calendarType: 0,
        selectStatus: true,
        lACalendarDetailVO: {
          reservedCalendarList: daysFrom(1, times),
          installCalendarList: daysFrom(3),
          reservingInstallDateMap,
        },
      },
    ],
  },
  selectKivLagVo: {
    kivLargeAppliancesSkuVOList: [sku('100238733', '滚筒洗衣机 10 公斤', { shipmentType: [1] })],
    kivLargeAppliancesCalendarVOList: [
      { calendarType: 0, lACalendarDetailVO: { reservedCalendarList: daysFrom(2), reservingInstallDateMap } },
      { calendarType: 2, selectStatus: true },
    ],
  },
  selectKivFactoryDirectVo: {
    kivFactoryDirectSkuVOList: [sku('100238841', '中央空调室外机', { shipmentType: [1] })],
    kivFactoryDirectCalendarVOList: [
      { calendarType: 0, selectStatus: true, kivFactoryDirectCalendarDetailVO: { pickCalendarList: daysFrom(7) } },
    ],
  },
};

/** How goods reach the customer, as the page of the checkout shows it, and what shows after an order. */
export default function CheckoutDelivery() {
  const s = useCommonStyles();
  const [choices, setChoices] = useState(start);
  // Decides whether the fridge's id is in the list of goods with installation selected. The sample
  // has one such line, so one flag is enough.
  const [isInstalled, setInstalled] = useState(true);
  const [isSubmitted, setSubmitted] = useState(false);
  return (
    <View style={{ height: 720 }}>
      {isSubmitted ? (
        <SubmittedPage tip={t('payAfterGoodsPickingComplete')} />
      ) : (
        <DeliveryPage
          {...choices}
          skuInfoMap={{ 100238417: { installRequired: 1 } }}
          enableInstallService
          largeInstallSelectedSkuIds={isInstalled ? ['100238417'] : []}
          onInstallServiceToggle={(_, __, isChosen) => setInstalled(isChosen)}
          onDatesChange={(kind, goods) => setChoices((now) => ({ ...now, [deliveryKinds[kind].choice]: goods }))}
          getQueryDeliveryInfo={({ skuId, shipmentSelect, type }) => {
            // The table gives the field names for a kind of goods, so one handler serves all kinds
            // without a branch for each.
            const { skus, choice } = deliveryKinds[type];
            const list = choices[choice]?.[skus]?.map((one) =>
              one.skuId === skuId ? { ...one, shipmentSelect } : one,
            );
            // Copies each level on the way down to the changed line. Only that line gets the new
            // shipmentSelect, and the other kinds keep their objects.
            setChoices({ ...choices, [choice]: { ...choices[choice], [skus]: list } });
          }}
          onSureExpress={() => setSubmitted(true)}
        />
      )}
      {isSubmitted && <KivButton title={t('deliveryMethod')} style={s.p12} onPress={() => setSubmitted(false)} />}
    </View>
  );
}
