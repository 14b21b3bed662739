import { getKivFactoryDirectAgingTipMsg } from '#/features/cart/settle/agingTip';
import { type MessageKey, t } from '#/i18n/i18n';
import { returnWeekName } from '#/i18n/weekName';
import { timeFormat } from '#/shell/time';
import type { ChosenDelivery, DeliveryGoods, MerchantDelivery } from '../deliveryRecords';
import type { CheckoutState } from '../model/checkoutModel';
import { calendarsOf, detailOf, pieceTypeEnum } from '../model/deliveryKinds';
import type { Settlement } from '../settlementRecords';

const { SMALL, LAGER, KIVLAGER, KIVFACTORYDIRECT } = pieceTypeEnum;
/** Such a delivery is arranged later, without a day. */
const LATER = 2;

const labels: Readonly<Record<number, MessageKey>> = {
  [LAGER]: 'largeItemDeliveryTime',
  [KIVLAGER]: 'quorlaLargeItemDeliveryTime',
  [KIVFACTORYDIRECT]: 'factoryDirectDeliveryTime',
};

/** When goods come, in words. Of a day the weekday stands apart, since it is drawn in red. */
export type DeliveryLine = string | readonly [day: string, weekday: string, time: string];

function dayLine(label: string, date: string, week?: string, time?: string): DeliveryLine {
  const weekday = week ? t('dayWithWeek', ['', returnWeekName(week)]) : '';
  return [label + timeFormat(date, t('monthDay')), weekday, time ? ` ${time}` : ''];
}

/** When goods of one kind arrive, and when they are installed. */
export function dayLines(day: ChosenDelivery): DeliveryLine[] {
  const { pieceType, shipmentDate, shipmentWeek, shipmentTime, deliveredStr } = day;
  const { installDate, installWeek, installTime } = day;
  const label = t(labels[pieceType] ?? 'smallMediumDeliveryTime');
  const time = pieceType === KIVFACTORYDIRECT ? deliveredStr : shipmentTime;
  return [
    ...(shipmentDate ? [dayLine(label, shipmentDate, shipmentWeek, time)] : []),
    ...(installDate ? [dayLine(t('installationTime'), installDate, installWeek, installTime)] : []),
  ];
}

const present = (lines: ReadonlyArray<DeliveryLine | null | undefined>): DeliveryLine[] =>
  lines.filter((line): line is DeliveryLine => Boolean(line));

/** The kinds of goods in use whose installation can be arranged. */
export function installableKinds(
  choices: Pick<CheckoutState, 'selectLagVo' | 'selectKivLagVo' | 'skuBasicSpecialMap'>,
) {
  const { selectLagVo, selectKivLagVo, skuBasicSpecialMap } = choices;
  // Hong Kong: staff may have said that nothing is to be installed.
  if (skuBasicSpecialMap && !Object.keys(skuBasicSpecialMap).length) return [];
  const hasDays = (kind: 'L' | 'KivL', goods: DeliveryGoods) => {
    const calendar = calendarsOf(kind, goods).find(({ selectStatus }) => selectStatus);
    return Boolean(calendar && detailOf(kind, calendar)?.installCalendarList?.length);
  };
  return [...(hasDays('L', selectLagVo) ? [LAGER] : []), ...(hasDays('KivL', selectKivLagVo) ? [KIVLAGER] : [])];
}

type SettledDays = Pick<
  Settlement,
  | 'selectedSettleCalendarVOs'
  | 'smallMediumCalendarDesc'
  | 'largeAppliancesCalendarDesc'
  | 'kivLargeAppliancesCalendarDesc'
  | 'kivFactoryDirectCalendarDesc'
>;

/** When goods arrive: the chosen days, or what the gateway says of goods without one. */
export function deliveryLines(settlement: SettledDays | null, installable: readonly number[] = []): DeliveryLine[] {
  const days = settlement?.selectedSettleCalendarVOs ?? [];
  const of = (pieceType: number, description?: string | null): DeliveryLine[] => {
    const chosen = days.filter((day) => day.pieceType === pieceType);
    const lines = chosen.flatMap(dayLines);
    if (pieceType === KIVFACTORYDIRECT) {
      const promises = chosen.map(getKivFactoryDirectAgingTipMsg).filter(Boolean).join('；');
      return present([...lines, promises || (lines.length ? '' : description)]);
    }
    const isInstallOpen = installable.includes(pieceType) && !chosen.some(({ installDate }) => installDate);
    if (lines.length) return isInstallOpen ? [...lines, t('installationTime') + t('pleaseSelect')] : lines;
    const isLater = pieceType === KIVLAGER && chosen.some(({ calendarType }) => calendarType === LATER);
    return present([isLater ? t('quorlaLargeItemDeliveryTime') + t('scheduleDelivery') : description]);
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
