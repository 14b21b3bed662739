/*
 * Joins the effects of `ProductCart` with ending a sale and emptying a shared cart.
 */
import { endSale } from './endSale';
import { saleCartEffects } from './saleCartEffects';
import { emptySharedCart } from './sharedCart';

export const productCartEffects = { ...saleCartEffects('ProductCart'), endSale, emptySharedCart };
