import { defineFeature } from '#/shell/feature';
import { handingOrder } from './parked/handingOrderModel';
import { productCart } from './productCartModel';
import { productCartForQuick } from './quick/quickCartModel';

export const cartFeature = defineFeature({ name: 'cart', models: [productCart, productCartForQuick, handingOrder] });
