import { defineModel, keeping, later } from '#/shell/store';
import type { FilterOption } from './couponRecords';
import type { PlatformInfo } from './platforms';

interface VerifyCouponState {
  /** Where the coupon was bought that is verified now. */
  currentPlatformInfo: Partial<PlatformInfo>;
  /** What the records can be narrowed to. */
  verifyCouponBaseData: { typeList: readonly FilterOption[]; platform: readonly FilterOption[] };
}
type State = VerifyCouponState;

const state: State = { currentPlatformInfo: {}, verifyCouponBaseData: { typeList: [], platform: [] } };

const keep = keeping<State>();

/** Coupons that customers bought elsewhere, and the benefits that they hold. */
export const verifyCoupon = defineModel({
  namespace: 'VerifyCoupon',
  ofSale: ['currentPlatformInfo'],
  state,
  effects: later(() => import('./verifyCouponEffects')),
  reducers: {
    setCurrentPlatformInfo: keep('currentPlatformInfo'),
    setBaseDataVerifyCoupon: keep('verifyCouponBaseData'),
  },
});

declare module '#/shell/store' {
  interface Models {
    VerifyCoupon: typeof verifyCoupon;
  }
}
