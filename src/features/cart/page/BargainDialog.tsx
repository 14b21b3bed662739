/*
 * Lets a new price be typed for one line of the cart, checks it and sends it to the store. The
 * typed text is the dialog's single piece of state, and judgePrice turns it into both the depth
 * shown while typing and the refusal given on confirming. A confirmed price goes through isAllowed
 * and then to the cart's changePriceWithCart, whose callback closes the dialog.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { useSale } from '#/shell/useSale';
import { formatInputNumber } from '#/shell/utils/amounts';
import { BargainForm } from './BargainForm';
import { judgePrice } from './bargain';
import type { BargainProps } from './lineRules';
import { useCartName } from './useCart';

/** Another price for one line, as far as the store may go. */
export function BargainDialog({ currentSku, owner, alone, onClose }: BargainProps) {
  const s = useCommonStyles();
  const cart = useCartName();
  const { dispatch } = useSale();
  const [discussionPrice, setDiscussionPrice] = useState('');
  const { depth } = judgePrice(discussionPrice, currentSku);

  // Tells whether the typed price may be sent. A refusal is shown as a toast, and the field is
  // emptied unless the judgement says that the price stays.
  function isAllowed(): boolean {
    const { refusal, limit, duration, keepsPrice } = judgePrice(discussionPrice, currentSku);
    if (!refusal) return true;
    // The test is against undefined, so a limit of 0 still reaches the text.
    toast(t(refusal, limit === undefined ? undefined : [limit]), duration);
    if (!keepsPrice) setDiscussionPrice('');
    return false;
  }
  const commitPriceChange = (): Promise<void> =>
    alone(async () => {
      const { id, changedPromotionId } = currentSku;
      // With nothing typed, or no promotion to change, there is nothing to send and the dialog
      // just closes. A typed "0" is a non-empty string and goes on to the check.
      if (!discussionPrice || !changedPromotionId) return onClose();
      // A refused price leaves the dialog open for another try.
      if (!isAllowed()) return;
      await dispatch({
        type: `${cart}/changePriceWithCart` as const,
        params: { ...owner(), skuPrimaryId: id, changedPromotionId, price: discussionPrice },
        callBack(isChanged) {
          // When the price wasn't changed the cart is fetched again, without waiting for it before
          // closing.
          if (!isChanged) void dispatch({ type: `${cart}/getCartInfo` as const, params: owner() });
          onClose();
        },
      });
    });

  return (
    <BargainForm
      title={t('negotiate')}
      name={currentSku.name}
      placeholder={t(
        'negotiationRange',
        [currentSku.lowPrice, currentSku.highPrice].map((price) => moneyText(price) || '--'),
      )}
      price={discussionPrice}
      maxLength={12}
      onChange={(text) => setDiscussionPrice(formatInputNumber(text))}
      onClose={onClose}
      onConfirm={() => void commitPriceChange()}
    >
      <Text aria-live="polite" style={s.fontSubtitle14}>{`${t('negotiationDepth')}${depth ?? '--'}`}</Text>
    </BargainForm>
  );
}
