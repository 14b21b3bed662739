import { approvalsFeature } from '#/features/approvals/feature';
import { assistantFeature } from '#/features/assistant/feature';
import { cartFeature } from '#/features/cart/feature';
import { cashierFeature } from '#/features/cashier/feature';
import { checkoutFeature } from '#/features/checkout/feature';
import { circleFriendsFeature } from '#/features/circleFriends/feature';
import { comfortFeature } from '#/features/comfort/feature';
import { customerFeature } from '#/features/customer/feature';
import { debugFeature } from '#/features/debug/feature';
import { depositFeature } from '#/features/deposit/feature';
import { documentsFeature } from '#/features/documents/feature';
import { followUpFeature } from '#/features/followUp/feature';
import { homeFeature } from '#/features/home/feature';
import { languagesFeature } from '#/features/languages/feature';
import { messageFeature } from '#/features/message/feature';
import { miniAppFeature } from '#/features/miniapp/feature';
import { orderFeature } from '#/features/order/feature';
import { payFeature } from '#/features/pay/feature';
import { permissionsFeature } from '#/features/permissions/feature';
import { pointsFeature } from '#/features/points/feature';
import { practiceFeature } from '#/features/practice/feature';
import { productFeature } from '#/features/product/feature';
import { resultsFeature } from '#/features/results/feature';
import { scanFeature } from '#/features/scan/feature';
import { sessionFeature } from '#/features/session/feature';
import { settingsFeature } from '#/features/settings/feature';
import { tradeInFeature } from '#/features/tradeIn/feature';
import { updateFeature } from '#/features/update/feature';
import { verificationFeature } from '#/features/verification/feature';
import type { Feature } from '#/shell/feature';

/** Every feature; models register in this order. */
export const laterFeatures: readonly Feature[] = [
  sessionFeature,
  permissionsFeature,
  languagesFeature,
  homeFeature,
  scanFeature,
  customerFeature,
  followUpFeature,
  productFeature,
  cartFeature,
  checkoutFeature,
  orderFeature,
  payFeature,
  resultsFeature,
  pointsFeature,
  tradeInFeature,
  approvalsFeature,
  depositFeature,
  circleFriendsFeature,
  documentsFeature,
  cashierFeature,
  verificationFeature,
  comfortFeature,
  messageFeature,
  miniAppFeature,
  practiceFeature,
  assistantFeature,
  updateFeature,
  settingsFeature,
  debugFeature,
];
