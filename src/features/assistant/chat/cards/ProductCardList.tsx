/*
 * Draws products as a column of cards with two targets: the card opens the product through
 * `onProductPress`, and the icon in its corner shares it. Sharing first loads the share data, then
 * passes it together with the product to `onShare`, where the parent takes over. One guard from
 * `useAlone` serves the whole list, so a burst of presses shares once.
 */
import Share2 from 'lucide-react-native/icons/share-2';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { loadShare } from '#/features/product/share/loadShare';
import { t } from '#/i18n/i18n';
import { wait } from '#/shell/clock';
import { useAlone } from '#/shell/useAlone';
import type { ProductCard, ShareData } from './cardRecords';
import { useCardStyles } from './cardStyles';

/** After one product, before the next can be shared. */
const PAUSE = 500;

interface Props {
  productList?: readonly ProductCard[] | null;
  onProductPress: (product: ProductCard) => void;
  /**
   * Called only once the share data has been loaded; after a failed load the parent hears nothing.
   */
  onShare: (data: ShareData) => void;
}

/** The products of an answer. */
export function ProductCardList({ productList, onProductPress, onShare }: Props) {
  const s = useStyles();
  const card = useCardStyles();
  // Taken here and not per card, so that sharing one product also holds back the others.
  const alone = useAlone();
  if (!productList?.length) return null;
  const share = (product: ProductCard) =>
    alone(async () => {
      const shared = await loadShare(`${product.skuId}`, 'productDetail');
      // Leaves before the pause, so a failed load can be tried again at once.
      if (!shared) return;
      // Where both hold a field, the loaded one wins, because it is spread last.
      onShare({ ...product, ...shared });
      // Waiting inside the guarded call keeps the guard closed for `PAUSE` after the parent has
      // been told.
      await wait(PAUSE);
    });
  return (
    <View style={card.column}>
      {productList.map((product, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an answer may name a product twice
        <View key={`${at} ${product.skuId}`} style={card.card}>
          <KivTouchableOpacity style={s.product} onPress={() => onProductPress(product)}>
            <GoodsPicture uri={product.imgUrl} />
            <View style={s.facts}>
              <Text style={s.fontSubtitle12}>
                {t('itemCode')}
                {product.skuId}
              </Text>
              <Text numberOfLines={2} style={s.fontTitle16}>
                {product.skuName}
              </Text>
              <Price sign="¥" amount={`${product.price ?? ''}`} />
            </View>
          </KivTouchableOpacity>
          <KivTouchableOpacity
            aria-label={`${t('share')} ${product.skuName ?? ''}`}
            hitSlop={10}
            isNeedTimeOut={false}
            style={s.share}
            onPress={() => share(product)}
          >
            <Picture source={Share2} size={20} />
          </KivTouchableOpacity>
        </View>
      ))}
    </View>
  );
}

/**
 * The share button lies over the card's lower right corner, beside the product's touchable and not
 * within it, so that sharing doesn't open the product.
 */
const useStyles = makeStyles(() => ({
  product: { flexDirection: 'row', gap: 12, padding: 12 },
  facts: { flex: 1, minWidth: 0, gap: 2 },
  share: { position: 'absolute', right: 12, bottom: 14 },
}));
