import { saleCartEffects } from '../shared/model/saleCartEffects';
import { endSale, parkCart } from './endSale';
import { emptySharedCart } from './sharedCart';

export const productCartEffects = { ...saleCartEffects('ProductCart'), endSale, parkCart, emptySharedCart };
