/*
 * Replaces a cart line by another variant or by other services. On opening it empties the product
 * detail in the ProductCart store and loads that of the line's sku; the dialog becomes visible as
 * soon as the detail has a skuId. Choosing a variant loads again through the same function, and
 * submitting sends the swap under alone. Cancelling, submitting and an empty answer all end in
 * close, which clears the store for the next sheet.
 */
import { useEffect, useRef, useState } from 'react';
import { toast } from '#/components/common/KivToast';
import { KivProductSku } from '#/features/product/sku/KivProductSku';
import type { ChosenService } from '#/features/product/sku/records';
import { t } from '#/i18n/i18n';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { dispatch, getStore, useSelect } from '#/shell/store';
import type { Alone } from '#/shell/useAlone';
import { useSteady } from '#/shell/useSteady';
import type { CartOwner } from '../records';
import type { FoundLine } from './cartRows';
import { boughtServices, mainSkuPriceOf, swapOf } from './swapRequest';

/**
 * For these kinds of sale the detail is asked for with businessTypes 4, for the others with 1.
 */
const forCompanies: readonly string[] = [sales.PUBLIC_SALES.key, sales.PUBLIC_SALES_SELL_ON_CREDIT.key];

interface Props {
  line: FoundLine;
  owner: () => CartOwner;
  alone: Alone;
  onClose: () => void;
}

/** Another variant, or other services, in a line's place. */
export function SkuSheet({ line, owner, alone, onClose }: Props) {
  const { product, suit } = line;
  const detail = useSelect((state) => state.ProductCart.productDetail);
  const services = useSelect((state) => state.ProductCart.productDeviceInfo);
  // Worked out once on opening, so later renders hand the dialog the very same value.
  const [bought] = useState(() => boughtServices(product));
  const isClosed = useRef(false);

  const close = () => {
    // By an answer that comes late, it would close the sheet that opened after it.
    if (isClosed.current) return;
    // Set before the dispatches and never reset: one mounted sheet closes once, and a later call
    // returns at the top.
    isClosed.current = true;
    dispatch({ type: 'ProductCart/setProductDetail', productDetail: {} });
    dispatch({ type: 'ProductCart/setProductDeviceInfo', productDeviceInfo: null });
    onClose();
  };
  const initProduct = async (skuId: string): Promise<void> => {
    const { businessType, currentCpin, userInfo } = getStore().getState().Common;
    const params = {
      skuId,
      pin: currentCpin ?? undefined,
      shopId: userInfo.shopId ?? undefined,
      vexaPrice: product.vexaPrice || product.showPrice,
      mainSkuPrice: mainSkuPriceOf(product),
      businessTypes: forCompanies.includes(businessType) ? 4 : 1,
    } as const;
    await dispatch({ type: 'ProductCart/getProductDetailInfo', params });
    // Without an answer there is nothing to choose from.
    if (!getStore().getState().ProductCart.productDetail.skuId) close();
  };
  // Empties the detail first. One left over from another line would have a skuId and make the
  // dialog visible with the wrong goods.
  const begin = useSteady(() => {
    dispatch({ type: 'ProductCart/setProductDetail', productDetail: {} });
    void initProduct(product.skuId);
  });
  useEffect(begin, [begin]);

  const changeCartSku = (serviceProduct: readonly ChosenService[]): Promise<void> =>
    alone(async () => {
      // Read from the store when the swap runs, not from the render, so it is built on the variant
      // loaded last.
      const skuItem = swapOf(line, getStore().getState().ProductCart.productDetail, serviceProduct);
      // A swap without a sku isn't sent; the message appears instead, and the sheet closes in both
      // cases.
      if (!skuItem.baseSkuItem.skuId) toast(t('systemBusy'));
      else await dispatch({ type: 'ProductCart/changeCartSku', params: { ...owner(), oldSkuId: product.id, skuItem } });
      close();
    });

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
