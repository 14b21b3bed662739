import { endSale, parkCart } from './endSale';
import { saleCartEffects } from './saleCartEffects';
import { emptySharedCart } from './sharedCart';

export const productCartEffects = { ...saleCartEffects('ProductCart'), endSale, parkCart, emptySharedCart };
