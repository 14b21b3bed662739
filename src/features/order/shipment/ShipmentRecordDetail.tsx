/*
 * Shows one shipment record in full: order number and time on one card, its goods on a second. The
 * record is taken from checkOutDetail in the store, where the list puts it before opening this
 * page, so nothing is loaded here.
 */
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { times } from '#/shell/utils/amounts';
import { timeOf } from './RecordCard';

/** All goods of one record. */
export default function ShipmentRecordDetail() {
  const s = useStyles();
  // There may be no record, and then the page shows its title with nothing below.
  const record = useSelect((state) => state.Shipment.checkOutDetail);
  // A missing list of goods counts as empty. The dividing line goes above the rows from the second
  // on, so the first has none. A qty that is 0 or missing shows no number.
  return (
    <PageContainer title={t('shipmentRecord')} needScroll style={s.bgColorGray}>
      {record && (
        <View style={s.column}>
          <View style={s.card}>
            <Text selectable style={[s.fontTitle16, s.fontMedium]}>
              {t('orderNumberFormatted', [record.doNo])}
            </Text>
            <Text style={s.fontSubtitle14}>{timeOf(record)}</Text>
          </View>
          <View style={s.card}>
            {(record.shipSkuList ?? []).map(({ skuId, skuName, image, qty }, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand there twice
              <View key={place} style={[s.row, place > 0 && s.next]}>
                <GoodsPicture uri={image} />
                <View style={s.words}>
                  <Text numberOfLines={2} style={s.name}>
                    {skuName}
                  </Text>
                  {skuId && (
                    <Text selectable style={s.fontSubtitle12}>
                      {t('goodsCode') + skuId}
                    </Text>
                  )}
                </View>
                {qty ? <Text style={[s.fontTitle16, s.fontMedium]}>{times(qty)}</Text> : null}
              </View>
            ))}
          </View>
        </View>
      )}
    </PageContainer>
  );
}

/**
 * The column fills a narrow screen and stops at 720 on a wide one: with 1000 points of room, 140
 * stay free on each side.
 */
const useStyles = makeStyles((c) => ({
  column: { width: '100%', maxWidth: 720, alignSelf: 'center', gap: 12, padding: 12 },
  card: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: c.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  next: { paddingTop: 12, marginTop: 4, borderTopWidth: 1, borderTopColor: c.line },
  words: { flex: 1, gap: 4 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
}));
