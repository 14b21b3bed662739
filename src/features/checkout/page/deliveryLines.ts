import { getKivFactoryDirectAgingTipMsg } from '#/features/cart/settle/agingTip';
import type { MerchantDelivery } from '#/features/checkout/deliveryRecords';
import { type MessageKey, t } from '#/i18n/i18n';
import { returnWeekName } from '#/i18n/weekName';
import { timeFormat } from '#/shell/time';
import type { ChosenDelivery } from '../deliveryRecords';
import { pieceTypeEnum } from '../model/deliveryKinds';
import type { Settlement } from '../records';

const { SMALL, LAGER, KIVLAGER, KIVFACTORYDIRECT } = pieceTypeEnum;
/** Such a delivery is arranged later, without a day. */
const LATER = 2;

const labels: Readonly<Record<number, MessageKey>> = {
  [LAGER]: 'largeItemDeliveryTime',
  [KIVLAGER]: 'quorlaLargeItemDeliveryTime',
  [KIVFACTORYDIRECT]: 'factoryDirectDeliveryTime',
};

const dayText = (date: string, week?: string, time?: string): string => {
  const weekday = week ? returnWeekName(week) : '';
  return [timeFormat(date, t('monthDay')), weekday, time].filter(Boolean).join(' ');
};

/** When goods of one kind arrive, and when they are installed. */
export function dayLines(day: ChosenDelivery): string[] {
  const { pieceType, shipmentDate, shipmentWeek, shipmentTime, installDate, installWeek, installTime } = day;
  const label = t(labels[pieceType] ?? 'smallMediumDeliveryTime');
  return [
    ...(shipmentDate ? [label + dayText(shipmentDate, shipmentWeek, shipmentTime)] : []),
    ...(installDate ? [t('installationTime') + dayText(installDate, installWeek, installTime)] : []),
  ];
}

const present = (texts: ReadonlyArray<string | null | undefined>): string[] =>
  texts.filter((text): text is string => Boolean(text));

/** When the store's own goods arrive: the chosen days, or what the gateway says of goods without one. */
export function deliveryLines(settlement: Settlement | null): string[] {
  const days = settlement?.selectedSettleCalendarVOs ?? [];
  const of = (pieceType: number, description?: string | null): string[] => {
    const chosen = days.filter((day) => day.pieceType === pieceType && !day.storeId);
    const lines = chosen.flatMap(dayLines);
    if (pieceType === KIVFACTORYDIRECT) {
      const promises = chosen.map(getKivFactoryDirectAgingTipMsg).filter(Boolean).join('；');
      return present([...lines, promises || (lines.length ? '' : description)]);
    }
    if (lines.length) return lines;
    const isLater = pieceType === KIVLAGER && chosen.some(({ calendarType }) => calendarType === LATER);
    return present([isLater ? t('scheduleDelivery') : description]);
  };
  return [
    ...of(LAGER, settlement?.largeAppliancesCalendarDesc),
    ...of(KIVLAGER, settlement?.kivLargeAppliancesCalendarDesc),
    ...of(SMALL, settlement?.smallMediumCalendarDesc),
    ...of(KIVFACTORYDIRECT, settlement?.kivFactoryDirectCalendarDesc),
  ];
}

/** Whether a group of goods takes a choice of how and when it is delivered. */
export const hasGroupDeliverySkus = ({ smallMediumVO, largeAppliancesVO, kivLargeAppliancesVO }: MerchantDelivery) =>
  Boolean(
    smallMediumVO?.smallMediumSkuVOList?.length ||
      largeAppliancesVO?.largeAppliancesSkuVOList?.length ||
      kivLargeAppliancesVO?.kivLargeAppliancesSkuVOList?.length,
  );
