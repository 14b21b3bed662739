import { type Effects, getStore, keeping, type RootState, type Sale, saleOf } from '#/shell/store';
import type { CommonState } from './commonState';
import { saleTypeOf } from './saleTypes';
import type { CustomerInfo, RegionalAddress, ShopInfo } from './sessionRecords';
import { getBasicInfoByPinWithMask } from './sessionService';

const unknown: Partial<CustomerInfo> = {};
const PRIVATE_PERSON = 10;

/** The record of the customer who is served now; empty until it has come. */
export const servedCustomer = ({ Common }: Pick<RootState, 'Common'>): Partial<CustomerInfo> =>
  Common.customerInfo.pin === Common.currentCpin ? Common.customerInfo : unknown;

/** What offers and delivery days depend on. Whoever isn't a company is a private person. */
export function levelOfCustomer(state: Pick<RootState, 'Common'>): { userLevel: number; flagInfo?: string } {
  const { userLevel, flagInfo } = servedCustomer(state);
  return { userLevel: Number(userLevel) || PRIVATE_PERSON, flagInfo };
}

/** Tells, once an answer has come, whether the customer is still the one for whom it was asked. */
export function sameCustomer({ getState }: Sale = getStore()): () => boolean {
  const serving = () => getState().Common.serving;
  const asked = serving();
  return () => serving() === asked;
}

/** Where a store is: what has no address goes there. */
export const regionOf = (shop: Partial<ShopInfo>): Partial<RegionalAddress> => ({
  provinceId: shop.storeAddressProvince,
  provinceName: shop.storeAddressProvinceName,
  cityId: shop.storeAddressCity,
  cityName: shop.storeAddressCityName,
  countyId: shop.storeAddressCountry,
  countyName: shop.storeAddressCountryName,
  townId: shop.storeAddressStreet || '0',
  townName: shop.storeAddressStreetName || '',
});

/** The walk-in customer's carts are emptied: nobody comes back for them. */
function emptySharedCart({ dispatch, getState }: Sale): void {
  const { isPublicPin, currentCpin: userPin, businessType, serving } = getState().Common;
  const params = { cartType: saleTypeOf(businessType), userPin };
  if (isPublicPin) void dispatch({ type: 'ProductCart/emptySharedCart', params, serving });
}

/** The carts that count what is in them. */
const carts = ['ProductCart', 'DeliveryProductCart'] as const;

/** What other rooms know of a customer. */
function clearOtherRooms({ dispatch }: Sale): void {
  dispatch({ type: 'address/forgetCustomer' });
  dispatch({ type: 'SmartComfortHome/forgetBatch' });
  for (const cart of carts) dispatch({ type: `${cart}/setQueryNum` as const, queryCartNum: 0, cartId: null });
}

interface CustomerToServe {
  pin: string;
  /** Whoever isn't known by name buys on the store's own account. */
  isPublicPin?: boolean;
}

/** Begins to serve a customer. Nothing goes along of the one before: record, region, address, cart and count. */
export function serveCustomer({ pin, isPublicPin = false }: CustomerToServe, sale: Sale = getStore()): void {
  const { dispatch, getState } = sale;
  const before = getState().Common;
  // Who agrees once more keeps what has been chosen for them. A stranger is another one each time.
  if (before.currentCpin !== pin || before.isPublicPin || isPublicPin) {
    emptySharedCart(sale);
    clearOtherRooms(sale);
    for (const cart of [...carts, 'ProductCartForQuick'] as const)
      dispatch({ type: `${cart}/initProductCart` as const });
    dispatch({ type: 'Common/setServedCustomer', pin, isPublicPin });
  }
  void dispatch({ type: 'Common/getUserInfoWithPin', payload: { pin } });
  void dispatch({ type: 'ProductCart/getQueryCartNum' });
}

/** Ends serving a customer. */
export function forgetCustomer(sale: Sale = getStore()): void {
  emptySharedCart(sale);
  clearOtherRooms(sale);
  sale.dispatch({ type: 'Common/setClearCustomerInfo' });
}

export const customerEffects = {
  /** For rooms below this one. */
  serveCustomer: async (customer: CustomerToServe, tools: Effects): Promise<void> =>
    serveCustomer(customer, saleOf(tools)),
  forgetCustomer: async (_: object, tools: Effects): Promise<void> => forgetCustomer(saleOf(tools)),

  /** Loads a customer's record. False without an answer; some customers have none. */
  async getUserInfoWithPin({ payload }: { payload: { pin: string } }, { put, select }: Effects): Promise<boolean> {
    const { success, data } = await getBasicInfoByPinWithMask({ pin: payload.pin, loadType: 3 });
    // Someone else may be served by now, or nobody.
    if (!success || select((s) => s.Common.currentCpin) !== payload.pin) return false;
    put({ type: 'Common/setCustomerInfo', customerInfo: data ?? {} });
    return true;
  },

  /** Whether all is known of the customer who is served. Without a record, it is asked for once more. */
  async hasCustomerInfo(_: object, { put, select }: Effects): Promise<boolean> {
    const pin = select((s) => s.Common.currentCpin);
    if (!pin || select(servedCustomer).pin) return Boolean(pin);
    return (await put({ type: 'Common/getUserInfoWithPin', payload: { pin } })) === true;
  },
};

const keep = keeping<CommonState>();

export const customerReducers = {
  /** A region that was chosen before anybody said who buys is this customer's. */
  setServedCustomer: (
    state: CommonState,
    { pin, isPublicPin }: { pin: string; isPublicPin: boolean },
  ): CommonState => ({
    ...state,
    currentCpin: pin,
    isPublicPin,
    customerInfo: {},
    serving: {},
    regionalAddress: state.currentCpin ? regionOf(state.shopInfo) : state.regionalAddress,
  }),
  setCurrentCpin: (state: CommonState, { currentCpin }: Pick<CommonState, 'currentCpin'>): CommonState => ({
    ...state,
    currentCpin,
    serving: currentCpin === state.currentCpin ? state.serving : {},
  }),
  setCustomerInfo: keep('customerInfo'),
  setIsPublicPin: keep('isPublicPin'),
  /** The region that a customer chose holds while that customer is served; else it is the store's. */
  setRegionalAddress(
    state: CommonState,
    { address, pageBack = false }: { address?: Partial<RegionalAddress> | null; pageBack?: boolean },
  ): CommonState {
    const region = address && (!pageBack || state.currentCpin) ? address : regionOf(state.shopInfo);
    return { ...state, regionalAddress: { ...region, pageBack } };
  },
  setClearCustomerInfo: (state: CommonState): CommonState => ({
    ...state,
    customerInfo: {},
    currentCpin: null,
    isPublicPin: false,
    serving: {},
    regionalAddress: regionOf(state.shopInfo),
  }),
};
