import type { Amount } from '#/shell/utils/amounts';

/** What the goods in a cart are called in requests. */
export const cartItemTypes = { product: 1, suit: 2, gift: 3, virtualSuit: 4, service: 5, fullGift: 6 } as const;

/** One sku, with the services that are bought with it. */
export interface CartItem {
  skuId: string;
  /** One of `cartItemTypes`. */
  itemType: number;
  num: number;
  name?: string;
  attribute?: string;
  imgUrl?: string;
  deliveryType?: number | string;
  price?: Amount;
  serviceCategoryCode?: string;
  /** 1: a merchant's product. */
  skuType?: number;
  firstCategoryId?: string;
  firstCategoryName?: string;
  secondCategoryId?: string;
  secondCategoryName?: string;
  thirdCategoryId?: string;
  thirdCategoryName?: string;
  relationSkus?: readonly CartItem[];
}

/** What goes into the cart as one: a product, a set that is sold as one (`vskuId`), or a discount pack (`suitPromoId`). */
export interface CartSkuItem {
  vskuId?: string;
  suitPromoId?: string | number;
  baseSkuItem: CartItem;
  /** The goods of a discount pack, each with its services. */
  relationSkus?: readonly CartItem[];
}

/** What every request about a cart begins with. */
export interface CartOwner {
  cartType: number | string;
  userPin?: string | null;
}

/** Goods for the cart: one (`skuItem`) or several (`skuItems`). */
export interface CartAddition extends CartOwner {
  fromProductPage?: boolean;
  shopId?: number | string;
  shopName?: string;
  /** Province, city, county and town, joined by "-"; "0" where there is no town. */
  locationId?: string;
  locationName?: string;
  /** Empty when no address is chosen. */
  addressId?: string | number;
  skuItem?: CartSkuItem;
  skuItems?: readonly CartSkuItem[];
  scanQrCodeContent?: string;
  scanQrCodeSource?: string;
  cartConditions?: readonly string[] | object;
}

export interface SingleAddition extends CartAddition {
  skuItem: CartSkuItem;
}

/** The answer to an addition. */
export interface AddedGoods {
  /** Of several: those that are in. */
  successSkuIds?: readonly string[];
  /** The new line of a quick sale. */
  id?: string;
}

/** A promotion that a line may take part in. */
export interface CartPromotion {
  /** -300: takes part in none. */
  promotionId: string | number;
  /** One of `promotionTypeEnum`. */
  promotionType?: number;
  /** This is the one that counts. */
  promotionSelectState?: boolean;
  promotionShortInfo?: string;
  /** 1040 marks the new kind, whose gifts `getFullGiftList` tells. */
  tags?: readonly number[];
  kivPromotionMessage?: string;
  /** Gifts can be chosen: `needMoney` and `needNum` go into the question for them. */
  hasReward?: boolean;
  needMoney?: Amount;
  needNum?: number;
  /** Of type `cashGift`. */
  cashGiftDiscount?: Amount;
  cashGiftMessage?: string;
}

/** A service that is bought with a product. */
export interface CartService {
  /** The service's own id in the cart, by which it is deleted. */
  id: string;
  skuId: string;
  num: number;
  name?: string;
  price?: Amount;
  serviceCategoryCode?: string;
}

/** Goods that come along with a line. */
export interface AttachedGoods {
  skuId: string;
  num: number;
  name?: string;
  /** 1: an attachment, else a gift. */
  type?: number;
}

/** A gift to choose. */
export interface ManGift extends AttachedGoods {
  imgUrl?: string;
  /** What the customer adds for it. */
  addMoney?: Amount;
  price?: Amount;
  /** 1: on offer, 2: chosen, 3: not on offer. */
  giftSelectState?: number;
}

/** Marks that the application sets on lines and on the goods of a set. */
export interface SaleMarks {
  /** The goods can't be sold. */
  isUnusable?: boolean;
  /** They can't be had, for this reason. */
  isUnavailable?: boolean;
  reasonName?: string;
}

/** One sku in the cart, alone or in a set. */
export interface CartProduct extends SaleMarks {
  /** Id of the line; `skuId` names the goods. */
  id: string;
  skuId: string;
  skuUuid?: string;
  name?: string;
  num: number;
  /** Ticked (1), as sent; it may also be a truth value. */
  checkType?: number | boolean;
  attribute?: string;
  /** Behind the cart's `imgPrefix`. */
  imgUrl?: string;
  /** 1: a merchant's product. */
  skuType?: number;
  /** 1: made for builders. */
  wxjqsp?: number | string | null;
  shopId?: string | number;
  shopName?: string;

  /** The price that counts, the one that shows, and the one without promotions. */
  price?: Amount;
  showPrice?: Amount;
  vexaPrice?: Amount;
  /** Limits for a negotiated price, and the promotion under which it is changed. */
  lowPrice?: Amount;
  highPrice?: Amount;
  changedPromotionId?: string | number | null;
  /** Limits for the price in a deposit order. */
  depositLowPrice?: Amount;
  depositHighPrice?: Amount;
  /** In the sale that a deposit becomes: what was paid ahead, and the agreed price where that still counts. */
  depositPrice?: Amount;
  changedPrice?: Amount;

  /** 0: picked up in the store, 1: brought home. */
  deliveryType?: number | null;
  availableDeliveryTypes?: readonly number[] | null;
  selectPromotionList?: readonly CartPromotion[] | null;
  serviceSkuList?: readonly CartService[] | null;
  /** What comes with the sku by itself, and the gifts chosen for its full-gift promotion. */
  giftList?: readonly AttachedGoods[] | null;
  selectedNewManGiftList?: readonly ManGift[] | null;
  /** A record, or its JSON text. */
  extInfo?: string | { attrCategory?: string; contractMaxNum?: number } | null;

  /** On the service lines of a quick sale. */
  isServiceProduct?: boolean;
  attrCategory?: string;
  category?: string;
}

/** Several products sold together. */
export interface CartSuit {
  id: string;
  /** The discount pack. */
  suitId: string;
  name?: string;
  num: number;
  checkType?: number | boolean;
  price?: Amount;
  /** The price of the set. */
  landedprice?: Amount;
  productSets?: readonly CartProduct[] | null;
}

/** A promotion whose lines count together. */
export interface CartManSuit {
  id?: string;
  promotionId?: string | number;
  /** The short word on its tag ("满减"), and what it has come to. */
  kivPromotionHeader?: string;
  kivPromotionMessage?: string;
  hasSelectedSku?: boolean;
  productInfoVOList?: readonly CartLine[] | null;
  manGifts?: readonly ManGift[] | null;
  /** So many gifts may be chosen. */
  giftNum?: number;
  /** The line that the gifts are for. */
  cartSkuId?: string;
  /** Set when the gifts were asked for with `getFullGiftList`. */
  newManPromotionId?: string | number | null;
}

export const productTypes = { product: 1, suit: 2, manSuit: 3, virtualSuit: 4 } as const;

/** A line of the cart. `productType` tells which record it has. */
export interface CartLine extends SaleMarks {
  /** One of `productTypes`. */
  productType?: number;
  product?: CartProduct | null;
  suit?: CartSuit | null;
  manSuit?: CartManSuit | null;
  vsSuit?: CartSuit | null;
  /** On quick sales: the category under which it stands. */
  categoryName?: string;
  attrCategory?: string;
  isServiceProduct?: boolean;
}

/** Goods that can't be sold: 0 a product, 3 a gift, 5 a service. */
export interface UnusableProduct {
  skuId: string;
  type: number;
}

/** A service of a quick sale. */
export interface QuickService {
  productCode: string;
  productName?: string;
  mainImage?: string;
  price?: Amount;
  quantity?: number;
  category?: string | number;
  categoryName?: string;
  selectedFlag?: boolean | number;
}

/** The cart as its service answers it. */
export interface CartInfo {
  id: string;
  cartType?: number | string;
  productInfos?: readonly CartLine[] | null;
  unusableProducts?: readonly UnusableProduct[] | null;
  unavailableProducts?: ReadonlyArray<{ skuId: string; reasonName?: string }> | null;
  /** The goods by merchant, when the request asked for them. */
  shopProductInfos?: readonly ShopProducts[] | null;

  addressId?: string | null;
  /** Province, city, county and town, joined by "-", and their names in the same way. */
  locationId?: string | null;
  locationName?: string | null;
  imgPrefix?: string;

  /** Ticked lines; the sum of what is ticked, and what promotions have taken off. */
  selectedCount?: number;
  totalPrice?: Amount;
  discountPrice?: Amount;

  /** What is said of single skus: whether they carry serial numbers, and who fetches them. */
  skuBasicSpecialMap?: Readonly<Record<string, SkuSpecials>> | null;
  autoOutboundSwitch?: boolean;

  /** Quick sales only: their services, and the names of the categories by code. */
  serviceProductInfos?: readonly QuickService[] | null;
  productAttrsMap?: Readonly<Record<string, string>> | null;
}

export interface SkuSpecials {
  /** "1" or absent: ticked. */
  chosen?: string | null;
  /** "0": the customer takes it along. */
  shipmentSelect?: string;
  /** "1": each piece has a number of its own, "0": it has none. */
  serialized?: string;
}

/** The goods of one merchant, as the cart service sends them. */
export interface ShopProducts {
  key?: string;
  shopId?: string | number | null;
  venderId?: string | number | null;
  shopName?: string | null;
  shopLogo?: string | null;
  productInfos?: readonly CartLine[] | null;
}

/** The goods of one merchant, or the store's own (`isPop` false). */
export interface MerchantGroup<Line = CartLine> {
  key: string;
  isPop: boolean;
  /** Empty for the store's own goods. */
  shopId: string | number;
  shopName: string;
  shopLogo: string;
  venderId?: string | number;
  productInfos: readonly Line[];
}

/** What `deleteCart` takes out. Without this record the whole cart is emptied. */
export interface CartDeletion {
  productIdList: readonly string[];
  suitIdList: readonly string[];
  serveIdList: readonly string[];
  promotionRequestData: readonly object[];
}

/** What the customer's cart is parked with. */
export interface ParkedCart {
  customerName?: string;
  /** Masked, as the customer's record has it, or typed. */
  customerPhone?: string;
  customerPin?: string;
  cartId?: string | null;
  customerImg?: string;
  cartType: number | string;
  remark: string;
  areaCode?: string;
}

/** A parked cart in the list. */
export interface ParkedCartEntry extends Omit<ParkedCart, 'cartType' | 'remark'> {
  /** May be longer than a number can hold. */
  id: string;
  customerPin: string;
  skuList?: ReadonlyArray<{ skuId: string; name?: string; imgUrl?: string; num?: number; price?: Amount }> | null;
  remark?: string | null;
  imgPrefix?: string;
  /** The sum of its goods. */
  totalPrice?: Amount;
  /** "YYYY-MM-DD HH:mm:ss"; a parked cart is kept until `expireTime`. */
  createTime?: string;
  expireTime?: string;
}
