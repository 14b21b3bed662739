/*
 * Lets the customer ask for a partial remodel of one product. The chip shows only if the order
 * check allows it for this sku and both the order type and the tenant support it. The choice is
 * kept per skuId in the page's choices, and a press writes the opposite value back through choose.
 */
import Hammer from 'lucide-react-native/icons/hammer';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { checkedIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { hasCoupon } from '#/features/cart/settle/orderTypes';
import { isPartialRemodelSupportedByTenant } from '#/features/order/orderTenant';
import { t } from '#/i18n/i18n';
import { useCheckoutPage } from '../CheckoutContext';
import { useCheckout } from '../useCheckout';

/**
 * A fixed colour, used for both the tick and the border of the chosen box, unlike the others,
 * which come from the theme.
 */
const TICK = '#FFD21F';

/** Some machines can be rebuilt to fit the customer's kitchen or bath. */
export function RemodelToggle({ skuId = '' }: { skuId?: string }) {
  const s = useStyles();
  const colors = useColors();
  const { settleType, choices, choose } = useCheckoutPage();
  // Only an entry of exactly true counts, so a missing map or a sku that is not in it hides the
  // chip.
  const isPossible = useCheckout((checkout) => checkout.orderCheck?.partialRemodelableMap?.[skuId] === true);
  if (!isPossible || !hasCoupon.includes(settleType) || !isPartialRemodelSupportedByTenant()) return null;
  // A sku that was never pressed has no entry and counts as not chosen. Rows with the same skuId
  // share one entry, so they change together.
  const isChosen = choices.remodel[skuId] === true;
  // The whole map is handed to choose, so the entries of other products must be copied into it or
  // they would be lost. Pressing b with { a: true } gives { a: true, b: true }; pressing it again
  // sets b to false and leaves a alone.
  return (
    <KivTouchableOpacity
      role="checkbox"
      aria-checked={isChosen}
      timeOut={300}
      style={[s.chip, isChosen && s.chosen]}
      onPress={() => choose({ remodel: { ...choices.remodel, [skuId]: !isChosen } })}
    >
      <Picture source={Hammer} size={14} color={isChosen ? colors.onChosen : colors.text2} />
      <Text style={[s.word, isChosen && s.chosenWord]}>{t('partialRemodel')}</Text>
      <View style={[s.box, isChosen && s.chosenBox]}>
        {isChosen && <Picture source={checkedIcon} size={14} color={TICK} />}
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * The chosen styles hold just the colours that differ. They come later in the style arrays and so
 * override the plain ones.
 */
const useStyles = makeStyles((c) => ({
  chip: {
    alignSelf: 'flex-start',
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  chosen: { backgroundColor: c.chosen },
  word: { fontSize: 12, lineHeight: 18, color: c.text2 },
  chosenWord: { color: c.onChosen },
  box: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: c.text3,
    borderRadius: 2,
  },
  chosenBox: { borderColor: TICK },
}));
