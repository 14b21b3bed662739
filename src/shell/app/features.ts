import { settingsFeature } from '#/settings/feature';
import { internationalFeature } from '#/settings/international/feature';
import type { Feature } from '../feature';
import { shellFeature } from './feature';

/** Every feature of the application; models register in this order. The sub-packages come last. */
export const features: readonly Feature[] = [shellFeature, settingsFeature, internationalFeature];
