import { defineFeature } from '#/shell/feature';
import { productCart } from './productCartModel';

export const cartFeature = defineFeature({ name: 'cart', models: [productCart] });
