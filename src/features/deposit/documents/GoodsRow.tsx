/*
 * Draws one row of goods: the picture at the left, then code, name and a last line with price and
 * quantity. The caller can lay something over the picture or put its own control in place of the
 * quantity. `isLarge` changes the picture's size and the price's colour together, and nothing
 * else.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { no_product_img } from '#/components/images/icons';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { type Amount, numberFixTwo, times } from '#/shell/utils/amounts';

interface Props {
  /** The whole address of the picture. */
  image?: string;
  /**
   * Always shown, through a translated pattern, even when there is no name.
   */
  code: string;
  name?: string;
  /**
   * Written by `times`, but only when no `children` are given; the two never stand together.
   */
  quantity?: number;
  /**
   * Left undefined, it is replaced by an empty view, so that `space-between` still keeps the
   * quantity at the right. A price of 0 is shown like any other.
   */
  price?: Amount;
  /** The picture is as large as in other lists of goods, and the price in their colour. */
  isLarge?: boolean;
  /** Stands at the lower right, in place of the quantity. */
  children?: ReactNode;
  /**
   * Leaves out the line below the row. The caller has to set it, as a row doesn't know its
   * neighbours.
   */
  isLast?: boolean;
  /** Lies over the picture. */
  cover?: ReactNode;
}

/** Goods for which money is left, one among others. */
export function GoodsRow({ image, code, name, quantity, price, isLarge, children, isLast, cover }: Props) {
  // Later styles win in the arrays below, so the size for large pictures overrides the 56 of
  // `ground`.
  const s = useStyles();
  return (
    <View style={[s.row, !isLast && s.divided]}>
      <View style={[s.ground, isLarge && s.img72]}>
        <VexaImage
          source={image ? { uri: image } : no_product_img}
          placeholder={no_product_img}
          style={isLarge ? s.largePicture : s.picture}
        />
        {cover}
      </View>
      <View style={s.words}>
        <Text numberOfLines={1} style={s.fontSubtitle12}>
          {t('goodsCodeFormatted', [code])}
        </Text>
        <Text numberOfLines={2} style={s.name}>
          {name}
        </Text>
        <View style={s.foot}>
          {price === undefined ? (
            <View />
          ) : (
            <Price amount={numberFixTwo(price)} size={16} style={isLarge ? undefined : s.price} />
          )}
          {children ?? <Text style={s.fontSubtitle14}>{times(quantity)}</Text>}
        </View>
      </View>
    </View>
  );
}

/**
 * A picture of 48 in a ground of 56 leaves a margin of 4 on each side. `overflow: 'hidden'` cuts
 * the picture and its cover to the round corners.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  divided: { borderBottomWidth: 1, borderBottomColor: c.line },
  ground: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: c.field,
  },
  picture: { width: 48, height: 48 },
  largePicture: { width: 62, height: 62 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
  foot: { minHeight: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { color: c.actionText },
}));
