import { AppLog } from '#/shell/log';
import { defineModel, dispatch, getStore, mergeState } from '#/shell/store';
import { comfortSaleEffects } from './comfortSale';
import { type CommonState, customerState, saleState, staffState } from './commonState';
import { customerEffects, customerReducers } from './customer';
import { saleEffects, saleReducers } from './sale';
import { staffEffects, staffReducers } from './staff';
import { waitingSaleEffects } from './waitingSales';

const state: CommonState = { ...staffState, ...customerState, ...saleState };

/** Who sells where to whom: what nearly every page reads. */
export const common = defineModel({
  namespace: 'Common',
  state,
  ofSale: Object.keys({ ...customerState, ...saleState }),
  effects: {
    ...staffEffects,
    ...customerEffects,
    ...saleEffects,
    ...comfortSaleEffects,
    ...waitingSaleEffects,

    async clearCommonData(): Promise<void> {
      AppLog.i('Common', '退出登录,清空Common数据');
      // The next colleague finds nothing of any sale, whichever it was in which this one has left.
      getStore().leaveSale();
      dispatch({ type: 'Common/resetState' });
    },
  },
  reducers: {
    ...staffReducers,
    ...customerReducers,
    ...saleReducers,

    updateState: mergeState<CommonState>,
    /** Nobody signed in, nobody served. */
    resetState: (): CommonState => ({ ...state, serving: {} }),
  },
});

declare module '#/shell/store' {
  interface Models {
    Common: typeof common;
  }
}
