/*
 * Shows one wanted product as a row: its picture, its name, which can be unfolded, and its code,
 * which can be copied. Copying is reported through `track`, together with the place in which it
 * happened.
 */
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { CopyContainer } from '#/components/text/CopyContainer';
import { ExpandableText } from '#/components/text/ExpandableText';
import { t } from '#/i18n/i18n';
import { setCopySkuIdClick } from '#/shell/tracks/products';
import { EXTENDING_FIELD_ENUM } from '#/shell/utils';
import type { WantedProduct } from '../../followUpRecords';

/** A product that the customer would like to have. */
export function ProductInfo({ item, isFirst }: { item: WantedProduct; isFirst: boolean }) {
  const s = useStyles();
  // All three may be missing. A missing name becomes an empty text, and without a `skuId` the
  // whole part for copying is left out, since there would be nothing to copy.
  const { skuId, skuName, skuImage } = item;
  const track = () => setCopySkuIdClick({ skuId, extendingField: EXTENDING_FIELD_ENUM.USER_TRACKING });
  // The line is drawn above each row but the first, so it stands only between products.
  return (
    <View style={[s.row, !isFirst && s.borderT_lightGray]}>
      <GoodsPicture uri={skuImage} />
      <View style={s.words}>
        <ExpandableText content={skuName ?? ''} style={s.name} />
        {skuId ? (
          <CopyContainer copyText={skuId} copyCallback={track} timeOut={500} style={s.code}>
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {t('itemCode') + skuId}
            </Text>
          </CopyContainer>
        ) : null}
      </View>
    </View>
  );
}

/**
 * `alignSelf` keeps the part that copies from stretching across the column.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  words: { flex: 1, minWidth: 0, justifyContent: 'space-between', gap: 4 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
  code: { alignSelf: 'flex-start' },
}));
