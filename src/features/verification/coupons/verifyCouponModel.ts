import { defineModel, later } from '#/shell/store';
import type { PlatformInfo } from './platforms';
import type { FilterOption } from './records';

export interface VerifyCouponState {
  /** Where the coupon was bought that is verified now. */
  currentPlatformInfo: Partial<PlatformInfo>;
  /** What the records can be narrowed to. */
  verifyCouponBaseData: { typeList: readonly FilterOption[]; platform: readonly FilterOption[] };
}
type State = VerifyCouponState;

const state: State = { currentPlatformInfo: {}, verifyCouponBaseData: { typeList: [], platform: [] } };

/** Coupons that customers bought elsewhere, and the benefits that they hold. */
export const verifyCoupon = defineModel({
  namespace: 'VerifyCoupon',
  state,
  effects: later(() => import('./verifyCouponEffects')),
  reducers: {
    setCurrentPlatformInfo: (state: State, { currentPlatformInfo }: Pick<State, 'currentPlatformInfo'>): State => ({
      ...state,
      currentPlatformInfo,
    }),
    setBaseDataVerifyCoupon: (state: State, { verifyCouponBaseData }: Pick<State, 'verifyCouponBaseData'>): State => ({
      ...state,
      verifyCouponBaseData,
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    VerifyCoupon: typeof verifyCoupon;
  }
}
