/*
 * Joins staff, customer and sale into the one `Common` model, so that an effect of one part can
 * read and update fields of another. Clearing logs first and then puts `Common/resetState`, which
 * puts the initial values back with a new `serving` object.
 */
import { AppLog } from '#/shell/log';
import { defineModel, type Effects, mergeState } from '#/shell/store';
import { type StaffState, staffEffects, staffReducers, staffState } from '../staff';
import { type CustomerState, customerEffects, customerReducers, customerState } from './customer';
import { type SaleState, saleEffects, saleReducers, saleState } from './sale';

export interface CommonState extends StaffState, CustomerState, SaleState {}

/**
 * Both the start and the base of a reset, so nothing may write into it.
 */
const state: CommonState = { ...staffState, ...customerState, ...saleState };

/** Who sells where to whom: what nearly every page reads. */
export const common = defineModel({
  namespace: 'Common',
  state,
  effects: {
    ...staffEffects,
    ...customerEffects,
    ...saleEffects,

    async clearCommonData(_: object, { put }: Effects): Promise<void> {
      AppLog.i('Common', '退出登录,清空Common数据');
      put({ type: 'Common/resetState' });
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
