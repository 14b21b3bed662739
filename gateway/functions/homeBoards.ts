import type { GatewayFunctions } from '../types';

export const homeBoardsFunctions: GatewayFunctions = {};
