/*
 * Shows one stock as a card: order number, time and customer phone at the top, and an ItemRow for
 * each of its goods below. ItemRow calls onCheck without arguments and the card adds the item, so
 * the page learns which one was pressed.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { type MessageKey, t } from '#/i18n/i18n';
import { ItemRow } from './ItemRow';
import type { PickupItem, PickupStock } from './shipmentRecords';

interface Props {
  stock: PickupStock;
  imagePrefix?: string;
  onCheck: (item: PickupItem) => void;
}

/** One order, with its goods side by side where there is room. */
export function StockCard({ stock, imagePrefix, onCheck }: Props) {
  const s = useStyles();
  // Room for more than one column gives two items to a line, and not three on a very wide screen,
  // since half is fixed at 49%.
  const isWide = useColumns() > 1;
  return (
    <View style={s.card}>
      <View style={s.head}>
        <Line label="orderNumberSimple" value={stock.orderId} />
        <Line label="orderTimeSimple" value={stock.orderCreateTime} />
        <Line label="customer" value={stock.userPhone} />
      </View>
      <View style={isWide && s.columns}>
        {(stock.orderSubStocks ?? []).map((item, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand there twice
          <View key={place} style={[s.item, isWide && s.half]}>
            <ItemRow item={item} imagePrefix={imagePrefix} onCheck={() => onCheck(item)} />
          </View>
        ))}
      </View>
    </View>
  );
}

function Line({ label, value }: { label: MessageKey; value: string }) {
  const s = useStyles();
  return (
    <View style={s.line}>
      <Text style={s.fontSubtitle14}>{t(label)}</Text>
      <Text selectable numberOfLines={1} style={[s.fontTitle14, s.value]}>
        {value}
      </Text>
    </View>
  );
}

/**
 * Twice 49% leaves 2%, which space-between puts between the pair as a gap. An odd last item stays
 * at the left.
 */
const useStyles = makeStyles((c) => ({
  card: { paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  head: { gap: 4, paddingVertical: 12 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  value: { flexShrink: 1 },
  columns: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  item: { borderTopWidth: 1, borderTopColor: c.line },
  half: { width: '49%' },
}));
