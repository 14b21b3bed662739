import { defineFeature } from '#/shell/feature';
import { productList } from './search/productListModel';
import { scanProductList } from './search/scanProductListModel';

export const productFeature = defineFeature({ name: 'product', models: [productList, scanProductList] });
