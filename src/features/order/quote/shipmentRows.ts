/*
 * Turns one shipment of a quotation into up to three rows of text: a calendar description, a
 * delivery time and an installation time. The labels depend on the kind of shipment, and each row
 * appears just where its data is there.
 */
import { type MessageKey, t } from '#/i18n/i18n';
import type { QuotationShipment } from '../quotationRecords';

/**
 * Keyed by shipmentType. A type that isn't listed has no label and so gets no dated rows.
 */
const labels: Readonly<Record<number, { delivery: MessageKey; installation: MessageKey }>> = {
  0: { delivery: 'smallMediumDeliveryTime', installation: 'mediumSmallInstallationTime' },
  1: { delivery: 'largeItemDeliveryTime', installation: 'largeItemInstallationTime' },
  2: { delivery: 'quorlaLargeItemDeliveryTime', installation: 'quorlaLargeItemInstallationTime' },
};
const BY_STORE = 2;
const ARRANGED_LATER = 2;

interface ShipmentRow {
  text: string;
  week?: string | null;
  time?: string | null;
}

/** When the goods of one kind come, and when they are installed. */
export function shipmentRows(shipment: QuotationShipment): readonly ShipmentRow[] {
  const { shipmentType, calendarType, calendarDescStr, shipmentDateStr, installDateStr } = shipment;
  // NaN matches no key, so a missing type ends up without a label, like an unknown one.
  const label = labels[shipmentType ?? Number.NaN];
  const rows: ShipmentRow[] = [];
  if (calendarDescStr) rows.push({ text: (label ? t(label.delivery) : '') + calendarDescStr });
  if (label && shipmentDateStr) {
    const { shipmentWeekStr: week, shipmentTime: time } = shipment;
    rows.push({ text: t(label.delivery) + shipmentDateStr, week, time });
  } else if (shipmentType === BY_STORE && calendarType === ARRANGED_LATER) {
    rows.push({ text: t('quorlaLarDeliveryTime') });
  }
  // Doesn't depend on the delivery rows: an installation date shows even where no delivery date is
  // known.
  if (label && installDateStr) {
    const { installWeekStr: week, installTime: time } = shipment;
    rows.push({ text: t(label.installation) + installDateStr, week, time });
  }
  return rows;
}
