import { saleCartEffects } from '../shared/model/saleCartEffects';
import { endSale } from './endSale';
import { emptySharedCart } from './sharedCart';

export const productCartEffects = { ...saleCartEffects('ProductCart'), endSale, emptySharedCart };
