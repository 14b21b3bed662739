/*
 * Draws one product of the order: picture, name, marks, price and count, then what comes with it.
 * Most of it is read from the product, but the picture prefix and the store discount flag come
 * from the order check, the latter by skuId. The parts for a paid deposit, remodelling and
 * category decide for themselves whether they show. Being in a set or a promotion group takes away
 * some of the marks and gifts.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { ExpandableText } from '#/components/text/ExpandableText';
import { Price } from '#/components/text/Price';
import { PreOccupyTag } from '#/features/product/parts/PreOccupyTag';
import { isPreOccupyEnabledByTenant } from '#/features/product/tenant/detailTenant';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import { StoreReduceTag } from '../floors/StoreReduceTag';
import { SubRows } from '../SubRows';
import { useCheckout } from '../useCheckout';
import { CategoryOf } from './CategoryTag';
import { PaidAhead } from './PaidAhead';
import { RemodelToggle } from './RemodelToggle';
import type { SettledProduct } from './settledGoods';

/**
 * The value of wxjqsp that brings up the prototype tag. It is compared after Number(), so 1 and
 * '1' both match.
 */
const FOR_BUILDERS = 1;

/**
 * GoodsList sets at most one of the two marks: products of a set inside a promotion group get
 * isOfSet alone.
 */
interface Props {
  product: SettledProduct;
  /** One of several goods sold as a set, which has its own price and promotions. */
  isOfSet?: boolean;
  /** One of several that count together for a promotion. */
  isOfGroup?: boolean;
}

/** One sku of the order, with what comes with it. */
export function GoodsRow({ product, isOfSet, isOfGroup }: Props) {
  const s = useStyles();
  const { skuId = '', name, imgUrl, attribute, showPrice, num, tagMap, wxjqsp, serviceSkuList } = product;
  // Joined to imgUrl as it stands, with no separator added; without a prefix, imgUrl has to be
  // complete by itself.
  const imgPrefix = useCheckout((checkout) => checkout.orderCheck?.cartVO?.imgPrefix ?? '');
  const supportReduce = useCheckout((checkout) => checkout.orderCheck?.skuInfoMap?.[skuId]?.supportReduce);
  // The product's own gifts are shown everywhere, those chosen through a promotion only outside a
  // set. With one of the first and two of the second, a single product lists three gifts and the
  // same product in a set lists one.
  const gifts = [...(product.giftList ?? []), ...((!isOfSet && product.selectedNewManGiftList) || [])];
  const isForBuilders = !isOfSet && !isOfGroup && Number(wxjqsp) === FOR_BUILDERS;
  // Only the presence of the preOccupy entry counts, not what it holds: even null brings up the
  // tag once the tenant allows it.
  const isPreOccupied = isPreOccupyEnabledByTenant() && tagMap?.preOccupy !== undefined;
  // The frame is drawn without a picture too, which keeps the texts of all rows in line.
  return (
    <View style={s.goods}>
      <View style={s.frame}>
        {imgUrl && <VexaImage source={{ uri: imgPrefix + imgUrl }} resizeMode="contain" style={s.picture} />}
      </View>
      <View style={s.texts}>
        <ExpandableText content={name ?? ''} style={s.name} />
        {Boolean(attribute) && (
          <Text numberOfLines={1} style={s.fontSubtitle12}>
            {attribute}
          </Text>
        )}
        <View style={s.marks}>
          <Text style={s.fontSubtitle12}>{skuId && t('itemCode') + skuId}</Text>
          {!isOfSet && <StoreReduceTag supportReduce={supportReduce} />}
          {isPreOccupied && <PreOccupyTag type="small" />}
          {isForBuilders && <Text style={s.plainTag}>{t('prototypeProduct')}</Text>}
          <CategoryOf product={product} />
        </View>
        <View style={s.sum}>
          <Price amount={numberFixTwo(showPrice)} />
          <Text style={s.fontSubtitle14}>{times(num)}</Text>
        </View>
        <PaidAhead product={product} />
        <RemodelToggle skuId={skuId} />
        <SubRows services={serviceSkuList} gifts={gifts} />
      </View>
    </View>
  );
}

/**
 * The picture of 64 sits centred in the frame of 72, leaving 4 on each side. The texts take the
 * remaining width, so long names wrap instead of pushing the row wider.
 */
const useStyles = makeStyles((c) => ({
  goods: { flexDirection: 'row', gap: 12, padding: 12 },
  frame: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
  },
  picture: { width: 64, height: 64 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
  marks: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  plainTag: {
    height: 18,
    paddingHorizontal: 4,
    fontSize: 12,
    lineHeight: 18,
    borderRadius: 2,
    color: c.text2,
    backgroundColor: c.field,
  },
  sum: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));
