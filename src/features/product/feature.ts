import { defineFeature } from '#/shell/feature';
import { productList } from './productListModel';

export const productFeature = defineFeature({ name: 'product', models: [productList] });
