import type { Amount } from '#/shell/utils/amounts';

/** The product ranges that a search looks through. */
export const SOURCE_TYPE = { store: 1, online: 2, sample: 3, deliveryDeposit: 6, publicSales: 7 } as const;
export type SourceType = (typeof SOURCE_TYPE)[keyof typeof SOURCE_TYPE];

export const SORT_TYPE = { comprehensive: 1, priceUp: 2, priceDown: 3 } as const;
type SortType = (typeof SORT_TYPE)[keyof typeof SORT_TYPE];

/** What a product search asks for. It travels as it is. */
export interface SearchRequest {
  /** From 1. */
  pageNum?: number;
  pageSize?: number;
  shopId?: number | string;
  /** A word: a name or a sku code. */
  skuSearchParam?: string;
  /** A scanned code. */
  scanParam?: string;
  sortType?: SortType;
  /** Null for clearance goods. */
  sourceType?: SourceType | null;
  businessType?: number | string;
  client?: string;
  clientSource?: string;
  provinceId?: string;
  cityId?: string;
  countyId?: string;
  townId?: string;
  /** 1: only the tenant firm's own products. */
  qlsp?: 1 | null;
  /** The same, where deposits are taken. */
  qlgd?: 1;
  searchSkuType?: number;
  /** A clearance search, which has no source type. */
  clearSkuFlag?: boolean;
  skuIds?: readonly string[];
  minPrice?: string;
  maxPrice?: string;
  /** Joined by "|=|". */
  brandName?: string;
  /** Joined by ",". */
  brandIds?: string;
  thirdCategoryId?: string;
  /** Chosen attributes: "12||13::5^^21::7". */
  expandName?: string;

  // A clearance look-up also sends these.
  searchValue?: string;
  selectId?: string;
  changeTabNum?: number;
  priceNum?: number;
  refreshing?: boolean;
}

/** One row of a product list. */
export interface ProductItem {
  skuId: string;
  skuName?: string;
  /** Behind the answer's `addrPrefix`. */
  mainPic?: string;
  skuPrice?: Amount;
  /** For members. */
  plusPrice?: Amount;
  hidePrice?: boolean;
  /** Of clearance goods. */
  realPrice?: Amount;
  realRightType?: number | string | null;
  /** Anything but true: not for sale now. */
  marketable?: boolean;
  /** 1: the tenant firm's own product. */
  itemType?: number;
  /** 0: the market's own product; 1: a merchant's. */
  skuType?: number;
  promLabelVo?: { pfName?: readonly string[] | null; plusDiscount?: boolean } | null;
  presellType?: number | null;
  /** 1: an engineering machine. */
  qljqsp?: number | null;
  sampleCode?: string | null;
  inventoryType?: number | null;

  // Read by the customer's intention list.
  salePrice?: Amount;
  firstCategoryId?: string;
  secondCategoryId?: string;
  thirdCategoryId?: string;
  firstCategoryName?: string;
  secondCategoryName?: string;
  thirdCategoryName?: string;
  virtualSuit?: boolean;
  unMarketableCause?: { code?: string; name?: string } | null;
}

export interface SearchAnswer {
  list?: readonly ProductItem[] | null;
  /** Number of pages. */
  pages?: number;
  addrPrefix?: string;
}

export interface Brand {
  brandId: string;
  brandName: string;
}

export interface Category {
  cateId: string;
  cateName: string;
  /** Its level, from 1. */
  field?: number;
  cateList?: readonly Category[] | null;
}

export interface AttributeValue {
  attrId: string;
  attrName: string;
}

export interface AttributeGroup extends AttributeValue {
  extAttrList: readonly AttributeValue[];
}

/** What the current search can be narrowed by. */
export interface FilterConditions {
  brandList?: readonly Brand[] | null;
  cateList?: readonly Category[] | null;
  extAttrList?: readonly AttributeGroup[] | null;
}

export interface SelectedBrands {
  selectedName?: 'brandList';
  brandList?: readonly Brand[];
}

export interface SelectedAttributes {
  selectedName?: 'extAttrList';
  /** The groups that stand open. */
  extAttrList?: readonly AttributeGroup[];
  /** The choice in each group that has one. */
  extAttrListChild?: ReadonlyArray<{ parentId: string; extAttrListChild: readonly AttributeValue[] }>;
}

/** How the tree of categories was left. */
export interface CategoryTree {
  /** None while nobody has opened or closed one. */
  openCateIds?: readonly string[];
}

export interface SelectedCategory {
  selectedCateItem?: Category;
}
