/*
 * Loads the details of a line's sku into the cart model, shows them in the sku panel and swaps the
 * line for what is chosen there. Opening clears the old details and asks for the line's own; the
 * panel asks again through the same `initProduct` for another variant. The details live in the
 * shared model, so `close` has to empty them before it tells the parent. It relies on being
 * mounted anew for each line.
 */
import { useEffect, useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { termsOf } from '#/features/product/detail/saleRules';
import { useSaleKind } from '#/features/product/saleKind';
import type { ChosenService } from '#/features/product/sku/chosenService';
import { KivProductSku } from '#/features/product/sku/KivProductSku';
import { t } from '#/i18n/i18n';
import type { Alone } from '#/shell/useAlone';
import { useSale } from '#/shell/useSale';
import { useSteady } from '#/shell/useSteady';
import type { CartOwner } from '../../cartRecords';
import type { FoundLine } from '../cartRows';
import { useCart, useCartName } from '../useCart';
import { boughtServices, mainSkuPriceOf, swapOf } from './swapRequest';

interface Props {
  line: FoundLine;
  owner: () => CartOwner;
  alone: Alone;
  onClose: () => void;
}

/** Another variant, or other services, in a line's place. */
export function SkuSheet({ line, owner, alone, onClose }: Props) {
  const { product, suit } = line;
  const { terms } = useSaleKind();
  const cart = useCartName();
  const { dispatch, getState } = useSale();
  const detail = useCart(({ productDetail }) => productDetail);
  const services = useCart(({ productDeviceInfo }) => productDeviceInfo);
  // Read once at mounting, so the services marked as bought stay those of the opening even if the
  // line changes meanwhile.
  const [bought] = useState(() => boughtServices(product));
  // A ref, not state: a late answer must see the new value at once, without waiting for a render.
  const isClosed = useRef(false);

  const close = () => {
    // By an answer that comes late, it would close the sheet that opened after it.
    if (isClosed.current) return;
    isClosed.current = true;
    // The panel is visible only while the details have a sku id, so emptying them also hides it.
    dispatch({ type: `${cart}/setProductDetail` as const, productDetail: {} });
    dispatch({ type: `${cart}/setProductDeviceInfo` as const, productDeviceInfo: null });
    onClose();
  };
  const initProduct = async (skuId: string): Promise<void> => {
    const { Common } = getState();
    const { currentCpin, userInfo } = Common;
    // `||` rather than `??`, so a `vexaPrice` of zero gives way to the shown price as well.
    const params = {
      skuId,
      pin: currentCpin ?? undefined,
      shopId: userInfo.shopId ?? undefined,
      vexaPrice: product.vexaPrice || product.showPrice,
      mainSkuPrice: mainSkuPriceOf(product),
      businessTypes: (terms ?? termsOf(Common)).businessTypes,
    } as const;
    // Must be awaited, since the outcome is then read from the store. `detail` would still be the
    // value of the render that started the request.
    await dispatch({ type: `${cart}/getProductDetailInfo` as const, params });
    // Without an answer there is nothing to choose from.
    if (!getState()[cart].productDetail.skuId) close();
  };
  const begin = useSteady(() => {
    // Details left from an earlier sheet would otherwise show this panel at once, with the wrong
    // product.
    dispatch({ type: `${cart}/setProductDetail` as const, productDetail: {} });
    void initProduct(product.skuId);
  });
  useEffect(begin, [begin]);

  const changeCartSku = (serviceProduct: readonly ChosenService[]): Promise<void> =>
    alone(async () => {
      // Takes the details from the store when the swap runs, so they are those of the variant
      // loaded last.
      const skuItem = swapOf(line, getState()[cart].productDetail, serviceProduct);
      // The id is empty when no details are loaded. Then only the toast appears; either way the
      // sheet closes afterwards.
      if (!skuItem.baseSkuItem.skuId) toast(t('systemBusy'));
      else
        await dispatch({
          type: `${cart}/changeCartSku` as const,
          params: { ...owner(), oldSkuId: product.id, skuItem },
        });
      close();
    });

  // For a line within a set the variant choice is hidden, as `swapOf` would ignore another sku
  // there.
  return (
    <KivProductSku
      visible={Boolean(detail.skuId)}
      productDetailInfo={detail}
      productDeviceInfo={services}
      extendWarrantyInfo={bought}
      searchProduct={initProduct}
      hideSelecteSku={Boolean(suit)}
      num={product.num}
      onSubmit={(chosen) => void changeCartSku(chosen)}
      onCancel={close}
    />
  );
}
