/*
 * Shows one shipment record as a card that can be pressed, and words its time of leaving. A record
 * with one product gets a picture beside time and name; a list of any other length becomes a strip
 * of pictures that scrolls sideways, with a count at its end. timeOf is shared with the page of a
 * single record, so both word a time alike.
 */
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { ShipmentRecord, ShippedSku } from './shipmentRecords';

/**
 * An empty or missing outDate gives the wording for no shipment time rather than a sentence with a
 * gap in it.
 */
export const timeOf = ({ outDate }: ShipmentRecord): string =>
  outDate ? t('shipmentTime', [outDate]) : t('noShipmentTime');

interface Props {
  record: ShipmentRecord;
  onPress: () => void;
}

/** What has left the store at one time. */
export function RecordCard({ record, onPress }: Props) {
  const s = useStyles();
  const goods = record.shipSkuList;
  // A missing list shows the order number alone, while an empty one goes to ManySkus and counts
  // zero pieces. Both conditions look at the length, so one record cannot get both layouts.
  return (
    <KivTouchableOpacity style={s.card} onPress={onPress}>
      <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium]}>
        {t('orderNumberFormatted', [record.doNo])}
      </Text>
      {goods?.length === 1 && goods[0] && <OneSku record={record} sku={goods[0]} />}
      {goods && goods.length !== 1 && <ManySkus goods={goods} />}
    </KivTouchableOpacity>
  );
}

function OneSku({ record, sku }: { record: ShipmentRecord; sku: ShippedSku }) {
  const s = useStyles();
  return (
    <View style={s.goods}>
      <GoodsPicture uri={sku.image} />
      <View style={s.words}>
        <Text numberOfLines={1} style={s.fontSubtitle14}>
          {timeOf(record)}
        </Text>
        <Text numberOfLines={2} style={s.name}>
          {sku.skuName}
        </Text>
      </View>
    </View>
  );
}

/**
 * The count is the number of entries, not the sum of their qty: two entries with 3 pieces each
 * count as 2.
 */
function ManySkus({ goods }: { goods: readonly ShippedSku[] }) {
  const s = useStyles();
  return (
    <View style={s.goods}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={s.flex1} contentContainerStyle={s.strip}>
        {goods.map(({ image }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand there twice
          <GoodsPicture key={place} uri={image} />
        ))}
      </ScrollView>
      <Text style={s.fontSubtitle14}>{t('parkedPieces', [goods.length])}</Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { flex: 1, gap: 12, padding: 12, borderRadius: 8, backgroundColor: c.card },
  goods: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  strip: { gap: 8 },
  words: { flex: 1, gap: 4 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
}));
