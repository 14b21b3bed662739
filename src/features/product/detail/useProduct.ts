import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { useOwnCustomer } from '#/features/session/common/useOwnCustomer';
import type { RegionalAddress } from '#/features/session/records';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSteady } from '#/shell/useSteady';
import { buyerKeyOf } from './buyer';
import { deliveryModesOf } from './deliveryModes';
import { type Sale, saleOf } from './saleRules';

export interface ProductDetailProps {
  skuId: string;
  /** The price that the list showed. */
  skuPrice?: string | number | null;
  pageFrom?: 'ProductCollection' | 'ProductCart' | 'internal' | 'appleEduProductList';
  /** "order": an order's page has opened it. */
  source?: string;
  ProductCollectionCallBack?: () => void;
  ProductCartCallBack?: (address: Partial<RegionalAddress> | null) => void;
  productCartAddress?: Partial<RegionalAddress> | null;
}

/** One machine with a code of its own, in place of any of its sku. */
export interface SinglePiece {
  sale: Sale;
  sampleCode?: string | null;
  /** Of samples only: they come without offers. */
  prototypeItem: object | null;
}

interface Wish {
  skuId: string;
  deliveryType?: number | string;
}

/** The page whose product the model holds: of several open ones, the one last on top. */
let holder: object | undefined;

const modeOf = (detail: Parameters<typeof deliveryModesOf>[0]) =>
  deliveryModesOf(detail).find((mode) => mode.isSelected)?.code;

/** Loads a page's product whenever it has to, and leaves nothing of it behind. */
export function useProduct(props: ProductDetailProps, piece?: SinglePiece) {
  const { pageFrom, skuPrice } = props;
  const isAppleEdu = pageFrom === 'appleEduProductList';
  const [me] = useState(() => ({}));
  const [wish, setWish] = useState<Wish>({ skuId: props.skuId });
  const currentSale = () => piece?.sale ?? saleOf(getStore().getState().Common, isAppleEdu);
  const sale = useRef<Sale>(currentSale());
  const running = useRef<Promise<unknown>>(undefined);
  const detail = useSelect((state) => state.productDetail.productDetail);
  const buyer = useSelect((state) => buyerKeyOf(state.Common));
  const askedFor = useRef<string>(undefined);
  const isHeld = useRef(false);

  /**
   * Ends when the product shows, or could not be had. `then` runs only after a success. What still goes on for a page
   * that isn't on top any more must not put its product on the next one.
   */
  const initProduct = useSteady(async (skuId: string, deliveryType?: number | string, then?: () => void) => {
    if (holder !== me) return;
    setWish({ skuId, deliveryType });
    const { Common } = getStore().getState();
    askedFor.current = buyerKeyOf(Common);
    sale.current = currentSale();
    const load = dispatch({
      type: 'productDetail/getProductDetailInfo',
      params: {
        skuId,
        selectedDeliveryType: deliveryType,
        shopId: Common.userInfo.shopId ?? undefined,
        vexaPrice: skuPrice,
        businessTypes: sale.current.businessTypes,
        ...(piece && { sampleCode: piece.sampleCode ?? '' }),
      },
      prototypeItem: piece?.prototypeItem,
      callBack: then,
    });
    running.current = load;
    await load;
    if (running.current !== load) return;
    running.current = undefined;
    // Nothing came, not even a failure: the code behind it could not be loaded.
    const { productDetail, failed } = getStore().getState().productDetail;
    if (holder === me && !productDetail.skuId && !failed) dispatch({ type: 'productDetail/failLoad', loadedFor: '' });
  });
  const retry = () => initProduct(wish.skuId, wish.deliveryType);

  /** Loads what is on show once more: for another customer or region, or after a change of the collection. */
  const refresh = (then?: () => void) => {
    const { productDetail } = getStore().getState().productDetail;
    const { skuId } = productDetail;
    return skuId ? initProduct(skuId, modeOf(productDetail), then) : initProduct(wish.skuId, wish.deliveryType, then);
  };

  /** Loads once for all that changes while the work is done. */
  const refreshAfter = async (work: Promise<unknown> | undefined, then: () => void): Promise<void> => {
    isHeld.current = true;
    await work;
    isHeld.current = false;
    await refresh(then);
  };

  const begin = useSteady(() => {
    const isMine = holder === me;
    if (isMine && isHeld.current) return;
    const isThere = running.current || getStore().getState().productDetail.productDetail.skuId;
    if (isMine && isThere && askedFor.current === buyer) return;
    if (!isMine) dispatch({ type: 'productDetail/setProductDetail', productDetail: {} });
    holder = me;
    void (isMine ? refresh() : retry());
  });
  // The question is on its way before the page is drawn for the first time.
  useLayoutEffect(begin, [begin]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cart may have changed the customer or the region
  useFocusEffect(useCallback(() => begin(), [begin, buyer]));

  useOwnCustomer(props.source === 'order' || isAppleEdu);
  useRouteClosed(() => {
    if (holder === me) {
      holder = undefined;
      dispatch({ type: 'productDetail/setProductDetail', productDetail: {} });
    }
    if (pageFrom === 'ProductCollection') props.ProductCollectionCallBack?.();
    if (pageFrom === 'ProductCart') props.ProductCartCallBack?.(props.productCartAddress ?? null);
  });

  return {
    detail,
    /** The delivery that holds. */
    mode: modeOf(detail),
    isAppleEdu,
    /** The delivery that is asked for; it shows until the answer decides. */
    wishedDelivery: wish.deliveryType,
    /** The kind of sale at the last load. */
    sale,
    initProduct,
    retry,
    refresh,
    refreshAfter,
    /** Waits for what was asked for last; false when it could not be had. */
    async isSettled(): Promise<boolean> {
      if (!running.current) return true;
      while (running.current) await running.current;
      return !getStore().getState().productDetail.failed;
    },
  };
}

export type Product = ReturnType<typeof useProduct>;
