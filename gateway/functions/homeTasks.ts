import type { GatewayFunctions } from '../types';

export const homeTasksFunctions: GatewayFunctions = {};
