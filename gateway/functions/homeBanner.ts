/*
 * Exports an empty function map, so it answers no calls.
 */
import type { GatewayFunctions } from '../types';

export const homeBannerFunctions: GatewayFunctions = {};
