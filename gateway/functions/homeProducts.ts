import type { GatewayFunctions } from '../types';

export const homeProductsFunctions: GatewayFunctions = {};
