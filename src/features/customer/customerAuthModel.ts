import type { IntentionsListInfo } from '#/features/session/commonState';
import type { ServiceResult } from '#/net/result';
import { ListLoadingStateEnum } from '#/shell/enums';
import { defineModel, keeping, later, mergeState } from '#/shell/store';
import type { AuthorizedCustomer, CustomerSearch } from './auth/customerRecords';

/** What a scanned code belongs to. */
export interface CodeOwner {
  pin?: string;
  intentionInfo?: IntentionsListInfo;
}

export interface CustomerCode {
  params: { scanType?: string; content: string; isIntentionsList?: boolean };
  /** Gets the answer for the code of a large screen or an intention list, else the pin of the chosen customer. */
  callback?: (result: ServiceResult<CodeOwner> | string) => void;
}

interface CustomerAuthState {
  /** Picture of the code on show. */
  qrcode: string;
  qrCodeUUid: string;
  /** The customers who may be served, as far as they are loaded. */
  bundleCustomers: readonly AuthorizedCustomer[];
  searchParams: CustomerSearch;
  loadingState: ListLoadingStateEnum;
  totalPages: number;
  refreshing: boolean;
  /** The code couldn't be had, or holds no longer. */
  needReload: boolean;
}

type State = CustomerAuthState;
const initial: State = {
  qrcode: '',
  qrCodeUUid: '',
  bundleCustomers: [],
  searchParams: {
    queryScene: '',
    customerPhoneLastThree: '',
    customerPhone: '',
    interfaceVersion: 1,
    page: 0,
    size: 10,
  },
  loadingState: ListLoadingStateEnum.end,
  totalPages: 0,
  refreshing: false,
  needReload: false,
};

const keep = keeping<State>();

/** Finds out who is being served. */
export const customerAuth = defineModel({
  namespace: 'CustomerAuth',
  state: initial,
  effects: later(() => import('./auth/customerAuthEffects')),
  reducers: {
    setQRCode: keep('qrcode'),
    setQrCodeUUid: keep('qrCodeUUid'),
    setRefreshing: keep('refreshing'),
    updateState: mergeState<State>,
    /** The page with the code closes; the list may still lie above it. */
    setStateInit: (state: State): State => ({ ...state, qrcode: '', qrCodeUUid: '', needReload: false }),
    /** The list closes; the code below it stays, and so does the offer to load it again. */
    setCustomerListInit: ({ qrcode, qrCodeUUid, needReload }: State): State => ({
      ...initial,
      qrcode,
      qrCodeUUid,
      needReload,
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    CustomerAuth: typeof customerAuth;
  }
}
