import { type ComponentType, createContext, type ReactNode, useContext, useMemo } from 'react';
import type { SaleCartName } from '#/features/cart/model/question';
import type { maySell } from '#/features/permissions/maySell';
import { OverlayFrame } from '#/kit/Portal';
import type { BusinessTypes } from './detail/productRecords';

/** What a kind of sale means for the gateway. */
export interface SaleTerms {
  /** For the queries of the product. */
  businessTypes: BusinessTypes;
  /** For the authorization of the customer. */
  authorizedScene: number;
}

/**
 * The kind of sale that a page of goods serves: deposits on later deliveries have models, pages and a cart of their own.
 */
export interface SaleKind {
  /** One piece is paid for in advance, and sold and delivered later. */
  isDeposit: boolean;
  /** Goods and home services share a cart of their own, which names them by category. */
  isQuick?: boolean;
  /** The models behind its pages. */
  list: 'productList' | 'DeliveryProductList';
  detail: 'productDetail' | 'DeliveryProductDetail';
  cart: SaleCartName;
  settlement: 'orderCheck' | 'DeliveryOrderCheck';
  /** Stands before the names of its routes. */
  prefix: '' | 'Delivery';
  /** Tells the pages that it shares with other kinds which one they serve. */
  pageFrom?: 'appleEduProductList';
  /** What `maySell` is asked. */
  right?: Parameters<typeof maySell>[0];
  /** These two follow from what was chosen at home, unless they are fixed here. */
  cartType?: number;
  terms?: SaleTerms;
  /** The cart, where it comes up over the page of goods instead of being a page itself. */
  CartSheet?: ComponentType<CartSheetProps>;
  /** What the cart is settled on. */
  checkout: 'OrderCheckout' | 'DeliveryDedOrderCheckout' | 'DeliveryDedToSalesOrderCheckout';
}

export interface CartSheetProps {
  visible: boolean;
  onClose: () => void;
}

export const normalKind: SaleKind = {
  isDeposit: false,
  list: 'productList',
  detail: 'productDetail',
  cart: 'ProductCart',
  settlement: 'orderCheck',
  prefix: '',
  checkout: 'OrderCheckout',
};

const KindContext = createContext(normalKind);

export const useSaleKind = (): SaleKind => useContext(KindContext);

type Frame = (overlay: ReactNode) => ReactNode;

const framedBy =
  (kind: SaleKind, around: Frame = (overlay) => overlay): Frame =>
  (overlay) =>
    around(<SaleKindProvider kind={kind}>{overlay}</SaleKindProvider>);

/** Tells all that is drawn within it, and the sheets and drawers that open from there, which kind of sale they serve. */
export function SaleKindProvider({ kind, children }: { kind: SaleKind; children: ReactNode }) {
  const around = useContext(OverlayFrame);
  const frame = useMemo(() => framedBy(kind, around), [kind, around]);
  return (
    <KindContext value={kind}>
      <OverlayFrame value={frame}>{children}</OverlayFrame>
    </KindContext>
  );
}
