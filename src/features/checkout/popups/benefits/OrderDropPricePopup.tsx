/*
 * Lets staff type the amount that the store takes off the order. The text stays a free string
 * while it is typed and is only checked on confirming: first its form, then the maximum. A refused
 * amount gives a toast and leaves the popup open; an accepted one is submitted and the popup
 * hides. On iOS the popup also moves up by the height of the keyboard.
 */
import { useEffect, useState } from 'react';
import { Keyboard, Platform, Text, TextInput, View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles, useColors } from '#/components/styles';
import { KivMainUtil } from '#/host/KivMainUtil';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import type { Amount } from '#/shell/utils/amounts';
import { usePopupStyles } from '../styleSheet';
import { TipStrip } from '../TipStrip';

interface Props {
  /** What the store takes off now. */
  dropPrice?: Amount;
  /**
   * Without it any well-formed amount is accepted.
   */
  maxPrice?: Amount;
  onSubmit?: (amount: string) => void;
  onHide?: () => void;
}

/**
 * Digits with at most two decimals: "12", "12.5" and "12.50" pass, while "12.", ".5", "1,5" and
 * "12.345" don't.
 */
const AMOUNT = /^[0-9]+(\.[0-9]{1,2})?$/;

/** What the store takes off the order. */
export function OrderDropPricePopup({ dropPrice, maxPrice, onSubmit, onHide }: Props) {
  const s = useStyles();
  const colors = useColors();
  const { actionsPrice } = usePopupStyles();
  const keyboardHeight = useKeyboardHeight();
  // Read once, on mounting. A discount of zero or none starts as an empty field, so the
  // placeholder shows.
  const [amount, setAmount] = useState(Number(dropPrice) ? String(dropPrice) : '');

  function confirm(): void {
    // An emptied field means no discount and is submitted as "0".
    const wanted = amount || '0';
    if (!AMOUNT.test(wanted)) {
      toast(t('enterCorrectAmount'), 5000);
    } else if (maxPrice != null && Number(wanted) > Number(maxPrice)) {
      // Both sides are compared as numbers, since as text "9" would exceed "10". With a maximum of
      // 50, "50" passes and "50.01" empties the field. A badly formed amount is left in place to
      // be corrected.
      setAmount('');
      toast(t('storeDiscountExceedsOrderAmount'), 5000);
    } else {
      // Goes out as the typed string, so "12.50" keeps its last zero.
      onSubmit?.(wanted);
      onHide?.();
    }
  }

  return (
    <PopupFrame
      isNarrow
      title={t('storeDiscount')}
      onHide={onHide}
      onConfirm={confirm}
      style={{ marginBottom: keyboardHeight }}
      bodyStyle={s.body}
    >
      <TipStrip text={t('storeDiscountNotApplicable')} />
      <View style={[s.area, actionsPrice]}>
        <View style={s.row}>
          <Text style={s.sign}>{getCurrencySymbolByTenant()}</Text>
          <TextInput
            autoFocus
            aria-label={t('storeDiscount')}
            inputMode="decimal"
            placeholder={t('enterAmount')}
            placeholderTextColor={colors.outline}
            value={amount}
            onChangeText={setAmount}
            style={s.input}
          />
        </View>
      </View>
    </PopupFrame>
  );
}

/** What the keyboard covers. Android makes room for it by itself. */
function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  // Runs once per mount, and the cleanup removes both listeners. On other platforms it returns
  // early and the height stays 0.
  useEffect(() => {
    if (Platform.OS !== 'ios') return;
    // Until the popups close: else the host would raise it a second time.
    KivMainUtil.setKeyboardManagerEnable(false);
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener('keyboardWillHide', () => setHeight(0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return height;
}

const useStyles = makeStyles((c) => ({
  body: { marginTop: 12, backgroundColor: c.card },
  area: { marginTop: 6, marginHorizontal: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 36,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  sign: { fontSize: 32, lineHeight: 44, color: c.text },
  input: { flex: 1, minWidth: 0, height: 56, padding: 0, fontSize: 32, color: c.text, outlineWidth: 0 },
}));
