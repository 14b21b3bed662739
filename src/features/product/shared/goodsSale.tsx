import { type ComponentType, createContext, type ReactNode, useContext, useMemo } from 'react';
import type { SaleCartName } from '#/features/cart/shared/model/question';
import type { maySell } from '#/features/permissions/shared/maySell';
import { OverlayFrame } from '#/kit/Portal';
import type { BusinessTypes } from './detail/productRecords';

/** What a kind of sale means for the gateway. */
export interface Sale {
  /** For the queries of the product. */
  businessTypes: BusinessTypes;
  /** For the authorization of the customer. */
  authorizedScene: number;
}

/** The sale that a page of goods serves: deposits on later deliveries have models, pages and a cart of their own. */
export interface GoodsSale {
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
  /** Tells the pages that it shares with other sales which one they serve. */
  pageFrom?: 'appleEduProductList';
  /** What `maySell` is asked. */
  right?: Parameters<typeof maySell>[0];
  /** These two follow from what was chosen at home, unless they are fixed here. */
  cartType?: number;
  terms?: Sale;
  /** The cart, where it comes up over the page of goods instead of being a page itself. */
  CartSheet?: ComponentType<CartSheetProps>;
  /** What the cart is settled on. */
  checkout: 'OrderCheckout' | 'DeliveryDedOrderCheckout' | 'DeliveryDedToSalesOrderCheckout';
}

export interface CartSheetProps {
  visible: boolean;
  onClose: () => void;
}

export const normalSale: GoodsSale = {
  isDeposit: false,
  list: 'productList',
  detail: 'productDetail',
  cart: 'ProductCart',
  settlement: 'orderCheck',
  prefix: '',
  checkout: 'OrderCheckout',
};

const SaleContext = createContext(normalSale);

export const useGoodsSale = (): GoodsSale => useContext(SaleContext);

type Frame = (overlay: ReactNode) => ReactNode;

const framedBy =
  (sale: GoodsSale, around: Frame = (overlay) => overlay): Frame =>
  (overlay) =>
    around(<GoodsSaleProvider sale={sale}>{overlay}</GoodsSaleProvider>);

/** Tells all that is drawn within it, and the sheets and drawers that open from there, which sale they serve. */
export function GoodsSaleProvider({ sale, children }: { sale: GoodsSale; children: ReactNode }) {
  const around = useContext(OverlayFrame);
  const frame = useMemo(() => framedBy(sale, around), [sale, around]);
  return (
    <SaleContext value={sale}>
      <OverlayFrame value={frame}>{children}</OverlayFrame>
    </SaleContext>
  );
}
