/*
 * Lists the areas directly below the one whose id comes in the body.
 */
import type { GatewayFunctions } from '../core/types';
import { areasOf } from './data/areas';

export const areasFunctions: GatewayFunctions = {
  'app.cart.area.getChildAreaList': ({ body }: { body: { areaId: number | string } }) => ({
    data: areasOf(body.areaId),
  }),
};
