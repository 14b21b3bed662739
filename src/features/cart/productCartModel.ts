import { notBuilt } from '#/components/common/notBuilt';
import { defineModel } from '#/shell/store';
import { endSale } from './endSale';

export interface CartItem {
  skuId: string;
  /** 1: a product, 4: a set that is sold as one, 5: a service. */
  itemType: number;
  num: number;
  name?: string;
  attribute?: string;
  imgUrl?: string;
  deliveryType?: number | string;
  price?: string | number | null;
  serviceCategoryCode?: string;
  relationSkus?: readonly CartItem[];
}

export interface CartAddition {
  cartType: number;
  fromProductPage?: boolean;
  userPin?: string | null;
  shopId?: number | string;
  shopName?: string;
  locationId?: string;
  locationName?: string;
  addressId?: string | number;
  skuItem: { vskuId?: string; baseSkuItem: CartItem };
  cartConditions?: object;
}

interface Addition {
  params: CartAddition;
  /** Runs once it is in the cart. */
  callBack?: () => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}

export interface ParkedCart {
  customerName?: string;
  customerPhone?: string;
  customerPin?: string;
  cartId?: string | null;
  customerImg?: string;
  cartType: number;
  remark: string;
}

interface ProductCartState {
  /** Pieces in the cart of the customer who is served. */
  queryCartNum: number;
  queryCartId: string | null;
  /** The cart was parked by a press: it is not parked once more when the sale closes. */
  manuallyHandingOrder: boolean;
}

/** The cart of the sale in progress. */
export const productCart = defineModel({
  namespace: 'ProductCart',
  state: { queryCartNum: 0, queryCartId: null, manuallyHandingOrder: false } as ProductCartState,
  effects: {
    async addCart({ finishCallback }: Addition): Promise<void> {
      notBuilt('ProductCart/addCart');
      finishCallback?.();
    },
    async addCartOrder({ finishCallback }: Addition): Promise<void> {
      notBuilt('ProductCart/addCartOrder');
      finishCallback?.();
    },
    /** The contents of a cart; false when it could not be had. */
    async getCartInfo(_: { params: { cartType: number; userPin?: string | null } }): Promise<object | false> {
      return false;
    },
    /** Parks a cart; `showTip` tells how that went. */
    async addCartIntent({
      showTip = true,
      finishCallback,
    }: {
      params: ParkedCart;
      showTip?: boolean;
      /** Runs once it is parked. */
      successCallback?: () => void;
      finishCallback?: () => void;
    }): Promise<void> {
      if (showTip) notBuilt('ProductCart/addCartIntent');
      finishCallback?.();
    },
    endSale,
    async deleteCart(_: { params: { cartType: number; userPin?: string | null } }): Promise<void> {},
    async getQueryCartNum(_: { params?: { cartType: number; userPin?: string | null } }): Promise<void> {},
  },
  reducers: {
    setQueryNum: (
      state: ProductCartState,
      { queryCartNum, cartId }: { queryCartNum: number; cartId: string | null },
    ): ProductCartState => ({ ...state, queryCartNum, queryCartId: cartId }),
    setManuallyHandingOrder: (
      state: ProductCartState,
      { manuallyHandingOrder }: Pick<ProductCartState, 'manuallyHandingOrder'>,
    ): ProductCartState => ({ ...state, manuallyHandingOrder }),
  },
});

declare module '#/shell/store' {
  interface Models {
    ProductCart: typeof productCart;
  }
}
