/*
 * Draws a star product's picture, name and price, and passes the product to openStar when pressed.
 * It shares its measures with the old product card but has no rows for tags and commission, which
 * is why the placeholders have a lower shape for the star tab.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { no_product_img } from '#/components/images/icons';
import { Price } from '#/components/text/Price';
import { getCurrencyCodeByTenant } from '#/i18n/tenant';
import { VexaImage } from '#/kit/VexaImage';
import { titleLines, useCardStyles } from './cardStyles';
import { openStar } from './openProduct';
import type { StarProduct } from './starList';

/** A product of the virtual shelf, which opens there. */
export const StarProductCard = memo(({ item }: { item?: StarProduct }) => {
  const s = useCardStyles();
  if (!item) return null;
  // All three may be missing: without a picture address the stock image is shown, and without a
  // price Price gets an empty string, while a price of 0 is passed on as "0".
  const { name, price, picture } = item;
  return (
    <KivTouchableOpacity style={s.card} onPress={() => openStar(item)}>
      <View style={s.band}>
        <VexaImage source={picture?.url ? { uri: picture.url } : no_product_img} style={s.picture} />
      </View>
      <Text numberOfLines={titleLines()} style={s.title}>
        {name}
      </Text>
      <View style={s.price}>
        <Price amount={String(price ?? '')} sign={getCurrencyCodeByTenant().symbol} />
      </View>
    </KivTouchableOpacity>
  );
});
