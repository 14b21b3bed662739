/*
 * Exports an empty map and therefore handles no calls.
 */
import type { GatewayFunctions } from '../types';

export const homeClassicFunctions: GatewayFunctions = {};
