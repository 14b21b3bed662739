/*
 * Curries the gateway request: the first step fixes the response type, address and method, the
 * second takes the data, so each export is a plain function of its data.
 */
import { cartIds } from '#/features/cart/model/cartService';
import { request } from '#/net/request';
import { settlementNumbers } from '../model/checkoutService';
import type { PieceBinding, PieceOrderRequest, PieceTrade, TradeRequest } from './pieceRecords';

const numKeys = [...settlementNumbers, 'prototypeType', 'inventoryType', 'prototypeNum', 'productNum'];

/**
 * `numKeys` and `bigNumKeys` go along with every call, so neither list is specific to one
 * endpoint.
 */
const call =
  <T, P extends object>(url: string, method: 'GET' | 'POST') =>
  (data: P) =>
    request<T>({ sys: 'tarnGW', url, method, numKeys, bigNumKeys: cartIds, data });

export const bindSample = call<unknown, PieceBinding>('app.maxel.bindSample', 'POST');

export const getCartByProtoType = call<PieceTrade, TradeRequest>('app.cart.protTypeC.getProtTypeTradeInfo', 'GET');

/** Makes an order that the customer completes on their own phone. */
export const createProvisionalOrder = call<{ orderCode?: string }, PieceOrderRequest>(
  'app.cart.protTypeC.createProvisOrder',
  'POST',
);
