/*
 * Contributes no handlers, as the exported map is empty.
 */
import type { GatewayFunctions } from '../types';

export const homeNewsFunctions: GatewayFunctions = {};
