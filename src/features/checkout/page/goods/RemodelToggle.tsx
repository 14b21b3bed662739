import Hammer from 'lucide-react-native/icons/hammer';
import { Text } from 'react-native';
import { CheckMark } from '#/components/common/CheckMark';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { hasCoupon } from '#/features/cart/settle/orderTypes';
import { t } from '#/i18n/i18n';
import { isQuorlaTenant } from '#/i18n/tenant';
import { useSelect } from '#/shell/store';
import { useCheckoutPage } from '../CheckoutContext';

/** Some machines can be rebuilt to fit the customer's kitchen or bath. */
export function RemodelToggle({ skuId = '' }: { skuId?: string }) {
  const s = useStyles();
  const colors = useColors();
  const { settleType, choices, choose } = useCheckoutPage();
  const isPossible = useSelect((state) => state.orderCheck.orderCheck?.partialRemodelableMap?.[skuId] === true);
  if (!isPossible || !hasCoupon.includes(settleType) || !isQuorlaTenant()) return null;
  const isChosen = choices.remodel[skuId] === true;
  return (
    <KivTouchableOpacity
      role="checkbox"
      aria-checked={isChosen}
      timeOut={300}
      style={[s.chip, isChosen && s.chosen]}
      onPress={() => choose({ remodel: { ...choices.remodel, [skuId]: !isChosen } })}
    >
      <Picture source={Hammer} size={14} color={isChosen ? colors.deep : colors.text2} />
      <Text style={[s.word, isChosen && s.chosenWord]}>{t('partialRemodel')}</Text>
      <CheckMark isTicked={isChosen} />
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  chip: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  chosen: { backgroundColor: c.tint },
  word: { fontSize: 12, lineHeight: 18, color: c.text2 },
  chosenWord: { color: c.deep },
}));
