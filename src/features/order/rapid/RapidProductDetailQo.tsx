import { Text, View } from 'react-native';
import { no_product_img } from '#/components/images/icons';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import type { ChannelLine } from './rapidRecords';

/** Goods of a channel order: how the channel and the store number them. */
export default function RapidProductDetailQo(props: ChannelLine) {
  const { skuImageUrl, skuName, skuSpec, channelSkuId, shopSkuId } = props;
  const s = useStyles();
  // Pairs of label and value in the order they are shown. The label is also the React key, so no
  // two rows may have the same one.
  const rows = [
    [t('rapidProductSpec'), skuSpec],
    [t('rapidProductRapidSku'), channelSkuId],
    [t('rapidProductStarSku'), shopSkuId],
  ];
  // no_product_img serves twice, as the source when the line has no picture and as the placeholder
  // otherwise. The name is left out when empty, whereas an empty row keeps its place and shows
  // '-'.
  return (
    <PageContainer title={t('productDetail')} needScroll style={s.bgColorGray}>
      <View style={s.body}>
        <View style={s.card}>
          <VexaImage
            source={skuImageUrl ? { uri: skuImageUrl } : no_product_img}
            placeholder={no_product_img}
            resizeMode="cover"
            style={s.picture}
          />
          {skuName ? (
            <Text numberOfLines={2} style={s.name}>
              {skuName}
            </Text>
          ) : null}
        </View>
        <View style={[s.card, s.ph12]}>
          {rows.map(([label, value], at) => (
            <View key={label} style={[s.row, at > 0 && s.borderT_lightGray]}>
              <Text style={s.fontSubtitle14}>{label}</Text>
              <Text numberOfLines={1} style={s.value}>
                {value || '-'}
              </Text>
            </View>
          ))}
        </View>
      </View>
    </PageContainer>
  );
}

/**
 * The body is 366 wide but no wider than its parent. On a screen 360 wide it shrinks to 360 while
 * the picture stays 366, and the card's hidden overflow cuts off the remaining 6.
 */
const useStyles = makeStyles((c) => ({
  body: { width: 366, maxWidth: '100%', alignSelf: 'center', gap: 12, paddingVertical: 12 },
  card: { borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  picture: { width: 366, height: 366, backgroundColor: c.field },
  name: { padding: 12, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  row: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: c.text },
}));
