/*
 * Shows the products of an application as a strip with a few pictures and their number, and opens
 * a sheet with all of them when pressed. The flag showShopBasket decides whether the overlay with
 * the sheet exists at all, and closing the sheet clears it. Both places put GrantMark over the
 * pictures, so a product carries the same mark in each.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { emptyIcon2 } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageOverlay } from '#/components/page/PageOverlay';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { makeStyles, useColors } from '#/components/styles';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { t } from '#/i18n/i18n';
import { ApplicationProduct } from './ApplicationProduct';
import type { AppliedProduct } from './educationRecords';
import { GrantMark } from './GrantMark';

/** So many pictures fit beside what is written there. */
const SHOWN = 3;

/** The products of an application: some of them, and all in a sheet. */
export function ProductStrip({ products }: { products: readonly AppliedProduct[] }) {
  // Of five products three are pictured, while the label and the text still count five. With none,
  // the strip keeps its count and arrow, and the sheet shows the empty picture.
  const s = useStyles();
  const { text3 } = useColors();
  // While this is false the sheet is not mounted, so each opening starts it afresh.
  const [showShopBasket, setShowShopBasket] = useState(false);
  return (
    <>
      <KivTouchableOpacity
        role="button"
        aria-haspopup="dialog"
        aria-label={`${t('orderGoods')} ${products.length}`}
        isNeedTimeOut={false}
        style={s.strip}
        onPress={() => setShowShopBasket(true)}
      >
        {products.slice(0, SHOWN).map((product) => (
          <View key={product.skuId}>
            <GoodsPicture uri={product.mainPicUrl} />
            <GrantMark product={product} />
          </View>
        ))}
        <Text numberOfLines={1} style={[s.fontSubtitle14, s.count]}>
          {t('approvalGoodsKinds', { count: products.length })}
        </Text>
        <Picture source={ChevronRight} size={16} color={text3} />
      </KivTouchableOpacity>
      {showShopBasket && (
        <PageOverlay>
          <ProductSheet products={products} onClose={() => setShowShopBasket(false)} />
        </PageOverlay>
      )}
    </>
  );
}

/**
 * A component of its own, so that useIsPlaced starts when the overlay is mounted and not already
 * with the strip. Its result is passed as visible, which keeps the sheet closed until the hook
 * says it is placed.
 */
function ProductSheet({ products, onClose }: { products: readonly AppliedProduct[]; onClose: () => void }) {
  const isPlaced = useIsPlaced();
  return (
    <DetailSheet title={t('orderGoods')} visible={isPlaced} onClose={onClose}>
      {products.map((product, at) => (
        <ApplicationProduct key={product.skuId} product={product} isLast={at === products.length - 1} />
      ))}
      {!products.length && <ListEmptyImage type={emptyIcon2} text={t('noGoodsChosen')} />}
    </DetailSheet>
  );
}

/**
 * The count takes all the width that is left, which moves the arrow to the right edge however many
 * pictures there are.
 */
const useStyles = makeStyles(() => ({
  strip: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  count: { flex: 1, textAlign: 'right' },
}));
