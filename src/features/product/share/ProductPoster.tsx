/*
 * Lays out a poster of fixed width: the shop name on top, then the product picture, the name, and
 * the code beside the price. The address of the product picture goes through `useLoaded`, so
 * `VexaImage` gets no uri until the prefetch has succeeded. The code arrives as a prop and is
 * drawn at once; while it is empty, a placeholder of the same size holds its place and the layout
 * does not jump.
 */
import { useEffect, useState } from 'react';
import { Image, Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import type { ProductShare } from '../detail/productRecords';
import { storeIcon } from './shareIcons';

interface Props {
  share: Partial<ProductShare>;
  code: string;
}

/** A picture once it is there: one that is still on its way would hold up whoever shares the poster. */
function useLoaded(uri: string): string | undefined {
  // Holds the address that was fetched, not a flag. When `uri` changes from "a" to "b", the
  // comparison below fails in that same render, so the old picture is never passed off as the new
  // one.
  const [loaded, setLoaded] = useState<string>();
  useEffect(() => {
    if (!uri) return;
    // A failed fetch is swallowed on purpose of the layout: the address stays undefined and the
    // poster appears without its product picture.
    Image.prefetch(uri).then(
      () => setLoaded(uri),
      () => {},
    );
  }, [uri]);
  return loaded === uri ? uri : undefined;
}

/** One product on a picture that customers get. It looks the same in both themes. */
export function ProductPoster({ share, code }: Props) {
  const s = useStyles();
  const { shopName, imagePrefix, mainPic, skuName, vexaPrice, hidePrice } = share;
  // "p/" and "a.jpg" give "p/a.jpg", and a missing prefix counts as empty. Without `mainPic` the
  // address is empty, and nothing is fetched.
  const uri = useLoaded(mainPic ? `${imagePrefix ?? ''}${mainPic}` : '');
  return (
    <View style={s.poster}>
      <View style={s.shop}>
        <Picture source={storeIcon} size={20} color="#FFFFFF" />
        <Text numberOfLines={1} style={[s.shopName, s.shrink]}>
          {shopName}
        </Text>
      </View>
      <View style={s.paper}>
        <VexaImage source={{ uri }} resizeMode="contain" style={s.goods} />
        <View style={s.info}>
          <Text numberOfLines={2} style={s.name}>
            {skuName}
          </Text>
          <View style={s.foot}>
            {code ? (
              <Image accessibilityLabel={t('shareCode')} source={{ uri: code }} style={s.code} />
            ) : (
              <PlaceholderBlock style={s.code} />
            )}
            <View style={s.price}>
              {hidePrice ? (
                <Text style={s.pending}>{t('pendingRelease')}</Text>
              ) : (
                <Price size={28} amount={vexaPrice == null ? null : `${vexaPrice}`} style={s.dark} />
              )}
              <Text style={s.hint}>{t('scanToView')}</Text>
            </View>
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * The picture's width follows from the poster: 320 less 16 of padding on both sides is 288. Change
 * them together.
 */
const useStyles = makeStyles((c) => ({
  poster: { width: 320, paddingHorizontal: 16, paddingBottom: 16, backgroundColor: c.ink },
  shop: { height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  shrink: { flexShrink: 1 },
  shopName: { fontSize: 16, lineHeight: 24, fontWeight: '500', color: '#FFFFFF' },
  paper: { borderRadius: 8, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  goods: { width: 288, height: 216, backgroundColor: '#F5F5F5' },
  info: { gap: 12, padding: 16 },
  name: { fontSize: 16, lineHeight: 22, color: '#262626' },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  code: { width: 112, height: 112 },
  price: { flex: 1, gap: 4 },
  pending: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: '#262626' },
  dark: { color: '#262626' },
  hint: { fontSize: 12, lineHeight: 18, color: '#666666' },
}));
