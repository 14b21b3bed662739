import type { ManGift } from '#/features/cart/cartRecords';

export interface KeptService {
  id: string;
  skuId: string;
}

/** What someone has put into their cart: a product, a discount pack, or a set that is sold as one. */
export interface KeptLine {
  id: string;
  /** 1: product, 2: discount pack, 4: set. */
  itemType: 1 | 2 | 4;
  /** Of a pack its own number. */
  skuId: string;
  num: number;
  isTicked: boolean;
  deliveryType?: number;
  services: KeptService[];
  /** The goods of a pack. */
  members?: { skuId: string; services: KeptService[] }[];
  /** The promotion chosen by hand; -300: none. */
  promotionId?: string;
  /** The single-item discount chosen by hand; -300: none. */
  singleId?: string;
  hasNoCashGift?: boolean;
  /** Negotiated. */
  price?: number;
  /** Paid ahead for all pieces, in a sale that was a deposit. */
  depositPrice?: number;
  /** What comes with it, where that was agreed before. */
  extras?: ManGift[];
}

export interface KeptCart {
  id: string;
  userPin: string;
  cartType: string;
  shopId: number;
  addressId?: string;
  /** Province, city, county and town, joined by "-". */
  locationId: string;
  /** Chosen gifts, by promotion and, where it is of one line, the line. */
  gifts: Record<string, string[]>;
  lines: KeptLine[];
  /** The contract whose goods it holds, and how many of each it allowed when they were put there. */
  contract?: { code: string; open: Record<string, number> };
  /** Answers name the merchants: someone has asked for them. */
  namesMerchants?: boolean;
}
