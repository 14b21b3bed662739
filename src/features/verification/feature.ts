/*
 * Ties the verification pages to the shell: a table of screens, the three models behind them, and
 * a type declaration that makes the routes known to the shell's own types. Each view sits behind a
 * dynamic import, while the models are imported directly.
 */
import { defineFeature, screen } from '#/shell/feature';
import { appointmentCheckIn } from './checkin/checkInModel';
import { verifyCoupon } from './coupons/verifyCouponModel';
import { giftVerification } from './gifts/giftModel';

/**
 * The keys are the names that navigation goes by, such as 'VerifySuccess' in useGiftForm, so a
 * renamed key must change at those calls too.
 */
const routes = {
  VerifyCoupon: screen(() => import('./coupons/VerifyCouponView')),
  VerifyCouponDetail: screen(() => import('./coupons/detail/VerifyCouponDetailView')),
  VerifyCouponList: screen(() => import('./coupons/list/VerifyCouponListView')),
  VerifyCouponSubmit: screen(() => import('./coupons/submit/VerifyCouponSubmitView')),
  VerifyCouponSubmitResult: screen(() => import('./coupons/submit/VerifyCouponSubmitResultView')),

  GiftVerification: screen(() => import('./gifts/form/GiftVerificationView')),
  VerificationDetail: screen(() => import('./gifts/records/VerificationDetailView')),
  VerificationList: screen(() => import('./gifts/records/VerificationListView')),
  VerifySuccess: screen(() => import('./gifts/VerifySuccessView')),

  MarketingActivitiesVerification: screen(() => import('./checkin/hub/MarketingActivitiesVerificationView')),
  AppointmentCheckIn: screen(() => import('./checkin/page/AppointmentCheckInView')),
  CheckInList: screen(() => import('./checkin/CheckInListView')),
  CheckInSuccess: screen(() => import('./checkin/CheckInSuccessView')),

  ActivityCouponVerifyList: screen(() => import('./activity/ActivityCouponVerifyListView')),
  VerifyEquity: screen(() => import('./activity/VerifyEquityView')),
  VerifyEquityList: screen(() => import('./activity/VerifyEquityListView')),
};

export const verificationFeature = defineFeature({
  name: 'verification',
  models: [verifyCoupon, giftVerification, appointmentCheckIn],
  routes,
});

/**
 * Declaration merging adds the routes to the shell's interface; `typeof routes` keeps the types in
 * step with the table, so a new screen needs no second entry here.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    verification: typeof routes;
  }
}
