/*
 * Lists the delivery and installation times of a quotation, one text per row, followed by a tip on
 * factory-direct goods. The shipments are turned into rows by shipmentRows, and this component
 * lays them out with the week in its own colour.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { formatKivFactoryDirectAgingTip } from '#/features/cart/settle/agingTip';
import { t } from '#/i18n/i18n';
import type { QuotationDetail } from '../quotationRecords';
import { shipmentRows } from './shipmentRows';

/**
 * An empty text stands for no tip, which is what both checks in ShipmentTimes rely on.
 */
const getKivFactoryDirectAgingTip = ({ kivFactoryFlag, kivFactoryInfo }: QuotationDetail): string =>
  kivFactoryFlag ? formatKivFactoryDirectAgingTip(kivFactoryInfo?.pickDate, kivFactoryInfo?.deliveredDate) : '';

/** When the goods come; nothing where that isn't known. */
export function ShipmentTimes({ order }: { order: QuotationDetail }) {
  const s = useStyles();
  // One shipment can give several rows or none, so the results are flattened; a missing list
  // counts as empty.
  const rows = (order.provisionalOrderShipmentInfoDTOList ?? []).flatMap(shipmentRows);
  const tip = getKivFactoryDirectAgingTip(order);
  // Without this return an order with no times would still draw the top border and padding.
  if (!rows.length && !tip) return null;
  return (
    <View style={s.times}>
      {rows.map(({ text, week, time }) => (
        <Text key={`${text}${time ?? ''}`} style={s.row}>
          {text}
          {week ? <Text style={s.week}>{`\u00a0(${week})`}</Text> : null}
          {time ? `\u00a0${time}` : null}
        </Text>
      ))}
      {tip ? <Text style={s.row}>{t('quorlaFactoryDirectDeliveryTime') + tip}</Text> : null}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  times: { gap: 4, paddingVertical: 12, borderTopWidth: 1, borderTopColor: c.line },
  row: { fontSize: 14, lineHeight: 20, textAlign: 'right', color: c.text2 },
  week: { color: c.actionText },
}));
