/*
 * Looks up the areas under a given area id and returns them.
 */
import { areasOf } from '../data/areas';
import type { GatewayFunctions } from '../types';

export const areasFunctions: GatewayFunctions = {
  'app.cart.area.getChildAreaList': ({ body }: { body: { areaId: number | string } }) => ({
    data: areasOf(body.areaId),
  }),
};
