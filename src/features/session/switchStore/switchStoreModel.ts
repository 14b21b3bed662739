/*
 * Keeps the divisions that were loaded, the store selected among them and the loading flags. The
 * reducers change this state synchronously, while the effects sit in a module of their own that is
 * imported on demand.
 */
import { defineModel, later, mergeState } from '#/shell/store';
import { type Division, STORE_TYPE, type StoreType } from './switchStoreService';

/**
 * Ids are strings here, and an empty one means that nothing is selected.
 */
interface SwitchStoreState {
  divisionList: readonly Division[];
  selectedDivisionCode: string;
  selectedDivisionName: string;
  selectedShopId: string;
  selectedStoreName: string;
  selectedBStoreId: string;
  selectedBStoreName: string;
  selectedStoreType: StoreType;
  loading: boolean;
  dataLoaded: boolean;
}

const initial: SwitchStoreState = {
  divisionList: [],
  selectedDivisionCode: '',
  selectedDivisionName: '',
  selectedShopId: '',
  selectedStoreName: '',
  selectedBStoreId: '',
  selectedBStoreName: '',
  selectedStoreType: STORE_TYPE.SUPER_STAR,
  loading: false,
  dataLoaded: false,
};

export const switchStore = defineModel({
  namespace: 'SwitchStore',
  state: initial,
  effects: later(() => import('./switchStoreEffects')),
  reducers: {
    updateState: mergeState<SwitchStoreState>,
    // Leaves the selected store as it was, even if it belongs to another division.
    setSelectedDivision: (
      state: SwitchStoreState,
      { divisionCode, divisionName }: { divisionCode: string; divisionName: string },
    ): SwitchStoreState => ({ ...state, selectedDivisionCode: divisionCode, selectedDivisionName: divisionName }),
    // Does not touch the franchise store or the store type; those change through updateState.
    setSelectedStore: (
      state: SwitchStoreState,
      { shopId, storeName }: { shopId: string; storeName: string },
    ): SwitchStoreState => ({ ...state, selectedShopId: shopId, selectedStoreName: storeName }),
    clearData: (): SwitchStoreState => initial,
  },
});

/**
 * Merges the model into the Models interface for the type checker; nothing of it runs.
 */
declare module '#/shell/store' {
  interface Models {
    SwitchStore: typeof switchStore;
  }
}
