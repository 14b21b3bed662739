import { productListModel } from '#/features/product/search/productListModel';
import { scanProductListModel } from '#/features/product/search/scanProductListModel';
import { SOURCE_TYPE } from '#/features/product/search/searchRecords';

/** What a search has found among the goods that can be had for a deposit. */
export const deliveryProductList = productListModel('DeliveryProductList', SOURCE_TYPE.deliveryDeposit);

/** The products behind a scanned code, for this sale. */
export const deliveryScanProductList = scanProductListModel('DeliveryscanProductList');

declare module '#/shell/store' {
  interface Models {
    DeliveryProductList: typeof deliveryProductList;
    DeliveryscanProductList: typeof deliveryScanProductList;
  }
}
