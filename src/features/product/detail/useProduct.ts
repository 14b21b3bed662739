import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import type { RegionalAddress } from '#/features/session/sessionRecords';
import { useOwnCustomer } from '#/features/session/useOwnCustomer';
import { useSelect } from '#/shell/store';
import { useOwnModel } from '#/shell/useOwnModel';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { useSteady } from '#/shell/useSteady';
import type { Amount } from '#/shell/utils/amounts';
import { type SaleTerms, useSaleKind } from '../saleKind';
import { buyerKeyOf } from './buyer';
import { deliveryModesOf } from './deliveryModes';
import { educationKind, termsOf } from './saleRules';
import { useDetailState } from './useDetailState';

export interface ProductDetailProps {
  skuId: string;
  /** The price that the list showed. */
  skuPrice?: Amount;
  pageFrom?: 'ProductCollection' | 'ProductCart' | 'internal' | 'appleEduProductList';
  /** "order": an order's page has opened it. */
  source?: string;
  ProductCollectionCallBack?: () => void;
  ProductCartCallBack?: (address: Partial<RegionalAddress> | null) => void;
  productCartAddress?: Partial<RegionalAddress> | null;
}

/** One machine with a code of its own, in place of any of its sku. */
interface SinglePiece {
  terms: SaleTerms;
  sampleCode?: string | null;
  /** Of samples only: they come without offers. */
  prototypeItem: object | null;
}

interface Wish {
  skuId: string;
  deliveryType?: number | string;
}

const modeOf = (detail: Parameters<typeof deliveryModesOf>[0]) =>
  deliveryModesOf(detail).find((mode) => mode.isSelected)?.code;

/** Loads a page's product whenever it has to, and leaves nothing of it behind. */
export function useProduct(props: ProductDetailProps, piece?: SinglePiece) {
  const { pageFrom, skuPrice } = props;
  const kind = useSaleKind();
  const model = kind.detail;
  const { dispatch, getState } = useSale();
  const held = () => getState()[model];
  const empty = () => dispatch({ type: `${model}/setProductDetail` as const, productDetail: {} });
  const own = useOwnModel(model);
  const [wish, setWish] = useState<Wish>({ skuId: props.skuId });
  const currentTerms = () => piece?.terms ?? kind.terms ?? termsOf(getState().Common);
  const terms = useRef<SaleTerms>(currentTerms());
  const running = useRef<Promise<unknown>>(undefined);
  const detail = useDetailState((state) => state.productDetail);
  const buyer = useSelect((state) => buyerKeyOf(state.Common));
  const askedFor = useRef<string>(undefined);
  const isHeld = useRef(false);

  /**
   * Ends when the product shows, or could not be had. `then` runs only after a success. What still goes on for a page
   * that isn't on top any more must not put its product on the next one.
   */
  const initProduct = useSteady(async (skuId: string, deliveryType?: number | string, then?: () => void) => {
    if (!own.isOwn()) return;
    setWish({ skuId, deliveryType });
    const { Common } = getState();
    askedFor.current = buyerKeyOf(Common);
    terms.current = currentTerms();
    const load = dispatch({
      type: `${model}/getProductDetailInfo` as const,
      params: {
        skuId,
        selectedDeliveryType: deliveryType,
        shopId: Common.userInfo.shopId ?? undefined,
        vexaPrice: skuPrice,
        businessTypes: terms.current.businessTypes,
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
    const { productDetail, failed } = held();
    if (own.isOwn() && !productDetail.skuId && !failed) dispatch({ type: `${model}/failLoad` as const, loadedFor: '' });
  });
  const retry = () => initProduct(wish.skuId, wish.deliveryType);

  /** Loads what is on show once more: for another customer or region, or after a change of the collection. */
  const refresh = (then?: () => void) => {
    const { productDetail } = held();
    const { skuId } = productDetail;
    return skuId ? initProduct(skuId, modeOf(productDetail), then) : initProduct(wish.skuId, wish.deliveryType, then);
  };

  /** Loads once for all that changes while the work is done. */
  const refreshAfter = async (work: Promise<unknown>, then: () => void): Promise<void> => {
    isHeld.current = true;
    await work;
    isHeld.current = false;
    await refresh(then);
  };

  const begin = useSteady(() => {
    const isMine = own.isOwn();
    if (isMine && isHeld.current) return;
    const isThere = running.current || held().productDetail.skuId;
    if (isMine && isThere && askedFor.current === buyer) return;
    if (!isMine) empty();
    own.take();
    void (isMine ? refresh() : retry());
  });
  // The question is on its way before the page is drawn for the first time.
  useLayoutEffect(begin, [begin]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cart may have changed the customer or the region
  useFocusEffect(useCallback(() => begin(), [begin, buyer]));

  useOwnCustomer(props.source === 'order' || kind === educationKind);
  useRouteClosed(() => {
    if (own.leave()) empty();
    if (pageFrom === 'ProductCollection') props.ProductCollectionCallBack?.();
    if (pageFrom === 'ProductCart') props.ProductCartCallBack?.(props.productCartAddress ?? null);
  });

  return {
    detail,
    /** The delivery that holds. */
    mode: modeOf(detail),
    kind,
    /** The delivery that is asked for; it shows until the answer decides. */
    wishedDelivery: wish.deliveryType,
    /** The terms of the sale at the last load. */
    terms,
    initProduct,
    retry,
    refresh,
    refreshAfter,
    /** What is on show loads once more when this page is back on top. */
    reloadOnReturn() {
      askedFor.current = undefined;
    },
    /** Waits for what was asked for last; false when it could not be had. */
    async isSettled(): Promise<boolean> {
      if (!running.current) return true;
      while (running.current) await running.current;
      return !held().failed;
    },
  };
}

export type Product = ReturnType<typeof useProduct>;
