/*
 * Turns the dates of a factory delivery into the sentence shown to the customer, and tells factory
 * orders by their type. The calendar's entry point first settles whether its text is ready made
 * and passes only real dates on to the formatter.
 */
import { t } from '#/i18n/i18n';
import { timeFormat } from '#/shell/time';

type Day = string | number | null;

const dayOf = (date: NonNullable<Day>) => timeFormat(date, t('monthDay'));

/** When goods leave the factory, and when they arrive. */
export function formatKivFactoryDirectAgingTip(shipmentDate?: Day, arriveDate?: Day): string {
  // The shipment date is required: an arrival date alone gives no text.
  if (!shipmentDate) return '';
  return arriveDate
    ? t('quorlaFactoryDirectAgingTipShipAndDeliver', [dayOf(shipmentDate), dayOf(arriveDate)])
    : t('quorlaFactoryDirectAgingTipShipOnly', [dayOf(shipmentDate)]);
}

interface FactoryCalendar {
  shipmentDate?: string | null;
  arriveDate?: string | null;
  /** `shipmentDate` holds the finished text. */
  defaultFlag?: boolean;
  promiseMsg?: string | null;
}

export function getPremiseKivFactoryDirectAgingTip(calendar?: FactoryCalendar | null): string {
  if (!calendar?.shipmentDate) return '';
  const { shipmentDate, arriveDate, defaultFlag } = calendar;
  // Finished text must skip the formatter, which would try to read it as a date. Only a true flag
  // counts; null or a missing one means dates.
  return defaultFlag === true ? shipmentDate : formatKivFactoryDirectAgingTip(shipmentDate, arriveDate);
}

export const getKivFactoryDirectAgingTipMsg = (calendar?: FactoryCalendar | null): string => calendar?.promiseMsg || '';

const FACTORY_DIRECT_ORDER = 18;
/**
 * The comparison is strict, so the text "18" is not a match.
 */
export const isKivFactoryDirectOrder = (order?: { orderType?: unknown } | null): boolean =>
  order?.orderType === FACTORY_DIRECT_ORDER;
