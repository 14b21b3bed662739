import type { GatewayFunctions } from '../types';
import { i18nFunctions } from './i18n';
import { localFunctions } from './local';

/** Every function that the local gateway answers; each feature has a file and a line. */
export const functions: GatewayFunctions = {
  ...localFunctions,
  ...i18nFunctions,
};
