import { serviceFeature } from '#/features/comfort/feature';
import { customerFeature } from '#/features/customer/feature';
import { homeFeature } from '#/features/home/feature';
import { internationalFeature } from '#/features/languages/settings/feature';
import { messageFeature } from '#/features/message/feature';
import { miniAppFeature } from '#/features/miniapp/feature';
import { payFeature } from '#/features/pay/feature';
import { productFeature } from '#/features/product/feature';
import { sessionFeature } from '#/features/session/feature';
import { settingsFeature } from '#/features/settings/feature';
import { updateFeature } from '#/features/update/feature';
import type { Feature } from '#/shell/feature';

/** Every feature of the application; models register in this order. The sub-packages come last. */
export const features: readonly Feature[] = [
  sessionFeature,
  homeFeature,
  customerFeature,
  productFeature,
  payFeature,
  serviceFeature,
  messageFeature,
  miniAppFeature,
  updateFeature,
  settingsFeature,
  internationalFeature,
];
