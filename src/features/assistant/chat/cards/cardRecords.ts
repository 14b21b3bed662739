import type { PosterProps } from '#/features/product/share/useSharePoster';

/** A product in an answer. */
export interface ProductCard {
  skuId: string | number;
  skuName?: string;
  imgUrl?: string;
  price?: string | number;
}

/** An order in an answer. */
export interface OrderCard {
  orderId: string;
  userPin?: string;
  userName?: string;
  userPhone?: string;
  orderPrice?: string | number;
  /** Stands before the `imgUrl` of each item. */
  imagePrefix?: string;
  customerOrderSubs?: readonly { skuId?: string | number; skuName?: string; imgUrl?: string }[];
  totalItemCount?: number;
  orderState?: number;
  orderStateStr?: string;
}

/** A product of an answer that staff want to share. */
export interface ShareData extends ProductCard, Pick<PosterProps, 'shareInfo' | 'shareExt'> {}
