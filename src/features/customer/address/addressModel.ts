import type { Area } from '#/components/area/areaRecords';
import { defineModel, keeping, later } from '#/shell/store';
import type { CustomerAddress } from './addressRecords';

/** A question for a customer's addresses, and how it stands. */
export interface AddressQuestion {
  pin: string;
  status: 'loading' | 'loaded' | 'failed';
}

interface AddressState {
  province: readonly Area[];
  /** Of the province, city and county last asked for. */
  city: readonly Area[];
  area: readonly Area[];
  street: readonly Area[];
  /** The newest question. List, permission and limit are those of its customer. */
  question: AddressQuestion | null;
  address: readonly CustomerAddress[];
  /** Staff may add addresses for this customer. */
  addAddressPermission: boolean;
  /** So many addresses at most; 0 for any number. */
  maxNum: number;
  /** The address of the order in progress; empty or nothing while there is none. */
  useAddress: Partial<CustomerAddress> | null;
  /** An open area picker reads the lists again when this becomes true. */
  isNeedInit: boolean;
}

type State = AddressState;
const ofNobody = { address: [], addAddressPermission: false, maxNum: 0 } satisfies Partial<State>;
const initial: State = {
  province: [],
  city: [],
  area: [],
  street: [],
  question: null,
  ...ofNobody,
  useAddress: {},
  isNeedInit: false,
};

const keep = keeping<State>();

/** Where the goods of the sale can go. */
export const address = defineModel({
  namespace: 'address',
  // Regions are everybody's.
  ofSale: ['question', ...Object.keys(ofNobody), 'useAddress'],
  state: initial,
  effects: later(() => import('./addressEffects')),
  reducers: {
    setIsNeedInit: keep('isNeedInit'),
    setProvince: keep('province'),
    setCity: keep('city'),
    setArea: keep('area'),
    setStreet: keep('street'),
    /** What is known of one customer's addresses says nothing about another's. */
    setQuestion: (state: State, { question }: { question: AddressQuestion }): State => ({
      ...state,
      ...(question.pin !== state.question?.pin && ofNobody),
      question,
    }),
    /** The next customer's goods never go to this one's door. */
    forgetCustomer: (state: State): State => ({ ...state, question: null, ...ofNobody, useAddress: {} }),
    setAddress: keep('address'),
    setAddAddressPermission: keep('addAddressPermission'),
    setMaxNum: keep('maxNum'),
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
