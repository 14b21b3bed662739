/*
 * Shows the product's pictures as pages to swipe through, with a counter when there are several.
 * `picturesOf` makes the list of addresses, which serves the pages, the counter and the
 * full-screen view alike, so an index means the same picture in all three.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { no_product_img } from '#/components/images/productDetail';
import { viewPhotos } from '#/components/images/viewPhotos';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import type { ProductDetail } from '../productRecords';

function picturesOf({ imagePrefix = '', mainPic, productDetailImg }: Partial<ProductDetail>): string[] {
  // Entries without a path or with a falsy `yn` are left out.
  const others = (productDetailImg ?? []).flatMap(({ path, yn }) => (path && yn ? [path] : []));
  // The main picture comes first, and the Set drops its repetition: 'a' with 'a' and 'b' gives two
  // pages. The addresses have to be distinct because they are also the pages' keys.
  return [...new Set([...(mainPic ? [mainPic] : []), ...others])].map((path) => imagePrefix + path);
}

/** The product's pictures, side by side; a press shows them full screen. */
export function PictureFloor({ detail, height }: { detail: Partial<ProductDetail>; height?: number }) {
  const s = useStyles();
  // Stays 0 until the layout is measured. The scroll handler waits for it, since it divides by the
  // width.
  const [width, setWidth] = useState(0);
  const [shown, setShown] = useState(0);
  // Without a given height the band takes 28% of the window, up to 250: a window of 800 gives 224,
  // one of 1000 gives 250.
  const window = useWindowDimensions();
  const images = picturesOf(detail);
  // The price below has to be seen as well.
  const band = { height: height ?? Math.min(250, window.height * 0.28) };
  if (images.length === 0) {
    return (
      <View style={[s.band, s.columnJustifyCenter, band]}>
        <Picture source={no_product_img} size={120} />
      </View>
    );
  }
  // The page is rounded to the nearest: at width 400 an offset of 250 gives 0.625, hence index 1,
  // shown as 2. The counter is capped at the last picture, in case the list gets shorter after
  // scrolling.
  return (
    <View style={[s.band, band]} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        horizontal
        pagingEnabled
        scrollEnabled={images.length > 1}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => width && setShown(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {images.map((uri, index) => (
          <Pressable
            key={uri}
            role="button"
            aria-label={t('viewPicture', [index + 1])}
            style={[s.page, { width }]}
            onPress={() => viewPhotos(images, index)}
          >
            <VexaImage source={{ uri }} resizeMode="contain" style={s.picture} />
          </Pressable>
        ))}
      </ScrollView>
      {images.length > 1 && (
        <View style={s.count} pointerEvents="none">
          <Text style={s.fontWhite12}>{`${Math.min(shown, images.length - 1) + 1}/${images.length}`}</Text>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { backgroundColor: c.field, overflow: 'hidden' },
  page: { height: '100%', paddingVertical: 16 },
  picture: { width: '100%', height: '100%' },
  count: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 11,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
}));
