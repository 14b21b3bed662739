import { productListModel } from '#/features/product/shared/search/productListModel';
import { scanProductListModel } from '#/features/product/shared/search/scanProductListModel';
import { SOURCE_TYPE } from '#/features/product/shared/search/searchRecords';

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
