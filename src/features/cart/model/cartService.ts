import { request } from '#/net/request';
import type { AddedGoods, CartInfo, ManGift } from '../cartRecords';

/** What carts say in numbers. */
export const cartNumbers = [
  ...['productType', 'itemType', 'skuType', 'type', 'num', 'quantity', 'checkType', 'selectedCount'],
  ...['deliveryType', 'availableDeliveryTypes', 'promotionType', 'tags', 'needNum', 'giftNum', 'giftSelectState'],
];

/** Ids are texts, however they come. */
export const cartIds = ['skuId', 'skuUuid', 'cartId', 'addressId'];

const post =
  <T>(functionId: string) =>
  (params: object) =>
    request<T>({ functionId, method: 'POST', numKeys: cartNumbers, bigNumKeys: cartIds, params });

/** What a cart can be asked for. Nearly every operation answers the whole cart. */
const operationsOf = (service: string) => ({
  getAddCartItem: post<AddedGoods | readonly AddedGoods[]>(`${service}.getAddCartItem`),
  getCartInfo: post<CartInfo>(`${service}.getCartInfo`),
  changeSkuDelivery: post<CartInfo>(`${service}.changeSkuDelivery`),
  changeCartSku: post<CartInfo>(`${service}.changeCartSku`),
  checkProduct: post<CartInfo>(`${service}.checkProduct`),
  checkAllProduct: post<CartInfo>(`${service}.checkAllProduct`),
  deleteCart: post<CartInfo>(`${service}.deleteCart`),
  changeSkuNum: post<CartInfo>(`${service}.changeSkuNum`),
  changeCartPrice: post<CartInfo>(`${service}.changeCartPrice`),
  changePromotion: post<CartInfo>(`${service}.changePromotion`),
  addGift: post<CartInfo>(`${service}.addGift`),
  changeAddress: post<CartInfo>(`${service}.changeAddress`),
  changePriceFinish: post<unknown>(`${service}.changePriceFinish`),
});

export type CartService = ReturnType<typeof operationsOf>;

export const cartService = operationsOf('app.cart');
export const quickCartService = operationsOf('app.cart.quick');
/** By the name of the model that shows the cart. */
export const cartServices = {
  ProductCart: cartService,
  DeliveryProductCart: cartService,
  ProductCartForQuick: quickCartService,
};

export interface Counted {
  quantity: number;
  cartId: string;
}
export const getQueryCartNum = post<Counted>('app.cart.getQueryCartNum');
/** As `getAddCartItem`, for goods that go to the checkout at once. */
export const getPlanceCartItem = post<AddedGoods>('app.cart.getPlanceCartItem');
/** Parks a cart. */
export const addCartIntent = post<unknown>('app.cart.addCartIntent');

export interface FullGifts {
  promotionId: string | number;
  optionalGiftNum?: number;
  manGifts?: readonly ManGift[] | null;
}
export const getFullGiftList = post<readonly FullGifts[]>('app.cart.getFullGiftList');
