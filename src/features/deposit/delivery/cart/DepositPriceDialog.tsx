/*
 * Lets staff type a price for a cart line, checks it against the line's bounds and sends it.
 * refusalOf judges the price locally first; the service may still refuse it, since the bounds can
 * change while the dialog is open.
 */
import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import type { CartProduct } from '#/features/cart/cartRecords';
import { BargainForm } from '#/features/cart/page/BargainForm';
import { numberOf } from '#/features/cart/page/bargain';
import type { BargainProps } from '#/features/cart/page/lineRules';
import { t } from '#/i18n/i18n';
import { useSale } from '#/shell/useSale';

const DURATION = 2500;

type Bounds = Pick<CartProduct, 'depositLowPrice' | 'depositHighPrice'>;

/** Why a deposit order can't have this price, or nothing. The price goes out as it was typed. */
export function refusalOf(typed: string, { depositLowPrice, depositHighPrice }: Bounds): string | undefined {
  // Takes digits with at most two decimals: "90.5" passes, while "", "-5", ".5" and "90.505"
  // don't. Number(typed) below is therefore never NaN or negative.
  if (!/^\d+(\.\d{1,2})?$/.test(typed)) return t('enterCorrectNegotiationPrice');
  const low = numberOf(depositLowPrice);
  const high = numberOf(depositHighPrice);
  // Must come before the comparisons: they are false for NaN, so without bounds each price would
  // pass.
  if (!Number.isFinite(low) || !Number.isFinite(high)) return t('priceExceptionPullToRefresh');
  // Both bounds are allowed prices themselves: within 80.5 to 100, 80.5 and 100 pass, 80.49 and
  // 100.01 don't.
  if (Number(typed) < low) return t('depositPriceMin', [low]);
  if (Number(typed) > high) return t('depositPriceMax', [high]);
  return undefined;
}

/** The price that a line has in the deposit order. */
export function DepositPriceDialog({ currentSku, owner, alone, onClose }: BargainProps) {
  const { dispatch } = useSale();
  // Starts empty, so confirming without typing is refused as an incorrect price.
  const [nowPrice, setNowPrice] = useState('');
  const { id, name, depositLowPrice, depositHighPrice } = currentSku;

  const changePrice = (): Promise<void> =>
    alone(async () => {
      const refusal = refusalOf(nowPrice, currentSku);
      // Ends before anything is sent; the dialog stays open with the typed text.
      if (refusal) return toast(refusal, DURATION);
      await dispatch({
        type: 'DeliveryProductCart/changePriceWithCart',
        params: { ...owner(), skuPrimaryId: id, price: nowPrice },
        callBack(isChanged, code) {
          if (isChanged) return onClose();
          // A failure without a code ends here with the dialog still open. One with a code is
          // taken to mean that the bounds have moved, so the cart loads again.
          if (!code) return;
          toast(t('depositPriceOutOfRange'), DURATION);
          // The bounds are others by now.
          void dispatch({ type: 'DeliveryProductCart/getCartInfo', params: owner() });
        },
      });
    });

  return (
    <BargainForm
      title={t('negotiationPrice')}
      name={name}
      placeholder={t('depositPriceRange', [depositLowPrice ?? ' ', depositHighPrice ?? ' '])}
      price={nowPrice}
      maxLength={19}
      onChange={setNowPrice}
      onClose={onClose}
      onConfirm={() => void changePrice()}
    />
  );
}
