/*
 * Draws one labelled row of the checkout and guards choices that need an address. `FloorRow`
 * settles on a single text for its right side and becomes a button when it gets `onPress`.
 * `useWithAddress` returns a function that callers wrap around such a press; it looks at the
 * checkout when it is called, not when the row is drawn.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { type ReactNode, useContext } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { toast } from '#/components/dialog/KivToast';
import { tipIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import type { Amount } from '#/shell/utils/amounts';
import { CheckoutContext } from './CheckoutContext';
import { checkoutOf } from './useCheckout';

/** Nothing that depends on the region is chosen before the region. */
export function useWithAddress(): (open: () => void) => void {
  // Names the part of the store that holds this kind of sale's checkout, so the check below looks
  // at the same one as the page.
  const { settlement: model } = useSaleKind();
  // The context is read directly because `useCheckoutPage` throws without a page around it.
  // Outside one, the sale just doesn't count as agreed.
  const isAgreed = useContext(CheckoutContext)?.settleType === orderTypeEnum.deliveryDepositTransfer;
  return (open) => {
    // The order type `deliveryDepositTransfer` passes even without an address in this checkout.
    if (isAgreed || checkoutOf(model).checkAddress) open();
    else toast(t('selectDeliveryAddressFirst'), 3000);
  };
}

interface Props {
  label: string;
  /** What is chosen. */
  value?: string;
  /** In its place: what the choice takes off the sum. */
  saving?: Amount;
  /** Stands there while nothing is. */
  hint?: string;
  /** Why there is nothing to choose. */
  note?: string;
  onPress?: () => void;
  /** Shows that a press leads to a choice. */
  hasArrow?: boolean;
  /** In place of a value. */
  right?: ReactNode;
  /** Below the row. */
  children?: ReactNode;
}

/** One thing to know or to choose about the order. */
export function FloorRow({ label, saving, hint, note, onPress, hasArrow = true, right, children, ...row }: Props) {
  const s = useStyles();
  const colors = useColors();
  // A missing saving becomes NaN, which is not above 0, so it falls back to `value` just as a
  // saving of 0 does. A saving of 155.5 reads '-¥155.50'.
  const isSaved = Number(saving) > 0;
  const value = isSaved ? `-${moneyText(saving)}` : row.value;
  // `right` takes the place of the text altogether. Otherwise the value comes first, then the
  // note, then the hint, and the label for screen readers keeps the same order. The icon of a note
  // stays even beside a value.
  const content = (
    <>
      <Text style={s.fontTitle16}>{label}</Text>
      <View style={s.right}>
        {note && <Picture source={tipIcon} size={14} />}
        {right ?? (
          <Text style={[s.value, isSaved && s.fontBold, !value && (note ? s.note : s.hint)]} numberOfLines={2}>
            {value || note || hint}
          </Text>
        )}
        {onPress && hasArrow && <Picture source={ChevronRight} size={16} color={colors.text3} />}
      </View>
    </>
  );
  // The children lie outside the button, so pressing the lines below a row doesn't open its
  // choice.
  return (
    <View>
      {onPress ? (
        <KivTouchableOpacity
          role="button"
          aria-label={[label, value || note || hint].filter(Boolean).join(' ')}
          timeOut={500}
          style={s.line}
          onPress={onPress}
        >
          {content}
        </KivTouchableOpacity>
      ) : (
        <View style={s.line}>{content}</View>
      )}
      {children}
      <View style={s.divider} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 12,
    backgroundColor: c.card,
  },
  right: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  value: { flexShrink: 1, fontSize: 16, lineHeight: 22, textAlign: 'right', color: c.text },
  hint: { color: c.text2 },
  note: { fontSize: 14, lineHeight: 20, color: c.attentionText },
  divider: { height: 1, marginLeft: 12, backgroundColor: c.line },
}));
