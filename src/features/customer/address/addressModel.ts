import type { Area } from '#/components/area/records';
import { defineModel, later } from '#/shell/store';

/** A customer's delivery address. */
export interface CustomerAddress {
  addressId?: string;
  name?: string;
  mobile?: string;
  provinceId: string;
  provinceName: string;
  cityId: string;
  cityName: string;
  countyId: string;
  countyName: string;
  /** 0 or "0" where there is no street. */
  townId: string | number;
  townName: string;
  addressDetail?: string;
  addressDefault?: boolean;
  /** Goods can be delivered there. */
  effectiveFlag?: boolean;
}

export interface AddressState {
  province: readonly Area[];
  /** Of the province, city and county last asked for. */
  city: readonly Area[];
  area: readonly Area[];
  street: readonly Area[];
  /** Those of the customer who is served. */
  address: readonly CustomerAddress[];
  /** The address of the order in progress; an empty record while there is none. */
  useAddress: Partial<CustomerAddress>;
  /** An open area picker reads the lists again when this becomes true. */
  isNeedInit: boolean;
}

type State = AddressState;
const initial: State = { province: [], city: [], area: [], street: [], address: [], useAddress: {}, isNeedInit: false };

/** Where the goods of the sale can go. */
export const address = defineModel({
  namespace: 'address',
  state: initial,
  effects: later(() => import('./addressEffects')),
  reducers: {
    setIsNeedInit: (state: State, { isNeedInit }: Pick<State, 'isNeedInit'>): State => ({ ...state, isNeedInit }),
    setProvince: (state: State, { province }: Pick<State, 'province'>): State => ({ ...state, province }),
    setCity: (state: State, { city }: Pick<State, 'city'>): State => ({ ...state, city }),
    setArea: (state: State, { area }: Pick<State, 'area'>): State => ({ ...state, area }),
    setStreet: (state: State, { street }: Pick<State, 'street'>): State => ({ ...state, street }),
    setAddress: (state: State, { address }: Pick<State, 'address'>): State => ({ ...state, address }),
    setUseAddress: (state: State, { address }: { address: State['useAddress'] }): State => ({
      ...state,
      useAddress: address,
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    address: typeof address;
  }
}
