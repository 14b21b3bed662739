import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import type { ProductDetail, ProductDeviceInfo } from '#/features/product/detail/productRecords';
import { keeping } from '#/shell/store';
import type { CartInfo, CartLine, CartManSuit, UnusableProduct } from '../cartRecords';
import { keepEqual } from './keepEqual';
import { withNum } from './withNum';

/** What the normal cart and that of quick sales have in common. */
export interface CartState {
  /** As the service sent it. */
  cartInfos: Partial<CartInfo>;
  /** Its lines in the order in which they show. */
  unusableSortProductList: readonly CartLine[];
  checkAddress: Partial<CustomerAddress> | null;
  /** The promotion whose gifts are being chosen. */
  currentManSuit: CartManSuit;
  /** Of the sku that is to take a line's place. */
  productDetail: Partial<ProductDetail>;
  productDetailLoading: 1 | -1;
  productDeviceInfo: ProductDeviceInfo | null;
  /** Services that the checkout could not sell: they are marked in the next cart that loads. */
  serviceProductData: readonly UnusableProduct[] | null;

  /** Whose cart was last asked for; the number of the newest question, and of the newest one answered. */
  owner: string;
  asked: number;
  answered: number;
  /** A quantity that shows already, though the service hasn't confirmed it. */
  wantedNum: { skuId: string; num: number } | null;
  /** Nobody knows whether the last change was made: the cart may hold something else than what shows. */
  isUnclear: boolean;
}

export const initialCart: CartState = {
  cartInfos: {},
  unusableSortProductList: [],
  checkAddress: null,
  currentManSuit: {},
  productDetail: {},
  productDetailLoading: -1,
  productDeviceInfo: null,
  serviceProductData: null,
  owner: '',
  asked: 0,
  answered: 0,
  wantedNum: null,
  isUnclear: false,
};

/** The next cart opens empty, and what is still under way for this one comes too late. */
export const closedCart = ({ asked }: CartState) => ({
  cartInfos: {},
  unusableSortProductList: [],
  checkAddress: null,
  currentManSuit: {},
  productDetail: {},
  productDetailLoading: -1 as const,
  serviceProductData: null,
  owner: '',
  answered: asked,
  wantedNum: null,
  isUnclear: false,
});

export interface SortedCart {
  cartInfos: Partial<CartInfo>;
  unusableSortProductList: readonly CartLine[];
}

/** Lines that are as they were stay the same records, so that only the others draw again. */
export function takeCart(state: CartState, { cartInfos, unusableSortProductList }: SortedCart): SortedCart {
  const lines = withNum(unusableSortProductList, state.wantedNum);
  return {
    cartInfos: keepEqual(state.cartInfos, cartInfos),
    unusableSortProductList: keepEqual(state.unusableSortProductList, lines),
  };
}

/** Reducers that both carts have, for a state with more fields, too. */
export const cartReducers = <S extends CartState>() => {
  const keep = keeping<S>();
  return {
    setCheckAddress: keep('checkAddress'),
    setCurrentManSuit: keep('currentManSuit'),
    setProductDetail: keep('productDetail'),
    setProductDetailLoading: keep('productDetailLoading'),
    setProductDeviceInfo: keep('productDeviceInfo'),
    setServiceProductData: keep('serviceProductData'),
    beginQuestion: (state: S, { owner }: { owner: string }): S => ({ ...state, owner, asked: state.asked + 1 }),
    endQuestion: (state: S, { question }: { question: number }): S => ({
      ...state,
      answered: question,
      isUnclear: false,
    }),
    setUnclear: (state: S): S => ({ ...state, isUnclear: true }),
  };
};
