import { request } from '#/net/request';
import type { Amount } from '#/shell/utils/amounts';

/** What a sale card offers. */
export const BUTTON_TYPES = { ORDER: 1, SHARE: 2 } as const;

/** Recommended by the sales strategy. */
export interface StrategyProduct {
  skuId?: string;
  skuCode?: string | number;
  uiId?: string;
  /** Address of the picture. */
  mainImage?: string;
  skuName?: string;
  /** Of the tenant's own firm. */
  kivFlag?: boolean;
  selfOperatedFlag?: boolean;
  tagNameList?: readonly string[] | null;
  vexaPrice?: Amount;
  /** Of the staff member who sells or shares it. */
  estimatedCommission?: Amount;
  /** `BUTTON_TYPES` values. */
  buttonTypes?: readonly number[] | null;
}

export const identityOf = ({ skuId, skuCode, uiId }: StrategyProduct) => skuId ?? skuCode ?? uiId;

export interface Category {
  categoryId: string;
  categoryName: string;
  categoryIcon?: string;
}

export interface StrategyAnswer {
  pageData?: { content?: readonly StrategyProduct[] | null; last?: boolean } | null;
  categoryList?: readonly Category[] | null;
  frequentlyUsedCategoryList?: readonly Category[] | null;
  /** The store that the products are recommended for. */
  defaultShopName?: string | null;
}

interface StrategyQuery {
  type: number;
  tagType?: number;
  page: number;
  size: number;
  queryScene: number;
  thirdCategoryId: string;
}

export const queryOldTabProducts = (params: StrategyQuery) =>
  request<StrategyAnswer>({
    functionId: 'app.product.strategy.hot.query',
    method: 'GET',
    numKeys: ['buttonTypes'],
    bigNumKeys: ['skuId', 'categoryId'],
    params,
  });

/** A product of the virtual shelf. */
export interface TopicProduct {
  code?: string | number;
  erpCode?: string;
  name?: string;
  price?: Amount;
  masterImageUrl?: string;
}

export interface StarTopic {
  /** `dataConfig` is a JSON text. */
  componentList?: ReadonlyArray<{ type?: string | number; dataConfig?: unknown }> | null;
  productList?: readonly TopicProduct[] | null;
}

/** Where the staff member is, and where the store. */
export interface RegionCodes {
  adminRegionCode?: string;
  provinceCode?: string;
  cityCode?: string;
  countyCode?: string;
}

export const queryStarTabProducts = (params: RegionCodes) =>
  request<StarTopic>({ functionId: 'app.vShelf.homepage.topic', method: 'GET', params });
