import { comingSoon } from '#/components/common/comingSoon';
import { defineFeature, screen } from '#/shell/feature';
import { verifyCoupon } from './coupons/verifyCouponModel';
import { giftVerification } from './gifts/giftModel';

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

  MarketingActivitiesVerification: comingSoon('menu-appointment'),
  ActivityCouponVerifyList: comingSoon('activityCouponVerification'),
  VerifyEquity: comingSoon('equityUsage'),
  VerifyEquityList: comingSoon('usageRecord'),
};

export const verificationFeature = defineFeature({
  name: 'verification',
  models: [verifyCoupon, giftVerification],
  routes,
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    verification: typeof routes;
  }
}
