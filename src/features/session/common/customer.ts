import type { Effects } from '#/shell/store';
import type { CustomerInfo, RegionalAddress, ShopInfo } from '../records';
import { getBasicInfoByPinWithMask } from '../sessionService';
import type { CommonState } from './commonModel';

/** Who is served, and the region that the sale delivers to. */
export interface CustomerState {
  /** Customer of the sale in progress. */
  currentCpin: string | null;
  /** The store's own customer account, for sales without one. */
  publicPin: string;
  isPublicPin: boolean;
  regionalAddress: Partial<RegionalAddress>;
  customerInfo: Partial<CustomerInfo>;
}

export const customerState: CustomerState = {
  currentCpin: null,
  publicPin: '',
  isPublicPin: false,
  regionalAddress: {},
  customerInfo: {},
};

const regionOf = (shop: Partial<ShopInfo>): Partial<RegionalAddress> => ({
  provinceId: shop.storeAddressProvince,
  provinceName: shop.storeAddressProvinceName,
  cityId: shop.storeAddressCity,
  cityName: shop.storeAddressCityName,
  countyId: shop.storeAddressCountry,
  countyName: shop.storeAddressCountryName,
  townId: shop.storeAddressStreet || '0',
  townName: shop.storeAddressStreetName || '',
});

export const customerEffects = {
  async getUserInfoWithPin({ payload }: { payload: { pin: string } }, { put, select }: Effects): Promise<void> {
    const { success, data } = await getBasicInfoByPinWithMask({ pin: payload.pin, loadType: 3 });
    // Someone else may be served by now, or nobody.
    if (success && select((s) => s.Common.currentCpin) === payload.pin)
      put({ type: 'Common/setCustomerInfo', customerInfo: data ?? {} });
  },
};

export const customerReducers = {
  setCurrentCpin: (state: CommonState, { currentCpin }: Pick<CommonState, 'currentCpin'>): CommonState => ({
    ...state,
    currentCpin,
  }),
  setCustomerInfo: (state: CommonState, { customerInfo }: Pick<CommonState, 'customerInfo'>): CommonState => ({
    ...state,
    customerInfo,
  }),
  setIsPublicPin: (state: CommonState, { isPublicPin }: Pick<CommonState, 'isPublicPin'>): CommonState => ({
    ...state,
    isPublicPin,
  }),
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
    regionalAddress: regionOf(state.shopInfo),
  }),
};
