/*
 * Draws the bar of totals and buttons for a cart, in a form for selling and a form for choosing
 * lines to delete. CartFoot takes its sums from the cart in the store, while EditFoot is told
 * everything by its parent. Both hand their content to Frame, which decides between a bar below
 * the list and a card beside it, so the callers just pass isBeside on.
 */
import type { ReactNode } from 'react';
import { Keyboard, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { CheckMark } from '#/components/form/CheckMark';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { numberFixTwo } from '#/shell/utils/amounts';
import { sumOfTicked } from './selection';
import { useCart } from './useCart';

/**
 * A button as its owner describes it. The object is spread onto KivButton, so its field names have
 * to match that component's props.
 */
interface Action {
  title: string;
  disabled?: boolean;
  onPress: () => void;
}

interface Props {
  /** Beside the list instead of below it. */
  isBeside: boolean;
  /**
   * Left out where there is no second way on; its button is then not drawn.
   */
  second?: Action;
  main: Action;
}

/** A quantity that is being typed counts once its field is left. */
const press = { timeOut: 500, onPressIn: Keyboard.dismiss };

/** What the ticked lines come to, and what can be done with them. */
export function CartFoot({ isBeside, second, main }: Props) {
  const s = useStyles();
  // A totalPrice from the cart is preferred, even when it is 0; the sum of the ticked lines steps
  // in when it is null or undefined. The reduction is shown for amounts above zero, and a missing
  // discountPrice becomes NaN in Number, which fails that comparison and hides the line.
  const { totalPrice, discountPrice } = useCart(({ cartInfos }) => cartInfos);
  const lines = useCart(({ unusableSortProductList }) => unusableSortProductList);
  return (
    <Frame isBeside={isBeside}>
      <View style={isBeside ? s.sums : s.flex1}>
        <View style={s.total}>
          <Text style={s.fontTitle14}>{t('cartTotal')}</Text>
          <Price amount={numberFixTwo(totalPrice ?? sumOfTicked(lines))} />
        </View>
        {Number(discountPrice) > 0 && (
          <Text numberOfLines={1} style={s.fontSubtitle12}>
            {t('cartReduced') + moneyText(discountPrice)}
          </Text>
        )}
      </View>
      {second && <KivButton kind="second" {...press} {...second} contentContainerStyle={s.button} />}
      <KivButton kind="main" {...press} {...main} contentContainerStyle={[s.button, s.main]} />
    </Frame>
  );
}

interface EditProps {
  isBeside: boolean;
  isAllTicked: boolean;
  onTickAll: () => void;
  main: Action;
}

/** Lines are being chosen for deletion. */
export function EditFoot({ isBeside, isAllTicked, onTickAll, main }: EditProps) {
  // No quantity field is dismissed from here, so the button gets just the pause between presses
  // and not the shared press props.
  const s = useStyles();
  return (
    <Frame isBeside={isBeside}>
      <VexaTouchable role="checkbox" aria-checked={isAllTicked} style={s.all} onPress={onTickAll}>
        <CheckMark isTicked={isAllTicked} />
        <Text style={s.fontTitle16}>{t('selectAll')}</Text>
      </VexaTouchable>
      <KivButton kind="main" timeOut={500} {...main} contentContainerStyle={[s.button, s.main]} />
    </Frame>
  );
}

/**
 * The card has a fixed width and ends with its content, whereas PageFoot carries the same children
 * at the bottom of the page.
 */
function Frame({ isBeside, children }: { isBeside: boolean; children: ReactNode }) {
  const s = useStyles();
  if (isBeside) return <View style={s.card}>{children}</View>;
  return <PageFoot>{children}</PageFoot>;
}

const useStyles = makeStyles((c) => ({
  card: {
    width: 280,
    gap: 12,
    alignSelf: 'flex-start',
    marginTop: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  sums: { gap: 4, paddingBottom: 4 },
  total: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  all: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  button: { height: 48 },
  main: { minWidth: 112 },
}));
