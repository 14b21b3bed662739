import { useState } from 'react';
import { toast } from '#/components/common/KivToast';
import { BargainForm } from '#/features/cart/page/BargainForm';
import type { BargainProps } from '#/features/cart/page/lineRules';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { refusalOf } from './depositPrice';

const DURATION = 2500;

/** The price that a line has in the deposit order. */
export function DepositPriceDialog({ currentSku, owner, alone, onClose }: BargainProps) {
  const [nowPrice, setNowPrice] = useState('');
  const { id, name, depositLowPrice, depositHighPrice } = currentSku;

  const changePrice = (): Promise<void> =>
    alone(async () => {
      const refusal = refusalOf(nowPrice, currentSku);
      if (refusal) return toast(refusal, DURATION);
      await dispatch({
        type: 'DeliveryProductCart/changePriceWithCart',
        params: { ...owner(), skuPrimaryId: id, price: nowPrice },
        callBack(isChanged, code) {
          if (isChanged) return onClose();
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
