/*
 * Draws the sheet for an order of which nothing can be sold, so the one way on is back. It keeps
 * no state: the texts follow from `title` and `clickName`, and the button calls
 * `onBackShoppingCart`, whose owner has to close the sheet.
 */
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { emptyIcon4 } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { usePopupStyles } from '../../styleSheet';
import { TipStrip } from '../../TipStrip';

export interface OrderOnGoodsPopup2Props {
  /** In place of the explanation. */
  title?: string;
  /** In place of "back to the cart". */
  clickName?: string;
  /**
   * Without it the button is still drawn and does nothing.
   */
  onBackShoppingCart?: () => void;
}

/** Nothing of the order can be sold. */
export function OrderOnGoodsPopup2({ title, clickName, onBackShoppingCart }: OrderOnGoodsPopup2Props) {
  const s = useStyles();
  // The whole style goes to the scroll area, not just its height as a maximum as in
  // `OrderOnGoodsPopup`.
  const { actions } = usePopupStyles();
  const { bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  // `title` wins over both texts and also removes the tip strip. With `clickName` alone, say "返回",
  // the text speaks of going back without naming the cart, since the button may lead elsewhere. An
  // empty string counts as not given, for either prop.
  const explanation = title || (clickName ? t('goBackAndChoose') : t('allItemsOutOfStockReturn', [t('shoppingCart')]));
  return (
    <View style={[s.sheet, { paddingBottom: bottomBarHeight }]}>
      <Text role="heading" style={s.heading}>
        {t('outOfStockPrompt')}
      </Text>
      <ScrollView style={actions}>
        {!title && <TipStrip text={t('allItemsOutOfStock')} />}
        <View style={s.middle}>
          <Picture source={emptyIcon4} size={180} />
          <Text style={s.explanation}>{explanation}</Text>
        </View>
      </ScrollView>
      <View style={s.foot}>
        <KivButton
          kind="main"
          title={clickName || t('returnToCart')}
          contentContainerStyle={s.button}
          textStyle={s.fontBold}
          onPress={() => onBackShoppingCart?.()}
        />
      </View>
    </View>
  );
}

/**
 * `height` and `lineHeight` of the heading are equal, which centres its single line; change them
 * together.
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
  heading: { height: 55, fontSize: 18, lineHeight: 55, fontWeight: '600', textAlign: 'center', color: c.text },
  middle: { alignItems: 'center', marginTop: 48, paddingHorizontal: 24 },
  explanation: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text },
  foot: { paddingHorizontal: 20, paddingTop: 12, paddingBottom: 16, borderTopWidth: 1, borderTopColor: c.line },
  button: { height: 40 },
}));
