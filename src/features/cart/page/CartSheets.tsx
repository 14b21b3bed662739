/*
 * Shows the sheet or dialog that is open for one cart line and ties it to the store. What is open
 * is a name plus a line id, and the line is looked up again at each render, so a sheet follows
 * what the cart holds now. The delivery, discount and gift sheets stay mounted and switch by their
 * visible flag, while the sku sheet and the bargain dialog exist only as long as they are open. A
 * delivery change is dispatched from here; promotions go through changePromotion.
 */
import { useEffect, useState } from 'react';
import { dispatch, useSelect } from '#/shell/store';
import { setCartChangeDeliveryModeClick } from '#/shell/tracks/carts';
import type { CartPromotion } from '../records';
import { BargainDialog } from './BargainDialog';
import type { CartOperations, OpenSheet, SheetName } from './cartOperations';
import { findLine } from './cartRows';
import { ProductCartDeliveryModal } from './ProductCartDeliveryModal';
import { CashGiftSheet, PromotionSheet } from './PromotionSheets';
import { chosenOf, isNone, NONE, singleDiscounts } from './promotions';
import { SingleProductDiscountModal } from './SingleProductDiscountModal';
import { SkuSheet } from './SkuSheet';
import type { CartScreen } from './useCartScreen';

interface Props {
  open?: OpenSheet;
  onClose: () => void;
  screen: CartScreen;
  operations: CartOperations;
}

/** What is chosen for one line. A line that is gone, or can't be sold any more, takes its sheet along. */
export function CartSheets({ open, onClose, screen, operations }: Props) {
  const { owner, alone, isNormalModuleEntry } = screen;
  const { changePromotion } = operations;
  const cartInfos = useSelect((state) => state.ProductCart.cartInfos);
  const lines = useSelect((state) => state.ProductCart.unusableSortProductList);
  const found = open && findLine(lines, open.id);
  // Either flag counts the same as a line that wasn't found, so the code below has to check only
  // for undefined.
  const line = found?.isUnusable || found?.isUnavailable ? undefined : found;
  const product = line?.product;
  const isVain = Boolean(open && !line);
  // Closing changes state of the parent, so it waits for an effect. The sheets are hidden even
  // before that, because isOpen needs a line.
  useEffect(() => {
    if (isVain) onClose();
  }, [isVain, onClose]);

  const [single, setSingle] = useState<{ opening?: OpenSheet; discount?: CartPromotion }>({});
  // A different open object means a new opening, and the draft starts again from the discount the
  // line has now. This compares by identity: a parent that builds an equal object anew would throw
  // away what was picked.
  if (single.opening !== open) {
    const current = product && chosenOf(singleDiscounts(product));
    setSingle({ opening: open, discount: current && !isNone(current) ? current : undefined });
  }

  const isOpen = (name: SheetName) => Boolean(line) && open?.name === name;
  const sheet = (name: SheetName) => ({
    visible: isOpen(name),
    onClose,
    product,
    imgPrefix: cartInfos.imgPrefix,
    changePromotion,
  });

  function onSubmit(deliveryType: number | null): void {
    if (!product) return;
    const { skuUuid, skuId } = product;
    // The owner is asked for at submit time, not at render, so the request carries whoever owner()
    // names then.
    const params = { ...owner(), skuDeliveryList: { skuUuid, deliveryType, skuId } };
    setCartChangeDeliveryModeClick(params);
    void dispatch({ type: 'ProductCart/changeSkuDelivery', params });
  }

  return (
    <>
      <ProductCartDeliveryModal
        visible={isOpen('delivery')}
        onClose={onClose}
        currentSku={product}
        cartInfos={cartInfos}
        selectedDeliveryMode={product?.deliveryType}
        onSubmit={onSubmit}
      />
      <SingleProductDiscountModal
        visible={isOpen('singleDiscount')}
        onClose={onClose}
        currentSku={product}
        cartInfos={cartInfos}
        currentSingleDiscount={single.discount}
        changeCurrentSingleDiscount={(discount) => setSingle({ opening: open, discount })}
        canceled={NONE}
        isNormalModuleEntry={isNormalModuleEntry}
        changePromotion={changePromotion}
      />
      <PromotionSheet {...sheet('promotion')} isNormalModuleEntry={isNormalModuleEntry} />
      <CashGiftSheet {...sheet('cashGift')} />
      {line && open?.name === 'sku' && (
        <SkuSheet key={open.id} line={line} owner={owner} alone={alone} onClose={onClose} />
      )}
      {line && open?.name === 'bargain' && (
        <BargainDialog key={open.id} currentSku={line.product} owner={owner} alone={alone} onClose={onClose} />
      )}
    </>
  );
}
