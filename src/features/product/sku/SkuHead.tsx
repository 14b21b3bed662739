/*
 * Shows at the top of the panel what is being sold, with the prices, a code to copy and the button
 * that closes the panel. It keeps no state and draws only from its props. The main price is the
 * caller's `price` or else is worked out from the product, and a member's price stands beside it
 * if the product's `up` leads to one.
 */
import Copy from 'lucide-react-native/icons/copy';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { CopyContainer } from '#/components/text/CopyContainer';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import type { Amount } from '#/shell/utils/amounts';
import type { ProductDetail } from '../detail/productRecords';
import { getProductIconByTenant, type ProductIconKey, ProductIconKeyEnum } from '../floor/productIcons';
import { type MemberPrices, renderPrice, renderSkuPrice } from './prices';

interface Props {
  product: Partial<ProductDetail> & MemberPrices;
  /**
   * Replaces the sku's own price only; the member's price is drawn either way.
   */
  price?: ReactNode;
  isInStock: boolean;
  onClose: () => void;
}

/**
 * Keeps a missing price undefined instead of turning it into the text "null" or "undefined". A
 * price of 0 is a real one and becomes "0".
 */
const amountOf = (price?: Amount) => (price === undefined || price === null ? undefined : `${price}`);

/** What is being sold: picture, price and code. */
export function SkuHead({ product, price, isInStock, onClose }: Props) {
  // The empty prefix keeps the word "undefined" out of the picture's address: without a prefix,
  // "a.png" stays "a.png".
  const { skuId = '', imagePrefix = '', mainPic } = product;
  const s = useStyles();
  const { text2 } = useColors();
  return (
    <View style={s.head}>
      <View style={s.frame}>
        <VexaImage
          source={{ uri: mainPic ? imagePrefix + mainPic : undefined }}
          resizeMode="contain"
          style={s.picture}
        />
        {!isInStock && (
          <View style={s.productNumStyle}>
            <Text style={s.fontWhite12}>{t('outOfStock')}</Text>
          </View>
        )}
      </View>
      <View style={s.texts}>
        <View style={s.prices}>
          {price ?? <Price size={28} amount={amountOf(renderSkuPrice(product))} />}
          <MemberPrice product={product} />
        </View>
        {product.skuName && (
          <Text role="heading" numberOfLines={1} style={s.fontTitle14}>
            {product.skuName}
          </Text>
        )}
        <CopyContainer copyText={skuId} showCopyTip={false}>
          <Text numberOfLines={1} style={[s.fontSubtitle12, s.mr4]}>{`${t('itemCode')}${skuId}`}</Text>
          <Picture source={Copy} size={14} color={text2} />
        </CopyContainer>
      </View>
      <KivTouchableOpacity aria-label={t('close')} style={s.close} onPress={onClose}>
        <Picture source={closeIcon} size={20} />
      </KivTouchableOpacity>
    </View>
  );
}

const { FANS_PRICE, NEW_PRICE, APPLE_EDU } = ProductIconKeyEnum;
/**
 * Keyed by `up`, with the same numbers as `priceFields` in prices.ts. Of the others there, 2 gets
 * a text instead of an icon and 3 shows the bare price.
 */
const labels: Partial<Record<number, ProductIconKey>> = { 7: FANS_PRICE, 8: NEW_PRICE, 9: APPLE_EDU };
/** The price of all members. */
const OF_MEMBERS = 2;

function MemberPrice({ product }: Pick<Props, 'product'>) {
  const s = useStyles();
  const { up, price } = renderPrice(product);
  const label = getProductIconByTenant(labels[up ?? 0]);
  // Also ends here when `up` is missing or has no field in `priceFields`. A numeric 0 counts as no
  // price, unlike in `amountOf`.
  if (!price) return null;
  return (
    <View style={s.member}>
      <Price size={16} amount={`${price}`} />
      {label && <Picture source={label} size={18} />}
      {up === OF_MEMBERS && <Text style={s.fontSubtitle12}>{t('memberPrice')}</Text>}
    </View>
  );
}

/**
 * `prices` must wrap before it runs under `close`, which lies over the corner: the padding of 16
 * and the margin of 32 leave 48 free, and the button takes 44.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', padding: 16, paddingBottom: 12, borderBottomWidth: 1, borderBottomColor: c.line },
  frame: { width: 88, height: 88, borderRadius: 4, overflow: 'hidden', backgroundColor: c.field },
  picture: { width: '100%', height: '100%' },
  productNumStyle: {
    position: 'absolute',
    top: 0,
    left: 0,
    zIndex: 2,
    paddingHorizontal: 4,
    backgroundColor: 'rgba(26, 26, 26, 0.7)',
  },
  texts: { flex: 1, marginLeft: 12, justifyContent: 'space-between' },
  member: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, marginRight: 32 },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
