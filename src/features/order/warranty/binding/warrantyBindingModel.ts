import { ListLoadingStateEnum } from '#/shell/enums';
import { defineModel, later } from '#/shell/store';
import type {
  BindMethod,
  BoundWarranty,
  MainOrder,
  MainOrderSearch,
  ProofImage,
  ProofKind,
  SelectedLine,
} from './bindingRecords';

interface WarrantyBindingState {
  /** That of the last search that found an answer. */
  bindMethod: BindMethod | null;
  /** The last search as a whole. */
  searchParams: MainOrderSearch;
  productList: readonly MainOrder[];
  totalCount: number;
  hasMore: boolean;
  selectedProducts: readonly SelectedLine[];
  invoiceImage: readonly ProofImage[];
  productImage: readonly ProofImage[];
  otherImage: readonly ProofImage[];
  bindingList: readonly object[];
  /** The warranty that is being bound. */
  currentWarrantyOrder: BoundWarranty | null;
  countdownInfo: object | null;
  /** The search that is under way; an answer to any other comes too late. */
  asked: object | null;
  loadingState: ListLoadingStateEnum;
}

type State = WarrantyBindingState;

const initialState: State = {
  bindMethod: null,
  searchParams: {},
  productList: [],
  totalCount: 0,
  hasMore: true,
  selectedProducts: [],
  invoiceImage: [],
  productImage: [],
  otherImage: [],
  bindingList: [],
  currentWarrantyOrder: null,
  countdownInfo: null,
  asked: null,
  loadingState: ListLoadingStateEnum.end,
};

/** New values, or functions that make them of the state so far. */
type Changes = { [K in keyof State]?: State[K] | ((state: State) => State[K]) };
interface Images {
  type: ProofKind;
  images: readonly ProofImage[];
}

/** A warranty on its way to the goods that it covers. */
export const warrantyBinding = defineModel({
  namespace: 'warrantyBinding',
  ofSale: true,
  state: initialState,
  effects: later(() => import('./warrantyBindingEffects')),
  reducers: {
    updateState: (state: State, { payload }: { payload: Changes }): State => ({
      ...state,
      ...Object.fromEntries(
        Object.entries(payload).map(([key, value]) => [key, typeof value === 'function' ? value(state) : value]),
      ),
    }),
    resetState: (): State => initialState,
    updateSelectedProducts: (state: State, { payload }: { payload: State['selectedProducts'] }): State => ({
      ...state,
      selectedProducts: payload,
    }),
    updateImages: (state: State, { payload: { type, images } }: { payload: Images }): State => ({
      ...state,
      [type]: images,
    }),
    appendImages: (state: State, { payload: { type, images } }: { payload: Images }): State => ({
      ...state,
      [type]: [...(state[type] ?? []), ...images],
    }),
    removeImage: (state: State, { payload }: { payload: { type: ProofKind; index: number } }): State => ({
      ...state,
      [payload.type]: state[payload.type].filter((_, index) => index !== payload.index),
    }),
    setCurrentWarrantyOrder: (state: State, { payload }: { payload: BoundWarranty | null }): State => ({
      ...state,
      currentWarrantyOrder: payload,
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    warrantyBinding: typeof warrantyBinding;
  }
}
