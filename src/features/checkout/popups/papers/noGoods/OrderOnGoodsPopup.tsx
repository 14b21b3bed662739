/*
 * Draws the sheet that lists goods which can't be sold and offers two ways on: back to the cart,
 * or further without them. It keeps no state and changes nothing itself. Each button calls its
 * callback, and the owner has to close the sheet and update the goods.
 */
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { ProductBaseComponent } from '#/features/product/floor/ProductBaseComponent';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { UnusableGoods } from '../../../settlementRecords';
import { usePopupStyles } from '../../styleSheet';
import { TipStrip } from '../../TipStrip';

export interface OrderOnGoodsPopupProps {
  /**
   * With null or an empty list the sheet still shows its title, tip and both buttons.
   */
  items?: readonly UnusableGoods[] | null;
  /**
   * Put before each `imgUrl` as it stands, so it has to bring its own slash at the end. Goods
   * without an `imgUrl` get no prefix either, which keeps a bare prefix from being loaded as a
   * picture.
   */
  imgPrefix?: string;
  /** The way back to the cart is the suggested one. */
  isReturnCart?: boolean;
  /** In place of "back to the cart". */
  clickName?: string;
  /**
   * Called without the goods: the owner must know which ones to take out. Without a callback the
   * button is still there, but does nothing.
   */
  removeProducts?: () => void;
  onBackShoppingCart?: () => void;
}

/** Some goods can't be sold: the sale goes on without them, or back to the cart. */
export function OrderOnGoodsPopup(props: OrderOnGoodsPopupProps) {
  // `isReturnCart` swaps which button stands out, not their places: the way back comes first in
  // both cases.
  const { items, imgPrefix = '', isReturnCart, clickName, removeProducts, onBackShoppingCart } = props;
  const s = useStyles();
  // Just the height is used, as a maximum, so a short list makes a lower sheet and a long one
  // scrolls.
  const { actions } = usePopupStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  return (
    <View style={[s.sheet, { paddingBottom: bottomBarHeight }]}>
      <Text role="heading" style={s.title}>
        {t('outOfStockPrompt')}
      </Text>
      <TipStrip text={t('itemsOutOfStock')} />
      <ScrollView style={{ maxHeight: actions.height }}>
        {items?.map(({ skuId, name, imgUrl, num }, place) => (
          <ProductBaseComponent
            // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand there as a product and as a gift
            key={`${skuId} ${place}`}
            onlyShow
            item={{ name, url: imgUrl && imgPrefix + imgUrl }}
            code={skuId}
            number={num}
            componentStyle={s.row}
            // They have no price here.
            bottomViewStyle={s.none}
          />
        ))}
      </ScrollView>
      <View style={s.buttons}>
        <KivButton
          kind={isReturnCart ? 'main' : 'second'}
          title={clickName || t('returnToCart')}
          style={s.flex1}
          contentContainerStyle={s.button}
          onPress={() => onBackShoppingCart?.()}
        />
        <KivButton
          kind={isReturnCart ? 'second' : 'main'}
          title={t('continueWithoutItems')}
          style={s.flex1}
          contentContainerStyle={s.button}
          onPress={() => removeProducts?.()}
        />
      </View>
    </View>
  );
}

/**
 * The sheet fills narrow screens and stands centred at 560 on wider ones.
 */
const useStyles = makeStyles((c) => ({
  sheet: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: c.card,
  },
  title: { height: 55, fontSize: 18, lineHeight: 55, fontWeight: '600', textAlign: 'center', color: c.text },
  buttons: {
    width: '100%',
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 12,
  },
  row: { width: '100%' },
  none: { display: 'none' },
  button: { height: 44, paddingHorizontal: 8 },
}));
