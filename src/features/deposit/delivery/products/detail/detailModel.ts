import { productDetailModel } from '#/features/product/detail/productDetailModel';

/** The one product on show that can be had for a deposit. */
export const deliveryProductDetail = productDetailModel('DeliveryProductDetail');

declare module '#/shell/store' {
  interface Models {
    DeliveryProductDetail: typeof deliveryProductDetail;
  }
}
