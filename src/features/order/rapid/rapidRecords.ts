import type { Amount } from '#/shell/utils/amounts';
import type { MasterOrderDetail } from '../orderRecords';

/** A store as the channel knows it. */
export interface Merchant {
  /** None stands for all of them. */
  channelMerchantId: string | null;
  channelMerchantName: string;
}

export interface ChannelLine {
  /** The channel's number of the goods, and the store's own. */
  channelSkuId?: string;
  shopSkuId?: string;
  skuImageUrl?: string;
  skuName?: string;
  skuSpec?: string;
  price?: Amount;
  num?: number | string;
}

/** An order as the channel knows it. */
export interface ChannelOrder {
  channelOrderId: string;
  /** The store's own order behind it. */
  innerOrderId: string;
  /** Only goes back with the question about pick-up codes. */
  noSplitFlag?: boolean;
  /** Rows and details name the customer apart. */
  customName?: string;
  customerName?: string;
  /** Masked; what it stands for can be decrypted. */
  customerPhone?: string;
  customerPhomeEncry?: string | null;
  customerAddress?: string | null;
  /** One of `OrderStatusEnum`. */
  orderStatus?: number;
  nationalSubsidyFlag?: boolean;
  channelMerchantName?: string;
  /** The goods are to be picked by then. */
  recommendDeliveryTime?: string | null;
  orderNum?: string | number;
  /** The key of its text. */
  deliveryType?: string;
  expectDeliveryEndTime?: string;
  skuItem?: readonly ChannelLine[] | null;
  totalItemCount?: number;
  invoiceInfo?: { invoiceType?: number; invoiceTitle?: string } | null;
  orderCreateTime?: string;
  actualPayAmount?: Amount;
  childOrderInfo?: ReadonlyArray<{ orderId?: string }> | null;
  /** One of `ClaimFlagEnum`. */
  claimFlag?: string;
  /** The customer or the courier fetches it with a code. */
  pickupCodeFlag?: boolean;
}

/** The store's own order behind one of the channel. */
export interface InnerOrder extends Omit<MasterOrderDetail, 'shopPin'> {
  externalOrderId?: string;
  orderLabel?: string;
  totalItemCount?: number;
  orderCancelTime?: string | null;
  remarks?: string;
  goodsCode?: string;
  /** Pin of whoever the sale counts for; none until somebody claims it. */
  shopPin?: string | null;
  invoiceTitle?: string | number | null;
}

export interface PickupCode {
  orderId: string;
  goodsCode: string;
}
export interface PickupEntry extends PickupCode {
  /** A data address; empty until it is drawn. */
  barImage: string;
}
