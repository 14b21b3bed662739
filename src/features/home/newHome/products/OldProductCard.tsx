/*
 * Draws one product with its picture, title, tags, price and commission, and up to two actions.
 * The product's buttonTypes decide on these: ORDER makes the card itself pressable, SHARE lays a
 * second button over it. Both go to the same onButtonClick with the product and the action, so the
 * card knows nothing of how an order or a share is carried out.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { newHomeProductListCps } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { getCurrencyCodeByTenant } from '#/i18n/tenant';
import { VexaImage } from '#/kit/VexaImage';
import { numberFixTwo } from '#/shell/utils/amounts';
import { titleLines, useCardStyles } from './cardStyles';
import { BUTTON_ACTION_TYPES, type ButtonAction } from './openProduct';
import { BUTTON_TYPES, type StrategyProduct } from './productService';

interface Props {
  product?: StrategyProduct;
  onButtonClick: (product: StrategyProduct, action: ButtonAction) => void;
}

/** A product to sell, or to share for a commission. */
export const OldProductCard = memo(({ product, onButtonClick }: Props) => {
  const s = useStyles();
  const card = useCardStyles();
  // Stands after the hooks because React needs the same hooks in the same order on every render,
  // with a product or without.
  if (!product) return null;
  const { mainImage, skuName, tagNameList, vexaPrice, buttonTypes } = product;
  // Without buttonTypes this is undefined and the card is disabled: it still shows the product but
  // doesn't react to a press.
  const canOrder = buttonTypes?.includes(BUTTON_TYPES.ORDER);
  return (
    <View>
      <KivTouchableOpacity
        disabled={!canOrder}
        style={card.card}
        onPress={() => onButtonClick(product, BUTTON_ACTION_TYPES.ORDER)}
      >
        <View style={card.band}>
          <VexaImage source={{ uri: mainImage }} resizeMode="stretch" style={card.picture} />
        </View>
        <Text numberOfLines={titleLines()} style={card.title}>
          <OwnerTag product={product} />
          {skuName}
        </Text>
        <View style={s.offers}>
          {tagNameList?.map((name) => (
            <View key={name} style={s.offer}>
              <Text numberOfLines={1} style={s.offerWord}>
                {name}
              </Text>
            </View>
          ))}
        </View>
        <View style={card.price}>
          <Price amount={numberFixTwo(vexaPrice)} sign={getCurrencyCodeByTenant().symbol} />
        </View>
        <Commission product={product} />
      </KivTouchableOpacity>
      {buttonTypes?.includes(BUTTON_TYPES.SHARE) && (
        <KivTouchableOpacity style={s.share} onPress={() => onButtonClick(product, BUTTON_ACTION_TYPES.SHARE)}>
          <Picture source={newHomeProductListCps} size={20} />
          <Text style={s.shareWord}>{t('M0008multilingual')}</Text>
        </KivTouchableOpacity>
      )}
    </View>
  );
});

/**
 * Sits inside the title's Text, so the tag flows with the first words of the name. The space after
 * it parts the two.
 */
function OwnerTag({ product: { kivFlag, selfOperatedFlag } }: { product: StrategyProduct }) {
  const s = useStyles();
  // With both flags set kivFlag wins, for the label as well as for the colour.
  if (!kivFlag && !selfOperatedFlag) return null;
  return (
    <>
      <View style={[s.owner, kivFlag && s.firm]}>
        <Text style={s.ownerWord}>{t(kivFlag ? 'quorla' : 'selfOperated')}</Text>
      </View>
      <Text> </Text>
    </>
  );
}

/**
 * The line stays even when it is empty, since its fixed height keeps the cards equally high.
 * Number makes NaN of a missing commission, and Boolean turns that and 0 into false, which React
 * doesn't print, whereas a bare 0 or NaN would appear as text. A commission of 12.5 is shown with
 * its label.
 */
function Commission({ product: { kivFlag, estimatedCommission } }: { product: StrategyProduct }) {
  const s = useStyles();
  return (
    <Text numberOfLines={1} style={s.commission}>
      {Boolean(Number(estimatedCommission)) &&
        t(kivFlag ? 'estimatedCommission' : 'estimatedCommission_0654e19c') +
          moneyText(estimatedCommission, getCurrencyCodeByTenant().symbol)}
    </Text>
  );
}

/**
 * The share button's 30 from the bottom are the card's padding of 12 and the commission's 18, so
 * it covers the height of the 44 high price row. A change to either height has to be made here
 * too. Tags that don't fit wrap into a second row, which the fixed 18 of the offers hides. The
 * suffix 80 halves the border's opacity and needs a colour of six hex digits.
 */
const useStyles = makeStyles((c) => ({
  owner: { height: 18, paddingHorizontal: 4, justifyContent: 'center', borderRadius: 2, backgroundColor: c.action },
  firm: { backgroundColor: c.notice },
  ownerWord: { fontSize: 12, lineHeight: 18, fontWeight: '500', color: c.onAction },
  offers: { height: 18, marginTop: 8, flexDirection: 'row', flexWrap: 'wrap', gap: 4, overflow: 'hidden' },
  offer: { height: 18, paddingHorizontal: 4, borderWidth: 1, borderColor: `${c.actionText}80`, borderRadius: 2 },
  offerWord: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: c.actionText },
  commission: { height: 18, fontSize: 12, lineHeight: 18, color: c.text2 },
  // Beside the card's own button, not within it, and in line with the price.
  share: {
    position: 'absolute',
    right: 4,
    bottom: 30,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  shareWord: { fontSize: 10, lineHeight: 14, color: c.text },
}));
