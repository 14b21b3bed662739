import { customerFeature } from '#/customer/feature';
import { homeFeature } from '#/home/feature';
import { messageFeature } from '#/message/feature';
import { miniAppFeature } from '#/miniapp/feature';
import { payFeature } from '#/pay/feature';
import { productFeature } from '#/product/feature';
import { serviceFeature } from '#/service/feature';
import { sessionFeature } from '#/session/feature';
import { settingsFeature } from '#/settings/feature';
import { internationalFeature } from '#/settings/international/feature';
import { updateFeature } from '#/update/feature';
import type { Feature } from '../feature';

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
