/*
 * Shows the one sheet that is asked for by `open`, for the cart line whose id it carries. The line
 * is looked up in the store's cart at each render, and its product feeds the sheets, whose answers
 * go back as `changePromotion` or as a dispatched delivery change. Four sheets stay mounted and
 * are switched by `visible`, while the sku sheet and the bargain dialog are mounted on demand and
 * keyed by line id, so that another line starts them with fresh state. The discount picked in the
 * single discount sheet is held here rather than in that sheet.
 */
import { useEffect, useState } from 'react';
import { dispatch } from '#/shell/store';
import type { CartPromotion } from '../../cartRecords';
import { useCartPage } from '../CartContext';
import type { OpenSheet, SheetName } from '../cartOperations';
import { findLine } from '../cartRows';
import { chosenOf, isNone, NONE, singleDiscounts } from '../promotions';
import { useCart, useCartName } from '../useCart';
import type { CartScreen } from '../useCartScreen';
import { ProductCartDeliveryModal } from './ProductCartDeliveryModal';
import { CashGiftSheet, PromotionSheet } from './PromotionSheets';
import { SingleProductDiscountModal } from './SingleProductDiscountModal';
import { SkuSheet } from './SkuSheet';

interface Props {
  open?: OpenSheet;
  onClose: () => void;
  screen: CartScreen;
}

/** What is chosen for one line. A line that is gone, or can't be sold any more, takes its sheet along. */
export function CartSheets({ open, onClose, screen }: Props) {
  const { owner, alone, isNormalModuleEntry } = screen;
  const { operations, rules } = useCartPage();
  const { changePromotion } = operations;
  const cart = useCartName();
  const cartInfos = useCart((state) => state.cartInfos);
  const lines = useCart((state) => state.unusableSortProductList);
  const found = open && findLine(lines, open.id);
  // An unusable or unavailable line counts as not found, so what follows needs to test only
  // `line`.
  const line = found?.isUnusable || found?.isUnavailable ? undefined : found;
  const product = line?.product;
  const isVain = Boolean(open && !line);
  // The parent is told in an effect, as its state must not be set while this component renders.
  useEffect(() => {
    if (isVain) onClose();
  }, [isVain, onClose]);

  const [single, setSingle] = useState<{ opening?: OpenSheet; discount?: CartPromotion }>({});
  // Compared by identity: each new `open` object starts again from the discount that holds now.
  // Setting state during render makes React render again before the sheets see the old discount.
  // The entry for "none" is kept as undefined.
  if (single.opening !== open) {
    const current = product && chosenOf(singleDiscounts(product));
    setSingle({ opening: open, discount: current && !isNone(current) ? current : undefined });
  }

  // Tests the line as well, so a sheet hides in the very render in which its line is lost, before
  // the effect has called `onClose`.
  const isOpen = (name: SheetName) => Boolean(line) && open?.name === name;
  const sheet = (name: SheetName) => ({
    visible: isOpen(name),
    onClose,
    product,
    imgPrefix: cartInfos.imgPrefix,
    changePromotion,
  });

  function onSubmit(deliveryType: number | null): void {
    // The line may have gone since the sheet was drawn; then nothing is tracked or sent.
    if (!product) return;
    const { skuUuid, skuId } = product;
    const params = { ...owner(), skuDeliveryList: { skuUuid, deliveryType, skuId } };
    rules.trackDelivery(params);
    void dispatch({ type: `${cart}/changeSkuDelivery` as const, params });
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
        <rules.BargainDialog key={open.id} currentSku={line.product} owner={owner} alone={alone} onClose={onClose} />
      )}
    </>
  );
}
